/** The codes that the home service and its screens share. */

/** The service answers a voucher with these when its PIN is wrong or still missing. */
export const SPECIAL_PROMO_ERROR_CODE = { INCORRECT_PINCODE: 29, REQUIRE_PINCODE: 30 } as const

/** What the sheets of the booking form list. */
export const TMSBottomSheetContentTypeEnum = { Date: 'date', Time: 'time', Promotion: 'promo' } as const

export const PaymentType = { Default: 0, BankingTransfer: 1, Cash: 2 } as const

export const TMSDiscountType = { ByNumber: 0, ByPercent: 1 } as const

/** How the card of a service is laid out. */
export const TMSProductCardTypeEnum = { Horizontal: 'horizontal', Vertical: 'vertical' } as const

/** Whether the customer still chooses, or has chosen. */
export const TMSProductCardItemTypeEnum = { Selecting: 'SELECTING', Selected: 'SELECTED' } as const

/** Names that the home service takes: letters and blanks. */
export const regexCheckName = /^[a-zđ áàảãạâấầẩẫậăắằẳẵặéèẻẽẹêếềểễệíìỉĩịóòỏõọôốồổỗộơớờởỡợúùủũụưứừửữựýỳỷỹỵ]+$/i
