import { CustomAlert } from '@/components/dialogs/CustomAlert'
import { overlays, useOverlays } from '@/foundation/overlays/store'
import type { ModalOptions } from '@/foundation/services'

/**
 * The confirm dialog of the global context. The code that opened it hides it in its callbacks. It waits while an alert
 * is shown.
 */
export function Modal() {
  const show = useOverlays((state) => state.visibleModal && !state.objCustomAlert.show)
  const given = useOverlays((state) => state.extraPropsModal)
  const older = useOverlays((state) => state.modalProps)
  const drawsOlder = useOverlays((state) => state.drawsModalProps)

  const options: ModalOptions = drawsOlder ? { ...older, content: older.description } : given
  const picture = options.iconUri ? { imageUri: options.iconUri, width: 26, height: 26 } : undefined
  return (
    <CustomAlert
      show={show}
      type={options.type ?? 'warning'}
      title={options.title ?? ''}
      message={options.content ?? ''}
      iconObject={picture}
      confirmText={options.confirmText || 'Xác nhận'}
      cancelText={options.cancelText || 'Quay lại'}
      onlyConfirm={options.onlyConfirm}
      onlyCancel={options.onlyCancel}
      showButtonClose={!options.isHideCloseBtn}
      closeOnTouchOutside={options.closeOnBackdropPress ?? false}
      bounceKeyboard
      onConfirmPressed={options.onConfirm}
      onCancelPressed={options.onCancel}
      onClosePressed={options.onClose}
      onDismiss={() => overlays.set({ visibleModal: false })}
    />
  )
}
