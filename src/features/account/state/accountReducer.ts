export const accountState = {
  /** Points earned at the till are added without asking the customer. */
  autoAcceptPoint: { byCustomer: { configOption: { isAccepPoint: false } } },
  isLoading: true,
  deleteAccount: { isLoading: false, isSuccess: undefined as boolean | undefined, errorReason: '' },
}

export function accountReducer(state = accountState) {
  return state
}
