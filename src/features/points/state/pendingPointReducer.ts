export const pendingPointState = { fetching: false, success: false, error: false, data: {} as unknown }

export function pendingPointReducer(state = pendingPointState) {
  return state
}
