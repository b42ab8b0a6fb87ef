export const serviceState = {
  /** The chat server has accepted this client. */
  registered: false,
  id: -1,
  type: '',
  code: '',
  reason: '',
  isCancelRequest: false,
}

export function serviceReducer(state = serviceState) {
  return state
}
