import type { RouteTable } from '../navigation'

type PaymentParams =
  | { bankPaymentInput?: object; detailSearchBillInput?: object; checkBillProcessFromHistory?: object }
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
