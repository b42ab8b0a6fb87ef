/** The kinds of notifications, and the tabs of the notification centre. */
export const IsSeenNotifyEnum = { Yes: 1, No: 0 } as const

/** `typeNotifyVudiver`: what a notification is about, and so what opening it does. */
export const NotifyTypeEnum = {
  Point: 'POINT',
  /** Warranty requests have changed. */
  InitDataWar: 'INIT_DATA_WAR',
  HistoryPoint: 'HISTORY_POINT',
  VudiverFeedback: 'VUDIVER_FEEDBACK',
  VudiverWarranty: 'VUDIVER_WARRANTY',
  /** One blank. With the action "AUTHENTICATOR" it asks the customer to confirm who they are. */
  CDPProfile: ' ',
  SO: 'SO',
  /** Orders have changed. */
  InitDataSO: 'INIT_DATA_SO',
  HistorySO: 'HISTORY_SO',
  ChequeExpired: 'CHEQUE_EXPIRED',
  /** A page inside the app; `Web` opens one in the browser. */
  Link: 'LINK',
  CRMNotify: 'CRM_NOTIFY',
  GiftDetail: 'GIFT_DETAIL',
  UpdateSurvey: 'UPDATE_SURVEY',
  UpdatePrivacy: 'UPDATE_PRIVACY',
  Web: 'WEB',
  NotifyReviewProduct: 'NOTIFY_REVIEW_PRODUCT',
  NotifyReviewProductList: 'NOTIFY_REVIEW_PRODUCT_LIST',
  TrackingOrder: 'TRACKING_ORDER',
  PartnerInfo: 'PARTNER_INFO',
  CampaignRanking: 'CAMPAIGN_RANKING',
  OfferNews: 'OFFER_NEWS',
  GiftList: 'GIFT_LIST',
  EBill: 'E_BILL',
  OTP: 'OTP',
  /** A cleaning booking. */
  BookingTMS: 'BOOKING_DOVRETH',
  EBillSurvey: 'EBILL_SURVEY',
  SurveyChangeDeliveryTime: 'SURVEY_CHANGEDELIVERYTIME',
  JobCardSurvey: 'JOBCARD_SURVEY',
  JobCardSurveyWebview: 'JOBCARD_LINK',
  detailNotify: 'DETAIL_NOTIFY',
  /** Asks the customer to ring the call centre about a delivery. */
  CallInNotify: 'CHANGEDELIVERYTIME_CONTACTCC',
  ChristmasCard: 'CHRISTMAS_NOTIFY',
  CodBillDetail: 'COD_BILL_DETAIL',
  ReminderCodBill: 'REMINDER_COD_BILL',
} as const

/** Kinds whose text opens in a popup. */
export const listKeyNeedToShowPopupDetail: readonly unknown[] = [
  NotifyTypeEnum.CRMNotify,
  NotifyTypeEnum.NotifyReviewProduct,
  NotifyTypeEnum.NotifyReviewProductList,
]

export const NotifyTabKey = { All: 'all', Bill: 'bill' } as const
export type TabKey = (typeof NotifyTabKey)[keyof typeof NotifyTabKey]

/** The kinds that a tab asks for; an empty list asks for all. */
export type NotifyFilter = readonly string[]
export const NotifyFilterKey = {
  All: [] as NotifyFilter,
  Bill: [NotifyTypeEnum.EBill] as NotifyFilter,
}

export const listTabNotify = [
  { id: NotifyTabKey.All, title: 'Tất cả', notifyTypeKeyFilter: NotifyFilterKey.All },
  { id: NotifyTabKey.Bill, title: 'Hoá đơn điện tử', notifyTypeKeyFilter: NotifyFilterKey.Bill },
]
