/** The sections of a campaign's page. What stands in them is decided by `detailPlan`. */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { navigate } from '@/features/navigation'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { formatDisplayPoint } from '@/foundation/utils/number'
import type { ReceivedRedeem } from '../campaignHelpers'
import type { DetailPlan, LadderPlan } from '../detailPlan'
import type { CampaignRedeem } from '../state/records'
import {
  CampaignRedeemSkeleton,
  CONTENT_WIDTH,
  DetailChallengeSkeleton,
  CampaignDetailCurrentProgressFrame as ProgressFrame,
} from './pieces'
import { AmountProgress, CampaignProgressV2, VIPProgress } from './progress'
import { BenefitQuantityCard, RedeemCard, RedeemGridCard } from './RedeemCards'
import { StoreLink } from './StoreChoice'
import { ListReceivedBenefitSlide, ListRedeemBenefit, ListRedeemBenefitSlide } from './slides'

const amountOf = (value: number) => formatDisplayPoint(value, '')

/** Why a section is missing. The rest of the page is still of use. */
const Failure = ({ reason }: { reason: string }) => (
  <MyText text={`${reason} `} category="caption" style={styles.failure} />
)

type SectionProps = { title: string; children?: ReactNode }
const Section = ({ title, children }: SectionProps) => (
  <View style={styles.section}>
    <MyText text={title} category="bold.sub.headline" accessibilityRole="header" style={styles.title} />
    {children}
  </View>
)

function Ladder({ ladder, partner }: { ladder: LadderPlan; partner: string }) {
  const { amount, unit, reached, highest, next, tiers } = ladder
  const { gender } = useCustomer()
  const collected = (
    <MyText text={`${amountOf(amount)} ${unit}`} category="bold.sub.headline" style={styles.strong} />
  )
  return (
    <>
      <VIPProgress
        width={CONTENT_WIDTH}
        tierList={tiers}
        challengeCurrent={amount}
        tierCurrent={ladder.tierCurrent}
        tierLogoStart={ladder.startLogo}
      />
      <ProgressFrame>
        {ladder.isBelowFirst ? (
          <MyText text="Đã tích được " category="regular.sub.headline" style={styles.text}>
            {collected}
          </MyText>
        ) : null}
        {reached ? (
          <View style={styles.reached}>
            <KImage
              source={{ uri: reached.tierLogo }}
              resizeMode="contain"
              containerStyle={styles.tierLogo}
            />
            <MyText
              text={`Hạng ${reached.tierName ?? ''}  - Đã tích được: `}
              category="regular.sub.headline"
              style={[styles.text, styles.shrinks]}
            >
              {collected}
            </MyText>
          </View>
        ) : null}
        {highest ? (
          <MyText
            text={`Chúc mừng ${gender} đạt được mức ${highest.tierName ?? ''} tại ${partner}!\nTiếp tục mua sắm để sử dụng những ưu đãi VIP dành cho ${gender} `}
            category="body.2"
            style={styles.tip}
          />
        ) : null}
        {next ? (
          <MyText
            text={`${gender} hãy mua thêm ${amountOf(next.missing)} ${unit} ${next.title}`}
            category="body.2"
            style={styles.tip}
          />
        ) : null}
      </ProgressFrame>
    </>
  )
}

/** How far the customer has come. */
export function CurrentProgress({ plan, partner }: { plan: DetailPlan['current']; partner: string }) {
  switch (plan.kind) {
    case 'hidden':
      return null
    case 'waits':
      return <DetailChallengeSkeleton />
    case 'failed':
      return <Failure reason={plan.reason} />
    case 'ladder':
      return <Ladder ladder={plan} partner={partner} />
    case 'amount':
      return (
        <ProgressFrame>
          <AmountProgress amount={plan.amount} unit={plan.unit} />
        </ProgressFrame>
      )
    case 'turn':
      return (
        <ProgressFrame>
          <CampaignProgressV2
            width={Math.min(200, CONTENT_WIDTH - 104)}
            current={plan.current}
            total={plan.total}
            type={plan.type}
          />
          <MyText text="Tích luỹ hiện có: " category="regular.sub.headline" style={styles.text}>
            <MyText
              text={`${amountOf(plan.current)}/${amountOf(plan.total)}`}
              category="bold.title.2"
              style={styles.strong}
            />
            <MyText text={` ${plan.unit}`} category="regular.sub.headline" style={styles.text} />
          </MyText>
        </ProgressFrame>
      )
  }
}

const ReceivedList = ({ redeems }: { redeems: ReceivedRedeem[] }) =>
  redeems.map((redeem, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a gift can be received twice
    <ListRedeemBenefit key={`${redeem.redeemCode} ${place}`} redeem={redeem} received={redeem.dataReceived} />
  ))

/** The gifts that came with the steps of a ladder. */
export function LadderGifts({ plan }: { plan: DetailPlan['ladderGifts'] }) {
  switch (plan.kind) {
    case 'hidden':
      return null
    case 'waits':
      return <CampaignRedeemSkeleton />
    case 'failed':
      return <Failure reason={plan.reason} />
    case 'gifts':
      return (
        <Section title="Quà đã nhận">
          <ReceivedList redeems={plan.redeems} />
        </Section>
      )
  }
}

