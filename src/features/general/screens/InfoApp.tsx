import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { type PolicyDocument, usePolicyDocument } from '@/components/consent/usePolicyDocument'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { openOutside } from '@/foundation/utils/links'
import { settings } from '@/platform/settings'

const { POINT, PRIVACY, INFO_PARTNER, INFO_VOUCHER, INFO } = PRIVACY_TYPE

const ROWS = [
  { picture: 'ic_policy_point', title: 'Quy định tích điểm, sử dụng điểm', document: POINT },
  { picture: 'ic_rule_action', title: 'Quy chế hoạt động', document: PRIVACY },
  { picture: 'ic_partner', title: 'Thông tin đối tác', document: INFO_PARTNER },
  { picture: 'ic_info_promotion', title: 'Thông tin khuyến mãi', document: INFO_VOUCHER },
  { picture: 'ic_info_own', title: 'Thông tin chủ sở hữu', document: INFO },
] as const

/** Notifications may ask for one of these at once. */
const OPENED_BY_LINK: readonly unknown[] = [PRIVACY, INFO_PARTNER, INFO_VOUCHER]

type Props = {
  navigation: ScreenNavigation
  route: { params?: { showModalRules?: boolean; typePrivacy?: PolicyDocument } }
}

/** The rules and policies of the programme. */
export function InfoApp({ navigation, route }: Props) {
  const [open, viewer] = usePolicyDocument()

  // Also when the customer taps the notification on this screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    const { showModalRules, typePrivacy } = route.params ?? {}
    if (showModalRules && typePrivacy !== undefined && OPENED_BY_LINK.includes(typePrivacy)) {
      open(typePrivacy)
    }
  }, [route.params])

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Điều khoản Zelvano"
      separate={false}
      onPressBack={() => navigation.goBack()}
      customBaseViewStyle={styles.page}
    >
      <View style={styles.list}>
        {ROWS.map(({ picture, title, document }) => (
          <TouchableDebounce key={title} onPress={() => open(document)} style={styles.row}>
            <Picture name={picture} size={24} color={Colors.PRIMARY} />
            <MyText text={title} category="subtitle.2" numberOfLines={2} style={styles.title} />
            <Picture name="ic_right" size={20} color={Colors.NEUTRALS_GRAY_6} />
          </TouchableDebounce>
        ))}
      </View>
      <TouchableDebounce
        accessibilityRole="link"
        accessibilityLabel="Đăng ký của ứng dụng với cổng thương mại điện tử"
        onPress={() => void openOutside(settings.TRADE_REGISTRATION_URL)}
        style={styles.badge}
      >
        <KImage source={{ uri: settings.TRADE_BADGE_URL }} resizeMode="contain" style={styles.badgePicture} />
      </TouchableDebounce>
      {viewer}
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  list: { marginTop: 32, marginHorizontal: SCREEN_MARGIN },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: Colors.NEUTRALS_GRAY_4,
  },
  badge: { alignSelf: 'center', marginTop: 32 },
  badgePicture: { width: 120, height: 50 },
  title: { flex: 1, color: Colors.NEUTRALS_200, lineHeight: 20 },
})
