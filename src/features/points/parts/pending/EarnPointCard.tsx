import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { DatedCard } from '@/components/surfaces/DatedCard'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { convert_time_format } from '@/foundation/utils/date'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { entryKeyOf, type PendingPointEntry } from '../../requests/pendingPoints'
import { ButtonAgreePoint, ButtonRejectPoint } from './DecisionButtons'

type EarnPointCardProps = {
  data: PendingPointEntry
  showAlertConfirmReject: (keys: string[], entry: PendingPointEntry) => void
  acceptMultiplePoint: (isAccept: boolean, keys: string[]) => void
  action?: () => void
  longPress?: () => void
}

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
      <ButtonRow>
        <ButtonRejectPoint text="TỪ CHỐI" onPress={() => showAlertConfirmReject(keys, data)} />
        <ButtonAgreePoint text="ĐỒNG Ý" onPress={() => acceptMultiplePoint(true, keys)} />
      </ButtonRow>
    </DatedCard>
  )
})

const styles = StyleSheet.create({
  title: { color: ink.strong, lineHeight: 22 },
  content: { color: ink.plain, lineHeight: 20 },
})
