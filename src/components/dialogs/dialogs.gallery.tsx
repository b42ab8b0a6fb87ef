import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { PopUpCountry } from '@/components/forModules/PopUpCountry'
import { PopupResult } from '@/components/forModules/PopupResult'
import { PopupWarningRemoveCheque } from '@/components/forModules/PopupWarningRemoveCheque'
import type { GalleryExample } from '@/components/gallery/types'
import { MyText } from '@/components/text/MyText'
import { getGlobalContextValue } from '@/foundation/overlays/globalContext'
import { toast } from '@/foundation/overlays/toast'
import { type AlertOptions, service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { BaseModal } from './BaseModal'
import { MyAlert } from './MyAlert'
import { PopupHeaderImage } from './PopupHeaderImage'
import { ResultCard } from './ResultCard'

const nothing = () => {}

const LONG =
  'Đơn hàng quà tặng của chị Nguyễn Hoàng Phương Uyên đã được tạo thành công. Nhân viên giao hàng sẽ liên hệ ' +
  'qua số điện thoại đã đăng ký trước khi đến, vui lòng chuẩn bị mã xác nhận để nhận quà.'

const opener = (label: string, open: () => void) => () => <VudiverButton text={label} onPress={open} />

const alert = (name: string, options: AlertOptions): GalleryExample => ({
  name: `Alert, ${name}`,
  Example: opener(name, () => service('alert')({ show: true, onConfirmPressed: nothing, ...options })),
})

const WrapperContent = () => (
  <View style={[styles.panel, styles.padded]}>
    <PopupHeaderImage uri="ic_success" />
    <MyText text={LONG} style={styles.paragraph} />
    <VudiverButton text="ĐÓNG" onPress={() => service('hideWrapperModal')()} />
  </View>
)

/** A button and what it opens. */
const panel = (
  name: string,
  Panel: (props: { isVisible: boolean; close: () => void }) => ReactNode,
): GalleryExample => ({
  name,
  Example: () => {
    const [isVisible, setIsVisible] = useState(false)
    return (
      <>
        <VudiverButton text={name} onPress={() => setIsVisible(true)} />
        {Panel({ isVisible, close: () => setIsVisible(false) })}
      </>
    )
  },
})

export default [
  alert('warning', { message: 'Vui lòng vào cài đặt cấp quyền thư viện ảnh' }),
  alert('success', { type: 'success', message: LONG, onlyConfirm: true, confirmText: 'Xem đơn hàng' }),
  alert('error', {
    type: 'error',
    message: 'Mật khẩu chưa chính xác',
    confirmText: 'Đóng',
    onlyConfirm: true,
  }),
  alert('syncing', { type: 'syncing', message: 'Đang cập nhật phiên bản mới', cancelText: 'Để sau' }),
  alert('password', {
    PasswordInput: true,
    title: 'Xác nhận mật khẩu',
    message: 'Nhập mật khẩu để tiếp tục',
  }),
  {
    name: 'Loader',
    Example: opener('loader', () => {
      service('showLoader')('Hệ thống đang lấy thông tin dữ liệu...')
      setTimeout(() => service('hideLoader')(), 2500)
    }),
  },
  {
    name: 'Loader on a dark page',
    Example: opener('dark loader', () => {
      const { showLoading } = getGlobalContextValue()
      showLoading({ show: true, textLoading: 'Đang kiểm tra...' })
      setTimeout(showLoading, 2500)
    }),
  },
  ...['copy', 'success', 'error', 'sync'].map((type) => ({
    name: `Toast, ${type}`,
    Example: opener(type, () => toast.show({ type, text1: 'Đã sao chép mã ưu đãi', position: 'top' })),
  })),
  {
    name: 'Flash message',
    Example: opener('flash message', () =>
      service('showFlashMessage')('bottom', {
        message: 'Bạn đang offline.',
        icon: 'warning',
        duration: 2500,
      }),
    ),
  },
  panel('MyAlert', ({ isVisible, close }) => (
    <MyAlert
      show={isVisible}
      showButtonClose
      onDismiss={close}
      onClosePressed={close}
      onCancelPressed={close}
      onConfirmPressed={close}
      renderText={<MyText text={LONG} style={styles.text} />}
    />
  )),
  panel('BaseModal', ({ isVisible, close }) => (
    <BaseModal isVisible={isVisible} onBackdropPress={close} onBackButtonPress={close} style={styles.bottom}>
      <View style={styles.panel}>
        <MyText text={LONG} style={styles.text} />
      </View>
    </BaseModal>
  )),
  {
    name: 'WrapperModal, PopupHeaderImage',
    Example: opener('WrapperModal', () => {
      void service('openWrapperModal')({ ComponentContent: WrapperContent })
    }),
  },
  panel('PopupWarningRemoveCheque', ({ isVisible, close }) => (
    <PopupWarningRemoveCheque
      visible={isVisible}
      strQuestion="Anh/Chị có chắc chắn muốn xoá phiếu mua hàng này không?"
      onPressCancleButton={close}
      onPressConfirmButton={close}
      onBackButtonPress={close}
    />
  )),
  panel('PopUpCountry', ({ isVisible, close }) => (
    <PopUpCountry isVisible={isVisible} onPressClose={close} onPressSkip={close} onBackButtonPress={close} />
  )),
  panel('PopupResult', ({ isVisible, close }) => (
    <PopupResult
      isVisible={isVisible}
      nameImage="ic_success"
      title="Đổi quà thành công"
      touchHideModal={close}
      onBackButtonPress={close}
    >
      <MyText text={LONG} style={styles.text} />
    </PopupResult>
  )),
  panel('ResultCard', ({ isVisible, close }) => (
    <ResultCard
      isVisible={isVisible}
      icon="ic_error"
      title="Đặt lịch không thành công"
      color={Colors.SEMANTIC_RED}
      text="Khung giờ vừa kín lịch. Chị vui lòng chọn giờ khác."
      buttons={<VudiverButton text="GỬI LẠI" onPress={close} />}
      onClose={close}
    />
  )),
] satisfies GalleryExample[]

const styles = StyleSheet.create({
  text: { lineHeight: 22, padding: 16 },
  bottom: { justifyContent: 'flex-end' },
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: Colors.WHITE },
  padded: { padding: 16 },
  paragraph: { lineHeight: 22, marginBottom: 16 },
})