const GRID_GAP = 12
const HALF = (CONTENT_WIDTH - GRID_GAP) / 2

type BenefitsProps = {
  plan: DetailPlan['benefits']
  onExchange: (redeem: CampaignRedeem) => void
  onChangeSlideIndex: (index: number) => void
}

/** What can be won or exchanged. */
export function Benefits({ plan, onExchange, onChangeSlideIndex }: BenefitsProps) {
  function content() {
    switch (plan.kind) {
      case 'quantities':
        return plan.redeems.map(({ redeemBenefitList, redeemName, redeemLogo, remainingAmount }, place) =>
          redeemBenefitList?.[0] ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list comes as a whole
            <View key={place} style={styles.quantity}>
              <View style={styles.reached}>
                {plan.hasCup ? <Picture source={themeImages.ICON_CAMPAIGN.CUP} size={24} /> : null}
                <MyText text={redeemName} category="subtitle.1" style={[styles.strong, styles.shrinks]} />
              </View>
              <BenefitQuantityCard
                benefit={redeemBenefitList[0]}
                brandTag={redeemLogo}
                left={remainingAmount}
                showsStock={plan.showsStock}
              />
            </View>
          ) : null,
        )
      case 'exchange': {
        const isGrid = plan.redeems.length > 1
        const Card = isGrid ? RedeemGridCard : RedeemCard
        return (
          <View style={styles.grid}>
            {plan.redeems.map((redeem) => (
              <View key={redeem.redeemId} style={isGrid ? styles.half : styles.whole}>
                <Card
                  redeem={redeem}
                  width={isGrid ? HALF : CONTENT_WIDTH}
                  showsLimit={plan.showsLimit}
                  onExchange={onExchange}
                />
              </View>
            ))}
          </View>
        )
      }
      case 'benefits':
        return <ListRedeemBenefit redeem={plan.redeem} showsStock={plan.showsStock} />
      case 'turns':
        return (
          <ListRedeemBenefitSlide
            redeem={plan.redeem}
            showsStock={plan.showsStock}
            onChangeSlideIndex={onChangeSlideIndex}
          />
        )
    }
  }
  if (plan.kind === 'hidden') return null
  if (plan.kind === 'waits') return <CampaignRedeemSkeleton />
  if (plan.kind === 'failed') return <Failure reason={plan.reason} />
  return <Section title="Cơ hội nhận được">{content()}</Section>
}

type ReceivedGiftsProps = {
  plan: DetailPlan['received']
  onChangeSlideIndex: (index: number) => void
  /** Shows where the gift in view is handed out. */
  onFindStores: () => void
}

/** The gifts that the customer has already. */
export const ReceivedGifts = ({ plan, onChangeSlideIndex, onFindStores }: ReceivedGiftsProps) =>
  plan.kind === 'hidden' ? null : (
    <Section title={plan.title}>
      {plan.kind === 'slides' ? (
        <ListReceivedBenefitSlide redeems={plan.redeems} onChangeSlideIndex={onChangeSlideIndex} />
      ) : (
        <ReceivedList redeems={plan.redeems} />
      )}
      {plan.kind === 'slides' && plan.products.length > 0 ? <StoreLink onPress={onFindStores} /> : null}
    </Section>
  )

export const LadderBenefits = ({ uri }: { uri?: string }) =>
  uri ? <KImage source={{ uri }} resizeMode="stretch" containerStyle={styles.benefits} /> : null

/** Rules and whatever else the campaign says about itself. */
export const Texts = ({ plan }: { plan: DetailPlan['texts'] }) =>
  plan.map(({ title, text, brand, more }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: titles may be missing or come twice
    <View key={place} style={styles.words}>
      <MyText text={title} category="h6" accessibilityRole="header" style={styles.heading} />
      {text ? <MyText text={text} category="body.2" isParsedText style={styles.paragraph} /> : null}
      {brand === undefined ? null : (
        <MyText
          text="Xem cửa hàng gần bạn"
          category="body.2"
          accessibilityRole="link"
          onPress={() => navigate('MapScreen', brand ? { brand } : {})}
          style={styles.link}
        />
      )}
      {more ? <MyText text={more} category="body.2" isParsedText style={styles.paragraph} /> : null}
    </View>
  ))

const styles = StyleSheet.create({
  failure: { color: ink.quiet, lineHeight: 18, textAlign: 'center' },
  section: { gap: 16 },
  title: { color: Colors.YELLOW_100, lineHeight: 22, textAlign: 'center' },
  text: { color: ink.plain, lineHeight: 26 },
  strong: { color: ink.strong, lineHeight: 26 },
  shrinks: { flexShrink: 1 },
  tip: { color: ink.onBrand, lineHeight: 20, textAlign: 'center' },
  reached: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tierLogo: { width: 22, height: 22 },
  quantity: { gap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GRID_GAP },
  half: { width: HALF },
  whole: { width: '100%' },
  benefits: { width: '100%', aspectRatio: 78 / 95, borderRadius: radius.large },
  words: { gap: 12 },
  heading: { color: ink.quiet, lineHeight: 26 },
  paragraph: { color: ink.plain, lineHeight: 22 },
  link: { minHeight: HIT_AREA - 22, color: ink.action, lineHeight: 22, textDecorationLine: 'underline' },
})
