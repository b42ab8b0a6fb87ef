import { memo, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Avatar } from '@/components/media/Avatar'
import { BaseView } from '@/components/states/BaseView'
import { MyText } from '@/components/text/MyText'
import type { PickedMedia } from '@/device/media/pickers'
import { Picture } from '@/foundation/pictures/Picture'
import type { CustomerState } from '@/foundation/store/selectors'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ink } from '@/foundation/theme/roles'
import { pressedOpacity, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { formatPhoneNumber } from '@/foundation/utils/phone'
import { changeAvatar } from './changeAvatar'

type HeaderProfileProps = {
  /** The picture alone, large, to be changed by a press. Otherwise a press opens the personal information. */
  detail?: boolean
  navigation?: { navigate(name: 'Profile'): void }
  /** Receives the picture that the customer has taken or chosen. */
  actionUploadImage?: (picture: PickedMedia[]) => void
  customBaseViewStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

type CustomerAvatarProps = { uri: string; size: number; isRound?: boolean }

const CustomerAvatar = ({ uri, size, isRound }: CustomerAvatarProps) => (
  <Avatar
    size={size}
    rounded={isRound}
    source={{ uri }}
    placeholderStyle={styles.placeholder}
    overlayContainerStyle={uri ? styles.outline : undefined}
  />
)

/** The signed-in customer, and a white page below. */
export const HeaderProfile = memo(function HeaderProfile(props: HeaderProfileProps) {
  const { detail = false, navigation, actionUploadImage, customBaseViewStyle, children } = props
  const customer = useSelector((state: CustomerState) => state.userReducer.userInfo)
  const { fullName, phoneNumber, email } = customer
  const avatar = customer.avatar ?? ''
  return (
    <BaseView style={[styles.page, customBaseViewStyle]}>
      {detail ? (
        <TouchableDebounce
          accessibilityLabel="Đổi ảnh đại diện"
          activeOpacity={pressedOpacity.filled}
          onPress={() => void changeAvatar((picture) => actionUploadImage?.(picture))}
          style={styles.large}
        >
          <CustomerAvatar uri={avatar} size={LARGE} isRound />
          <View style={styles.badge}>
            <Picture name="ic_fill_camera" size={16} color={Colors.BLUE_100} />
          </View>
        </TouchableDebounce>
      ) : (
        <TouchableDebounce
          activeOpacity={pressedOpacity.filled}
          onPress={() => navigation?.navigate('Profile')}
          style={styles.card}
        >
          <CustomerAvatar uri={avatar} size={84} />
          <View style={styles.texts}>
            <MyText text={fullName} typeFont="medium" addSize={3} style={styles.name} />
            <MyText text={formatPhoneNumber(phoneNumber)} addSize={3} style={styles.name} />
            <MyText text={email} typeFont="thin" numberOfLines={1} style={styles.email} />
          </View>
          <Picture name="ic_back" size={12} color={Colors.NEUTRALS_500} style={styles.chevron} />
        </TouchableDebounce>
      )}
      <View style={styles.content}>{children}</View>
    </BaseView>
  )
})

const LARGE = Mixins.verticalScale(70)

const styles = StyleSheet.create({
  page: { paddingTop: 0, backgroundColor: Colors.WHITE },
  content: { flex: 1 },
  card: { flexDirection: 'row', alignItems: 'center', padding: SCREEN_MARGIN },
  texts: { flex: 1, gap: 4, marginLeft: Mixins.scale(20) },
  name: { color: ink.strong },
  email: { color: ink.quiet },
  chevron: { transform: [{ rotate: '180deg' }] },
  large: { alignSelf: 'center', marginTop: Mixins.verticalScale(36) },
  placeholder: { backgroundColor: Colors.WHITE },
  outline: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.BLACK },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Colors.BLUE_950,
  },
})
