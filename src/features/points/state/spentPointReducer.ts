export const spentPointState = {
  isFetching: false,
  isSuccess: false,
  isError: false,
  msgError: '',
  isLoadMore: false,
  cheque: {} as Record<string, unknown>,
  isFetchingListCheque: false,
  isSuccessListCheque: false,
  isErrorListCheque: false,
  msgErrorListCheque: '',
  listCheque: [] as unknown[],
  isDeleteCheque: false,
  isSuccessDeleteCheque: false,
  isErrorDeleteCheque: false,
  msgErrorDeleteCheque: '',
  isFetchingHistoryCheque: false,
  isLoadMoreHistory: false,
  isSuccessHistoryCheque: false,
  isErrorHistoryCheque: false,
  msgErrorHistoryCheque: '',
  historyCheque: [] as unknown[],
  isFetchingHistoryPoint: false,
  isLoadMoreHistoryPoint: false,
  isSuccessHistoryPoint: false,
  isErrorHistoryPoint: false,
  msgErrorHistoryPoint: '',
  historyPoint: [] as unknown[],
  pointsWithMonth: [] as unknown[],
}

export function spentPointReducer(state = spentPointState) {
  return state
}
