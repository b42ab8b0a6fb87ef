import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { radius } from '@/foundation/theme/shape'
import { hasProperty } from '@/foundation/utils/validate'
import { DashedLine } from './DashedLine'
import { ExpiryDate, type Offer, type OfferState, OfferTitle, StateTag } from './offer'

type StubProps = {
  item: Offer
  /** The address of the offer's picture. */
  imageBranch?: string
  /** With "true", a gift shows that picture in place of the brand's logo. */
  needConfirm?: string
}

type TicketProps = StubProps &
  OfferState & {
    /** The kind of the voucher: "PMH", "COUPON" or "SCODE". */
    voucherType?: string
    containerStyle?: StyleProp<ViewStyle>
  }

const FLAGS = {
  COUPON: Colors.YELLOW_GRADIENT,
  SCODE: Colors.BLUE_GRADIENT,
  PMH: Colors.RED_GRADIENT,
} as const

const flagOf = (kind = '') => (Object.hasOwn(FLAGS, kind) ? FLAGS[kind as keyof typeof FLAGS] : undefined)

function ImageTicket({ item, imageBranch, needConfirm, isExpired }: StubProps & OfferState) {
  if (hasProperty(item, 'giftDetail') && needConfirm === 'true') {
    const picture = imageBranch ? { uri: imageBranch } : themeImages.IMAGE_GIFT_SPECIAL
    return <KImage source={picture} resizeMode="contain" style={styles.picture} />
  }
  return (
    <View style={styles.tile}>
      <KImage
        source={{ uri: item.thumnailBranch || 'ic_logo_introduce' }}
        resizeMode="contain"
        style={[styles.logo, isExpired && styles.faded]}
      />
    </View>
  )
}

type TicketFrameProps = {
  stub: ReactNode
  isExpired?: boolean
  style?: StyleProp<ViewStyle>
  /** The text of the voucher. */
  children: ReactNode
}

/** The paper of every voucher: a yellow stub, torn from the white part that says what it is. */
export const TicketFrame = ({ stub, isExpired, style, children }: TicketFrameProps) => (
  <View style={[styles.ticket, style]}>
    <View style={[styles.stub, isExpired && styles.expiredStub]}>{stub}</View>
    <DashedLine
      axis="vertical"
      dashLength={4}
      dashThickness={4}
      dashGap={2}
      dashColor={Colors.WHITE}
      dashStyle={styles.dash}
      style={styles.line}
    />
    <View style={styles.body}>{children}</View>
  </View>
)

/** A gift voucher. */
export function Ticket(props: TicketProps) {
  const { item, isExpired, isExpiring, tagTicket, voucherType, containerStyle } = props
  const flag = flagOf(voucherType)
  return (
    <TicketFrame stub={<ImageTicket {...props} />} isExpired={isExpired} style={containerStyle}>
      {flag ? (
        <View testID="voucher-kind" style={styles.flag}>
          <LinearGradient colors={flag} style={StyleSheet.absoluteFill} />
          <View style={styles.cover} />
        </View>
      ) : null}
      <OfferTitle title={item.title} isExpired={isExpired} />
      <View style={styles.row}>
        <ExpiryDate date={item.expiredDate} />
        {isExpired ? <StateTag text={tagTicket} /> : null}
        {isExpiring ? <StateTag text={tagTicket} isUrgent /> : null}
      </View>
    </TicketFrame>
  )
}

const FLAG = 32

const styles = StyleSheet.create({
  // Higher on the smallest phones, where date and state take a line each.
  ticket: { flexDirection: 'row', minHeight: 82 },
  stub: {
    width: 74,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: radius.medium,
    borderBottomLeftRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
  expiredStub: { backgroundColor: Colors.NEUTRALS_GRAY_5 },
  picture: { width: 66, height: 64 },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
  logo: { width: 24, height: 24 },
  faded: { opacity: 0.6 },
  // Half over the stub and half over the body, whose white it shares: the stub's edge looks torn.
  line: { zIndex: 1, width: 4, marginHorizontal: -2 },
  dash: { borderRadius: 10 },
  body: {
    flex: 1,
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingLeft: 12,
    // Clear of the flag.
    paddingRight: 24,
    borderTopRightRadius: radius.medium,
    borderBottomRightRadius: radius.medium,
    backgroundColor: Colors.WHITE,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  flag: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: FLAG,
    height: FLAG,
    overflow: 'hidden',
    borderTopRightRadius: radius.medium,
  },
  // A triangle over the lower left half.
  cover: {
    width: 0,
    height: 0,
    borderRightWidth: FLAG,
    borderBottomWidth: FLAG,
    borderRightColor: Colors.TRANSPARENT,
    borderBottomColor: Colors.WHITE,
  },
})
