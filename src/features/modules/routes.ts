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
      /** A bill that can be paid at once. */
      bankPaymentInput?: ProviderBill & {
        typePayment: string
        saleOrderId: string
        /** `totalAmount` is still due, `totalPaid` has been paid so far. */
        totalAmount: number
        totalPaid?: number
      }
      /** A bill that has to be looked up again. The next field is true then. */
      detailSearchBillInput?: ProviderBill
      checkBillProcessFromHistory?: boolean
    }
  | undefined

/** The screens inside our modules that notifications and links open directly. */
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
