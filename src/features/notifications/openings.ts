/** What opening a notification leads to, from the notification centre and from a notice of the phone alike. */
import type { PolicyDocument } from '@/components/consent/usePolicyDocument'
import { getTotalPoint } from '@/features/customer/requests/points'
import { navigate } from '@/features/navigation'
import {
  fromHistoryScreen,
  resetProductGuarantee,
  updateMainTab,
} from '@/features/orders/requests/actionGuarantee'
import { resetCheckBillState } from '@/features/orders/requests/bills'
import { setItemDetailOrder } from '@/features/orders/requests/orderDetail'
import { GetDataTrackOrderInit } from '@/features/orders/requests/orderLists'
import { GetDataGuaranteeInit } from '@/features/orders/requests/warranties'
import { isHomeService } from '@/features/orders/rules'
import type { SaleOrderDetail } from '@/features/orders/state/records'
import { startGetEarnPoint } from '@/features/points/requests/pendingPoints'
import type { AppDispatch, AppThunk } from '@/features/slices'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { analyticsEventNames, logEventTotp } from '@/foundation/logging/analytics'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { copyText } from '@/foundation/utils/copyText'
import { openOutside } from '@/foundation/utils/links'
import { asyncStore } from '@/platform/asyncStore'
import { NotifyTypeEnum as Kind } from './constants'
import { changeScreenName, push_data_detail_maintain, refreshNotify } from './requests/notifications'
import { isValidUrlFromNotify, mappingBrandFromCRMToWS } from './rules'
import type { NotifyExtraData } from './state/records'

/** Answers false when the notification says too little to open something. */
type Opening = (data: NotifyExtraData, dispatch: AppDispatch) => unknown

const text = (value: unknown) => String(value ?? '')
const isUnderWay = ({ isHistory }: NotifyExtraData) => Number(isHistory ?? 1) === 0

export const openOrder: Opening = (data, dispatch) => {
  dispatch(setItemDetailOrder({ ...data } as SaleOrderDetail))
  navigate(isHomeService(data) ? 'DetailCareProduct' : 'DetailTrackOrder')
}

/** Feature modules look here for what they are to open with. */
const leaveForModules = (key: string, value: string) => void asyncStore.setItem(key, value).catch(() => {})

const namesRepair = ({ jobCardId, productId, outputVoucherDetailId }: NotifyExtraData) =>
  !!jobCardId && !!productId && !!outputVoucherDetailId

const showWarranty: Opening = (data, dispatch) => {
  if (!namesRepair(data)) return false
  dispatch(changeScreenName({ screenName: 'DetailGuarantee' }))
  dispatch(push_data_detail_maintain(data))
  navigate('Guarantee')
}

/** For buttons and notices of the phone. Rows of the notification centre leave no note for the module. */
export const openWarranty: Opening = (data, dispatch) => {
  if (namesRepair(data)) leaveForModules('NOTIFY_TO_DETAIL_GUARANTEE', '1')
  return showWarranty(data, dispatch)
}

/** Only pages of our own open inside the app. */
export const openPage: Opening = ({ deepLink, headerName }, dispatch) => {
  if (!deepLink || !isValidUrlFromNotify(deepLink)) return false
  dispatch(changeScreenName({ screenName: null }))
  navigate('DetailSO', { deepLink: deepLink.trim(), ...(headerName && { headerName }) })
}

const WEB_PAGE = /^https?:\/\//i
const openInBrowser: Opening = ({ deepLink }) => {
  if (!deepLink || !WEB_PAGE.test(deepLink)) return false
  void openOutside(deepLink)
}

const loadWarranties: Opening = (data, dispatch) => {
  dispatch(fromHistoryScreen(isUnderWay(data) ? -1 : 1))
  void dispatch((_, getState) =>
    dispatch(GetDataGuaranteeInit(false, false, getState().guaranteeReducer.keyFilter)),
  )
}
const openWarranties: Opening = (data, dispatch) => {
  loadWarranties(data, dispatch)
  dispatch(updateMainTab(isUnderWay(data) ? 1 : 2))
  dispatch(changeScreenName({ screenName: 'Guarantee' }))
  navigate('Guarantee')
}

const loadOrders: Opening = (data, dispatch) =>
  dispatch(GetDataTrackOrderInit({ isHistory: isUnderWay(data) ? 0 : 1, isStatus: -1, brandID: -1 }))
