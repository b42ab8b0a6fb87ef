import { DAY, localTime } from '../dates'
import type { CustomerCall } from '../feature'
import { bookingsOf } from '../orders/book'
import { type CleaningVoucher, cleaningVouchers } from '../seed/cleaning'
import type { PricedService } from './prices'

/** A typed code comes without an id. */
export type VoucherRequest = { imei: string; giftVoucherIssueID: number | string }
type Asking = Pick<CustomerCall, 'world' | 'customer'>

const NEEDS_PIN = 30
const WRONG_PIN = 29
const REFUSED = 1

const expiryOf = ({ days }: CleaningVoucher, { customer }: Asking) => customer.since + days * DAY

const isUsed = ({ code }: CleaningVoucher, { customer }: Asking) =>
  bookingsOf(customer).some(({ group, voucher }) => group !== 6 && voucher?.code === code)

/** The vouchers that the app offers for choosing. */
export const listVouchers = (asking: Asking) =>
  cleaningVouchers
    .filter((voucher) => voucher.id !== undefined && !isUsed(voucher, asking))
    .map((voucher) => ({
      imei: voucher.code,
      giftVoucherIssueID: voucher.id,
      imeiExpireTime: localTime(expiryOf(voucher, asking)),
      description: voucher.description,
      giftVoucherTypeID: 1,
      giftVoucherTypeName: voucher.name,
      paymentAmount: voucher.isPercentDiscount ? 0 : voucher.discountValue,
      percentageApplied: voucher.isPercentDiscount ? voucher.discountValue : 0,
      discountValue: voucher.discountValue,
      isPercentDiscount: voucher.isPercentDiscount,
      isApplyVoucher: true,
    }))

const refuse = (message: string, errorCode = REFUSED) => ({
  isError: true,
  errorCode,
  message,
  messageDetail: message,
  dataGiftVoucher: [],
})

/** Why a voucher can't be used with an order. */
function reasonAgainst(voucher: CleaningVoucher, asking: Asking, services: PricedService[], due: number) {
  if (expiryOf(voucher, asking) < asking.world.now()) return 'Phiếu mua hàng đã hết hạn.'
  if (isUsed(voucher, asking)) return 'Phiếu mua hàng đã được sử dụng.'
  if (voucher.from && due < voucher.from)
    return `Phiếu mua hàng chỉ áp dụng cho hoá đơn từ ${voucher.from.toLocaleString('vi-VN')}₫.`
  if (voucher.group && !services.some(({ svCategoryID }) => svCategoryID === voucher.group))
    return 'Phiếu mua hàng không áp dụng cho dịch vụ đã chọn.'
  return undefined
}

/**
 * What a voucher brings for an order. A voucher with a PIN is asked for twice: by its code, which is refused, then by
 * the PIN alone.
 */
export function applyVoucher(
  { imei, giftVoucherIssueID }: VoucherRequest,
  asking: Asking,
  services: PricedService[],
  due: number,
) {
  const typed = String(imei).trim().toUpperCase()
  const isPin = /^\d+$/.test(typed)
  const voucher = cleaningVouchers.find(({ code, pin }) => (isPin ? pin : code) === typed)
  if (!voucher) {
    const result = isPin
      ? refuse('Mã PIN không chính xác.', WRONG_PIN)
      : refuse('Mã phiếu mua hàng không tồn tại.')
    return { amount: 0, result }
  }
  if (voucher.pin && !isPin)
    return { amount: 0, result: refuse('Phiếu mua hàng cần thêm mã PIN.', NEEDS_PIN) }
  const reason = reasonAgainst(voucher, asking, services, due)
  if (reason) return { amount: 0, result: refuse(reason) }

  const { code, description, discountValue, isPercentDiscount, most = Number.POSITIVE_INFINITY } = voucher
  const worth = isPercentDiscount ? Math.min(Math.round((due * discountValue) / 100), most) : discountValue
  const imeiExpireTime = localTime(expiryOf(voucher, asking))
  const shared = { description, imeiExpireTime, giftVoucherIssueID, giftVoucherTypeID: 1 }
  const percentageApplied = isPercentDiscount ? discountValue : 0
  return {
    amount: Math.min(worth, due),
    code,
    result: {
      isError: false,
      errorCode: 0,
      message: 'Áp dụng phiếu mua hàng thành công.',
      messageDetail: '',
      dataGiftVoucher: [
        {
          ...shared,
          imei: code,
          percentageApplied,
          isApplyVoucher: true,
          phoneNumber: asking.customer.phone,
          applyProductGiftVoucherResult: {
            ...shared,
            paymentAmount: worth,
            paymentAmountStr: isPercentDiscount ? `${discountValue}%` : `${discountValue / 1000}K`,
            percentageApplied,
            hasMax: voucher.most !== undefined,
            max: voucher.most ?? 0,
            pinCode: '',
          },
        },
      ],
    },
  }
}
