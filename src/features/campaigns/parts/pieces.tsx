/** Small parts that several campaign screens share. */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Skeleton } from '@/components/states/Skeleton'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { readable } from '@/foundation/theme/roles'
import { HIT_AREA, pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { CampaignStatusEnum, type ValueOf } from '../constants'

/** The width of a campaign's white card, and of its content. */
export const CARD_WIDTH = constants.width - 2 * SCREEN_MARGIN
export const CONTENT_WIDTH = CARD_WIDTH - 2 * SCREEN_MARGIN

const STATES: Record<string, { text: string; fill: string; color: string }> = {
  [CampaignStatusEnum.Off]: {
    text: 'Chương trình đã kết thúc',
    fill: Colors.RED_600,
    color: Colors.WHITE,
  },
  [CampaignStatusEnum.OutBenefit]: {
    text: 'Chương trình đã phát hết quà',
    fill: Colors.GREEN_500,
    color: Colors.WHITE,
  },
  [CampaignStatusEnum.ExpiredSoon]: {
    text: 'Chương trình sắp kết thúc',
    fill: Colors.YELLOW_500,
    color: Colors.YELLOW_50,
  },
}

/** Says that a campaign is over, ends soon or has no gifts left. Draws nothing for one that simply runs. */
export function RemindTimeTag({ type }: { type?: ValueOf<typeof CampaignStatusEnum> }) {
  const state = STATES[type ?? '']
  if (!state) return null
  return (
    <View style={[styles.pill, { backgroundColor: state.fill }]}>
      <MyText
        text={state.text}
        category="paragraph.xsmall.medium"
        style={[styles.pillText, { color: state.color }]}
      />
    </View>
  )
}

/** When a campaign ends. */
export const EndingTag = ({ text }: { text: string }) =>
  text ? (
    <View style={styles.ending}>
      <MyText text={text} category="bold.caption.2" numberOfLines={1} style={styles.endingText} />
    </View>
  ) : null

export const CampaignRedeemSkeleton = () => (
  <View style={styles.skeleton}>
    <Skeleton style={styles.titleWaiting} />
    <Skeleton type="wave" style={styles.cardWaiting} />
  </View>
)

export const DetailChallengeSkeleton = () => <Skeleton type="wave" style={styles.progressWaiting} />

export const CampaignDetailCurrentProgressFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.progress}>{children}</View>
)

type EarnPointProps = { value?: number | null; style?: StyleProp<ViewStyle> }

/** How much a participant of a ranking has collected. */
export const EarnPoint = ({ value, style }: EarnPointProps) => (
  <View style={[styles.points, style]}>
    <Picture source={themeImages.ICON_CAMPAIGN.COIN} size={16} />
    <MyText text={formatDisplayPoint(value ?? 0, '')} category="bold.footnote" style={styles.pointsText} />
  </View>
)

type ButtonExchangeProps = { buttonText?: string; outBenefit?: boolean; onPress?: () => void }

export const ButtonExchange = ({ buttonText = '', outBenefit = false, onPress }: ButtonExchangeProps) => (
  <TouchableDebounce
    disabled={outBenefit}
    activeOpacity={pressedOpacity.filled}
    debounceTime={0}
    onPress={onPress}
    style={[styles.exchange, outBenefit && styles.exchangeOut]}
  >
    <MyText
      text={buttonText}
      category="bold.footnote"
      style={[styles.exchangeText, outBenefit && styles.exchangeTextOut]}
    />
  </TouchableDebounce>
)

const orange = readable(Colors.YELLOW_400)

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', paddingHorizontal: 12, paddingVertical: 4, borderRadius: radius.round },
  pillText: { fontWeight: '500', lineHeight: 18 },
  ending: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: orange,
    borderRadius: radius.small,
  },
  endingText: { color: orange, lineHeight: 16 },
  skeleton: { gap: 16 },
  titleWaiting: { alignSelf: 'center', width: '30%', height: 20 },
  cardWaiting: { width: '100%', height: 160, borderRadius: radius.large },
  progressWaiting: { width: '100%', height: 96, borderRadius: radius.large },
  progress: {
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: radius.large,
    backgroundColor: Colors.YELLOW_950,
  },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderRadius: radius.round,
    backgroundColor: Colors.YELLOW_900,
  },
  pointsText: { color: orange },
  exchange: {
    minHeight: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: Colors.PRIMARY,
    borderRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
  exchangeOut: { borderColor: Colors.NEUTRALS_900, backgroundColor: Colors.NEUTRALS_950 },
  exchangeText: { color: Colors.YELLOW_50, lineHeight: 18, textAlign: 'center' },
  exchangeTextOut: { color: Colors.NEUTRALS_600 },
})
