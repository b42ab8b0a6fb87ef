import { useEffect } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { downloadModule } from '@/components/modules/downloadModule'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useCover } from '@/foundation/overlays/layers'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { answerIncomingCall, declineIncomingCall } from '../requests/audioCall'
import { callModule } from '../rules'

type ButtonProps = { text: string; color: string; isTurned?: boolean; onPress: () => void }

const RoundButton = ({ text, color, isTurned, onPress }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={text}
    activeOpacity={pressedOpacity.filled}
    onPress={onPress}
    style={styles.choice}
  >
    <View style={[styles.round, { backgroundColor: color }, isTurned && styles.turned]}>
      <Picture name="ic_phone" size={28} color={Colors.WHITE} />
    </View>
    <MyText text={text} category="body.1" style={styles.text} />
  </TouchableOpacity>
)

/** While it rings there is time to load what the call takes. After the answer, both sides would wait for it. */
function prepareCall(): void {
  const { namePlugin, container } = callModule
  void Promise.allSettled([import('./CallCenterScreen'), downloadModule(namePlugin, container)])
}

/** Lies over the app while the call centre rings. */
export function IncomingCallScreen() {
  const dispatch = useAppDispatch()
  const call = useAppSelector((state) => state.audioCallReducer.ringingCall)
  const { top, bottom } = useInsets()
  const cover = useCover(call !== null)
  useEffect(prepareCall, [])
  if (!call) return null
  return (
    <View
      {...cover}
      role="dialog"
      aria-modal
      style={[styles.page, { paddingTop: top + 96, paddingBottom: bottom + 64 }]}
    >
      <View style={styles.caller}>
        <MyText text="Cuộc gọi đến" category="body.1" style={styles.text} />
        <MyText text={call.CALLER_FULLNAME} addSize={10} style={styles.text} />
      </View>
      <View style={styles.choices}>
        <RoundButton
          text="Từ chối"
          color={Colors.SEMANTIC_RED}
          isTurned
          onPress={() => dispatch(declineIncomingCall())}
        />
        <RoundButton
          text="Chấp nhận"
          color={Colors.SEMANTIC_GREEN}
          onPress={() => dispatch(answerIncomingCall(call))}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', backgroundColor: '#1f1f29' },
  caller: { alignItems: 'center', gap: 8 },
  choices: { flexDirection: 'row', justifyContent: 'space-evenly' },
  choice: { alignItems: 'center', gap: 8 },
  round: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  turned: { transform: [{ rotate: '135deg' }] },
  text: { color: Colors.WHITE },
})
