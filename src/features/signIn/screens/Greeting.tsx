import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/media/Avatar'
import { MyText } from '@/components/text/MyText'
import type { UserInfo } from '@/features/account/state/userReducer'
import { Colors } from '@/foundation/theme/colors'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { genderSerialize } from '@/foundation/utils/customer'

type Props = { phoneNumber: string; customer: Partial<UserInfo> }

/** Who is about to sign in. Nothing is told of a customer with another number. */
export function Greeting({ phoneNumber, customer }: Props) {
  const { avatar, fullName, gender } =
    customer.phoneNumber === phoneNumber ? customer : ({} as Partial<UserInfo>)
  return (
    <View style={styles.block}>
      <View style={styles.sky} />
      <View style={styles.ring}>
        <Avatar size={SIZE} rounded source={{ uri: avatar }} />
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

const SIZE = 72

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  /** Reaches to the edges of the screen, and behind the status bar. */
  sky: {
    position: 'absolute',
    top: -200,
    left: -SCREEN_MARGIN,
    right: -SCREEN_MARGIN,
    height: 200 + SIZE / 2 + 4,
    borderBottomLeftRadius: 28,
    borderBottomRightRadius: 28,
    backgroundColor: Colors.YELLOW_900,
  },
  ring: { padding: 4, borderRadius: radius.round, backgroundColor: Colors.WHITE },
  title: { marginTop: 12, color: Colors.NEUTRALS_100, textAlign: 'center' },
  name: { marginTop: 4, color: Colors.NEUTRALS_300, textAlign: 'center' },
  number: { marginTop: 4, color: Colors.NEUTRALS_100, letterSpacing: 0.6 },
})
