import type { RequestSlot } from '@/network/request'

/** The slot of a call that has not been made. Calls made by `createRequest` bring their own. */
export const requestSlot = <Data>(data: Data): RequestSlot<Data> => ({
  data,
  fetching: false,
  success: false,
  error: false,
  errorReason: '',
  errorCode: -1,
})
