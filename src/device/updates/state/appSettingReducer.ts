import { ENUM_STATUS_STAGE } from '@/foundation/constants/enum'

export const codePushState = {
  /** The check for a newer version in the app store. */
  data: {
    isFetchingVersion: false,
    status: ENUM_STATUS_STAGE.INIT as number,
    versionApp: '',
    versionCodepush: '',
    hasVersion: false,
    hasNewVersion: false,
    msgGetVersion: '',
  },
  /** Once set, no further update over the air is looked for in this run. */
  codepushData: { isSync: false, isMandatory: false },
}

type Check = Partial<typeof codePushState.data>

export const versionAction = {
  IS_CHECK_VERSION: 'IS_CHECK_VERSION',
  STATUS_CHECK_VERSION: 'STATUS_CHECK_VERSION',
} as const

export const startVersionCheck = () => ({ type: versionAction.IS_CHECK_VERSION })
export const endVersionCheck = (data: Check) => ({ type: versionAction.STATUS_CHECK_VERSION, data })

const atStart: Check = {
  isFetchingVersion: true,
  status: ENUM_STATUS_STAGE.INIT,
  hasNewVersion: false,
  msgGetVersion: '',
}

export function appSettingReducer(state = codePushState, action: { type: string; data?: Check }) {
  if (action.type === versionAction.IS_CHECK_VERSION) return { ...state, data: { ...state.data, ...atStart } }
  if (action.type !== versionAction.STATUS_CHECK_VERSION) return state
  return { ...state, data: { ...state.data, isFetchingVersion: false, ...action.data } }
}
