/** The cards of a campaign's gifts: what can be exchanged, what is still to come, and what the customer has. */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { navigate } from '@/features/navigation'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { formatTimestamp } from '../campaignHelpers'
import { TotalRedeemEnum } from '../constants'
import type { CampaignReceivedGift, CampaignRedeem, RedeemBenefit } from '../state/records'
import { ButtonExchange } from './pieces'
import { RemainingProgress } from './progress'

const PICTURE = 88
const SMALL_PICTURE = 58
const INSET = 12

type FrameProps = {
  brandTag?: string
  /** Stands at the right end of the band. */
  badge?: string
  /** Half as wide, with a higher and steeper band. */
  isCompact?: boolean
  children: ReactNode
}

const RedeemCardFrame = ({ brandTag, badge, isCompact, children }: FrameProps) => (
  <View style={styles.card}>
    <View style={[styles.band, isCompact && styles.highBand]}>
      <View style={[styles.slope, isCompact && styles.steepSlope]} />
      <KImage source={{ uri: brandTag ?? '' }} resizeMode="contain" containerStyle={styles.brand} />
      {badge ? <MyText text={badge} category="regular.footnote" style={styles.badge} /> : null}
    </View>
    <View style={[styles.content, isCompact && styles.column]}>{children}</View>
  </View>
)

const names = (benefits: CampaignRedeem['redeemBenefitList']) =>
  (benefits ?? []).map(({ benefitName }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have one name
    <MyText key={place} text={benefitName} category="body.2" numberOfLines={4} style={styles.name} />
  ))

const GiftPicture = ({ uri }: { uri?: string }) => (
  <KImage source={{ uri: uri ?? '' }} resizeMode="contain" containerStyle={styles.picture} />
)

const StockLeft = ({ left }: { left?: number | null }) =>
  left ? (
    <MyText text={`Còn ${formatDisplayPoint(left, '')} phần quà`} category="caption" style={styles.left} />
  ) : (
    <MyText text="Đã hết" category="caption" style={styles.gone} />
  )

const Received = ({ canBeOpened }: { canBeOpened?: boolean }) => (
  <>
    <View style={styles.row}>
      <Picture name="ic_success" size={16} color={ink.action} />
      <MyText text="Đã nhận" category="caption" style={styles.received} />
    </View>
    {canBeOpened ? <VudiverButton text="Xem quà" onPress={() => navigate('GiftScreen')} /> : null}
  </>
)

type GiftCardProps = {
  brandTag?: string
  /** How many gifts are left, and whether the card says so. */
  left?: number | null
  showsStock?: boolean
  /** Only for a gift that the customer already has. */
  received?: CampaignReceivedGift
}

type DrawnProps = GiftCardProps & { picture?: string; benefits: CampaignRedeem['redeemBenefitList'] }

function GiftCard({ brandTag, left, showsStock, received, picture, benefits }: DrawnProps) {
  const [gift] = received?.receivedGift ?? []
  const expires = gift?.expiredDate?.trim() && formatTimestamp(gift.expiredDate, true)
  return (
    <RedeemCardFrame brandTag={brandTag} badge={expires ? `HSD: ${expires}` : undefined}>
      <GiftPicture uri={picture} />
      <View style={styles.words}>
        {names(benefits)}
        {showsStock && !received ? <StockLeft left={left} /> : null}
        {received ? <Received canBeOpened={gift?.isShowDetailButton} /> : null}
      </View>
    </RedeemCardFrame>
  )
}

/** One card for everything that an exchange brings. */
export const BundleRedeemCard = memo(function BundleRedeemCard({
  redeem,
  ...card
}: GiftCardProps & { redeem?: CampaignRedeem }) {
  const { redeemBenefitList: benefits = [], redeemImage } = redeem ?? {}
  const picture = benefits && benefits.length > 1 ? redeemImage : benefits?.[0]?.benefitLogo
  return <GiftCard {...card} picture={picture} benefits={benefits} />
})

export const BenefitRedeemCard = memo(function BenefitRedeemCard({
  benefit,
  ...card
}: GiftCardProps & { benefit: RedeemBenefit }) {
  return <GiftCard {...card} picture={benefit.benefitLogo} benefits={[benefit]} />
})

type QuantityProps = Omit<GiftCardProps, 'received'> & { benefit: RedeemBenefit }

export const BenefitQuantityCard = memo(function BenefitQuantityCard(props: QuantityProps) {
  const { benefit, brandTag, left, showsStock } = props
  return (
    <RedeemCardFrame brandTag={brandTag} badge={`Số lượng: ${formatDisplayPoint(benefit.quantity, '')} quà`}>
      <GiftPicture uri={benefit.benefitLogo} />
      <View style={styles.words}>
        {names([benefit])}
        {showsStock ? <StockLeft left={left} /> : null}
      </View>
    </RedeemCardFrame>
  )
})

/** "Đổi 36 hộp + 2 lon" */
const exchangeText = (costs: CampaignRedeem['redeemChallengeResList']): string =>
  `Đổi ${(costs ?? []).map(({ exchangeValue, challengeUnit }) => [exchangeValue, challengeUnit].join(' ')).join(' + ')}`

