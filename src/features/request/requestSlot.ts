/** How most slices keep the state of a call. */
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

/** The same slot where the text of a failure is called `descriptionError`. */
export const describedSlot = <Data>(data: Data) => ({
  data,
  fetching: false,
  success: false,
  error: false,
  descriptionError: '',
  errorCode: -1,
})
export type DescribedSlot<Data> = ReturnType<typeof describedSlot<Data>>

export const slotOfDescribed = <Data>({
  descriptionError: errorReason,
  ...slot
}: DescribedSlot<Data>): RequestSlot<Data> => ({ ...slot, errorReason })
