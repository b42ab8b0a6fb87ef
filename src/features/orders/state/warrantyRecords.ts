/** Warranties as the service describes them. The app shows a few of these fields; the warranty module reads them all. */

type Texts<Field extends string> = Record<Field, string | null>
type Numbers<Field extends string> = Record<Field, number | null>
/** Milliseconds, or a date as text. */
type Times<Field extends string> = Record<Field, number | string | null>

type Product = Texts<'mobilePhone' | 'productId' | 'productName' | 'typeWarranty' | 'description'> &
  /** The text "null" stands for none too. */
  Texts<'iMei'> &
  /** When it was bought, until when it has a warranty, and when the customer asked for a repair. */
  Times<'outOfSystemDate' | 'toDate' | 'createdDate'> &
  Texts<'jobCardId' | 'jobCardStatus' | 'outputVoucherId' | 'outputVoucherDetailId'> &
  /** 0 when the request has been received. */
  Numbers<'jobCardStatusID' | 'jobCardSeq'>

export type WarrantyProduct = Product &
  Texts<'thumnailBranch'> &
  Numbers<'brandID' | 'mainGroupID' | 'subGroupID' | 'totalQuantityJobCard' | 'quantityRemaining'> &
  /** How many products the list has, the same on each. */
  Numbers<'totalNumber'> &
  Numbers<'rowNumber'> & {
    ticketWarrantyID: string | number | null
    create: unknown
    isHomeWarranty: unknown
  }

/** A step of a repair, with the customer's name and picture. */
export type WarrantyDetailEntry = Product &
  Numbers<'channelID'> & {
    /** Photos, and videos where the link has ".mp4" in it. */
    listImage: string[] | null
    listResultSurvey: (Texts<'resultSurvey'> & Numbers<'sourceID' | 'surveyID' | 'resultSurveyID'>)[] | null
    fullName?: string
    avatar?: string
  }

export type WarrantySection = { title: Date; data: WarrantyDetailEntry[] }

export type MaintenanceReminder = Texts<
  'productID' | 'productName' | 'productIDRef' | 'imei' | 'filterProductID' | 'filterProductName'
> &
  Texts<'filterProductShortName' | 'filterProductIDRef' | 'customerName' | 'customerPhone'> &
  Texts<'saleOrderID' | 'deliveryAddress' | 'imageLocation'> &
  Times<'beginDate' | 'remindDate' | 'lastSendDate' | 'createDate'> &
  Numbers<'gender' | 'salePrice' | 'valuesID' | 'applyTimes' | 'deliveryProvinceID' | 'deliveryDistrictID'> &
  Numbers<'deliveryWardID' | 'promotionID' | 'vat' | 'inputTimeID' | 'promotionListGroupID' | 'priority'> &
  Numbers<'applyTimeRemain' | 'discountValues' | 'monthly' | 'stt'> &
  Record<'isApplyForever' | 'isPercentDiscount', unknown>

export type NearStore = Texts<'storeName' | 'storeAddress' | 'companyName' | 'thumnailBranch'> & {
  storeID: string | number
  /** Longitude, latitude. */
  coordinates: [number, number]
}

/** What the customer writes and attaches to ask for a repair. */
export type WarrantyRequestItem = { _data: { content: string; medias: { path: string; mime?: string }[] } }
