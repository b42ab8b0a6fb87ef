import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ScreenFrame } from '@/components/containers/ScreenFrame'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { Avatar } from '@/components/media/Avatar'
import { Row, RowGroup } from '@/components/surfaces/Row'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useEndOfTour } from '@/features/tour/shared/useEndOfTour'
import { Picture } from '@/foundation/pictures/Picture'
import { service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { formatPhoneNumber } from '@/foundation/utils/phone'
import { ItemVersion } from '../parts/ItemVersion'
import { getAutoAcceptPt } from '../requests/settings'

/** The account tab: who is signed in, the way to everything that belongs to them, and the button to sign out. */
export function Account({ navigation }: ScreenProps<'Account'>) {
  const dispatch = useAppDispatch()
  const { avatar, fullName, phoneNumber } = useAppSelector((state) => state.userReducer.userInfo)
  useEndOfTour('Account')
  // Loaded here already, so that the switch for points is right when the settings open.
  useEffect(() => void dispatch(getAutoAcceptPt()), [dispatch])

  const openProfile = () => navigation.navigate('Profile')
  return (
    <ScreenFrame gap={12} header={<HeaderMenu nameTitle="Cá nhân" separate />}>
      <ScrollPage>
        <TouchableDebounce
          accessibilityLabel={`${fullName}, sửa thông tin cá nhân`}
          onPress={openProfile}
          style={styles.customer}
        >
          <View>
            <Avatar size={50} rounded source={{ uri: avatar }} />
            <View style={styles.badge}>
              <Picture name="ic_fill_camera" size={12} color={ink.action} />
            </View>
          </View>
          <View style={styles.names}>
            <MyText text={fullName} category="subtitle.1" numberOfLines={1} style={styles.name} />
            <MyText text={formatPhoneNumber(phoneNumber)} category="body.2" style={styles.phone} />
          </View>
        </TouchableDebounce>
        <View style={styles.section}>
          <SectionTitle title="Tài khoản" />
          <RowGroup>
            <Row icon="ic_user" title="Thông tin cá nhân" onPress={openProfile} />
            <Row
              icon="link_esg"
              title="Liên kết nhãn hàng"
              onPress={() => navigation.navigate('LinkAccount')}
            />
            <Row icon="ic_bag" title="Túi LUVEN" onPress={() => navigation.navigate('GreenBagsPLR')} />
          </RowGroup>
        </View>
        <View style={styles.section}>
          <SectionTitle title="Khác" />
          <RowGroup>
            <Row
              icon="maps"
              title="Cửa hàng gần bạn"
              onPress={() => navigation.navigate('MapScreen', { isViewOne: false })}
            />
            <Row
              icon="ic_info_circle"
              title="Điều khoản Zelvano"
              onPress={() => navigation.navigate('TermsModule')}
            />
            <Row
              icon="ic_setting"
              title="Quản lý ứng dụng"
              onPress={() => navigation.navigate('AppSettings')}
            />
            <Row icon="ic_call" title="Cuộc gọi hỗ trợ" onPress={() => navigation.navigate('HistoryCall')} />
          </RowGroup>
        </View>
        <ItemVersion onPress={() => service('showPopUpWarningLogout')()} />
      </ScrollPage>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  customer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.BLUE_950,
  },
  names: { flex: 1, gap: 2 },
  name: { color: ink.strong, lineHeight: 22 },
  phone: { color: ink.quiet, lineHeight: 20 },
  section: { gap: 12, marginTop: 12 },
})
