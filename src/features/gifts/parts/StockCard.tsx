import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CampaignProgressV2 } from '@/components/progress/CampaignProgressV2'
import { InfoError } from '@/components/states/InfoError'
import { Skeleton } from '@/components/states/Skeleton'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import type { RewardProgramLimit } from '../state/rewardProgramReducer'
import { quotaNote, stockOf } from '../stock'

type StockCardProps = {
  /** Undefined until they are loaded. */
  limits: readonly RewardProgramLimit[] | undefined
  /** Given when loading them has failed. */
  onRetry?: () => void
}

/** How many gifts a programme has left. */
export function StockCard({ limits, onRetry }: StockCardProps) {
  const [width, setWidth] = useState(0)
  const stock = stockOf(limits)

  function draw() {
    if (!limits && onRetry) return <InfoError title="Gián đoạn khi tải dữ liệu" actionRetry={onRetry} />
    if (!limits) return <Skeleton style={styles.skeleton} />
    if (!stock || stock.left <= 0)
      return (
        <MyText text="Số lượng quà " category="body.2" style={styles.label}>
          <MyText text="đã phát hết" category="subtitle.2" style={[styles.count, styles.red]} />
        </MyText>
      )
    const note = quotaNote(limits)
    return (
      <>
        <View style={styles.line}>
          <MyText text="Số lượng quà còn lại" category="body.2" style={styles.label} />
          <MyText category="body.2" style={styles.label}>
            <MyText
              text={stock.left}
              category="subtitle.2"
              style={[styles.count, stock.isLow && styles.red]}
            />
            <MyText text={`/${stock.total}`} category="body.2" style={styles.label} />
          </MyText>
        </View>
        <CampaignProgressV2 width={width} current={stock.left} total={stock.total} isRed={stock.isLow} />
        {note ? <MyText text={note} category="caption" style={styles.note} /> : null}
      </>
    )
  }
  return (
    <Card style={styles.card}>
      <Picture name="ic_gift_color" size={24} />
      <View style={styles.body} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {draw()}
      </View>
    </Card>
  )
}

const red = readable(Colors.SEMANTIC_RED)
const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  body: { flex: 1, gap: 4, justifyContent: 'center' },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  label: { color: ink.plain, lineHeight: 20 },
  count: { color: ink.strong, fontWeight: '700' },
  red: { color: red },
  note: { marginTop: 8, color: red, lineHeight: 18 },
  skeleton: { width: '100%', height: 24 },
})
