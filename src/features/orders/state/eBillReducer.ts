export const eBillState = {
  getBillData: {
    data: [] as unknown[],
    fetching: false,
    success: false,
    error: false,
    errorReason: '',
    code: -1,
  },
}

export function eBillReducer(state = eBillState) {
  return state
}
