/** What a cleaning costs, and small checks that its screens share. */
import type { CleanCatalogue } from './catalogue'
import type { OrderTotals, VoucherRequest } from './state/records'

type Totals = OrderTotals | null

export const isValidTMSPriceValue = (value: unknown): value is number =>
  typeof value === 'number' && value > 0

export const isValidArray = <Item>(value: readonly Item[] | null | undefined): value is readonly Item[] =>
  Array.isArray(value) && value.length > 0

/** What the customer has to pay. */
export function calculateFinalTotalPayment(totals?: Totals, usesPoints = false): number {
  const due = totals?.totalPayment || 0
  return usesPoints ? Math.max(0, due - (totals?.pointOfUse || 0)) : due
}

/** What is still owed once the order is placed. */
export const calculateDebtValue = calculateFinalTotalPayment

export const calculatePaidValue = (totals?: Totals, usesPoints = false): number =>
  (totals?.giftVoucher || 0) + (usesPoints ? totals?.pointOfUse || 0 : 0)

/** The price before vouchers and points. */
export const calculateTotalPaymentWithGiftVoucher = (totals?: Totals): number =>
  Math.max(0, (totals?.totalAmount || 0) - (totals?.salePriceTotal || 0))

/** Some answers have blanks around the ids. */
export const isTheSameTMSProductId = (a?: string | number | null, b?: string | number | null): boolean =>
  String(a ?? '').trim() === String(b ?? '').trim()

export const isProfileInfoNone = ({ fullName }: { fullName?: string | null }): boolean => !fullName

export const noteTMSData = [
  '1. Giá đã bao gồm thuế VAT.',
  '2. Các trường hợp vệ sinh máy lạnh, lắp đặt có chiều cao cách vị trí đang đứng của nhân viên trên 4m: thì khách hàng hỗ trợ thuê thang leo hoặc dàn giáo nếu có phát sinh.',
  '3. Không áp dụng vệ sinh máy lạnh cho máy lạnh NỘI ĐỊA.',
  '4. Những phát sinh ngoài quy trình vệ sinh sẽ được báo giá chi phí: thay thế, sửa chữa, di dời, tháo lắp.',
]

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** All services of the catalogue, as a request for their promotions names them. */
export const convertToGetDataPromotionTMSRequestParams = (catalogue?: CleanCatalogue) =>
  (catalogue?.[0]?.data ?? []).flatMap(({ listProductPromo }) =>
    listProductPromo.map(({ productPromoID }) => ({ productID: productPromoID.trim(), quantity: 1 })),
  )

/** Whether a voucher is chosen. One whose code was typed has the id 0, and counts as well. */
export const checkHasGiftVoucherIssueIDSelectedBefore = (vouchers?: readonly Partial<VoucherRequest>[]) =>
  String(vouchers?.[0]?.giftVoucherIssueID ?? '') !== ''
