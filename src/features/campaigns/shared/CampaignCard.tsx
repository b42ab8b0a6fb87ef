import { memo, type ReactNode } from 'react'
import { type ImageStyle, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { KImage } from '@/components/media/KImage'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { navigate } from '@/features/navigation'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { getHighestVIPObj } from '../campaignHelpers'
import { type CardPlan, cardPlan } from '../cardPlan'
import { CampaignUIDisplayEnum } from '../constants'
import { CARD_WIDTH, CONTENT_WIDTH, EndingTag } from '../parts/pieces'
import { AmountProgress, CampaignProgressV2, VIPProgress } from '../parts/progress'
import type { CampaignParticipant } from '../state/records'

type Props = { campaign: CampaignParticipant; plan: CardPlan }
/** With the form of address for the customer. */
type FormProps = Props & { gender: string; onPress: () => void }

const collected = ({ amount, unit }: CardPlan) => `${formatDisplayPoint(amount, '')} ${unit}`

const Name = ({ campaign, onPress }: { campaign: CampaignParticipant; onPress?: () => void }) => (
  <MyText
    text={campaign.campaignName}
    category="bold.sub.headline"
    numberOfLines={2}
    onPress={onPress}
    style={styles.name}
  />
)

/** The description of a campaign: that of the first step of its ladder. */
const Description = ({ campaign }: { campaign: CampaignParticipant }) => {
  const text = campaign.uiDisplay !== CampaignUIDisplayEnum.None && campaign.tierList?.[0]?.tierDescription
  return text ? (
    <MyText text={text} category="regular.caption.1" numberOfLines={4} style={styles.text} />
  ) : null
}

const Link = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <MyText text={text} category="bold.caption.1" style={styles.link} />
    <Picture name="ic_right_arrow" size={14} color={ink.action} />
  </View>
)

function Introduction({ campaign, plan }: Props) {
  return (
    <View style={styles.sides}>
      <KImage
        source={{ uri: campaign.tierList?.[0]?.tierImage ?? '' }}
        resizeMode="contain"
        containerStyle={styles.tierImage}
      />
      <View style={styles.words}>
        {plan.isNameInHead ? null : <Name campaign={campaign} />}
        <Description campaign={campaign} />
        <View style={styles.more}>
          <MyText text="Tìm hiểu thêm" category="bold.footnote" style={styles.moreText} />
        </View>
      </View>
    </View>
  )
}

function Ladder({ campaign, plan }: Props) {
  const { tierList, tierCurrent, tierLogoStart } = campaign
  const first = tierList?.find(({ level }) => level === 1)
  return (
    <View style={styles.ladder}>
      {plan.isNameInHead ? null : <Name campaign={campaign} />}
      <View style={plan.isOver && styles.faded}>
        <VIPProgress
          width={CONTENT_WIDTH}
          tierList={tierList ?? []}
          challengeCurrent={plan.amount}
          tierCurrent={tierCurrent}
          tierLogoStart={tierLogoStart}
          isDisable={plan.isOver}
        />
      </View>
      <View style={styles.row}>
        {plan.tier ? (
          <>
            <KImage
              source={{ uri: plan.tier.tierLogo }}
              resizeMode="contain"
              containerStyle={styles.tierLogo}
            />
            <MyText text="Hạng " category="regular.caption.1" style={styles.text}>
              <MyText text={plan.tier.tierName} category="bold.caption.1" style={styles.strong} />
              <MyText text="  |" category="regular.caption.1" style={styles.text} />
            </MyText>
          </>
        ) : null}
        {plan.tier || (first && first.value > plan.amount) ? (
          <MyText text="Tích luỹ: " category="regular.caption.1" style={styles.text}>
            <MyText text={collected(plan)} category="bold.caption.1" style={styles.strong} />
          </MyText>
        ) : null}
      </View>
    </View>
  )
}

