import { ENUM_STATUS_STAGE } from '@/foundation/constants/enum'

type VersionCheck = {
  isFetchingVersion: boolean
  /** `ENUM_STATUS_STAGE` of the last check. */
  status: number
  versionApp: string
  versionCodepush: string
  hasVersion: boolean
  hasNewVersion: boolean
  /** Why the last check failed. */
  msgGetVersion?: string
}

export const codePushState = {
  /** The check for a newer version in the app store. */
  data: {
    isFetchingVersion: false,
    status: ENUM_STATUS_STAGE.INIT,
    versionApp: '',
    versionCodepush: '',
    hasVersion: false,
    hasNewVersion: false,
    msgGetVersion: '',
  } as VersionCheck,
  /** Once `isSync` is set, no further update over the air is looked for in this run. */
  codepushData: { isSync: false, isMandatory: false },
}

export const TYPE_ACTION = {
  SET_VERSION: 'SET_VERSION',
  IS_CHECK_VERSION: 'IS_CHECK_VERSION',
  STATUS_CHECK_VERSION: 'STATUS_CHECK_VERSION',
} as const

type Outcome = Pick<VersionCheck, 'status' | 'hasNewVersion' | 'msgGetVersion'>

export const startVersionCheck = () => ({ type: TYPE_ACTION.IS_CHECK_VERSION })
export const endVersionCheck = (payload: Outcome) => ({ type: TYPE_ACTION.STATUS_CHECK_VERSION, payload })
export const actionSetSync = (data: boolean) => ({ type: 'SET_ISSYNC', data }) as const
export const actionSetMandatory = (data: boolean) => ({ type: 'SET_MANDATORY', data }) as const

type SettingAction =
  | { type: typeof TYPE_ACTION.SET_VERSION; data: Partial<VersionCheck> }
  | ReturnType<
      typeof startVersionCheck | typeof endVersionCheck | typeof actionSetSync | typeof actionSetMandatory
    >

export function appSettingReducer(state = codePushState, event: { type: string }): typeof codePushState {
  const { data, codepushData } = state
  const action = event as SettingAction
  switch (action.type) {
    case TYPE_ACTION.SET_VERSION:
      return { ...state, data: { ...data, ...action.data } }
    case TYPE_ACTION.IS_CHECK_VERSION: {
      const { INIT: status } = ENUM_STATUS_STAGE
      return {
        ...state,
        data: { ...data, isFetchingVersion: true, status, hasNewVersion: false, msgGetVersion: '' },
      }
    }
    case TYPE_ACTION.STATUS_CHECK_VERSION: {
      const { status, hasNewVersion, msgGetVersion } = action.payload
      return { ...state, data: { ...data, isFetchingVersion: false, status, hasNewVersion, msgGetVersion } }
    }
    case 'SET_ISSYNC':
      return { ...state, codepushData: { ...codepushData, isSync: action.data } }
    case 'SET_MANDATORY':
      return { ...state, codepushData: { ...codepushData, isMandatory: action.data } }
    default:
      return state
  }
}
