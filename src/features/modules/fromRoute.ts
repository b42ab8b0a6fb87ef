/** What the parameters of a route become for the module behind it. */
import type { HostName } from './hosts'
import type { ModuleRoutes, PaymentParams } from './routes'

export type HostRoute<Name extends HostName = HostName> = { name: Name; params?: ModuleRoutes[Name] }

/** Opens the details of a payment above the module. */
type ShowPayment = (saleOrderId?: string) => void

const payment = (params: PaymentParams, handleNavToDetails: ShowPayment) => ({
  bankPaymentScreenInput: params?.bankPaymentInput,
  checkBillProcessFromHistory: params?.checkBillProcessFromHistory,
  handleNavToDetails,
})

/** The fields of a bill that is to be looked up again. */
function billOf(params: PaymentParams) {
  const { collectionCode, productID, airtimeTransactionTypeID } = params?.detailSearchBillInput ?? {}
  return { collectionCode, productID, airtimeTransactionTypeID }
}

export const fromRoute = {
  ElectricityPayment: ({ params }: HostRoute<'ElectricityPayment'>, showPayment: ShowPayment) => ({
    ...payment(params, showPayment),
    ...billOf(params),
  }),
  WaterPayment: ({ params }: HostRoute<'WaterPayment'>, showPayment: ShowPayment) => ({
    ...payment(params, showPayment),
    ...billOf(params),
    prevScreen: params?.detailSearchBillInput ? 'OrderDetails' : '',
  }),
  PostPaidPayment: ({ params }: HostRoute<'PostPaidPayment'>, showPayment: ShowPayment) => ({
    ...payment(params, showPayment),
    fromDetailScreenData: params?.detailSearchBillInput ?? null,
  }),
  MapScreen: ({ params }: HostRoute<'MapScreen'>) => ({ brandArgs: params?.brand ?? '' }),
  TermsModule: (route: HostRoute<'TermsModule'>) => ({ route }),
}

type Readers = typeof fromRoute

export type RouteObjectsOf<Name extends HostName> = Name extends keyof Readers
  ? ReturnType<Readers[Name]>
  : object
