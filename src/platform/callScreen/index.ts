import { requireOptionalNativeModule } from 'expo'
import { deviceInfo } from '../deviceInfo'
import type { CallData, CallScreen, CallScreenEvent } from './types'

/** The native module in `native/calls`. */
type Native = {
  addListener(
    event: CallScreenEvent | 'token' | 'didActivateAudio' | 'didDeactivateAudio',
    listener: (facts: { callUUID: string; payload: CallData; token: string }) => void,
  ): { remove(): void }
  endCall(callId: string | null): void
  removeEndCallTimer(): void
}

const native = deviceInfo.os === 'ios' ? requireOptionalNativeModule<Native>('Calls') : null

const listen = (...[event, listener]: Parameters<Native['addListener']>) => {
  const subscription = native?.addListener(event, listener)
  return () => subscription?.remove()
}

/** For calls on its own screen iOS turns the sound on and off. The library that plays the sound has to be told. */
const soundOf = async () => (await import('@livekit/react-native-webrtc')).RTCAudioSession
listen('didActivateAudio', () => void soundOf().then((session) => session.audioSessionDidActivate()))
listen('didDeactivateAudio', () => void soundOf().then((session) => session.audioSessionDidDeactivate()))

export const callScreen: CallScreen = {
  isAvailable: native !== null,
  subscribe: (event, listener) => listen(event, ({ callUUID, payload }) => listener(callUUID, payload)),
  onToken: (listener) => listen('token', ({ token }) => listener(token)),
  endCall: (callId) => native?.endCall(callId ?? null),
  removeEndCallTimer: () => native?.removeEndCallTimer(),
}
