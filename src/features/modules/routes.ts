import type { RouteTable } from '../navigation'

/** A bill as its provider knows it. */
type ProviderBill = {
  collectionCode?: string
  productID?: string
  airtimeTransactionTypeID?: string | number
}

type PaymentParams =
  | {
      /** To pay at once. */
      bankPaymentInput?: ProviderBill & {
        typePayment: string
        saleOrderId: string
        /** Still due, and paid so far. */
        totalAmount: number
        totalPaid?: number
      }
      /** To look up anew; then the next field is true. */
      detailSearchBillInput?: ProviderBill
      checkBillProcessFromHistory?: boolean
    }
  | undefined

/** The screens that belong to downloaded feature modules. */
export type ModuleRoutes = {
  TestingModule: undefined
  Guarantee: undefined
  Suggestion: { heightTabBar?: number; nameScreen?: string } | undefined
  GiftScreen: object | undefined
  GameModule: object | undefined
  TermsModule: object | undefined
  MapScreen: { brand?: string } | undefined
  ElectricityPayment: PaymentParams
  WaterPayment: PaymentParams
  PostPaidPayment: PaymentParams
}

export const moduleRoutes: RouteTable<ModuleRoutes> = {
  TestingModule: {},
  Guarantee: {},
  Suggestion: { initialParams: { heightTabBar: 0, nameScreen: 'MainSuggestionComplaint' } },
  GiftScreen: {},
  GameModule: {},
  TermsModule: {},
  MapScreen: {},
  ElectricityPayment: {},
  WaterPayment: {},
  PostPaidPayment: {},
}
