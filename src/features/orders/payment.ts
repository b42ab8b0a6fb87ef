/** What an order costs, how it was paid, and what it earns: the lines of the block "Thanh toán". */
import { isSet } from './rules'
import {
  type CashPaymentInfo,
  PAYMENT_FIELDS,
  type PointGroups,
  type PointItem,
  type SaleOrderDetail,
} from './state/records'

/** Fields without a label get no line. */
const LABELS: { [Field in keyof CashPaymentInfo]?: string } = {
  cashVND: 'Tiền mặt:',
  totalmoneyPLR: 'Tiền mặt:',
  moneyCard: 'Tiền cà thẻ:',
  moneycardPLR: 'Tiền cà thẻ:',
  moneyBankTransferQRCode: 'Tiền ví:',
  moneyBankTransfer: 'Tiền chuyển khoản:',
  moneybanktransferPLR: 'Tiền chuyển khoản:',
  moneyBankTransferOnline: 'Tiền thanh toán trực tuyến:',
  moneyCusCredit: 'Tiền công nợ:',
  giftVoucherAmount: 'Phiếu mua hàng:',
  totalgiftvoucheramount: 'Phiếu mua hàng:',
  vudiverPoint: 'Tổng điểm sử dụng:',
  loyaltypointPLR: 'Tổng điểm sử dụng:',
  totalvoucherdiscountPLR: 'Tiền tặng khách:',
}

export type PaidLine = { label: string; amount: number; unit: 'money' | 'points' }

/** How the order was paid, in the order of the fields. Change that was given back lessens the cash. */
export function paidLines(payment?: CashPaymentInfo): PaidLine[] {
  return PAYMENT_FIELDS.flatMap((field) => {
    const value = payment?.[field] ?? 0
    const label = LABELS[field]
    const amount = field === 'cashVND' ? value - (payment?.refundMoney ?? 0) : value
    if (value <= 0 || !label || amount === 0) return []
    return { label, amount: -amount, unit: label.includes('điểm') ? 'points' : 'money' }
  })
}

const isGiven = (value: unknown) => value !== undefined && value !== null

/** The totals, from the visit's own record or from the order. */
export function totalsOf(order: SaleOrderDetail, isVisit: boolean) {
  const { salePriceTotal: visit } = order
  const goods = order.totalSalePrice ?? order.totalAmount
  const { roundmoneyPLR, discountMoney } = order.cashPaymentInfo ?? {}
  return {
    goods: isVisit ? visit?.totalAmount : goods,
    total: order.totalAmount ?? (isVisit ? visit?.totalAmount : goods),
    shipping: (order.shippingCost ?? 0) > 0 ? order.shippingCost : undefined,
    paid: isVisit ? visit?.totalPaid : order.totalPaid,
    due: isVisit ? visit?.debt : order.totalRemain,
    isRounded: !!roundmoneyPLR || !!discountMoney,
  }
}

/** The first line with points gives them; later ones are not added. */
const firstPoints = (lines: readonly { point?: number | null }[]) =>
  lines.find(({ point }) => point)?.point ?? 0

export type EarnedPoints = {
  title: string
  total: number
  /** When the points are due. */
  dueAt?: string | number
  items: PointItem[]
}

/** What the order earns; nothing when there is nothing to say of it. */
export function earnedPoints(
  order: SaleOrderDetail,
  { pending, processed }: PointGroups,
  isVisit: boolean,
): EarnedPoints | undefined {
  const lines = isVisit
    ? (order.listHistoryOrderDetail?.[0]?.listCareProductDetail ?? [])
    : (order.listSaleOrdersDetail ?? [])
  const group = processed ?? pending
  const total = group?.total ?? order.totalPoint ?? firstPoints(lines as readonly { point?: number | null }[])

  const isProcessed = isSet(order.isProcessed ?? 0)
  const dueAt = !isProcessed && order.processTime ? order.processTime : undefined
  const isExpected =
    (order.totalPoint ?? 0) > 0 && order.saleOrderState !== -1 && Number(order.isDelivery) !== 1
  const isShown =
    isProcessed || !!order.processTime || isExpected || !!processed?.data.length || !!pending?.data.length
  if (!dueAt && !(isShown && total > 0)) return undefined

  const isBooked = isGiven(order.isProcessed) || !group ? isProcessed : !!processed
  return {
    title: isBooked ? 'Tổng điểm tích luỹ:' : 'Tổng điểm tạm tính:',
    total: isShown ? total : 0,
    dueAt,
    // While all points are pending, a list of them would say no more than their sum.
    items: processed ? [...(pending?.data ?? []), ...processed.data] : [],
  }
}
