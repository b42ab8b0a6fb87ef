import type { RegisterNoticeScreen } from './types'

/** A browser's notices hold no screens. */
export const registerNoticeScreen: RegisterNoticeScreen = () => {}