function Highest({ campaign, plan, gender }: FormProps) {
  const tier = getHighestVIPObj(campaign.tierList)
  return (
    <View style={styles.sides}>
      <KImage
        source={{ uri: tier?.tierLogo ?? '' }}
        resizeMode="contain"
        containerStyle={styles.highestLogo}
      />
      <View style={styles.words}>
        {plan.isNameInHead ? null : <Name campaign={campaign} />}
        {plan.isOver ? null : (
          <MyText
            text={`Chúc mừng ${gender} đạt được mức ${tier?.tierName ?? ''} tại ${campaign.partner ?? ''}!\nTiếp tục mua sắm để sử dụng những ưu đãi VIP dành cho ${gender} `}
            category="regular.caption.2"
            style={styles.text}
          />
        )}
        <View style={styles.total}>
          <MyText text="Tổng tích lũy: " category="regular.caption.1" style={styles.text}>
            <MyText text={formatDisplayPoint(plan.amount, '')} category="bold.caption.1" style={styles.sum} />
          </MyText>
        </View>
      </View>
    </View>
  )
}

const SEE_RULES = 'Bấm để xem chi tiết thể lệ chương trình '

/** How far the customer is, in the way that the campaign counts. */
function Progress({ campaign, plan }: Props) {
  switch (campaign.uiDisplay) {
    case CampaignUIDisplayEnum.None:
      return <MyText text={SEE_RULES} category="caption" style={[styles.text, styles.shrinks]} />
    case CampaignUIDisplayEnum.Amount:
      return (
        <View style={styles.shrinks}>
          <AmountProgress amount={plan.amount} unit={plan.unit} />
          <MyText text="Bấm để xem thể lệ chương trình " category="caption" style={styles.text}>
            <MyText text="Xem thể lệ" category="caption" style={styles.link} />
          </MyText>
        </View>
      )
    case CampaignUIDisplayEnum.Bar:
    case CampaignUIDisplayEnum.Tem:
      return plan.isDone ? (
        <View />
      ) : (
        <CampaignProgressV2
          width={Math.min(124, CONTENT_WIDTH - 190)}
          current={plan.amount}
          total={plan.target}
          type={campaign.uiDisplay === CampaignUIDisplayEnum.Tem ? 'stack' : 'line'}
        />
      )
    default:
      return <View />
  }
}

function Steps({ campaign, plan, gender, onPress }: FormProps) {
  const [cost] = campaign.redeemList?.[0]?.redeemChallengeResList ?? []
  return (
    <View style={styles.steps}>
      <Name campaign={campaign} onPress={campaign.topRankBanner ? onPress : undefined} />
      <Description campaign={campaign} />
      {plan.hasSteps ? (
        <MyText
          text={plan.isDone ? SEE_RULES : `${gender} ${cost?.extraTitle ?? ''}`}
          category={plan.isDone ? 'caption' : 'regular.caption.1'}
          numberOfLines={2}
          style={styles.text}
        />
      ) : null}
      <View style={styles.foot}>
        <Progress campaign={campaign} plan={plan} />
        {campaign.uiDisplay === CampaignUIDisplayEnum.Amount ? null : <Link text="Xem chi tiết" />}
      </View>
      {campaign.topRankBanner ? <ButtonViewRanking campaign={campaign} /> : null}
    </View>
  )
}

const ButtonViewRanking = ({
  campaign: { campaignId, topRankBanner },
}: {
  campaign: CampaignParticipant
}) => (
  <TouchableDebounce
    accessibilityLabel="Bảng xếp hạng"
    activeOpacity={pressedOpacity.filled}
    onPress={() => navigate('CampaignRanking', { campaignId })}
  >
    <KImage
      source={{ uri: topRankBanner }}
      resizeMode="stretch"
      priority="low"
      containerStyle={styles.ranking}
    />
  </TouchableDebounce>
)

const FORMS = { introduction: Introduction, ladder: Ladder, highest: Highest, framed: Steps }

type FrameProps = Props & { onPress: () => void; children: ReactNode }

