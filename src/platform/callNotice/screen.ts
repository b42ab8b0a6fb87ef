import { AppRegistry } from 'react-native'
import type { RegisterNoticeScreen } from './types'

/** `RingingActivity` opens it by this name. */
const NOTICE_SCREEN = 'INCOMING_AUDIO_CALL'

export const registerNoticeScreen: RegisterNoticeScreen = (screen) =>
  void AppRegistry.registerComponent(NOTICE_SCREEN, () => screen)
