import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/media/Avatar'
import { MyText } from '@/components/text/MyText'
import type { UserInfo } from '@/features/customer/state/userReducer'
import { Colors } from '@/foundation/theme/colors'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { genderSerialize } from '@/foundation/utils/customer'

type Props = {
  phoneNumber: string
  customer: Partial<UserInfo>
  /** The screen has no field, so no keyboard takes half of it. */
  hasRoom: boolean
}

/** Greets the customer who is about to sign in. Name and picture show only when they belong to this number. */
export function Greeting({ phoneNumber, customer, hasRoom }: Props) {
  const { size, top } = hasRoom ? { size: 120, top: 88 } : { size: 72, top: 0 }
  const { avatar, fullName, gender } =
    customer.phoneNumber === phoneNumber ? customer : ({} as Partial<UserInfo>)
  return (
    <View style={[styles.block, { paddingTop: top }]}>
      <View style={[styles.sky, { height: ABOVE + top + size / 2 }]} />
      <View style={styles.ring}>
        <Avatar size={size} rounded source={{ uri: avatar }} />
      </View>
      <MyText
        text={`Xin chào ${genderSerialize(gender)}!`}
        category="bold.large.title"
        accessibilityRole="header"
        style={styles.title}
      />
      {fullName ? (
        <MyText text={fullName} category="regular.body" numberOfLines={2} style={styles.name} />
      ) : null}
      <MyText text={phoneNumber} category="bold.headline" numberOfLines={1} style={styles.number} />
    </View>
  )
}

/** As high as any status bar and header. */
const ABOVE = 200

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  /** Reaches to the edges of the screen, and behind the status bar. */
  sky: {
    position: 'absolute',
    top: -ABOVE,
    left: -SCREEN_MARGIN,
    right: -SCREEN_MARGIN,
    borderBottomLeftRadius: 28,
    borderBottomRightRadius: 28,
    backgroundColor: Colors.YELLOW_900,
  },
  ring: { padding: 4, borderRadius: radius.round, backgroundColor: Colors.WHITE },
  title: { marginTop: 12, color: Colors.NEUTRALS_100, textAlign: 'center' },
  name: { marginTop: 4, color: Colors.NEUTRALS_300, textAlign: 'center' },
  number: { marginTop: 4, color: Colors.NEUTRALS_100, letterSpacing: 0.6 },
})
