/** Refusals of a sign-in that lead somewhere else. The slice holds them as the texts that a customer would read. */
import { service } from '@/foundation/services'

export const PASSWORD_NEEDED = 'Chưa nhập mật khẩu, vui lòng nhập mật khẩu'
export const ON_OTHER_DEVICE = 'Hiện tại số điện thoại này đang được đăng ký với thiết bị khác'

/** Asks whether the account is to move to this phone. */
export function offerDeviceChange(onConfirmPressed: () => void): void {
  service('alert')({
    show: true,
    title: 'Xác minh tài khoản',
    message: 'Bạn có muốn thay đổi thiết bị đăng nhập của số điện thoại này',
    iconObject: { imageUri: 'ic_device_change', width: 32, height: 32 },
    confirmText: 'Đổi thiết bị',
    cancelText: 'Bỏ qua',
    onConfirmPressed,
    onCancelPressed: () => {},
  })
}
