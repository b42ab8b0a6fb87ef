import { StyleSheet, View } from 'react-native'
import type { LoadScreen } from '@/features/navigation'
import { useAppSelector } from '@/features/store'
import { LazyScreen } from '../navigation/LazyScreen'

const load: LoadScreen = async () =>
  (await import('@/features/calls/screens/IncomingCallScreen')).IncomingCallScreen

/** The call centre's call. Nothing that is open, or opens meanwhile, keeps the customer from answering. */
export function Ringing() {
  const isRinging = useAppSelector((state) => state.audioCallReducer.ringingCall !== null)
  return isRinging ? (
    <View style={StyleSheet.absoluteFill}>
      <LazyScreen load={load} />
    </View>
  ) : null
}
