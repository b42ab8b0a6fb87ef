import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'

/**
 * Asks before the customer leaves, because the next code comes only after two minutes. `question` follows the form of
 * address.
 */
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
