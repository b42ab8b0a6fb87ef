import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { choosable } from '@/components/buttons/chosen'
import { ChoiceDot } from '@/components/check/ChoiceRow'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { ink, readable } from '@/foundation/theme/roles'
import { convert_time_format } from '@/foundation/utils/date'
import type { Ticket, TicketDetail } from '../state/tickets'
import { canBeDeleted, lookOf, textOf } from '../ticketRules'

type StatusProps = Pick<TicketDetail, 'statusID' | 'statusName'>

export function TicketStatus({ statusID, statusName }: StatusProps) {
  const { icon, tint, color } = lookOf(statusID)
  return (
    <View style={styles.status}>
      <Picture name={icon} size={16} color={tint} />
      <MyText text={statusName ?? ''} category="caption" style={[styles.small, { color: readable(color) }]} />
    </View>
  )
}

export const TicketTime = ({ createDate }: Pick<TicketDetail, 'createDate'>) => (
  <MyText
    text={convert_time_format(createDate, 'DD/MM/YYYY | HH:mm')}
    category="caption"
    style={[styles.small, styles.time]}
  />
)

type ItemSuggProps = {
  data: Ticket
  isChosen: boolean
  /** Whether some tickets are chosen. */
  isChoosing: boolean
  onPressItem: (ticket: Ticket) => void
  longPress: (ticket: Ticket) => void
}

/** A row of the list. While tickets are chosen to be deleted, those that can go have a mark. */
export const ItemSugg = memo(function ItemSugg(props: ItemSuggProps) {
  const { data, isChosen, isChoosing, onPressItem, longPress } = props
  return (
    <View style={styles.row}>
      {isChoosing ? (
        <View style={styles.mark}>{canBeDeleted(data) ? <ChoiceDot isChosen={isChosen} /> : null}</View>
      ) : null}
      <Card
        debounceTime={isChoosing ? 0 : undefined}
        aria-checked={isChoosing ? isChosen : undefined}
        role={isChoosing ? 'checkbox' : 'button'}
        onPress={() => onPressItem(data)}
        {...choosable(() => longPress(data))}
        style={styles.card}
      >
        <MyText text={textOf(data)} category="regular.sub.headline" numberOfLines={3} style={styles.text} />
        <View style={styles.foot}>
          <TicketStatus {...data} />
          <TicketTime createDate={data.createDate} />
        </View>
      </Card>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: { width: 20 },
  card: { flex: 1 },
  text: { color: ink.strong, lineHeight: 22 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  status: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: { lineHeight: 18 },
  time: { color: ink.quiet },
})
