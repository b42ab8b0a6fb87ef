import { booking } from '@/features/cleaning/state/bookingEvents'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { formattedPrice } from '../bills'
import { filterListBillWithTemplateID, getTemplateIDsTab } from '../invoices'
import { getHistoryPaymentCollectionService, payBill, resetCheckBillState } from './bills'
import { getEBillInfoFromNotify, getEBillInfoFromOrder } from './invoices'
import { GetCleanSchedule } from './visits'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})
const inputOf = ({ body }: Sent) => JSON.parse(body).variables.inputRequest
const answer = (operation: string, found: unknown) => ({ body: { data: { [operation]: found } } })

test('visits load page by page up to a short one, and a new booking empties them', async () => {
  const all = Array.from({ length: 13 }, (_, index) => ({ shipmentOrderID: `${index}` }))
  const sent = serve((request) => {
    const { pageIndex } = inputOf(request)
    const page = all.slice((pageIndex - 1) * 10, pageIndex * 10)
    const getListHistoryByCustomerResponse = { getHistoryCareServiceByPhone: page }
    return answer('getListHistoryByCustomer', {
      careResponseData: { isError: false, getListHistoryByCustomerResponse },
    })
  })
  const slot = () => app.state().historyReducer.cleanSchedule
  const ends = []
  for (const isMore of [false, true, true])
    ends.push((await app.dispatch(GetCleanSchedule(isMore))).data?.isEnd)
  expect(ends).toEqual([false, true, true])
  expect(sent.map((request) => inputOf(request).pageIndex)).toEqual([1, 2])
  expect(slot().dataHistory).toEqual([{ title: '', data: all }])

  await app.dispatch(GetCleanSchedule(false, true))
  expect(slot()).toMatchObject({ isRefresh: false, isEnd: false, dataHistory: [{ data: all.slice(0, 10) }] })
  app.dispatch(booking.reset())
  expect(slot()).toMatchObject({ success: false, dataHistory: [] })
})

const owned = (billID: string) => ({ billID, html: '<p>' })
test('the invoices of the newest request win; two screens share one for the same order', async () => {
  const sent = serve((request) => {
    const list = [owned(inputOf(request).billID)]
    return answer(request.operation, {
      careResponseData: { isError: false, listEbillResponse: list, listBillFromNotiResponse: list },
    })
  })
  const slot = () => app.state().eBillReducer.getBillData
  await Promise.all([
    app.dispatch(getEBillInfoFromOrder('A')),
    app.dispatch(getEBillInfoFromNotify('B', 7)),
    app.dispatch(getEBillInfoFromNotify('B', 7)),
  ])
  expect(slot()).toMatchObject({ success: true, data: [owned('B')], owner: '7' })
  expect(sent.map(inputOf)).toEqual([
    { billID: 'A', templateIDs: null },
    { billID: 'B', id: '7' },
  ])

  serve(({ operation }) => answer(operation, { careResponseData: { listBillFromNotiResponse: [] } }))
  await app.dispatch(getEBillInfoFromNotify('B', 7))
  const failed = { error: true, code: 1002, errorReason: 'Vì một vài sự cố, vui lòng thử lại' }
  expect(slot()).toMatchObject({ ...failed, data: [owned('B')] })
  serve(({ operation }) => answer(operation, { careResponseData: null }))
  await app.dispatch(getEBillInfoFromOrder('A', ''))
  expect(slot()).toMatchObject({ ...failed, data: [] })
})

test('invoices are sorted by template', () => {
  const bill = (templateID: string | null, templateName = '') => ({ ...owned('A'), templateID, templateName })
  const bills = [bill('pos_plr_offline'), bill(null), bill('other', 'Khác'), bill('pos_erp_ebill_content')]
  expect(getTemplateIDsTab(bills).map(({ templateName }) => templateName)).toEqual([
    'Phiếu thanh toán Pellora',
    'Khác',
    'Biên nhận thanh toán kiêm phiếu giao hàng',
  ])
  const found = [null, 'other', undefined].map((key) => filterListBillWithTemplateID(bills, key).length)
  expect(found).toEqual([4, 1, 1])
})

