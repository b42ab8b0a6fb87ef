import { useEffect } from 'react'
import { BlockUI } from '@/components/dialogs/BlockUI'
import { CustomAlert } from '@/components/dialogs/CustomAlert'
import { WrapperModal } from '@/components/dialogs/WrapperModal'
import { AboveLayers, LayerHost } from '@/foundation/overlays/layers'
import { overlays, useOverlays } from '@/foundation/overlays/store'
import { prepareAnimations } from '@/platform/animation'
import { FlashMessage } from './FlashMessage'
import {
  alertAnswers,
  contentModal,
  loaderSettled,
  notifyAnswers,
  passwordPopup,
  signOut,
} from './globalProps'
import { Hotlines } from './Hotlines'
import { Loading } from './Loading'
import { Modal } from './Modal'
import { PopupNotification } from './PopupNotification'
import { PopupWarningLogout } from './PopupWarningLogout'
import { ToastMessage } from './ToastMessage'

/** Milliseconds. The first screen is there by then, and its requests are over. */
const ANIMATIONS_AFTER = 4000

function Loader() {
  const loading = useOverlays((state) => state.loading)
  const text = useOverlays((state) => state.textLoading)

  // Loads the loader's animation ahead: on a slow connection the first loader would otherwise be an empty box.
  useEffect(() => {
    const timer = setTimeout(prepareAnimations, ANIMATIONS_AFTER)
    return () => clearTimeout(timer)
  }, [])

  return <BlockUI show={loading} textLoading={text} callBackActionFinish={loaderSettled} />
}

function PasswordPopup() {
  const show = useOverlays((state) => state.isLoadingPopUp)
  const hasField = useOverlays((state) => state.PasswordInput)
  return (
    <CustomAlert
      show={show}
      type="success"
      title="Duy trì phiên đăng nhập"
      message="Quý Khách cần nhập lại mật khẩu để hoàn tất"
      confirmText="Tiếp tục"
      cancelText="Quên mật khẩu"
      PasswordInput={hasField}
      passwordRef={passwordPopup.typed}
      bounceKeyboard
      closeOnTouchOutside
      onConfirmPressed={passwordPopup.goOn}
      onCancelPressed={passwordPopup.forgotten}
      onClosePressed={passwordPopup.close}
      onDismiss={passwordPopup.hide}
    />
  )
}

function LogoutSheet() {
  const isShown = useOverlays((state) => state.isShowConfirmLogout)
  if (!isShown) return null
  const close = () => overlays.set({ isShowConfirmLogout: false })
  return (
    <PopupWarningLogout
      visible
      onPressConfirmButton={() => void signOut()}
      onPressCancleButton={close}
      onBackButtonPress={close}
    />
  )
}

function Alert() {
  const options = useOverlays((state) => state.objCustomAlert)
  return <CustomAlert {...options} {...alertAnswers(options)} />
}

function SecurityPopup() {
  const { key, ...options } = useOverlays((state) => state.objPopUpNotify)
  return <PopupNotification key={key} {...options} {...notifyAnswers(options)} />
}

/** Everything that lies over the screens: panels in the order in which they opened, then loader, alerts, messages. */
export function Overlays() {
  return (
    <>
      <WrapperModal ref={contentModal} />
      <LogoutSheet />
      <SecurityPopup />
      <Hotlines />
      <LayerHost />
      <AboveLayers>
        <Loading />
        <Loader />
        <PasswordPopup />
        <Modal />
        <Alert />
      </AboveLayers>
      <FlashMessage />
      <ToastMessage />
    </>
  )
}
