/** Orders as the services describe them. Three services tell the detail, each in fields of its own. */

type Texts<Field extends string> = Record<Field, string>
type Numbers<Field extends string> = Record<Field, number>
/** 1, true, "1" or "true" when it holds: read it with `isSet`. */
export type Flag = number | boolean | string | null
type Flags<Field extends string> = Record<Field, Flag>
type Loose<Fields> = { [Field in keyof Fields]?: Fields[Field] | null }

export type SaleOrderItem = Texts<
  'brandName' | 'thumnailBranch' | 'saleorderId' | 'taxId' | 'customerName' | 'customerPhone' | 'note'
> &
  Texts<'deliveryAddress' | 'payableTypeReceiptName'> &
  Numbers<'brandId' | 'createDate' | 'totalAmount' | 'statusDeliveryID' | 'totalSalePrice'> &
  Numbers<'promotionDiscount' | 'shippingCost' | 'totalPoint' | 'gender' | 'payableTypeId'> &
  /** -1 without points, 0 while they wait for the customer's word, 1 with points. */
  Numbers<'saleOrderState'> &
  /** How many orders the request matches, the same on each. */
  Numbers<'totalRow'> &
  Numbers<'inventoryStatusId'> &
  Flags<'isDelivery' | 'isCancel' | 'isFullReturnQuantity' | 'isDeleted'> & { deliveryTime: number | null }

/** A list holds one section at most. */
export type OrderSection = { title: object; data: SaleOrderItem[] }

type Brand = { brandId: number; brandName: string }
export type OrderFilterGroup = { title: Brand; data: Brand[] }

/** The payment lines in the order in which they are shown. */
export const PAYMENT_FIELDS = [
  'cashVND',
  'refundMoney',
  'moneyCard',
  'moneyBankTransferQRCode',
  'moneyBankTransfer',
  'moneyBankTransferOnline',
  'moneyCusCredit',
  'giftVoucherAmount',
  'vudiverPoint',
  'totalmoneyPLR',
  'moneycardPLR',
  'moneybanktransferPLR',
  'totalvoucherdiscountPLR',
  'totalgiftvoucheramount',
  'loyaltypointPLR',
  'totalRemainPLR',
  'totalPaidPLR',
  'roundmoneyPLR',
  'discountMoney',
] as const
export type CashPaymentInfo = Numbers<(typeof PAYMENT_FIELDS)[number]>

export type OrderPromotion = Loose<
  Texts<'saleOrderDetailId' | 'saleorderId' | 'productId' | 'productName' | 'applySaleOrderDetailId'> &
    Numbers<'outputTypeId' | 'subGroupId' | 'mainGroupId' | 'brandId' | 'quantity'> &
    Numbers<'salePrice' | 'retailPrice' | 'point' | 'vat' | 'vatPercent' | 'salePriceERP' | 'totalPrice'>
>

export type OrderLine = Loose<
  Texts<'saleOrderDetailId' | 'saleorderId' | 'productId' | 'productName' | 'image'> &
    Texts<'applySaleOrderDetailId' | 'payableTypeReceiptName'> &
    Numbers<'outputTypeId' | 'subGroupId' | 'mainGroupId' | 'brandId' | 'quantity' | 'salePrice'> &
    Numbers<'retailPrice' | 'point' | 'vat' | 'vatPercent' | 'salePriceERP' | 'totalAmount'> & {
      /** The serial numbers of the top-up cards and keys that were sold with the line. */
      serialNumber: string[]
      outTransactionID: number
      promotions: OrderPromotion[]
    }
>

/** A step of a visit of the home service. */
export type ServiceStep = Loose<
  Texts<'shipmentOrderStepName' | 'shipmentOrderID' | 'processUserName' | 'processUser' | 'iconURL'> &
    Texts<'note' | 'shipmentOrderStatusName' | 'shipmentOrderStatusGroupName'> &
    Numbers<'shipmentOrderTypeID' | 'shipmentOrderStepID' | 'processDate' | 'workFlowID'> &
    Numbers<'shipmentOrderStatusID' | 'shipmentOrderStatusGroupID'> &
    Flags<'isProcess'>
>

