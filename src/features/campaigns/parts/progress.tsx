import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { CampaignProgressV2 as ProgressBar, ProgressLine } from '@/components/progress/CampaignProgressV2'
import { Skeleton } from '@/components/states/Skeleton'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { formatDisplayPoint } from '@/foundation/utils/number'
import type { CampaignTier, CampaignTierCurrent } from '../state/records'

const { GIFT, GIFT_OPEN, GIFT_GRAY_OPEN, VIP_START } = themeImages.ICON_CAMPAIGN

type CampaignProgressProps = {
  /** The width of the bar, without the gifts at its ends. */
  width: number
  current?: number
  total?: number
  /** A stack has a block for each step. */
  type?: 'line' | 'stack'
  /**
   * For callers whose target is 1 until it has loaded: the bar then waits, in place of looking full. Nothing in the app
   * needs it.
   */
  optimizeUX?: boolean
}

/** The bar leads from a closed gift to an open one, which gets its colours when it is reached. */
export const CampaignProgressV2 = memo(function CampaignProgressV2(props: CampaignProgressProps) {
  const { width, current = 0, total = 1, type = 'line', optimizeUX } = props
  // A stack fills a block only when its step is complete.
  const shown = type === 'stack' ? Math.min(total, Math.max(0, Math.floor(current))) : current
  return (
    <View style={styles.way}>
      <Picture source={GIFT} size={24} />
      {optimizeUX && total === 1 && current > 1 ? (
        <Skeleton style={[styles.waiting, { width }]} />
      ) : (
        <ProgressBar width={width} current={shown} total={total} type={type} />
      )}
      <Picture source={current === total ? GIFT_OPEN : GIFT_GRAY_OPEN} size={24} />
    </View>
  )
})

/** How much the customer has collected, for campaigns without a target. */
export const AmountProgress = memo(function AmountProgress({
  amount,
  unit,
}: {
  amount: number
  unit: string
}) {
  return (
    <MyText
      text={`Tích luỹ hiện tại ${formatDisplayPoint(amount, '')} ${unit} `}
      category="regular.caption.1"
      style={styles.amount}
    />
  )
})

/** How many gifts are left: green, yellow from a half down, red for the last tenth. */
export const RemainingProgress = memo(function RemainingProgress(props: {
  width: number
  current: number
  total: number
}) {
  const { width, current, total } = props
  const share = current / total
  const color = share >= 0.5 ? Colors.GREEN_500 : share >= 0.1 ? Colors.PRIMARY : Colors.RED_600
  return (
    <ProgressLine
      width={width}
      current={current}
      total={total}
      color={color}
      ground={current > 0 ? undefined : Colors.NEUTRALS_900}
    />
  )
})

const COLUMN = 28

/** How far the customer has come on the part of the ladder that leads from the step `before` to this one. */
export function tierSegment(
  tier: Pick<CampaignTier, 'level' | 'value'>,
  before: Pick<CampaignTier, 'value'> | undefined,
  amount: number,
  currentLevel: number,
) {
  const from = tier.level > 1 ? (before?.value ?? 0) : 0
  const total = Math.max(1, (tier.value || 1) - from)
  return { total, current: tier.level <= currentLevel ? total : Math.max(0, amount - from) }
}

type VIPProgressProps = {
  width: number
  tierList: readonly CampaignTier[]
  challengeCurrent: number
  tierCurrent?: CampaignTierCurrent | null
  /** The address of a picture; empty for the app's own. */
  tierLogoStart?: string
  /** Grey: the campaign is over. */
  isDisable?: boolean
}

/** The ladder of a campaign's steps, from the start to the highest. */
export const VIPProgress = memo(function VIPProgress(props: VIPProgressProps) {
  const { width, tierList, challengeCurrent, tierCurrent, tierLogoStart, isDisable } = props
  if (tierList.length === 0) return null
  const level = tierCurrent?.currentTierLevel ?? 0
  const bar = Math.max(0, (width - COLUMN) / tierList.length - COLUMN - 8)
  return (
    <View style={[styles.ladder, { width }]}>
      <View style={styles.step}>
        <View style={[styles.above, styles.first]}>
          <MyText text="Bắt đầu" category="regular.caption.2" style={styles.label} />
        </View>
        {tierLogoStart ? (
          <KImage source={{ uri: tierLogoStart }} resizeMode="contain" containerStyle={styles.logo} />
        ) : (
          <Picture source={VIP_START} size={20} />
        )}
      </View>
      {tierList.map((tier, place) => {
        const isReached = tier.level === level
        const look = {
          category: isReached ? 'bold.caption.1' : 'regular.caption.2',
          numberOfLines: 1,
          style: [styles.label, isReached && styles.reachedText],
        }
        const end = place === tierList.length - 1 && styles.last
        return (
          <View key={tier.level} style={styles.segment}>
            <View style={styles.bar}>
              <ProgressLine
                width={bar}
                {...tierSegment(tier, tierList[place - 1], challengeCurrent, level)}
                color={isDisable ? Colors.NEUTRALS_700 : undefined}
                ground={isDisable ? Colors.NEUTRALS_900 : undefined}
              />
            </View>
            <View style={[styles.step, isReached && styles.reached]}>
              <View style={[styles.above, end]}>
                <MyText text={tier.tierName} {...look} />
              </View>
              <KImage source={{ uri: tier.tierLogo }} resizeMode="contain" containerStyle={styles.logo} />
              <View style={[styles.below, end]}>
                <MyText text={tier.tierSubName} {...look} />
              </View>
            </View>
          </View>
        )
      })}
    </View>
  )
})

/** For the names above and below a step's picture, which are wider than the picture. */
const beside = { position: 'absolute', width: 72, left: -22, alignItems: 'center' } as const

const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  waiting: { height: 10, marginTop: 4, borderRadius: 6 },
  amount: { marginTop: 4, color: ink.plain, lineHeight: 18 },
  ladder: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 24 },
  segment: { flexDirection: 'row', alignItems: 'center' },
  // Lifts the bar, which hangs a little too low, to the middle of the pictures.
  bar: { marginTop: -6, marginRight: 8 },
  step: { width: COLUMN, height: COLUMN, alignItems: 'center', justifyContent: 'center' },
  reached: { borderRadius: radius.round, backgroundColor: Colors.PRIMARY_200 },
  logo: { width: 20, height: 20 },
  above: { ...beside, bottom: COLUMN + 4 },
  below: { ...beside, top: COLUMN + 4 },
  label: { color: ink.quiet, lineHeight: 16 },
  reachedText: { color: ink.onBrand },
  // The names at both ends may not leave the card.
  first: { left: 0, alignItems: 'flex-start' },
  last: { left: -44, alignItems: 'flex-end' },
})
