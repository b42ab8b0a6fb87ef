import { joinPages } from '@/features/request/pages'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { isHomeService, isSet } from '../rules'
import type { SaleOrderDetail } from '../state/records'
import { isCancelledVisit } from '../status'
import { cancelSaleOrder, getDataNoteCancel } from './cancellation'
import { getCodeCard, updateDataCodeCard } from './cardCodes'
import {
  GetDetailCareProductTMS,
  GetDetailTrackOrder,
  getDataCashPayment,
  getPointBySO,
  setItemDetailOrder,
} from './orderDetail'
import { _RefeshLoadmoreTrackOrder, countTrackOrderUnverified, GetDataTrackOrderInit } from './orderLists'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})
const orders = () => app.state().trackOrderReducer

const variablesOf = ({ body }: Sent) => JSON.parse(body).variables
const answer = (operation: string, found: unknown) => ({ body: { data: { [operation]: found } } })
const care = (operation: string, record: object) =>
  answer(operation, { careResponseData: { isError: false, ...record } })

/** A server with this many orders in each list. */
const serveOrders = (count: number) =>
  serve((request) => {
    const { pageIndex, pageSize } = variablesOf(request).inputRequest
    const all = Array.from({ length: count }, (_, index) => ({ saleorderId: `SO${index}`, totalRow: count }))
    const listSaleOrders = all.slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
    return answer('getSaleOrders', { isError: false, isSyncingData: false, listBrandSO: [], listSaleOrders })
  })

test('pages join without doubles up to the last order, also after the other list was refreshed', async () => {
  const sent = serveOrders(23)
  const rows = () => orders().dataTrackOrder[0].data.length
  await Promise.all([
    app.dispatch(GetDataTrackOrderInit()),
    app.dispatch(GetDataTrackOrderInit({ isHistory: '1' })),
  ])
  await app.dispatch(_RefeshLoadmoreTrackOrder(true, 0))
  expect(orders()).toMatchObject({ isRefresh: false, isLoadMore: false })

  const held = []
  for (const isRefresh of [false, false, false, true, false]) {
    await app.dispatch(_RefeshLoadmoreTrackOrder(isRefresh, 1))
    held.push(rows())
  }
  expect(held).toEqual([20, 23, 23, 20, 23])
  const asked = sent.map(variablesOf).filter(({ inputRequest }) => inputRequest.isHistory === 1)
  expect(asked.map(({ inputRequest }) => [inputRequest.pageIndex, inputRequest.pageSize])).toEqual([
    [1, 10],
    [2, 10],
    [3, 10],
    [1, 20],
    [3, 10],
  ])
})

test('a further page that is asked for during a refresh is the next one', async () => {
  serveOrders(33)
  await app.dispatch(GetDataTrackOrderInit({ isHistory: 1 }))
  await Promise.all([true, false].map((isRefresh) => app.dispatch(_RefeshLoadmoreTrackOrder(isRefresh, 1))))
  const ids = orders().dataTrackOrder[0].data.map(({ saleorderId }) => saleorderId)
  expect(ids).toEqual(Array.from({ length: 20 }, (_, index) => `SO${index}`))
})

test('orders that were delivered meanwhile hide none of the older ones', async () => {
  serveOrders(40)
  await app.dispatch(GetDataTrackOrderInit({ isHistory: 1 }))
  serve((request) => {
    const { pageIndex, pageSize } = variablesOf(request).inputRequest
    // Ten more stand before those that are held.
    const listSaleOrders = Array.from({ length: 50 }, (_, index) => ({
      saleorderId: `SO${index - 10}`,
      totalRow: 50,
    })).slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
    return answer('getSaleOrders', { listBrandSO: [], listSaleOrders })
  })
  await app.dispatch(_RefeshLoadmoreTrackOrder(false, 1))
  expect(orders().dataTrackOrder[0].data.at(-1)?.saleorderId).toBe('SO19')
})

test('orders in sight stay when a further page or a refresh fails', async () => {
  serveOrders(23)
  for (const isHistory of [0, 1] as const) await app.dispatch(GetDataTrackOrderInit({ isHistory }))
  serve(() => new Error('Network request failed'))
  for (const isRefresh of [false, true]) {
    expect((await app.dispatch(_RefeshLoadmoreTrackOrder(isRefresh, 0))).error).toBeDefined()
    expect((await app.dispatch(_RefeshLoadmoreTrackOrder(isRefresh, 1))).error).toBeDefined()
  }
  expect(orders().dataTrackOrder[0].data).toHaveLength(10)
  expect(orders().dataTrackOrderDelivering.dataOrderDelivering[0].data).toHaveLength(10)
})

