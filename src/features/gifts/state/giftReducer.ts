const list = {
  data: [] as unknown[],
  fetching: false,
  success: false,
  error: false,
  descriptionError: '',
  isEmpty: false,
  totalRow: 0,
}

export const giftState = {
  dataNewGift: list,
  dataSpecialGift: list,
  dataOldGift: list,
  dataOther: { ...list, success: true },
  dataCampaign: {} as Record<string, unknown>,
  selectedGiftItem: '',
  isLoadMore: false,
  isRefresh: false,
  fetching: false,
  keyFilter: 1,
  countAvailableGift: 0,
  dataDetailGift: {
    data: {
      fetchingInfo: false,
      successInfo: true,
      errorInfo: false,
      fetchingCode: false,
      successCode: true,
      errorCode: false,
      groupList: [] as unknown[],
      codeGift: null as unknown,
      privateLink: null as unknown,
    },
    fetchingDetail: false,
    successGetDetail: false,
    errorGetDetail: false,
    descriptionErrorDetail: '',
  },
}

export function giftReducer(state = giftState) {
  return state
}
