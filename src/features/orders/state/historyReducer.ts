/** The cleaning bookings of the customer. */
export const historyState = {
  cleanSchedule: {
    fetching: false,
    success: false,
    dataHistory: [] as unknown[],
    error: false,
    descriptionError: '',
    errorCode: undefined as number | undefined,
    isRefresh: false,
    isLoadMore: false,
  },
}

export function historyReducer(state = historyState) {
  return state
}
