/** What the home service answers while a cleaning is being booked. */
import type { ShipAddress } from '@/foundation/utils/customer'
import type { BookingSubmission, OrderRequest } from '../bookingOrder'

type Optional<Fields> = { [Field in keyof Fields]?: Fields[Field] | null }

export type VisitSlot = {
  /** Names the slot, and is the time that gets booked. */
  deliveryTime: string
  deliveryText: string
}
export type VisitDay = { storeID: number; deliveryTime: string; listDeliveryTimeValue?: VisitSlot[] | null }
/** The days are missing where the service doesn't come. */
export type VisitTimes = { tmsGetDeliveryTimeResponse?: VisitDay[] | null }

/** What an order costs, in dong. */
export type OrderTotals = Optional<{
  /** Before all reductions. */
  totalAmount: number
  /** Taken off by promotions. */
  salePriceTotal: number
  /** Taken off by the voucher. */
  giftVoucher: number
  /** What is due before points are used. */
  totalPayment: number
  /** Points that the customer may pay with, a dong each. */
  pointOfUse: number
  /** Points that the order will bring. */
  totalPoint: number
}>

/** One reduction: an amount or a percentage, or a product for free. */
export type Discount = {
  promotionID: number
  promotionIndex?: number | null
  /** See `TMSDiscountType`. */
  isPercentDiscount: number | boolean
  discountValue: number
  discountMoney: number
  productID?: string | null
  productName?: string | null
}

/** A voucher as an order names it. `giftVoucherIssueID` is 0 when the customer has typed its code. */
export type VoucherRequest = { imei: string; giftVoucherIssueID: number | string; percentageApplied: number }

export type AppliedVoucher = Optional<{
  imei: string
  giftVoucherIssueID: number | string
  applyProductGiftVoucherResult: Optional<{
    paymentAmount: number
    paymentAmountStr: string
    description: string
    imeiExpireTime: string
  }>
}>
/** Whether a voucher was accepted. */
export type VoucherResult = {
  isError?: boolean | null
  /** See `SPECIAL_PROMO_ERROR_CODE`. */
  errorCode?: number | null
  message?: string | null
  dataGiftVoucher?: AppliedVoucher[] | null
}

export type PricedProduct = {
  productID: string
  salePrice?: number | null
  salePricePromotion?: number | null
}

/** The price of the whole order. */
export type PricedOrder = {
  saleOrderPromotionDiscountsNewResponse?: OrderTotals | null
  erpPromotionGetData?:
    | { promotionID: number; promotionName: string; optionData?: Discount[] | null }[]
    | null
  giftVoucherResult?: VoucherResult | null
  promotionByProductByWebResponse?: { lstMainProducts?: PricedProduct[] | null } | null
}
export type PromotionAnswer = {
  isError?: boolean | null
  message?: string | null
  tmsResponseDataPromotions?: PricedOrder | null
}

/** A voucher that the customer has. */
export type GiftVoucher = {
  imei?: string | null
  giftVoucherIssueID: number | string
  giftVoucherTypeName?: string | null
  imeiExpireTime?: string | null
  description?: string | null
  discountValue?: number | null
  isPercentDiscount?: number | boolean | null
}

export type TMSPaymentMethod = { paymentMethodsTypeID: number; paymentMethodsTypeName: string }

/** What a new booking is known by. */
export type CreatedBooking = {
  saleOrderOnlineID: string | number
  saleOrderKey?: string | null
  /** When the customer will be called. */
  messageCallBackTime?: string | null
}

/** The last booking as it was sent, for the screen that tells of it. */
export type BookingPreview = {
  inputRequest: OrderRequest
  addressFullShip: ShipAddress
  deliveryText: string
  promotionProductTMSData?: PricedOrder | null
  selectedProduct: BookingSubmission['services']
  listAttachnmentLocal: BookingSubmission['listImageChoose']
  selectedPayment: number
  isCheckedMysefl: boolean
  tmsResponseCreateCareProduct: CreatedBooking
}
