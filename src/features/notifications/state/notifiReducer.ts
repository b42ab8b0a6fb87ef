export const initialNotifyData = { isFullNotifi: false, listDataNotify: [] as unknown[] }

const tab = {
  ...initialNotifyData,
  fetching: false,
  success: false,
  error: false,
  descriptionError: '',
  code: -1,
  currentPageIndex: 0,
}

export const initialDataTabNotify = { all: tab, bill: tab }

export const notifiState = {
  fetching: false,
  success: false,
  isSucces: false,
  error: false,
  descriptionError: {} as Record<string, unknown>,
  isSuccessAcpt: false,
  isSuccessReject: false,
  detail: {} as Record<string, unknown>,
  data: initialNotifyData,
  dataTabNotify: initialDataTabNotify,
  totalAllNotify: 0,
  notSeenData: [] as unknown[],
  isAllowNotify: false,
  content: {} as { screenName?: string | null },
  dataDetailMaintain: null as unknown,
}

export function notifiReducer(state = notifiState) {
  return state
}
