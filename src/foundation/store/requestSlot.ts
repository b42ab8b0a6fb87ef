/** What a slice keeps of one call to the back-end. */
export type RequestSlot<Data> = {
  data: Data
  fetching: boolean
  success: boolean
  error: boolean
  /** The text for the customer. */
  errorReason: string
  /** -1 while there is no failure. */
  errorCode: number
}

/** A slot at rest. */
export const requestSlot = <Data>(data: Data): RequestSlot<Data> => ({
  data,
  fetching: false,
  success: false,
  error: false,
  errorReason: '',
  errorCode: -1,
})
