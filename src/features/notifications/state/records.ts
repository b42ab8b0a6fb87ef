import type { FunctionDetail } from '@/features/gifts/buttons'
import type { IsSeenNotifyEnum } from '../constants'

/** Numbers in some kinds of notifications, texts in others; they go back to the services unchanged. */
type Sent = number | string | null

/** What a notification carries besides its text. Which fields there are depends on `typeNotifyVudiver`. */
export type NotifyExtraData = {
  /** A value of `NotifyTypeEnum`, or of a kind that this version doesn't know. */
  typeNotifyVudiver?: string | null
  thumnailBranch?: string | null
  headerName?: string | null
  buttonLabel?: string | null
  deepLink?: string | null
  copyText?: string | null
  /** HTML. */
  intension?: string | null
  functionDetail?: FunctionDetail[] | null
  /** Opening the notification needs this version of the app. */
  appVersion?: string | null

  // Points that wait for the customer, while `saleOrderState` is 0.
  entryKey?: string | null
  points?: number | null
  saleOrderState?: number | null
  saleorderId?: string | null

  // Orders, bills and invoices.
  brandId?: number | null
  brandName?: string | null
  /** 0 for what is under way. */
  isHistory?: number | null
  totalPoint?: Sent
  isDelivery?: Sent
  createDate?: Sent
  /** 2 electricity, 3 water, 8 post-paid finance. */
  typePayment?: number | null
  collectionCode?: Sent
  productID?: Sent
  airtimeTransactionTypeID?: Sent
  billID?: Sent
  tempID?: Sent
  templateID?: Sent
  chequeCode?: string | null

  // A warranty job has all three. `productId` also names what is to be reviewed.
  jobCardId?: Sent
  productId?: Sent
  outputVoucherDetailId?: Sent

  site?: Sent
  linkProduct?: string | null
  productBrandId?: Sent
  ticketID?: Sent
  giftID?: Sent
  surveyID?: Sent
  programID?: Sent
  campaignID?: Sent
  maOTP?: string | null
  internalPhoneNumber?: string | null

  // Only in pushes and on the socket.
  TYPE?: string
  NOTIFICATION_ID?: number | string
  NOTIFICATION_BADGE?: string
  image?: string
  'fcm_options.image'?: string
  /** "GROUP_", "SYSTEM_feedback_" or "SYSTEM_warranty_" with an id. */
  destination?: string
  /** "AUTHENTICATOR" asks the customer to confirm who they are; the ids below name the request. */
  action?: string
  id?: string
  appId?: string
  ismobile?: boolean
  partnerId?: string
  crmOrderId?: string
  campaignId?: string
}

export type NotifyListItem = {
  id: number
  title: string
  content: string
  createTime: number | string
  isSeen: (typeof IsSeenNotifyEnum)[keyof typeof IsSeenNotifyEnum]
  dataExtraJson: NotifyExtraData | null
}

export type NotifyPage = {
  recordsTotal?: number
  recordsFiltered?: number
  listDataNotify: NotifyListItem[]
}
