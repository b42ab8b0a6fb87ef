import { askCustomer } from '@/foundation/overlays/tell'

/** Asks whether the account is to move to this phone. */
export function offerDeviceChange(onConfirmPressed: () => void): void {
  askCustomer({
    title: 'Xác minh tài khoản',
    message: 'Bạn có muốn thay đổi thiết bị đăng nhập của số điện thoại này',
    iconObject: { imageUri: 'ic_device_change', width: 32, height: 32 },
    confirmText: 'Đổi thiết bị',
    cancelText: 'Bỏ qua',
    onConfirmPressed,
  })
}
