/** Bills by kind and state, and how their amounts are written. */
import { STATUS_FINANCE } from '@/foundation/constants/enum'
import { Colors } from '@/foundation/theme/colors'
import { type Amount, formatMoney } from '@/foundation/utils/number'

type BillKind = {
  title: string
  /** In sentences: "hóa đơn điện". */
  word: string
  /** What its customers call `contractId`. */
  contract: string
  route?: 'ElectricityPayment' | 'WaterPayment' | 'PostPaidPayment'
}

const BILL_KINDS: Readonly<Record<string, BillKind>> = {
  EVN: { title: 'Thanh toán điện', word: 'điện', contract: 'Mã khách hàng', route: 'ElectricityPayment' },
  WATER: { title: 'Thanh toán nước', word: 'nước', contract: 'Mã khách hàng', route: 'WaterPayment' },
  CREDIT: {
    title: 'Thanh toán hoá đơn tài chính',
    word: 'tài chính',
    contract: 'Mã hợp đồng',
    route: 'PostPaidPayment',
  },
}

/** Takes the `keyPayment` of a payment. */
export const billKind = (key: string): BillKind =>
  Object.hasOwn(BILL_KINDS, key) ? BILL_KINDS[key] : { title: '', word: '', contract: '' }

const { FAIL, NOT_PAID, PARTIALLY_PAID, PENDING, SUCCESS } = STATUS_FINANCE
const BILL_STATES: Readonly<Record<string, { label: string; color?: string }>> = {
  [FAIL]: { label: 'Gạch nợ thất bại', color: Colors.SEMANTIC_RED_D73A49 },
  [NOT_PAID]: { label: 'Chưa thanh toán', color: Colors.ORANGE_F9A23E },
  [PARTIALLY_PAID]: { label: 'Thanh toán chưa đủ', color: Colors.PRIMARY_BLUE_1890FF },
  [PENDING]: { label: 'Giao dịch đang chờ xử lý', color: Colors.ORANGE_F9A23E },
  [SUCCESS]: { label: 'Thành công', color: Colors.SEMANTIC_GREEN },
}

export const billState = (status: string) =>
  Object.hasOwn(BILL_STATES, status) ? BILL_STATES[status] : { label: '' }

/** Whether the bill can be paid again. */
export const isOpenBill = (status: string): boolean => status === NOT_PAID || status === PARTIALLY_PAID

/** Leaves out what is below one dong, and writes amounts below zero as 0. */
export function formattedPrice(amount?: Amount, hasSymbol = true, symbol = '₫'): string {
  const value = Number(amount)
  return formatMoney(value > 0 ? Math.trunc(value) : 0, 0, '.', '.', hasSymbol ? symbol : '') ?? ''
}
