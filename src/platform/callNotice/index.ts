import { requireOptionalNativeModule } from 'expo'
import { appState } from '../appState'
import { deviceInfo } from '../deviceInfo'
import type { CallData, CallNotice, CallNotices } from './types'

/** The native module in `native/calls`. */
type Native = {
  ring(call: Omit<CallNotice, 'image' | 'data'> & { payload: string }): boolean
  stopRinging(): void
  openApp(): Promise<boolean>
  /** Whether a ringing call has a screen of its own, over the lock screen. */
  isScreenOpen(): boolean
  isAnswered(): boolean
  addListener(event: 'answer' | 'decline', listener: (press: { payload: string }) => void): void
}

// iPhones have a call screen of the system's own.
const native = deviceInfo.os === 'android' ? requireOptionalNativeModule<Native>('Calls') : null

const listen = (event: 'answer' | 'decline', listener: (data: CallData) => void) =>
  native?.addListener(event, ({ payload }) => listener(JSON.parse(payload)))

export const callNotice: CallNotices = {
  show: ({ image: _unused, data, ...call }) => {
    // With the screen of an earlier call the app counts as active, too, but nobody sees what it draws itself.
    if (!native || (appState.current() === 'active' && !native.isScreenOpen())) return false
    return native.ring({ ...call, payload: JSON.stringify(data) })
  },
  hide: () => native?.stopRinging(),
  openApp: async () => native?.openApp() ?? false,
  isAnswered: () => native?.isAnswered() ?? false,
  settle: () => {},
  subscribe: ({ onAnswer, onDecline }) => {
    listen('answer', onAnswer)
    listen('decline', onDecline)
  },
}
