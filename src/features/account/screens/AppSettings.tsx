import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Switch } from '@/components/check/Switch'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { Row, RowGroup } from '@/components/surfaces/Row'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { getAccessApp } from '@/foundation/storage/records'
import { getInfoUser } from '@/foundation/utils/customer'
import { useBusy } from '@/foundation/utils/useBusy'
import { appState } from '@/platform/appState'
import { useBiometrySwitch } from '../parts/useBiometrySwitch'
import { useFaceRegistration } from '../parts/useFaceRegistration'
import { useNotificationSwitch } from '../parts/useNotificationSwitch'
import { useUpdateCheck } from '../parts/useUpdateCheck'
import { getAutoAcceptPt, modifyAutoAcceptPt } from '../requests/settings'

const { PASSWORD_UPDATED, OTP_UPDATED, PASSWORD_FORGOT } = ENUM_CREDENTIAL_STAGE

const CONFIRM_POINTS = 'Xác nhận điểm vào tài khoản'

const explainConfirmation = () =>
  tell({
    title: CONFIRM_POINTS,
    message: `Nếu Bật chức năng này, ${getInfoUser().gender} sẽ phải Xác nhận từng giao dịch có tích điểm.`,
    confirmText: 'Đã hiểu',
    showButtonClose: false,
    showImage: false,
  })

/** The switch for points. When it is on, the customer has to confirm each purchase that earns points. */
function usePointsSwitch() {
  const dispatch = useAppDispatch()
  const { isLoading, autoAcceptPoint } = useAppSelector((state) => state.accountReducer)
  /** What the customer has just chosen: the switch shows it until the server has answered. */
  const [wanted, setWanted] = useState<boolean>()

  async function toggle(isOn: boolean): Promise<void> {
    setWanted(isOn)
    await dispatch(modifyAutoAcceptPt(!isOn))
    setWanted(undefined)
  }
  return { isOn: wanted ?? !autoAcceptPoint.byCustomer.configOption.isAccepPoint, isBusy: isLoading, toggle }
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionTitle title={title} />
    <RowGroup>{children}</RowGroup>
  </View>
)

/** The customer's settings: password, face, sign-in by face or finger, notifications, points, updates, deletion. */
export function AppSettings({ navigation }: ScreenProps<'AppSettings'>) {
  const dispatch = useAppDispatch()
  const [hasPassword, setHasPassword] = useState(getAccessApp().credential_stage === PASSWORD_UPDATED)
  const registerFace = useFaceRegistration(navigation)
  const face = useBiometrySwitch()
  const notifications = useNotificationSwitch()
  const points = usePointsSwitch()
  const update = useBusy()
  const lookForUpdate = useUpdateCheck()

  useOnFocus(navigation, () => {
    setHasPassword(getAccessApp().credential_stage === PASSWORD_UPDATED)
    void dispatch(getAutoAcceptPt())
    void notifications.look()
    void face.look()
  })
  // The customer may come back from the phone's settings, where notifications are allowed or forbidden.
  const lookAgain = useEffectEvent((state: string) => {
    if (state === 'active' && navigation.isFocused()) void notifications.look()
  })
  useEffect(() => appState.subscribe((state) => lookAgain(state)), [])

  function openPassword(): void {
    const { credential_stage } = getAccessApp()
    if (credential_stage === PASSWORD_UPDATED) navigation.navigate('ChangePasswordProfile')
    if (credential_stage === OTP_UPDATED || credential_stage === PASSWORD_FORGOT) {
      navigation.navigate('CreatePasswordProfile')
    }
  }

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Quản lý ứng dụng"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ScrollPage contentContainerStyle={styles.page}>
        <Section title="Bảo mật tài khoản">
          <Row
            icon="ic_password_key"
            title={hasPassword ? 'Đổi mật khẩu' : 'Tạo mật khẩu'}
            onPress={openPassword}
          />
          <Row icon="ic_info_own" title="Xác thực khuôn mặt" onPress={registerFace} />
          {face.isAvailable && hasPassword ? (
            <Row
              icon={face.isFace ? 'ic_face_id' : 'ic_fingerprint'}
              title={'Đăng nhập với Khuôn mặt/ Vân\ntay'}
              right={
                <Switch
                  label="Đăng nhập với Khuôn mặt/ Vân tay"
                  value={face.isOn}
                  isLoading={face.isBusy}
                  onValueChange={face.toggle}
                />
              }
            />
          ) : null}
        </Section>
        <Section title="Thông báo">
          <Row
            icon="ic_bell_notifications"
            title="Nhận thông báo"
            right={
              <Switch
                label="Nhận thông báo"
                value={notifications.isOn}
                isLoading={notifications.isBusy}
                onValueChange={() => void notifications.toggle()}
              />
            }
          />
        </Section>
        <Section title="Quản lý tích điểm">
          <Row
            icon="ic_coin_bag"
            title={CONFIRM_POINTS}
            onPressInfo={explainConfirmation}
            right={
              <Switch
                label={CONFIRM_POINTS}
                value={points.isOn}
                isLoading={points.isBusy}
                onValueChange={(isOn) => void points.toggle(isOn)}
              />
            }
          />
        </Section>
        <Section title="Thông tin ứng dụng">
          <Row
            icon="ic_download_big_arrow_down"
            title="Cập nhật ứng dụng"
            onPress={() => update.run(lookForUpdate)}
          />
          <Row
            icon="ic_delete"
            title="Yêu cầu xoá tài khoản"
            onPress={() => navigation.navigate('AccountDeletion')}
          />
        </Section>
      </ScrollPage>
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({ page: { gap: 24 }, section: { gap: 12 } })
