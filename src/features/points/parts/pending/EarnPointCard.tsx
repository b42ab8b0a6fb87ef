import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { DatedCard } from '@/components/surfaces/DatedCard'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'
import { convert_time_format } from '@/foundation/utils/date'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { entryKeyOf, type PendingPointEntry } from '../../requests/pendingPoints'

type EarnPointCardProps = {
  data: PendingPointEntry
  showAlertConfirmReject: (keys: string[], entry: PendingPointEntry) => void
  acceptMultiplePoint: (isAccept: boolean, keys: string[]) => void
  action?: () => void
  longPress?: () => void
}

const BUTTON = 30
const REACH = hitSlopFor(BUTTON)

type AnswerProps = { text: string; color: string; onPress: () => void }

const Answer = ({ text, color, onPress }: AnswerProps) => (
  <TouchableDebounce
    activeOpacity={pressedOpacity.filled}
    hitSlop={REACH}
    onPress={onPress}
    style={[styles.button, { backgroundColor: color }]}
  >
    <TouchRoom reach={REACH} />
    <MyText text={text} category="caption" style={styles.answer} />
  </TouchableDebounce>
)

/** One purchase whose points wait for the customer's word. */
export const EarnPointCard = memo(function EarnPointCard(props: EarnPointCardProps) {
  const { data, showAlertConfirmReject, acceptMultiplePoint, action, longPress } = props
  const points = formatDisplayPoint(data.point ?? 0, '')
  const keys = [entryKeyOf(data)]
  return (
    <DatedCard
      hasButtons
      logo={data.thumnailBranch}
      time={convert_time_format(data.inputTime ?? '', 'DD/MM/YYYY')}
      onPress={action}
      onLongPress={longPress}
    >
      <MyText text={`Bạn cần xác nhận ${points} điểm`} category="subtitle.1" style={styles.title} />
      <MyText
        text={`Bạn có giao dịch ${points} điểm cần xác nhận.`}
        category="body.2"
        style={styles.content}
      />
      <View style={styles.buttons}>
        <Answer
          text="TỪ CHỐI"
          color={Colors.NEUTRALS_GRAY_6}
          onPress={() => showAlertConfirmReject(keys, data)}
        />
        <Answer text="ĐỒNG Ý" color={Colors.PRIMARY} onPress={() => acceptMultiplePoint(true, keys)} />
      </View>
    </DatedCard>
  )
})

const styles = StyleSheet.create({
  title: { color: ink.strong, lineHeight: 22 },
  content: { color: ink.plain, lineHeight: 20 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, height: BUTTON, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  answer: { color: ink.strong, fontWeight: '600' },
})