test('rows that come again join once, those without an id always', () => {
  const idOf = ({ id }: { id?: string }) => id
  expect(joinPages([{ id: 'a' }, {}], [{ id: 'a' }, {}, { id: 'b' }], idOf)).toEqual([
    { id: 'a' },
    {},
    {},
    { id: 'b' },
  ])
})

const NO_LIST = { isError: false, isSyncingData: false, listSaleOrders: null }
test.each([
  ['orders are still being gathered', { ...NO_LIST, isSyncingData: true }, { isSyncingData: true }],
  ['there are none', { ...NO_LIST, listSaleOrders: [] }, { successGetTrackOrder: true, dataTrackOrder: [] }],
  ['the list is missing', NO_LIST, { errorTrackOrder: true, isSyncingData: false }],
])('an answer without orders: %s', async (_name, reply, state) => {
  serve(() => answer('getSaleOrders', reply))
  await app.dispatch(GetDataTrackOrderInit({ isHistory: 1 }))
  expect(orders()).toMatchObject({ fetchingData: false, ...state })
})

test.each([
  ['with', [{ brandId: -1, brandName: 'Tất cả' }]],
  ['without', []],
])('a cleared filter shows the orders of all chains, from a service %s that choice', async (_name, all) => {
  const listBrandSO = [...all, { brandId: 8, brandName: 'Norbavia' }]
  serve(() => answer('getSaleOrders', { listBrandSO, listSaleOrders: [{ saleorderId: 'SO1' }] }))
  await app.dispatch(GetDataTrackOrderInit({ isHistory: 1 }))
  const groups = orders().dataFilter.map(({ data }) => data.map(({ brandId }) => brandId))
  expect(groups).toEqual([
    [-1, 0, 1],
    [-1, 8],
  ])
})

test('a history that fails to load leaves the opened order and the other list alone', async () => {
  serveOrders(3)
  await app.dispatch(GetDataTrackOrderInit())
  app.dispatch(setItemDetailOrder({ saleorderId: 'SO1' }))
  serve(() => answer('getSaleOrders', { isError: true, messageDetail: 'ORA-00942' }))
  const { error } = await app.dispatch(GetDataTrackOrderInit({ isHistory: 1 }))
  expect(error?.errorReason).toBe('Hệ thống tạm gián đoạn.\nChị vui lòng thực hiện lại sau ít phút.')
  expect(orders()).toMatchObject({
    errorTrackOrder: true,
    dataDetailOrder: { data: { saleorderId: 'SO1' } },
    dataTrackOrderDelivering: { successGetTrackOrder: true },
  })
})

test('orders of the last two days with unconfirmed points are counted', async () => {
  const hoursAgo = (hours: number) => Date.now() - hours * 3_600_000
  const order = { saleOrderState: 0, isDelivery: 1, totalPoint: 10, deliveryTime: hoursAgo(47) }
  const listSaleOrders = [
    order,
    { ...order, isDelivery: 'true', deliveryTime: null, createDate: hoursAgo(1) },
    { ...order, deliveryTime: hoursAgo(49) },
    { ...order, totalPoint: 0 },
    { ...order, saleOrderState: 1 },
  ]
  serve(() => answer('getSaleOrders', { listSaleOrders }))
  await app.dispatch(countTrackOrderUnverified())
  expect(orders().countOrderUnVerified).toBe(2)
})

