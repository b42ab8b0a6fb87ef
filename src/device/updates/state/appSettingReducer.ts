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

export function appSettingReducer(state = codePushState) {
  return state
}
