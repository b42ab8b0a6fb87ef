import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'

/** A number can't be verified again at once, so nobody leaves by a slip of the thumb. `question` follows the form of address. */
export function askToSkip(question: string, onSkip: () => void): void {
  service('alert')({
    show: true,
    type: 'info',
    message: `${getInfoUser().gender} ${question}`,
    confirmText: 'Bỏ qua',
    cancelText: 'Đóng',
    onConfirmPressed: onSkip,
  })
}
