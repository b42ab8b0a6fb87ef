import { askCustomer } from '@/foundation/overlays/tell'
import { getInfoUser } from '@/foundation/utils/customer'

/**
 * Asks before the customer leaves, because the next code comes only after two minutes. `question` follows the form of
 * address.
 */
export function askToSkip(question: string, onSkip: () => void): void {
  askCustomer({
    message: `${getInfoUser().gender} ${question}`,
    confirmText: 'Bỏ qua',
    cancelText: 'Đóng',
    onConfirmPressed: onSkip,
  })
}
