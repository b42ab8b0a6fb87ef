/** Rules of the booking form that need neither store nor screen. */
import type { ShipAddress } from '@/foundation/utils/customer'
import { convert_time_format, get_display_day_of_week } from '@/foundation/utils/dates/formats'
import { readInstant } from '@/foundation/utils/dates/instant'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { checkProperties } from '@/foundation/utils/validate'
import type { Discount, VisitDay, VisitSlot, VisitTimes, VoucherResult } from './state/records'
import {
  PaymentType,
  regexCheckName,
  SPECIAL_PROMO_ERROR_CODE,
  TMSBottomSheetContentTypeEnum,
  TMSDiscountType,
} from './tmsConstants'

// The visit

/** The first day on offer. */
export const getDateDefault = (times?: VisitTimes | null): VisitDay | undefined =>
  times?.tmsGetDeliveryTimeResponse?.[0]

/** The first slot of a day. */
export const getTimeDefault = (day?: VisitDay): string => day?.listDeliveryTimeValue?.[0]?.deliveryTime ?? ''

export const getListRenderTime = (date: string | undefined, times?: VisitTimes | null): VisitSlot[] =>
  times?.tmsGetDeliveryTimeResponse?.find(({ deliveryTime }) => deliveryTime === date)
    ?.listDeliveryTimeValue ?? []

export const getSelectTimeText = (slot: string, date: string | undefined, times?: VisitTimes | null) =>
  getListRenderTime(date, times).find(({ deliveryTime }) => deliveryTime === slot)?.deliveryText

/** "Thứ 3 (22/12)" */
export const getDayText = (date?: string): string =>
  date ? `${get_display_day_of_week(readInstant(date))} (${convert_time_format(date, 'DD/MM')})` : ''

type SheetContent = (typeof TMSBottomSheetContentTypeEnum)[keyof typeof TMSBottomSheetContentTypeEnum]

/** How high the sheet with this list is: in points, or as a share of the screen. */
export function calculateDynamicallySnapPoint(
  times: VisitTimes | null | undefined,
  content: SheetContent,
  date?: string,
): number | string {
  const { Date: days, Promotion: vouchers } = TMSBottomSheetContentTypeEnum
  if (content === vouchers) return '85%'
  const rows = content === days ? times?.tmsGetDeliveryTimeResponse : getListRenderTime(date, times)
  return rows?.length ? (rows.length + 1) * 40 + 90 : '25%'
}

// Contact and payment

/** How the home service is told the form of address: 1 for a man. */
export const getUserGenders = (addressedAs: string) => (addressedAs === 'Anh' ? 1 : 0)

/** Some keyboards send letters and their accents apart. */
export const isNameAccepted = (name: string): boolean => regexCheckName.test(name.trim().normalize('NFC'))

/** Ten digits, or these with a hyphen and three more. */
export const validateTax = (code: string): boolean => /^\d{10}(-\d{3})?$/.test(code)

export const _getFullAddress = ({ addressFullShip: address }: { addressFullShip: ShipAddress }): string =>
  [address.shipAddress, address.wardName, address.districtName, address.provinceName]
    .filter(Boolean)
    .join(', ')

/** Whether a technician can find it: older addresses lack some of their areas. */
export const isAddressUsable = (address: ShipAddress): boolean =>
  !!address.shipAddress && checkProperties(address)

export const getPayment = (payment?: number): string =>
  payment === PaymentType.BankingTransfer ? 'Thanh toán chuyển khoản' : 'Thanh toán tiền mặt'

// Promotions and vouchers

/** "Giảm 10%" or "Giảm 50.000", without the sign of the currency. */
export function getPromoText(discount?: Discount | null): string {
  const amount = (value: number) => `Giảm ${formatDisplayPoint(Math.round(value), '')}`
  switch (Number(discount?.isPercentDiscount)) {
    case TMSDiscountType.ByPercent:
      return `${amount(discount?.discountValue ?? 0)}%`
    case TMSDiscountType.ByNumber:
      return amount(discount?.discountMoney ?? 0)
    default:
      return ''
  }
}

/** Whether the PIN that the customer has typed has brought another voucher than the one it was for (`pending`). */
export function isPostCheck(result: VoucherResult | null | undefined, pending: string): boolean {
  const found = result?.dataGiftVoucher?.[0]?.imei
  return !!pending && !!found && found !== pending
}

/** Whether the voucher was refused. */
export const customResultWhenApplyPromotion = (
  result: VoucherResult | null | undefined,
  pending: string,
): boolean => isPostCheck(result, pending) || result?.isError === true

/** What the customer reads about a voucher; `pin` is what they typed. */
export function customMessageWhenApplyPromotion(
  result: VoucherResult | null | undefined,
  pending: string,
  pin: string,
): string {
  if (isPostCheck(result, pending)) {
    return 'Số điện thoại áp dụng không đúng với số điện thoại phát sinh phiếu mua hàng'
  }
  const isPinWrong =
    !!pending && !!pin && !!result?.isError && result.errorCode !== SPECIAL_PROMO_ERROR_CODE.REQUIRE_PINCODE
  return isPinWrong ? 'Mã pincode không chính xác, vui lòng nhập lại' : (result?.message ?? '')
}