/** Says how often the customer has exchanged, and how often they may; empty when there is no limit. */
export function limitNote({ redeemAmount, totalCustomer }: Partial<CampaignRedeem>): string {
  if (totalCustomer === TotalRedeemEnum.Unlimited) return ''
  const used = redeemAmount ?? 0
  const allowed = totalCustomer ?? 0
  return used < allowed
    ? `*Lưu ý: Bạn đã đổi ${used}/${allowed} phần quà.`
    : `*Lưu ý: Bạn đã đổi quà tối đa ${allowed} lần.`
}

type ExchangeProps = {
  redeem: CampaignRedeem
  /** The width of the card. */
  width: number
  isCompact?: boolean
  showsLimit: boolean
  onExchange: (redeem: CampaignRedeem) => void
}

/**
 * One gift with the button that exchanges it. The button is there even if the customer hasn't collected enough: only
 * the service knows that, and then refuses.
 */
export const RedeemCard = memo(function RedeemCard(props: ExchangeProps) {
  const { redeem, width, isCompact, showsLimit, onExchange } = props
  const left = redeem.remainingAmount || 0
  const total = redeem.totalQuantity || 1
  const note = showsLimit && limitNote(redeem)
  const foot = (
    <View style={styles.foot}>
      {left || isCompact ? (
        <MyText text="Số lượng quà: " category="caption" style={styles.quiet}>
          <MyText text={left} category="caption.bold" style={styles.count} />
          <MyText text={`/${total}`} category="caption" style={styles.quiet} />
        </MyText>
      ) : (
        <MyText text="Đã hết quà" category="caption" style={styles.quiet} />
      )}
      <RemainingProgress width={width - 2 * INSET - 2} current={left} total={total} />
      {redeem.redeemChallengeResList?.length ? (
        <View style={styles.button}>
          <ButtonExchange
            buttonText={exchangeText(redeem.redeemChallengeResList)}
            outBenefit={left === 0}
            onPress={() => onExchange(redeem)}
          />
        </View>
      ) : null}
      {note ? <MyText text={note} category="caption" style={styles.note} /> : null}
    </View>
  )
  if (isCompact)
    return (
      <RedeemCardFrame brandTag={redeem.redeemLogo} isCompact>
        <View style={styles.overBand}>
          <KImage source={{ uri: redeem.redeemImage ?? '' }} containerStyle={styles.smallPicture} />
          <MyText text="x 1" category="bold.headline" style={styles.times} />
        </View>
        <View style={styles.compactNames}>{names(redeem.redeemBenefitList)}</View>
        {foot}
      </RedeemCardFrame>
    )
  return (
    <RedeemCardFrame brandTag={redeem.redeemLogo}>
      <GiftPicture uri={redeem.redeemImage} />
      <View style={styles.words}>{names(redeem.redeemBenefitList)}</View>
      {foot}
    </RedeemCardFrame>
  )
})

/** `RedeemCard` for a grid, half as wide. */
export const RedeemGridCard = (props: Omit<ExchangeProps, 'isCompact'>) => <RedeemCard {...props} isCompact />

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    borderWidth: 1,
    borderColor: Colors.YELLOW_800,
    borderRadius: radius.large,
    overflow: 'hidden',
    backgroundColor: ground.card,
  },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 42,
    paddingHorizontal: INSET,
  },
  highBand: { height: 62, alignItems: 'flex-start', paddingHorizontal: 8, paddingTop: 8 },
  slope: {
    position: 'absolute',
    top: -20,
    left: -20,
    right: -20,
    height: 62,
    backgroundColor: Colors.YELLOW_800,
    transform: [{ rotate: '-1.2deg' }],
  },
  steepSlope: { height: 80, transform: [{ rotate: '-5deg' }] },
  brand: { width: 114, height: 25 },
  badge: { color: ink.onBrand },
  content: { flexDirection: 'row', flexWrap: 'wrap', flexGrow: 1, gap: INSET, padding: INSET },
  column: { flexDirection: 'column', flexWrap: 'nowrap', gap: 8 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: radius.medium },
  words: { flex: 1, gap: 8 },
  name: { color: ink.strong, lineHeight: 20 },
  left: { color: readable(Colors.GREEN_500), lineHeight: 18 },
  gone: { color: readable(Colors.RED_500), lineHeight: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  received: { color: ink.action, lineHeight: 18 },
  foot: { width: '100%', gap: 4 },
  quiet: { color: ink.plain, lineHeight: 18 },
  count: { color: ink.strong, lineHeight: 18 },
  button: { marginTop: 8 },
  note: { color: readable(Colors.RED_500), lineHeight: 18 },
  overBand: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    marginTop: -42,
  },
  smallPicture: { width: SMALL_PICTURE, height: SMALL_PICTURE, borderRadius: radius.small },
  times: { color: ink.strong },
  compactNames: { flexGrow: 1, minHeight: 40, gap: 4 },
})
