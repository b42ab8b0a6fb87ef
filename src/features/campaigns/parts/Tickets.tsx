/** Gifts of a campaign as tickets. */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { formatTimestamp } from '../campaignHelpers'

const HOLES = [4, 14, 24, 48, 72, 82, 92]

type TicketDecorLineProps = { position?: 'left' | 'right'; backgroundOverwrite?: string }

/** Cuts holes into the edge of a ticket, in the colour of what lies behind it. */
export const TicketDecorLine = ({ position = 'left', backgroundOverwrite }: TicketDecorLineProps) =>
  HOLES.map((middle) => {
    const size = middle === 48 ? 32 : 8
    const hole = { top: middle - size / 2, width: size, height: size, [position]: -size / 2 }
    return (
      <View
        key={middle}
        style={[styles.hole, hole, { backgroundColor: backgroundOverwrite || Colors.WHITE }]}
      />
    )
  })

type Gift = { benefitLogo?: string | null; benefitName?: string; expiredDate?: number | string | null }
type TicketProps = Gift & { behind?: string; style?: StyleProp<ViewStyle>; children?: ReactNode }

/** The last line says until when the gift is valid, unless `children` take its place. */
const Ticket = ({ benefitLogo, benefitName, expiredDate, behind, style, children }: TicketProps) => (
  <View style={[styles.ticket, style]}>
    <KImage source={{ uri: benefitLogo ?? '' }} resizeMode="contain" containerStyle={styles.picture} />
    <View style={styles.words}>
      <MyText text={benefitName} category="subtitle.2" numberOfLines={3} style={styles.name} />
      {children ?? (
        <MyText
          text={expiredDate ? `Hết hạn: ${formatTimestamp(expiredDate, true)}` : ''}
          category="caption"
          style={styles.quiet}
        />
      )}
    </View>
    <TicketDecorLine backgroundOverwrite={behind} />
    <TicketDecorLine position="right" backgroundOverwrite={behind} />
  </View>
)

/** A gift that the customer has won. */
export const VictoryBenefitReward = (props: Gift & { style?: StyleProp<ViewStyle> }) => (
  <Ticket {...props} behind={ground.page} />
)

const styles = StyleSheet.create({
  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 96,
    paddingHorizontal: 28,
    overflow: 'hidden',
    backgroundColor: Colors.BG_CHALLENGE_BENEFIT,
  },
  hole: { position: 'absolute', borderRadius: radius.round },
  picture: { width: 72, height: 72, borderRadius: radius.medium, backgroundColor: ground.card },
  words: { flex: 1, height: 72, justifyContent: 'space-between' },
  name: { color: ink.strong, lineHeight: 20 },
  quiet: { color: ink.quiet, lineHeight: 16 },
  stock: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  quantity: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.small,
    color: ink.onBrand,
    lineHeight: 18,
    backgroundColor: Colors.PRIMARY_100,
  },
  left: { color: readable(Colors.SEMANTIC_RED), lineHeight: 18 },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

type BenefitRewardProps = Gift & {
  quantity?: number | null
  remainingAmount?: number | null
  isReceivedItem?: boolean
  /** Leaves out how many are left. */
  isUiDisplayNone?: boolean
}

/** A gift that can be won, or that the customer has. */
export function BenefitReward(props: BenefitRewardProps) {
  const { quantity, remainingAmount, isReceivedItem, isUiDisplayNone, ...gift } = props
  if (isReceivedItem) return <Ticket {...gift} />
  const left = isUiDisplayNone ? 0 : (remainingAmount ?? 0)
  return (
    <Ticket {...gift}>
      <View style={styles.stock}>
        <MyText
          text={`Số lượng: ${formatDisplayPoint(quantity, '')}`}
          category="caption"
          style={styles.quantity}
        />
        {left > 0 ? (
          <MyText
            text={`Còn ${formatDisplayPoint(left, '')} phần quà`}
            category="caption"
            style={styles.left}
          />
        ) : null}
      </View>
    </Ticket>
  )
}
