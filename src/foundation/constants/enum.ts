/**
 * Enumerations that several features share. Many values are stored or exchanged with the back-end, so none of
 * them may change, odd ones included. Everything that this file exports is a member of `ENUM`.
 */
import { names } from './names'

// Navigation and screens

/** Positions in the bottom tab bar. */
export const BOTTOM_TABBAR = { HOME: 0, HISTORY: 1, EARNPOINT: 2, NOTIFICATION: 3, ACCOUNT: 4 } as const

export const ENUM_TAB_EARNPOINT = { INFO_QR: 0, SCAN_CODE: 1 } as const

export const UTILITY_APP = {
  ORDER_ONLINE: 0,
  SCHEDULE_MAINTENACE: 1,
  SUPPORT_WARRANTY: 2,
  SUPPORT_CALLCENTER: 3,
  MY_GIFT: 4,
  FEEDBACK: 5,
} as const

export const WELCOME = { EARN_POINT: 1, USE_POINT: 2, UTIL: 3, THANK_YOU: 4 } as const

/** Route names that deep links and notifications lead to. */
export const nameLinking = {
  GIFT_SCREEN: 'GiftScreen',
  DETAIL_GIFT: 'DetailGift',
  ...names(
    'TrackOrder',
    'Guarantee',
    'Suggestion',
    'MainSupportTicket',
    'CleanSchedule',
    'HotlineCall',
    'NotifyHotlineCall',
    'SupportTicket',
    'ElectricityPayment',
    'WaterPayment',
    'PostPaidPayment',
    'MapScreen',
    'Profile',
    'EarnPoints',
    'UtilitiesService',
  ),
} as const

/** Policy documents of the document viewer. */
export const PRIVACY_TYPE = {
  PRIVACY: 0,
  POINT: 1,
  INFO_PARTNER: 2,
  INFO_VOUCHER: 3,
  INFO: 4,
  LINK: 5,
  PRIVACY_DATA: 6,
} as const

// Points and vouchers

export const STATE_POINT = { AVAILABLE: 1, PENDING: 2, EXPIRING: 3, TOTAL: 4 } as const

export const CHART_POINT = {
  ALL: 1,
  ALL_EXPIRED: 2,
  HAS_ONLY_EXPIRED: 3,
  HAS_ONLY_PENDING: 4,
  HAS_BOTH: 5,
} as const

export const CHEQUE_STATE = { ACTIVED: 1, USED: 2, EXPIRED: 3, CANCEL: 4 } as const

export const ENUM_STATUS_POINT = names('PENDING', 'PROCESSED')

// Orders, warranty, bookings and bills. The first three number the rows of the status tables in `constants`.

export const ENUM_STATUS_ORDER = {
  CONFIRMED: 1,
  EXPORTED: 2,
  DELIVERING: 3,
  DELIVERIED: 4,
  RETURNED: 5,
  CANCELLED: 6,
  MISSED: 7,
} as const

export const ENUM_STATUS_GUARANTEE = { WARRANTY: 1, EXPIRED: 2 } as const

export const ENUM_STATUS_BOOK_CLEAN = { DELIVERING: 1, DELIVERIED: 2, CANCELLED: 3 } as const

export const STATUS_FINANCE = names('PARTIALLY_PAID', 'NOT_PAID', 'PENDING', 'SUCCESS', 'FAIL')

/** Device groups as the back-end names them; the watches come as a group id. */
export const ENUM_ITEM_SUPPORT = {
  WHASHING: 'Máy giặt, Sấy quần áo',
  WATCH: 'GROUP_tltbik03ayq3ocbn',
  TIVI: 'Tivi, Loa, Karaoke',
  FREEZER: 'Tủ lạnh, Tủ đông',
  MOBILE: 'Điện thoại, Laptop, Tablet',
  APPLIANCES: 'Gia dụng, Phụ kiện',
} as const

/** The group's chains: the app, groceries, electronics, main retail, home services. */
export const PARTNERID = { APP: 2, PLR: 5, VLM: 6, NRBA: 8, TMS: 19 } as const

// People and accounts

export const SEX = { FEMALE: 0, MALE: 1, OTHER: -1 } as const

export const ENUM_CREDENTIAL_STAGE = {
  INIT: 'INITIAL',
  PASSWORD_UPDATED: 'PASSWORD_UPDATED',
  OTP_UPDATED: 'OTP_UPDATED',
  PASSWORD_FORGOT: 'PASSWORD_FORGOT',
} as const

export const OTP_TYPE = names('SMS', 'VOICE', 'SMART_OTP', 'CALLER_OTP')

/** Partner apps that open this one by a link. The first two look swapped; the partner apps send them so. */
export const APP_ID = {
  TMS: 'krv-thodovreth-app',
  THO_DOVRETH: 'krv-tms-profile-app-api',
  PIMORA: 'krv-pimora-app-api',
} as const

// Error keys of the back-end

export const AUTH_ERROR_CODE = {
  /** The account is now bound to another device. */
  DEVICE_FAILURE: 'error.security.device.failure',
  PASSWORD_INVALIDATED: 'cdp.profile.oauth.password.error.invalidated',
  PASSWORD_NOT_MATCHED: 'cdp.profile.oauth.password.error.not_matched',
  OTP_INVALIDATED: 'oauth.otp.verify.error.otp_invalidated',
  OTP_NOT_FOUND: 'oauth.otp.verify.error.otp_not_found',
  ACCOUNT_DELETED: 'error.security.credential.has.been.deleted',
  ERROR_CREATE_CUSTOMER_PROFILE: 'Error.create.crm.customer.profile',
  CREATE_OTP_SMS_ERROR: 'CREATE_OTP_SMS_ERROR',
  MAXIMUM_OTP_IN_DAY: '- 429',
  OTP_EXIST: 'oauth.otp.create.error.otp_exists',
  OUT_OF_OTP_SMS_CHANCE: 'quá nhiều tin nhắn xác nhận',
  OTP_ERROR: 'OTP_ERROR',
} as const

export const OTP_ERROR_CODE = {
  OUT_OF_6_SMS_OTP: 'OUT_OF_6_SMS_OTP',
  OUT_OF_3_SMS_OTP: 'OUT_OF_3_SMS_OTP',
  OUT_OF_SMS_OTP: 'OUT_OF_SMS_OTP_3',
  OUT_OF_VOICE_OTP: 'OUT_OF_VOICE_OTP',
  OUT_OF_SMART_OTP: 'OUT_OF_SMART_OTP',
  OUT_OF_OTP: 'OUT_OF_OTP',
  OTP_NOT_EXPIRED: 'OTP_NOT_EXPIRED',
} as const

// Chat, sockets and logging

export const MESSAGE_TYPE = names('REGULAR', 'REPLY', 'DELETED', 'SYSTEM', 'ERROR')

export const WS_TYPE = {
  CONNECTED: 'CONNECTED',
  SUCCESS: 'success',
  TEXT: 'text',
  ACK: 'ack',
  SEEN: 'seen',
} as const

/** How far a chat message got: sent, taken by the server, seen by the other side, not delivered. */
export const MSG_TYPE = {
  SENT: 'ACK_SENT',
  SERVER: 'ACK_SERVER',
  RECEIVE: 'ACK_RECEIVE',
  FAILED: 'ACK_FAILED',
} as const

export const LOG_TYPE = { DEBUG: 0, WARNING: 1, ERROR: 2 } as const

/** Result of a step: 0 means that it failed, not that it has yet to run. */
export const ENUM_STATUS_STAGE = { INIT: -1, SUCCESS: 1, FAILED: 0 } as const
