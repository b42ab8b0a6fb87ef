/** Gift cards that the customer swipes through. Dots below say which one is in view. */
import { memo, type ReactNode, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pages } from '@/components/tabs/Pages'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import type { ReceivedRedeem } from '../campaignHelpers'
import { turnCount } from '../detailPlan'
import type { CampaignReceivedGift, CampaignRedeem } from '../state/records'
import { CONTENT_WIDTH } from './pieces'
import { BenefitRedeemCard, BundleRedeemCard } from './RedeemCards'

const places = (count: number) => Array.from({ length: Math.max(0, count) }, (_, place) => place)

export const ChallengePagination = ({
  dotsLength,
  activeDotIndex,
}: Record<'dotsLength' | 'activeDotIndex', number>) => (
  <View accessible role="img" accessibilityLabel={`${activeDotIndex + 1}/${dotsLength}`} style={styles.dots}>
    {places(dotsLength).map((place) => (
      <View key={place} style={[styles.dot, place === activeDotIndex && styles.activeDot]} />
    ))}
  </View>
)

type SlidesProps = {
  count: number
  /** The slide that is in view first, and again when the number of slides changes. */
  start?: number
  onChange?: (index: number) => void
  draw: (index: number) => ReactNode
}

function Row({ count, start = 0, onChange, draw }: SlidesProps) {
  const [index, setIndex] = useState(Math.max(0, Math.min(start, count - 1)))
  // Told before anything is drawn, because the rest of the page shows facts about the slide in view.
  useLayoutEffect(() => onChange?.(index), [index, onChange])
  if (count < 2) return draw(0)
  return (
    <View style={styles.slides}>
      <View style={styles.strip}>
        <Pages index={index} onChange={setIndex} width={CONTENT_WIDTH}>
          {places(count).map(draw)}
        </Pages>
      </View>
      <ChallengePagination dotsLength={count} activeDotIndex={index} />
    </View>
  )
}

const Slides = (props: SlidesProps) =>
  props.count > 0 ? <Row key={`${props.count} ${props.start}`} {...props} /> : null

type Stock = { showsStock?: boolean }

type TurnsProps = Stock & { redeem?: CampaignRedeem; onChangeSlideIndex: (index: number) => void }

/** A slide for each exchange that the customer has made or may still make. The next one is in view. */
export const ListRedeemBenefitSlide = memo(function ListRedeemBenefitSlide(props: TurnsProps) {
  const { redeem, showsStock, onChangeSlideIndex } = props
  const { redeemAmount, redeemLogo, remainingAmount } = redeem ?? {}
  return (
    <Slides
      count={turnCount(redeem ?? {}) || 1}
      start={redeemAmount ?? 0}
      onChange={onChangeSlideIndex}
      draw={(index) => (
        <BundleRedeemCard
          key={index}
          redeem={redeem}
          brandTag={redeemLogo}
          left={remainingAmount}
          showsStock={showsStock}
        />
      )}
    />
  )
})

type ReceivedProps = { redeems: ReceivedRedeem[]; onChangeSlideIndex: (index: number) => void }

/** The gifts that the customer has, with the newest in view. */
export const ListReceivedBenefitSlide = memo(function ListReceivedBenefitSlide(props: ReceivedProps) {
  const { redeems, onChangeSlideIndex } = props
  return (
    <Slides
      count={redeems.length}
      start={redeems.length - 1}
      onChange={onChangeSlideIndex}
      draw={(index) => {
        const redeem = redeems[index]
        return (
          <BundleRedeemCard
            key={index}
            redeem={redeem}
            brandTag={redeem.redeemLogo}
            received={redeem.dataReceived}
          />
        )
      }}
    />
  )
})

type BenefitsProps = Stock & { redeem?: CampaignRedeem; received?: CampaignReceivedGift }

/** What one exchange brings, with a slide for each gift. */
export const ListRedeemBenefit = memo(function ListRedeemBenefit(props: BenefitsProps) {
  const { redeem, received, showsStock } = props
  const benefits = redeem?.redeemBenefitList ?? []
  return (
    <Slides
      count={benefits.length}
      draw={(index) => (
        <BenefitRedeemCard
          key={index}
          benefit={benefits[index]}
          brandTag={redeem?.redeemLogo}
          left={redeem?.remainingAmount}
          showsStock={showsStock}
          received={received}
        />
      )}
    />
  )
})

const styles = StyleSheet.create({
  slides: { gap: 12 },
  strip: { width: CONTENT_WIDTH, alignSelf: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: radius.round, backgroundColor: Colors.SECONDARY_YELLOW_300 },
  activeDot: { width: 16, backgroundColor: Colors.PRIMARY },
})
