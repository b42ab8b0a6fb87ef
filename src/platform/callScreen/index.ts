import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native'
import type { CallScreen } from './types'

/** Native modules of the iOS app, null where a build lacks them: it has no system call screen then. */
type Native = {
  CallScreenModule: (NativeModule & { endCall(callId: string): void }) | null
  GetPayloadDataModule: { getStoredPayloadData(): Promise<Record<string, string> | null> } | null
  CustomCallKeepModule: { removeEndCallTimer(): void } | null
}

const { CallScreenModule, GetPayloadDataModule, CustomCallKeepModule } = NativeModules as Native
const emitter = CallScreenModule && new NativeEventEmitter(CallScreenModule)

export const callScreen: CallScreen = {
  isAvailable: emitter !== null,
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
