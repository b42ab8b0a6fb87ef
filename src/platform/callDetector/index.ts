import { NativeModules } from 'react-native'
import type { CallDetector } from './types'

type Native = { CallDetectorModule: { stopDetectIncomingCall(): void } | null }

export const callDetector: CallDetector = {
  stop: () => (NativeModules as Native).CallDetectorModule?.stopDetectIncomingCall(),
}
