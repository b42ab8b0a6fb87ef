import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { KImage } from '@/components/media/KImage'
import {
  type Decision,
  ExpiryDate,
  type Offer,
  type OfferState,
  OfferTitle,
  StateTag,
} from '@/components/vouchers/offer'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { radius, shadow } from '@/foundation/theme/shape'
import { readInstant } from '@/foundation/utils/dates/instant'
import { CalendarCountDown } from './CalendarCountDown'
import { HalfDashedLine } from './HalfDashedLine'

type SpecialOfferProps = OfferState & {
  item: Offer
  isConfirm?: Decision
  /** Seconds in which the offer can be claimed. */
  timeCountDown?: number
  /** Claims it. */
  onPress?: () => void
  /** The address of the offer's picture. */
  imageBranch?: string
  /** Height of the perforation at the left. */
  height?: number
  containerStyle?: StyleProp<ViewStyle>
}

const HEIGHT = 120
const EDGE = {
  axis: 'vertical',
  dashLength: 4,
  dashThickness: 4,
  dashGap: 2,
  dashColor: Colors.TRANSPARENT,
} as const

/** An offer that the customer takes or skips within a time. */
export function SpecialOffer(props: SpecialOfferProps) {
  const { item, isExpired, isExpiring, tagTicket, isConfirm, timeCountDown, onPress, imageBranch } = props
  const decision = isConfirm?.data
  return (
    <View style={[styles.ticket, props.containerStyle]}>
      <View style={styles.panel}>
        <KImage
          source={imageBranch ? { uri: imageBranch } : themeImages.IMAGE_GIFT_SPECIAL}
          resizeMode="contain"
          style={[styles.picture, isExpired && styles.faded]}
        />
      </View>
      <View style={styles.body}>
        <OfferTitle title={item.title} isExpired={isExpired} />
        <View style={styles.row}>
          {decision === '1' ? <ExpiryDate date={item.expiredDate} /> : null}
          {!isExpired && decision === '-1' ? (
            <View style={styles.claim}>
              <CalendarCountDown
                initialValue={readInstant(item.createdDate).getTime() + Number(timeCountDown) * 1000}
                title="Nhận ưu đãi"
                isGet={false}
                isConfirm={isConfirm}
                onPress={onPress}
              />
            </View>
          ) : null}
          {isExpired ? <StateTag text={tagTicket} /> : null}
          {isExpiring && decision === '1' ? <StateTag text={tagTicket} isUrgent /> : null}
        </View>
      </View>
      <View style={styles.edges}>
        <HalfDashedLine
          {...EDGE}
          position="right"
          height={props.height ?? HEIGHT}
          dashStyle={styles.dash}
          style={styles.left}
        />
        <HalfDashedLine
          {...EDGE}
          position="left"
          height={HEIGHT}
          dashStyle={styles.dash}
          style={styles.right}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ticket: { ...shadow.card, flexDirection: 'row', height: HEIGHT, borderRadius: radius.large },
  dash: { borderRadius: 10 },
  // Cut off where the corners are round.
  edges: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderRadius: radius.large,
    pointerEvents: 'none',
  },
  left: { position: 'absolute', top: 0, left: 0, width: 4 },
  right: { position: 'absolute', top: 0, right: -2, width: 4 },
  panel: {
    width: 126,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
  picture: { width: 100, height: 100 },
  faded: { opacity: 0.6 },
  body: {
    flex: 1,
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  claim: { flex: 1 },
})
