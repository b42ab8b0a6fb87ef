import type { NavigatorScreenParams } from '@react-navigation/native'
import type { RouteTable } from '@/features/navigation'
import type { HostName } from './hosts'

/** A bill as its provider knows it. */
type ProviderBill = {
  collectionCode?: string
  productID?: string
  airtimeTransactionTypeID?: string | number
}

export type PaymentParams =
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

/** The screens of our modules that others open too, by notifications and links. They stand inside their host. */
type GiftScreens = { MyGift: undefined; DetailGift: { id: string | number }; HistorySEC: undefined }
type FeedbackScreens = { DetailTicketSuggestion: { ticketID: number } | undefined }

/** The screens whose content is a downloaded feature module. */
export type ModuleRoutes = {
  TestingModule: undefined
  Guarantee: undefined
  Suggestion:
    | NavigatorScreenParams<FeedbackScreens>
    | { heightTabBar?: number; nameScreen?: string }
    | undefined
  GiftScreen: NavigatorScreenParams<GiftScreens> | undefined
  GameModule: undefined
  TermsModule: undefined
  MapScreen: { brand?: string; isViewOne?: boolean } | undefined
  ElectricityPayment: PaymentParams
  WaterPayment: PaymentParams
  PostPaidPayment: PaymentParams
}

const host = (name: HostName) => ({
  load: async () => (await import('./screens/ModuleHost')).loadHost(name),
})

export const moduleRoutes: RouteTable<ModuleRoutes> = {
  TestingModule: host('TestingModule'),
  Guarantee: host('Guarantee'),
  Suggestion: {
    ...host('Suggestion'),
    initialParams: { heightTabBar: 0, nameScreen: 'MainSuggestionComplaint' },
  },
  GiftScreen: host('GiftScreen'),
  GameModule: host('GameModule'),
  TermsModule: host('TermsModule'),
  MapScreen: host('MapScreen'),
  ElectricityPayment: host('ElectricityPayment'),
  WaterPayment: host('WaterPayment'),
  PostPaidPayment: host('PostPaidPayment'),
}