/** The card with the logo of its partner, beside which stands a tag or the campaign's name. */
function CampaignCardFrame({ campaign, plan, onPress, children }: FrameProps) {
  const { picture, ratio } = plan.frame
  return (
    <Card
      // Such a card has a button for the ranking. Screen readers then open the campaign by its name.
      hasButtons={plan.form === 'framed' && !!campaign.topRankBanner}
      onPress={onPress}
      style={[styles.card, { minHeight: CARD_WIDTH / ratio }]}
    >
      <KImage
        source={{ uri: campaign.campaignLogo ?? '' }}
        resizeMode="stretch"
        priority="low"
        containerStyle={styles.sign}
      />
      <Picture
        source={themeImages.ICON_CAMPAIGN[picture]}
        resizeMode="stretch"
        style={StyleSheet.absoluteFill as ImageStyle}
      />
      <View style={styles.head}>
        {plan.isNameInHead ? (
          <View style={styles.headName}>
            <Name campaign={campaign} />
          </View>
        ) : (
          <EndingTag text={plan.tag} />
        )}
      </View>
      {children}
      {plan.form === 'ladder' || plan.form === 'highest' ? (
        <View style={styles.arrow}>
          <Picture name="ic_right_arrow" size={16} color={ink.onBrand} />
        </View>
      ) : null}
    </Card>
  )
}

type CampaignCardProps = {
  campaign: CampaignParticipant
  gender: string
  onPressCampaign: (campaign: CampaignParticipant) => void
}

/** One campaign of the customer. `cardPlan` decides how it looks. */
export const CampaignCard = memo(function CampaignCard(props: CampaignCardProps) {
  const { campaign, gender, onPressCampaign } = props
  const plan = cardPlan(campaign)
  const press = () => onPressCampaign(campaign)
  if (plan.form === 'banner')
    return (
      <TouchableDebounce
        accessibilityLabel={campaign.campaignName}
        activeOpacity={pressedOpacity.filled}
        onPress={press}
      >
        <KImage
          source={{ uri: campaign.campaignBanner ?? '' }}
          resizeMode="stretch"
          priority="low"
          containerStyle={styles.banner}
        />
      </TouchableDebounce>
    )
  const Form = FORMS[plan.form]
  return (
    <CampaignCardFrame campaign={campaign} plan={plan} onPress={press}>
      <Form campaign={campaign} plan={plan} gender={gender} onPress={press} />
    </CampaignCardFrame>
  )
})

const styles = StyleSheet.create({
  card: { gap: 4, padding: SCREEN_MARGIN, paddingTop: 0, borderRadius: radius.large, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: (165.5 / 343) * (constants.width - 24),
    aspectRatio: 165.5 / 63,
  },
  head: { minHeight: 40, marginTop: 12, alignItems: 'flex-end' },
  headName: { width: 170 },
  arrow: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 32,
    height: 32,
    paddingTop: 4,
    paddingLeft: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 24,
    borderBottomRightRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
  name: { color: ink.strong, lineHeight: 22 },
  text: { color: ink.plain, lineHeight: 18 },
  strong: { color: ink.strong },
  shrinks: { flexShrink: 1 },
  link: { color: ink.action, lineHeight: 18, textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },

  sides: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  tierImage: { width: 90, height: 90 },
  tierLogo: { width: 22, height: 22, borderRadius: radius.small, backgroundColor: ground.page },
  highestLogo: { width: 54, height: 54 },
  more: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  moreText: { color: ink.onBrand },
  ladder: { flex: 1, justifyContent: 'space-between' },
  faded: { opacity: 0.5 },
  total: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: radius.round,
    backgroundColor: Colors.YELLOW_950,
  },
  sum: { color: readable(Colors.YELLOW_500) },

  steps: { flex: 1, gap: 6 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 28,
    marginTop: 'auto',
  },
  ranking: { width: '100%', aspectRatio: 311 / 94, borderRadius: radius.large },
  banner: {
    width: '100%',
    aspectRatio: 3.43,
    borderRadius: radius.large,
    backgroundColor: Colors.BG_CHALLENGE,
  },
})
