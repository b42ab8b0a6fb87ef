export const suggestionState = {
  chatSuggesstion: [] as unknown[],
  fetchingData: false,
  successGetSuggestion: false,
  dataSuggestion: [] as unknown[],
  errorSuggestion: false,
  descriptionError: '',
  errorCode: -1,
  dataDetailSuggestion: {
    itemDetail: {} as Record<string, unknown>,
    dataDetail: [] as unknown[],
    fetching: false,
    success: false,
    error: false,
    description: '',
    errorCode: -1,
    suggestions: [] as unknown[],
  },
  totalRow: 0,
  stateSentRequest: {
    fetching: false,
    success: false,
    error: false,
    description: {} as Record<string, unknown>,
    infoRequest: {} as Record<string, unknown>,
  },
  stateSetRating: {
    dataSuggesionRating: {
      fetching: false,
      success: false,
      error: false,
      description: '',
      data: [] as unknown[],
    },
    fetching: false,
    success: false,
    error: false,
    description: '',
    infoRequest: {} as Record<string, unknown>,
  },
  listPartnerIDData: { fetching: false, success: false, error: false, listPartner: [] as unknown[] },
  emptyFlag: null,
}

export function suggesstionReducer(state = suggestionState) {
  return state
}