export type CareProduct = Loose<
  Texts<'productID' | 'productName' | 'productShortName' | 'applyProductNo' | 'applyDetailID'> &
    Numbers<'productQuantity' | 'salePrice' | 'retailPrice' | 'promotion' | 'promotionGiftType'> & {
      lstHisOrderPromotion: Loose<
        Texts<'promotionListGroupName'> &
          Numbers<'promotionID' | 'promotionListGroupID' | 'promotionDiscount'>
      >[]
    }
>

type ServiceTotal = Numbers<
  'totalAmount' | 'totalPromotionDiscount' | 'totalAmountProduct' | 'debt' | 'giftVoucher' | 'totalPaid'
>

export type ServiceVisit = Loose<
  ServiceTotal &
    Texts<'erpSaleOrderID' | 'crmStatusName'> &
    Numbers<'deliveryTime' | 'crmStatusID' | 'reasonDeletedID' | 'totalCouponDiscount'> & {
      infoSaleOrderWorkFlowList: ServiceStep[]
      listCareProductDetail: CareProduct[]
    }
>

/** What only visits of the home service have: see `isHomeService`. */
type ServiceDetail = Texts<'deliverUserFullName' | 'customerNote' | 'contactName' | 'thumnail'> &
  Texts<'contactPhone' | 'saleOrderKey' | 'shipmentOrderStatusGroupName' | 'deviceID'> &
  Texts<'lstDeliverUserFullName' | 'imgDeliver'> &
  Numbers<'brandID' | 'crmSaleOrderID' | 'createdDate' | 'contactGender' | 'channelID'> &
  /** The day that a visit was booked for. */
  Numbers<'expectedDeliveryDate'> &
  /** 6 when cancelled. */
  Numbers<'shipmentOrderStatusGroupID'> &
  /** The customer may still cancel. */
  Flags<'isShowCancelDelivery'> & {
    listAttachmentFile: Loose<
      Texts<'urlImage' | 'attachmentName' | 'attachmentID' | 'createUser'> & Numbers<'createDate'>
    >[]
    listHistoryOrderDetail: ServiceVisit[]
    salePriceTotal: Loose<ServiceTotal & Flags<'isSupplies'>>
    listDeliverUser: Loose<Texts<'imagePath' | 'deliverUserID' | 'deliverUserName'>>[]
    flowLists: ServiceStep[]
    /** Materials that the visit used up. */
    listShipmentOrderMTResponses: Loose<
      Texts<'productID' | 'productName'> & Numbers<'usageQuantity' | 'freeQuantity' | 'salePriceWithVAT'>
    >[]
  }

/** The opened order: what its caller knew of it, filled up by the detail. */
export type SaleOrderDetail = Loose<
  Omit<SaleOrderItem, 'saleorderId' | 'brandId'> &
    ServiceDetail & {
      /** Orders of the shops are numbered with "SO"; others by the customer service, also as a number. */
      saleorderId: string | number
      /** A text when it comes from a notification. `partnerID` has other numbers for the chains. */
      brandId: string | number
      partnerID: string | number
      /** When the points are due, as text; empty once they are booked. */
      processTime: string | number
      /** A new booking's number. */
      saleOrderOnlineID: string | number
    } & Texts<'erpSaleOrderID' | 'shipmentOrderID' | 'statusName'> &
    Numbers<'totalPaid' | 'totalRemain' | 'deliveryTypeId' | 'statusID'> &
    Numbers<'originateStoreID' | 'storeid'> &
    Flags<'isProcessed'> & { listSaleOrdersDetail: OrderLine[] }
> & { cashPaymentInfo?: CashPaymentInfo }

export type CancelReason = { idNote: number; isInput: boolean; note: string }

/** A top-up card or a key of the opened order. Its code, `transactionIMEI`, is empty until the customer asks for it. */
export type CodeCard = { serialNumber: string; transactionIMEI: string; expiryDate: string; isShow: boolean }

export type PointItem = {
  reason: string
  points: number
  status: string
  processTime: number
  transactionTitle: string
}
export type PointGroup = { data: PointItem[]; total: number; processTime: number }
export type PointGroups = { [Kind in 'pending' | 'processed']?: PointGroup }
