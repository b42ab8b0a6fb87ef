import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native'
import type { CallScreen } from './types'

/** Native modules of the iOS app; a build without them has no system call screen. */
type Native = {
  CallScreenModule?: NativeModule & { endCall(callId: string): void }
  GetPayloadDataModule?: { getStoredPayloadData(): Promise<Record<string, string> | null> }
  CustomCallKeepModule?: { removeEndCallTimer(): void }
}

const { CallScreenModule, GetPayloadDataModule, CustomCallKeepModule } = NativeModules as Native
const emitter = CallScreenModule && new NativeEventEmitter(CallScreenModule)

export const callScreen: CallScreen = {
  isAvailable: emitter !== undefined,
  subscribe: (event, listener) => {
    const subscription = emitter?.addListener(event, ({ callUUID }: { callUUID: string }) =>
      listener(callUUID),
    )
    return () => subscription?.remove()
  },
  endCall: (callId) => CallScreenModule?.endCall(callId),
  getStoredPayload: async () => (await GetPayloadDataModule?.getStoredPayloadData()) ?? null,
  removeEndCallTimer: () => CustomCallKeepModule?.removeEndCallTimer(),
}