const STORE = 'getSaleOrdersDetail'
const GROCERY = 'getSaleOrdersPLRDetail'
test.each<[string, SaleOrderDetail, boolean]>([
  [STORE, { saleorderId: 'SO1', partnerID: 6 }, false],
  [GROCERY, { saleorderId: 'SO1', partnerID: 6 }, true],
  [GROCERY, { saleorderId: 'SO1', partnerID: 5 }, false],
  [GROCERY, { saleorderId: 'SO1', brandId: '3' }, false],
  [GROCERY, { saleorderId: 4102000001 }, false],
])('%s loads the details of %p', async (operation, order, isCallCRM) => {
  const cashPaymentInfo = { totalPaidPLR: 70, totalRemainPLR: 30, noCash: 1 }
  const found = { totalPaid: 1, totalRemain: 2, totalAmount: null, cashPaymentInfo }
  const sent = serve(({ operation }) =>
    answer(operation, { saleOrdersDetail: { ...found, listSaleOrdersDetail: [{ totalAmount: 100 }] } }),
  )
  app.dispatch(setItemDetailOrder({ ...order, totalAmount: 99 }))
  await app.dispatch(GetDetailTrackOrder(true, undefined, isCallCRM))
  expect(sent.map((request) => request.operation)).toEqual([operation])
  const isNumbered = typeof order.saleorderId === 'number'
  expect(orders().dataDetailOrder).toMatchObject({
    sussessDetail: true,
    data: {
      totalAmount: operation === STORE ? 99 : 100,
      totalPaid: isNumbered ? 70 : 1,
      totalRemain: isNumbered ? 30 : 2,
      cashPaymentInfo: getDataCashPayment({ totalPaidPLR: 70, totalRemainPLR: 30 }),
    },
  })
})

test.each([
  ['SO123', { crmSaleOrderID: 0, erpSaleOrderID: 'SO123', shipmentOrderID: '' }],
  [456, { crmSaleOrderID: 456, erpSaleOrderID: '', shipmentOrderID: '' }],
  ['VM-7', { crmSaleOrderID: 0, erpSaleOrderID: '', shipmentOrderID: '' }],
])('the visit %p is asked for under the number that it has', async (saleorderId, inputRequest) => {
  const sent = serve(({ operation }) =>
    care(operation, {
      getDetailHistoryByCustomerVudiverResponse: { detailSaleOrderHistory: { listHistoryOrderDetail: [] } },
    }),
  )
  app.dispatch(setItemDetailOrder({ saleorderId }))
  const { error } = await app.dispatch(GetDetailCareProductTMS())
  expect(variablesOf(sent[0])).toEqual({ inputRequest })
  expect(error?.errorReason).toBe('Quá trình xử lý tạm gián đoạn. Vui lòng thực hiện lại sau ít phút.')
})

test('points that come after the detail are kept, however the service writes the number of the order', async () => {
  let sendPoints = () => {}
  const isDetailIn = new Promise<void>((resolve) => (sendPoints = resolve))
  serve(async ({ operation }) => {
    if (operation !== 'getPointBySO') return answer(operation, { saleOrdersDetail: { saleorderId: '4102' } })
    await isDetailIn
    return care(operation, { getBySOResponse: { transactions: { pending: [{ points: 5 }] } } })
  })
  app.dispatch(setItemDetailOrder({ saleorderId: 4102 }))
  const points = app.dispatch(getPointBySO())
  await app.dispatch(GetDetailTrackOrder())
  sendPoints()
  await points
  expect(orders().dataPoint).toMatchObject({ success: true, data: { pending: { total: 5 } } })
})

test('late answers about order A change nothing in order B', async () => {
  const replies: (() => void)[] = []
  serve(async ({ operation }) => {
    await new Promise<void>((resolve) => replies.push(resolve))
    return operation === 'getPointBySO'
      ? care(operation, { getBySOResponse: { transactions: { pending: [{ points: 5 }], processed: [] } } })
      : answer(operation, {
          saleOrdersDetail: { note: 'A', listSaleOrdersDetail: [{ serialNumber: ['1'] }] },
        })
  })
  app.dispatch(setItemDetailOrder({ saleorderId: 'A', partnerID: 6 }))
  const loads = [app.dispatch(GetDetailTrackOrder()), app.dispatch(getPointBySO())]
  while (replies.length < 2) await new Promise((resolve) => setTimeout(resolve))
  app.dispatch(setItemDetailOrder({ saleorderId: 'B', partnerID: 6 }))
  const opened = orders()
  for (const reply of replies) reply()
  await Promise.all(loads)
  expect(orders()).toEqual(opened)
})