const openOrders: Opening = (data, dispatch) => {
  void loadOrders(data, dispatch)
  navigate(isUnderWay(data) ? 'TrackOrder' : 'HistoryTrackOrder')
}

const PAYMENTS: Readonly<Record<number, 'ElectricityPayment' | 'WaterPayment' | 'PostPaidPayment'>> = {
  2: 'ElectricityPayment',
  3: 'WaterPayment',
  8: 'PostPaidPayment',
}
const openDueBill: Opening = (data) => {
  const payment = PAYMENTS[Number(data.typePayment)]
  // Another kind of bill opens nothing, not even the notification centre.
  if (!payment) return
  const detailSearchBillInput = {
    collectionCode: text(data.collectionCode),
    productID: text(data.productID),
    airtimeTransactionTypeID: text(data.airtimeTransactionTypeID),
  }
  navigate(payment, { detailSearchBillInput, checkBillProcessFromHistory: true })
}

const openPolicy = (typePrivacy: PolicyDocument) => () =>
  navigate('InfoApp', { showModalRules: true, typePrivacy })
const openPoints = () => navigate('History', { tabIdx: 0 })

const openInvoice: Opening = ({ billID, tempID }) =>
  navigate('EBillWeb', { billID: text(billID), tempID: tempID ?? undefined, businessType: 'EBillNotify' })

const openTicket: Opening = ({ ticketID }) => {
  if (!ticketID) return navigate('Suggestion')
  navigate('Suggestion', { screen: 'DetailTicketSuggestion', params: { ticketID: Number(ticketID) } })
}

export const openReview: Opening = ({ productId, site, linkProduct, brandId }) =>
  navigate('ReviewProductInApp', {
    productId: text(productId),
    site: text(site || 0),
    linkProduct: text(linkProduct),
    brandID: Number(brandId ?? 0),
  })
export const openReviewList: Opening = ({ productId, site, linkProduct }) =>
  navigate('ReviewProductInAppList', {
    productIds: text(productId),
    site: text(site),
    linkProduct: text(linkProduct),
  })

const counted =
  (open: Opening): Opening =>
  (data, dispatch) => {
    void logEventTotp(analyticsEventNames.NOTIFICATION_REVIEW_PRODUCT_CLICK)
    open(data, dispatch)
  }

/** Kinds that are missing here have nothing but their text and their buttons. */
const openings: Readonly<Record<string, Opening>> = {
  [Kind.SO]: openOrder,
  [Kind.HistorySO]: (data) => navigate(isHomeService(data) ? 'HistoryCareProduct' : 'HistoryTrackOrder'),
  [Kind.InitDataSO]: openOrders,
  [Kind.TrackingOrder]: () => navigate('TrackOrder'),
  [Kind.EBill]: openInvoice,
  [Kind.CodBillDetail]: ({ saleorderId }, dispatch) => {
    if (!saleorderId) return false
    dispatch(resetCheckBillState())
    navigate('OrderDetailsFinance', { saleOrderId: saleorderId })
  },
  [Kind.ReminderCodBill]: openDueBill,
  [Kind.InitDataWar]: openWarranties,
  [Kind.VudiverWarranty]: showWarranty,
  [Kind.Point]: openPoints,
  [Kind.HistoryPoint]: openPoints,
  [Kind.ChequeExpired]: () => navigate('GiftScreen', { screen: 'HistorySEC' }),
  [Kind.GiftList]: (_, dispatch) => {
    dispatch(changeScreenName({ screenName: 'GiftScreen' }))
    navigate('GiftScreen')
  },
  [Kind.GiftDetail]: ({ giftID }, dispatch) => {
    leaveForModules('NOTIFY_TO_DETAIL_GIFT_ID', text(giftID))
    dispatch(changeScreenName({ screenName: 'DetailGift' }))
    navigate('GiftScreen', { screen: 'DetailGift', params: { id: text(giftID) } })
  },
  [Kind.VudiverFeedback]: openTicket,
  [Kind.CampaignRanking]: ({ campaignID, campaignId }) =>
    navigate('CampaignRanking', { campaignId: Number(campaignID ?? campaignId) }),
  [Kind.UpdatePrivacy]: openPolicy(PRIVACY_TYPE.PRIVACY),
  [Kind.PartnerInfo]: openPolicy(PRIVACY_TYPE.INFO_PARTNER),
  [Kind.OfferNews]: openPolicy(PRIVACY_TYPE.INFO_VOUCHER),
  // Only the button of the row gives the page a title of its own.
  [Kind.Link]: ({ deepLink }, dispatch) => openPage({ deepLink }, dispatch),
  [Kind.Web]: openInBrowser,
  [Kind.OTP]: ({ maOTP }) => {
    if (!maOTP) return false
    void copyText(maOTP, { done: 'Đã sao chép mã xác thực', visibilityTime: 2000 })
  },
}