const bill = { saleOrderID: 'HD1', typePayment: 'EVN', productID: 'P', contractId: 'PE01', totalPaid: 5 }
const known = { collectionCode: 'PE01', productID: 'P', airtimeTransactionTypeID: undefined }
const calm = { isBillsChange: false, isBillsDebtPaid: false, totalAmountNew: 0, totalRemain: 0 }
const PAID = 'Hóa đơn điện của Quý Khách đã được thanh toán, vui lòng kiểm tra lại với đối tác. Xin cảm ơn!'
const payment = {
  bankPaymentInput: { ...known, typePayment: 'EVN', saleOrderId: 'HD1', totalAmount: 95, totalPaid: 5 },
}
const lookUp = { detailSearchBillInput: known, checkBillProcessFromHistory: true }

test.each([
  ['still to pay', 'EVN', { ...calm, totalRemain: 95 }, undefined, ['ElectricityPayment', payment]],
  ['paid elsewhere', 'EVN', { ...calm, isBillsDebtPaid: true }, PAID, undefined],
  [
    'changed',
    'EVN',
    { ...calm, isBillsChange: true, totalAmountNew: 15_000, totalRemain: 9 },
    expect.stringMatching(/^Số tiền cần thanh toán cho hóa đơn điện đã thay đổi.*"Tiếp tục"/),
    ['ElectricityPayment', lookUp],
  ],
  ['nothing due', 'EVN', calm, undefined, undefined],
  ['of an unknown kind', 'GAS', { ...calm, totalRemain: 95 }, undefined, undefined],
])('an open bill that is %s', async (_name, typePayment, billChangeResponse, message, opened) => {
  serve(({ operation }) => answer(operation, { isError: false, billChangeResponse }))
  const navigation = { push: jest.fn(), navigate: jest.fn(), isFocused: () => true }
  await app.dispatch(payBill({ ...bill, typePayment }, navigation))
  expect(app.alert.mock.calls.map(([options]) => options.message)).toEqual(message ? [message] : [])
  app.alert.mock.calls[0]?.[0].onConfirmPressed()
  expect(navigation.push.mock.calls).toEqual(opened ? [opened] : [])
})

test('the answer to an older check, or for a screen that was left, leads nowhere', async () => {
  serve(({ operation }) =>
    answer(operation, { isError: false, billChangeResponse: { ...calm, totalRemain: 95 } }),
  )
  const pressed = { push: jest.fn(), navigate: jest.fn(), isFocused: () => true }
  const last = { ...pressed, push: jest.fn() }
  await Promise.all([app.dispatch(payBill(bill, pressed)), app.dispatch(payBill(bill, last))])
  const check = app.dispatch(payBill(bill, pressed))
  app.dispatch(resetCheckBillState())
  await check
  await app.dispatch(payBill(bill, { ...pressed, isFocused: () => false }))
  expect([pressed, last].map(({ push }) => push.mock.calls.length)).toEqual([0, 1])
})

test('a failed list of bills says why, never in the words of a library', async () => {
  const slot = () => app.state().historyFinanceReducer.historyPaymentCollectionService
  serve(({ operation }) => answer(operation, { isError: true, messageDetail: 'Hệ thống bận' }))
  await app.dispatch(getHistoryPaymentCollectionService())
  expect(slot()).toMatchObject({ loading: false, error: true, errorReason: 'Hệ thống bận', errorCode: -1 })
  serve(() => new Error('Timeout exceeded'))
  await app.dispatch(getHistoryPaymentCollectionService())
  expect(slot().errorReason).toContain('Hệ thống tạm gián đoạn.')
})

test('amounts lose what is below one dong', () => {
  const shown = [1_234_567.9, '1500', -5, 0, undefined, 'x'].map((amount) => formattedPrice(amount))
  expect([...shown, formattedPrice(1000, false)]).toEqual([
    ...['1.234.567₫', '1.500₫'],
    ...Array(4).fill('0₫'),
    '1.000',
  ])
})
