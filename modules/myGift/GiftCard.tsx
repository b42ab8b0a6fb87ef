import { Image } from '@krv-kits/components'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { ground, readable, tones } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { Card } from '../parts/Card'
import { useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import type { Gift } from './gifts'

const DAY = 24 * 3600 * 1000
/** A gift that ends within a week says how many days are left. */
const SOON = 7

/** A voucher: left of the seam who gives it, right of it what it is worth. */
export function GiftCard({ gift, onPress }: { gift: Gift; onPress?: () => void }) {
  const { MyText, date } = useGiven<'GiftScreen'>()
  const isUsable = onPress !== undefined
  const dayOf = (time: number) => Date.parse(date.convert_time_format(time, 'YYYY-MM-DD'))
  const daysLeft = (dayOf(gift.expiredDate) - dayOf(Date.now())) / DAY
  return (
    <Card onPress={onPress} style={styles.voucher}>
      <View style={[styles.giver, !isUsable && styles.over]}>
        <Image source={{ uri: gift.thumnail ?? '' }} resizeMode="cover" style={styles.logo} />
      </View>
      <View style={styles.worth}>
        <MyText text={gift.title} category="subtitle.1" numberOfLines={2} style={texts.title} />
        <MyText text={gift.subTitle} category="caption" numberOfLines={2} style={texts.quiet} />
        <View style={styles.end}>
          <MyText
            text={`Hạn dùng: ${date.convert_time_format(gift.expiredDate, 'DD/MM/YYYY')}`}
            category="caption"
            style={texts.quiet}
          />
          {isUsable && daysLeft >= 0 && daysLeft <= SOON ? (
            <MyText
              text={daysLeft === 0 ? 'Hết hạn hôm nay' : `Còn ${daysLeft} ngày`}
              category="bold.caption.2"
              style={styles.soon}
            />
          ) : null}
        </View>
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  voucher: { flexDirection: 'row', gap: 0, padding: 0 },
  giver: {
    width: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: radius.medium,
    borderBottomLeftRadius: radius.medium,
    backgroundColor: Colors.PRIMARY_200,
  },
  over: { backgroundColor: ground.sunken },
  logo: { width: 48, height: 48, borderWidth: 3, borderColor: ground.card, borderRadius: radius.round },
  worth: {
    flex: 1,
    gap: 4,
    padding: 12,
    borderLeftWidth: 1,
    borderLeftColor: ground.border,
    borderStyle: 'dashed',
  },
  end: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  soon: {
    overflow: 'hidden',
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: radius.round,
    color: readable(tones.soon.color),
    backgroundColor: tones.soon.fill,
  },
})
