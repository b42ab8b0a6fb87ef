import { StyleSheet, View } from 'react-native'
import type { LoadScreen } from '@/features/navigation'
import { useAppSelector } from '@/features/store'
import { AudioCallNavigator } from '../navigation/CallNavigator'
import { LazyScreen } from '../navigation/LazyScreen'

const load: LoadScreen = async () =>
  (await import('@/features/calls/screens/IncomingCallScreen')).IncomingCallScreen

/** The call centre's calls. Nothing that is open, or opens meanwhile, keeps the customer from answering. */
export function Calls() {
  const isAnswered = useAppSelector((state) => state.audioCallReducer.isReceivedIncomingAudioCall)
  const isRinging = useAppSelector((state) => state.audioCallReducer.ringingCall !== null)
  return (
    <>
      {isAnswered ? <AudioCallNavigator /> : null}
      {isRinging ? (
        <View style={StyleSheet.absoluteFill}>
          <LazyScreen load={load} />
        </View>
      ) : null}
    </>
  )
}