/** The customer reads it in the notification centre first. */
const staysThere: Opening = () => false

/**
 * What differs when the customer taps a notice of the phone. It has no buttons, so what the notification centre opens
 * by a button opens at once. Other kinds only lead to the notification centre.
 */
const openingsOfNotices: Readonly<Record<string, Opening>> = {
  // Without a brand the order can't be found.
  [Kind.SO]: (data, dispatch) => (data.brandId ? openOrder(data, dispatch) : false),
  [Kind.NotifyReviewProduct]: counted(openReview),
  [Kind.NotifyReviewProductList]: counted((data, dispatch) =>
    openReviewList({ ...data, site: mappingBrandFromCRMToWS(data.site) }, dispatch),
  ),
  [Kind.BookingTMS]: () => navigate('CleanSchedule'),
  [Kind.VudiverWarranty]: openWarranty,
  [Kind.Link]: openPage,
  [Kind.OTP]: staysThere,
  [Kind.Web]: staysThere,
  [Kind.ChequeExpired]: staysThere,
  [Kind.CodBillDetail]: staysThere,
}

/** New notifications of these kinds say that a list or a balance has changed. */
const refreshing: Readonly<Record<string, Opening>> = {
  [Kind.Point]: (_, dispatch) => {
    void dispatch(getTotalPoint())
    void dispatch(startGetEarnPoint())
  },
  [Kind.InitDataWar]: loadWarranties,
  [Kind.InitDataSO]: loadOrders,
}

/** `destination` names a conversation, or the ticket that it is about. */
function openConversation(destination: string, dispatch: AppDispatch): boolean {
  const [, ticketID] = destination.split('SYSTEM_feedback_')
  if (destination.includes('GROUP_')) navigate('Chat')
  else if (ticketID) navigate('DetailTicketSuggestion', { ticketID: Number(ticketID) })
  else if (ticketID !== undefined) navigate('Suggestion')
  else if (destination.includes('SYSTEM_warranty_')) {
    dispatch(resetProductGuarantee())
    // Otherwise the module would still open the repair that the last notification was about.
    dispatch(changeScreenName({ screenName: 'Guarantee' }))
    navigate('Guarantee')
  } else return false
  return true
}

const openBy =
  (table: Readonly<Record<string, Opening>>, data: NotifyExtraData): AppThunk<boolean> =>
  (dispatch) => {
    const open = Object.hasOwn(table, data.typeNotifyVudiver ?? '') && table[data.typeNotifyVudiver ?? '']
    return open ? open(data, dispatch) !== false : false
  }

/** Opens what a row of the notification centre is about. False: there is nothing, or this version doesn't know it. */
export const openNotification = (data: NotifyExtraData): AppThunk<boolean> => openBy(openings, data)

/** Brings up to date what a new notification speaks of, and the notification centre while it is open. */
export const refreshLists =
  (data: NotifyExtraData): AppThunk =>
  (dispatch, getState) => {
    dispatch(openBy(refreshing, data))
    if (getState().screenReducer.screen_name === 'Notification') dispatch(refreshNotify())
  }

/** Opens what a notice of the phone is about, once the customer has tapped it. What leads nowhere is found in the notification centre. */
export const openNotice =
  (data: NotifyExtraData): AppThunk =>
  (dispatch) => {
    const { NOTIFICATION_ID, typeNotifyVudiver, destination } = data
    // Only these fields: links and ids of requests don't belong in logs.
    LoggerWSInfo('_switchCaseNoitifi', { NOTIFICATION_ID, typeNotifyVudiver, destination })
    if (data.destination && openConversation(String(data.destination), dispatch)) return
    const isInvoice = data.TYPE === Kind.EBill
    const known = isInvoice ? { ...data, typeNotifyVudiver: Kind.EBill } : data
    if (!dispatch(openBy({ ...openings, ...openingsOfNotices }, known))) navigate('Notification')
  }
