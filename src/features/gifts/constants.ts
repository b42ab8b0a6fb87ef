/** The codes of the gift service, and the tabs of the gift wallet. */
import { names } from '@/foundation/constants/names'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'

/** Groups of a gift's attributes, and the attributes in them. */
export const ENUM_CODE = {
  QR_CODE: 'QRCODE',
  CANCELLED: 'Thông tin hủy',
  ...names(
    'CODE_TEXT',
    'EXTRA_DATAS',
    'NEED_CONFIRM',
    'GIFT_LOGO_URL',
    'BRAND_LIST_LOGO_URL',
    'IS_GENERATE_QRCODE',
    'IS_GENERATE_BARCODE',
    'CONFIRM_EXPIRED_DURATION',
    'CONFIRM_STATE',
    'CONDITIONAL_USAGE',
    'VOUCHER_TYPE',
    'EXPIRE_TYPE',
    'PRIVATELINK',
    'BUY_PRODUCT_LINK_BUTTON_LABEL',
    'BARCODE',
  ),
} as const

export const ENUM_EXPIRE_TYPE = names('TIME', 'DATE')
export const VOUCHER_TYPE = names('PMH', 'COUPON', 'SCODE')

/** The lists that the service has, and the tabs that show them. */
export const QUERY_TYPE = { NEW_VOUCHER: 1, OLD_VOUCHER: 2, SPECIAL_OFFER: 4 } as const
export const TYPE_TAB = { ...QUERY_TYPE, CAMPAIGN: 3, GAME: 5 } as const

/** The customer's answer to a gift that waits for it; `GET` while it waits. A gift's attribute has it as text. */
export const ENUM_GIFT_CONFIRM = { GOT: 1, GET: -1, REJECT: 0 } as const

/** In milliseconds: how long a gift flies into the wallet, and how long the reason of a failed claim stays in sight. */
export const WOW_GIFT_ANIMATION_TIME = { FYLING_GIFT: 1000, ERROR_MESSAGE_AUTO_CLOSE_TIME: 1500 } as const

const icons = themeImages.ICON_MY_GIFT
const color = Colors.JACKSONS_PURPLE

/** `nameRedux` is the key of the tab's list in `giftReducer`. */
export const CONST_STATE_GIFT = [
  {
    brandName: 'Quà đang có',
    brandId: TYPE_TAB.NEW_VOUCHER,
    color,
    nameIconActive: icons.AVAILABLE_GIFT_ACTIVE,
    nameIconInactive: icons.AVAILABLE_GIFT_INACTIVE,
    nameRedux: 'dataNewGift',
  },
  {
    brandName: 'Quà hết hiệu lực',
    brandId: TYPE_TAB.OLD_VOUCHER,
    color,
    nameIconActive: icons.UNAVAILABLE_GIFT_ACTIVE,
    nameIconInactive: icons.UNAVAILABLE_GIFT_INACTIVE,
    nameRedux: 'dataOldGift',
  },
] as const

export const CONST_OTHERS = [
  {
    brandName: 'Ưu đãi đặc biệt',
    brandId: TYPE_TAB.SPECIAL_OFFER,
    nameIconActive: icons.SPECIAL_OFFER_ACTIVE,
    nameIconInactive: icons.SPECIAL_OFFER_INACTIVE,
    nameRedux: 'dataSpecialGift',
  },
  {
    brandName: 'Tích luỹ mua hàng',
    brandId: TYPE_TAB.CAMPAIGN,
    nameIconActive: icons.CAMPAIGN_ACTIVE,
    nameIconInactive: icons.CAMPAIGN_INACTIVE,
    nameRedux: 'dataOther',
  },
  {
    brandName: 'Khác',
    brandId: TYPE_TAB.GAME,
    nameIconActive: icons.GAME_ACTIVE,
    nameIconInactive: icons.GAME_INACTIVE,
    nameRedux: 'dataOther',
  },
] as const

export const CONST_MAIN_TAB = [
  { brandName: 'Ưu đãi đang có', brandId: 1, tabs: CONST_STATE_GIFT },
  { brandName: 'Ưu đãi khác', brandId: 2, tabs: CONST_OTHERS },
] as const
