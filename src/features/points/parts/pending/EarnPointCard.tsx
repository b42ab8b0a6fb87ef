import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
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
    <Card hasButtons onPress={action} onLongPress={longPress}>
      <View style={styles.head}>
        <Thumbnail uri={data.thumnailBranch} size={40} />
        <View style={styles.texts}>
          <MyText text={`Bạn cần xác nhận ${points} điểm`} category="subtitle.1" style={styles.title} />
          <MyText
            text={convert_time_format(data.inputTime ?? '', 'DD/MM/YYYY')}
            category="caption"
            style={styles.date}
          />
        </View>
      </View>
      <MyText
        text={`Bạn có giao dịch ${points} điểm cần xác nhận.`}
        category="body.2"
        style={styles.content}
      />
      <ButtonRow>
        <ButtonRejectPoint text="TỪ CHỐI" onPress={() => showAlertConfirmReject(keys, data)} />
        <ButtonAgreePoint text="ĐỒNG Ý" onPress={() => acceptMultiplePoint(true, keys)} />
      </ButtonRow>
    </Card>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { color: ink.strong, lineHeight: 22 },
  date: { color: ink.quiet },
  content: { color: ink.plain, lineHeight: 20 },
})
