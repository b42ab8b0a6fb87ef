import { StyleSheet, TouchableOpacity } from 'react-native'
import { type ModalOptions, service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { Colors } from '@/foundation/theme/colors'
import { openOutside } from '@/foundation/utils/links'
import { settings } from '@/platform/settings'

const TOUCH_AREA = { top: 10, bottom: 10, left: 10, right: 10 }

const callTheCallCentre = () => void openOutside(`tel:${settings.CALL_CENTER}`)

function SignInEndedText() {
  const MyText = service('MyText')
  return (
    <MyText
      category="body.2"
      style={styles.block}
      text="Tài khoản của bạn đã hết phiên đăng nhập. Nếu cần hỗ trợ, vui lòng liên hệ tổng đài "
    >
      <TouchableOpacity
        accessibilityRole="link"
        accessibilityLabel={settings.CALL_CENTER_DISPLAY}
        hitSlop={TOUCH_AREA}
        onPress={callTheCallCentre}
      >
        <MyText category="body.2" style={styles.phone} text={settings.CALL_CENTER_DISPLAY} />
      </TouchableOpacity>
      <MyText category="body.2" style={styles.text} text=" để được hỗ trợ." />
    </MyText>
  )
}

/** There is no way past this modal but to sign in again. */
function showSignOutModal(options: Pick<ModalOptions, 'title'>): void {
  const { access_token: ended } = getAccessApp()
  const signOut = () => {
    // The tabs of a browser share the sign-in, and the customer may have signed in again in another one meanwhile.
    if (getAccessApp().access_token === ended) service('store').dispatch(service('logout_account')(true))
    service('showModal')({ show: false })
  }
  try {
    service('showModal')({
      ...options,
      show: true,
      content: () => <SignInEndedText />,
      confirmText: 'ĐỒNG Ý TRỞ VỀ ĐĂNG NHẬP',
      iconUri: 'ic_warning',
      onlyConfirm: true,
      closeOnBackdropPress: false,
      onConfirm: signOut,
      onClose: signOut,
    })
  } catch {
    // The app is not on the screen yet. The next refused call brings the modal back.
  }
}

/** The account was signed in on another device. */
export const showModalLoginOtherDevice = () => showSignOutModal({})

/** The token could not be refreshed. */
export const showModalAuthenServiceInvalid = () => showSignOutModal({ title: 'Thông báo đăng nhập' })

const styles = StyleSheet.create({
  block: { width: '100%', color: Colors.NEUTRALS_GRAY_8, lineHeight: 21 },
  text: { color: Colors.NEUTRALS_GRAY_8, lineHeight: 21 },
  phone: { color: Colors.SEMANTIC_ORANGE, textDecorationLine: 'underline', lineHeight: 21 },
})
