export const trackOrderState = {
  fetchingData: false,
  isSyncingData: false,
  successGetTrackOrder: false,
  dataTrackOrder: [] as unknown[],
  errorCode: -1,
  errorTrackOrder: false,
  descriptionError: '',
  dataTrackOrderDelivering: {
    dataOrderDelivering: [] as unknown[],
    fetchingData: false,
    isSyncingData: false,
    successGetTrackOrder: false,
    errorCode: -1,
    errorTrackOrder: false,
    descriptionError: '',
    totalRow: 0,
  },
  dataFilter: [] as unknown[],
  isLoadingData: false,
  isRefresh: false,
  isLoadMore: false,
  totalRow: 0,
  /** Delivered orders whose points still wait for the customer: the red dot of the History tab. */
  countOrderUnVerified: 0,
  dataDetailOrder: {
    fetchingDetail: false,
    errorDetail: false,
    sussessDetail: false,
    data: {} as Record<string, unknown>,
    descriptionDetail: '',
  },
  dataNoteCancel: {
    fetching: false,
    success: false,
    noteList: [] as unknown[],
    error: false,
    descriptionError: '',
    data: {} as Record<string, unknown>,
  },
  cancelSaleOrder: {
    fetching: false,
    success: false,
    data: {} as Record<string, unknown>,
    error: false,
    descriptionError: '',
  },
  listCodeCard: [] as unknown[],
  dataPoint: {
    fetching: false,
    success: false,
    error: false,
    descriptionError: '',
    data: {} as Record<string, unknown>,
  },
}

export function trackOrderReducer(state = trackOrderState) {
  return state
}
