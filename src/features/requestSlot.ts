/** How most slices keep a call. */
export type RequestSlot<Data, Reason = string> = {
  data: Data
  fetching: boolean
  success: boolean
  error: boolean
  errorReason: Reason
  errorCode: number
}

/** The slot of a call that has not been made. */
export const requestSlot = <Data>(data: Data): RequestSlot<Data> => ({
  data,
  fetching: false,
  success: false,
  error: false,
  errorReason: '',
  errorCode: -1,
})
