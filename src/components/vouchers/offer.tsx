/** What the ticket of a voucher and that of an offer have in common. */
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { convert_time_format } from '@/foundation/utils/dates/formats'
import type { DateValue } from '@/foundation/utils/dates/instant'

export type Offer = {
  title?: string | null
  expiredDate?: DateValue
  /** When the time to claim it begins. */
  createdDate?: DateValue
  /** The brand's logo. */
  thumnailBranch?: string | null
  /** Gifts have it. */
  giftDetail?: unknown
}

/** `data` is "1" when the customer has taken the offer, "0" when they have skipped it, "-1" before that. */
export type Decision = { data?: string | null } | null

export type OfferState = {
  isExpired?: boolean
  isExpiring?: boolean
  /** Names the state, such as "Sắp hết hạn". */
  tagTicket?: string
}

type OfferTitleProps = { title?: string | null; isExpired?: boolean }

export const OfferTitle = ({ title, isExpired }: OfferTitleProps) => (
  <MyText
    text={title}
    category="subtitle.2"
    typeFont="bold"
    numberOfLines={2}
    style={[styles.title, isExpired && styles.expired]}
  />
)

export const ExpiryDate = ({ date }: { date: DateValue }) => (
  <MyText
    text={`Hết hạn: ${convert_time_format(date, 'DD/MM/YYYY')}`}
    category="caption"
    style={styles.date}
  />
)

type StateTagProps = { text?: string; isUrgent?: boolean }

export const StateTag = ({ text, isUrgent }: StateTagProps) => (
  <View style={styles.tag}>
    <MyText text={text} category="overline" style={isUrgent ? styles.urgent : styles.over} />
  </View>
)

const styles = StyleSheet.create({
  title: { color: ink.name, fontWeight: '700', lineHeight: 20 },
  expired: { color: Colors.NEUTRALS_500 },
  date: { color: ink.quiet, lineHeight: 18 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: Colors.NEUTRALS_GRAY_4,
  },
  over: { color: ink.plain },
  urgent: { color: Colors.RED_300 },
})