test('a card shows its code when asked, and hides it again', async () => {
  serve(({ operation }) => {
    const lines = [{ serialNumber: ['1', '2'] }, {}, { serialNumber: ['3'] }]
    const listGetOutTrans = [
      { serialNumber: '1', transactionIMEI: 'old' },
      { serialNumber: '2', transactionIMEI: ' 1234-5678-90 ', expiryDate: null },
    ]
    return answer(
      operation,
      operation === STORE ? { saleOrdersDetail: { listSaleOrdersDetail: lines } } : { listGetOutTrans },
    )
  })
  app.dispatch(setItemDetailOrder({ saleorderId: 'SO1', partnerID: 6 }))
  await app.dispatch(GetDetailTrackOrder())
  const hidden = { transactionIMEI: '', expiryDate: '', isShow: false }
  const code = { serialNumber: '2', transactionIMEI: '1234567890', expiryDate: '', isShow: true }
  const inputRequest = { saleOrderDetailId: '1', saleOrderId: 'SO1', serialNumber: '2' }
  expect(await app.dispatch(getCodeCard({ inputRequest }))).toEqual({ data: code })
  expect(orders().listCodeCard).toEqual([
    { serialNumber: '1', ...hidden },
    code,
    { serialNumber: '3', ...hidden },
  ])

  const isShown = () => orders().listCodeCard.map(({ isShow }) => isShow)
  app.dispatch(updateDataCodeCard(['2'], true))
  expect(isShown()).toEqual([false, false, false])
  app.dispatch(updateDataCodeCard(['2'], true))
  expect(isShown()).toEqual([false, true, false])
  app.dispatch(updateDataCodeCard(['1', '2'], false))
  expect(isShown()).toEqual([false, false, false])

  serve(() => answer('getOusTrans', { isError: false, listGetOutTrans: [] }))
  const { error } = await app.dispatch(getCodeCard({ inputRequest }))
  expect(error?.errorReason).toBe('Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau.')
})

const refused = (message: string | null, isError: boolean | null = true) =>
  care('cancelSaleOrder', { isError, message })
const WRONG = 'Đã có lỗi xảy ra, Chị vui lòng thử lại'
test.each([
  ['done', refused('', false), undefined],
  ['refused with a reason', refused('  Không thể huỷ '), 'Không thể huỷ'],
  ['refused without one', refused(''), WRONG],
  ['unclear', refused(null, null), WRONG],
  ['lost on the way', new Error('Network request failed'), expect.stringContaining('chưa rõ')],
])('cancelling a visit: %s', async (_name, reply, errorReason) => {
  serve(() => reply)
  app.dispatch(setItemDetailOrder({ crmSaleOrderID: 810_002, shipmentOrderStatusGroupID: 1 }))
  const { data, error } = await app.dispatch(cancelSaleOrder('Bận', 810_002, 'KEY'))
  expect(error?.errorReason).toEqual(errorReason)
  // The page of the visit asks for money until it knows, and may not be able to load again.
  expect(isCancelledVisit(orders().dataDetailOrder.data)).toBe(!!data)
  expect(orders().cancelSaleOrder).toMatchObject({ fetching: false, success: !!data, error: !!error })
  expect(app.hideLoader).toHaveBeenCalledTimes(1)
})

test('no visit is cancelled without a reason', async () => {
  const sent = serve(() => refused('', false))
  const { error } = await app.dispatch(cancelSaleOrder('', 810_002, 'KEY'))
  expect(error?.errorReason).toBe('Chị vui lòng chọn lý do huỷ đơn')
  expect(sent).toEqual([])
})

test('only the visit that is open sends its other number, and two taps cancel once', async () => {
  const sent = serve(() => refused('', false))
  app.dispatch(setItemDetailOrder({ crmSaleOrderID: 1, erpSaleOrderID: 'SO1' }))
  await Promise.all([1, 1].map((id) => app.dispatch(cancelSaleOrder('Bận', id, 'K'))))
  await app.dispatch(cancelSaleOrder('Bận', '2', 'K'))
  expect(sent.map((request) => variablesOf(request).inputRequest)).toEqual([
    { saleOrderID: 1, note: 'Bận', lstERPSaleOrderID: ['SO1'], saleOrderKey: 'K' },
    { saleOrderID: 2, note: 'Bận', lstERPSaleOrderID: [], saleOrderKey: 'K' },
  ])
})

test('an empty list of reasons is a failure', async () => {
  serve(({ operation }) => care(operation, { tmsDataNoteCancelResponse: [] }))
  await app.dispatch(getDataNoteCancel())
  expect(orders().dataNoteCancel).toMatchObject({
    fetching: false,
    success: false,
    error: true,
    noteList: [],
  })
})

test('numbers and flags may come as text', () => {
  expect([1, '1', true, 'true', 0, '0', false, 'false', null, undefined].map((flag) => isSet(flag))).toEqual([
    ...Array(4).fill(true),
    ...Array(6).fill(false),
  ])
  expect(isHomeService({ brandId: '12' })).toBe(true)
})
