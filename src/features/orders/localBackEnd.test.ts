import { waitFor } from '@testing-library/react'
import { ANH, openDemoApp } from '@/testing/localBackend'
import { finishVisit, moveOrderOn } from '../../../backend/orders/book'
import { seedStores } from '../../../backend/seed/maps'
import * as warranties from './requests/actionGuarantee'
import * as bills from './requests/bills'
import { cancelSaleOrder, getDataNoteCancel } from './requests/cancellation'
import { getCodeCard } from './requests/cardCodes'
import { getEBillInfoFromNotify, getEBillInfoFromOrder } from './requests/invoices'
import * as detail from './requests/orderDetail'
import { _RefeshLoadmoreTrackOrder, GetDataTrackOrderInit } from './requests/orderLists'
import { GetCleanSchedule } from './requests/visits'
import { isHomeService } from './rules'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

/** Signed in, on a server of its own. */
async function start() {
  const { app, backend } = await openDemoApp()
  const { world } = backend
  const customer = world.customers.get(ANH)
  if (!customer) throw new Error('The server knows no such customer.')
  return { ...app, world, customer, orders: () => app.state().trackOrderReducer }
}
type App = Awaited<ReturnType<typeof start>>

/** All orders of a list, page by page. */
async function loadAll({ dispatch, orders }: App, isHistory: 0 | 1) {
  await dispatch(GetDataTrackOrderInit({ isHistory }))
  const list = () => {
    const { dataTrackOrder, totalRow, dataTrackOrderDelivering: coming } = orders()
    const [section] = isHistory ? dataTrackOrder : coming.dataOrderDelivering
    return { rows: section.data, total: isHistory ? totalRow : coming.totalRow }
  }
  for (let page = 0; page < 9; page++) await dispatch(_RefeshLoadmoreTrackOrder(false, isHistory))
  expect(list().rows).toHaveLength(list().total ?? 0)
  return list().rows
}

async function open({ dispatch, orders }: App, order: Parameters<typeof detail.setItemDetailOrder>[0]) {
  dispatch(detail.setItemDetailOrder(order))
  const load = isHomeService(order) ? detail.GetDetailCareProductTMS : detail.GetDetailTrackOrder
  await Promise.all([dispatch(load()), dispatch(detail.getPointBySO())])
  expect(orders()).toMatchObject({ dataDetailOrder: { sussessDetail: true }, dataPoint: { success: true } })
  return orders().dataDetailOrder.data
}

test('every order of both lists opens; an unknown one says so', async () => {
  const app = await start()
  const rows = [...(await loadAll(app, 0)), ...(await loadAll(app, 1))]
  expect(rows.length).toBeGreaterThan(40)
  for (const order of rows) await open(app, order)
  app.dispatch(detail.setItemDetailOrder({ saleorderId: 'SO0' }))
  const { error } = await app.dispatch(detail.GetDetailTrackOrder())
  expect(error?.errorReason).toBe('Không tìm thấy thông tin đơn hàng')
})

test('an order arrives, with its points, its invoices and the codes of its cards', async () => {
  const app = await start()
  const { world, customer, dispatch, orders } = app
  // The first is on its way already.
  moveOrderOn(world, customer)
  const id = moveOrderOn(world, customer)
  expect((await open(app, { saleorderId: id, brandId: 8 })).totalRemain).toBeGreaterThan(0)
  expect(moveOrderOn(world, customer)).toBe(id)
  expect(await open(app, { saleorderId: id, brandId: 8 })).toMatchObject({ isDelivery: 1, totalRemain: 0 })
  expect(orders().dataPoint.data.processed?.total).toBeGreaterThan(0)

  const { listSaleOrdersDetail } = await open(app, { saleorderId: 'SO24100017', brandId: 8 })
  expect(orders().listCodeCard).toHaveLength(3)
  const [serialNumber] = listSaleOrdersDetail?.[1].serialNumber ?? []
  const inputRequest = { saleOrderId: 'SO24100017', saleOrderDetailId: 'SO24100017-2', serialNumber }
  const { data } = await dispatch(getCodeCard({ inputRequest }))
  expect(data).toMatchObject({ transactionIMEI: '482177550912', isShow: true })

  await dispatch(getEBillInfoFromOrder('SO24100017'))
  expect(app.state().eBillReducer.getBillData.data).toHaveLength(2)
  await dispatch(getEBillInfoFromNotify('SO24100017', 1))
  expect(app.state().eBillReducer.getBillData.data).toHaveLength(1)
})

test('a cancelled visit is cancelled everywhere, and only once', async () => {
  const app = await start()
  const { dispatch, orders } = app
  const visit = (await loadAll(app, 0)).find(isHomeService)
  const { crmSaleOrderID, saleOrderKey } = await open(app, visit ?? {})
  await dispatch(getDataNoteCancel())
  const [{ note }] = orders().dataNoteCancel.noteList
  const cancel = () => dispatch(cancelSaleOrder(note, crmSaleOrderID ?? 0, saleOrderKey))
  expect((await cancel()).error).toBeUndefined()
  expect((await cancel()).error?.errorReason).toBe('Đơn dịch vụ không thể huỷ.')

  expect((await open(app, visit ?? {})).isShowCancelDelivery).toBe(false)
  expect((await loadAll(app, 0)).some(isHomeService)).toBe(false)
  expect((await loadAll(app, 1)).find(isHomeService)?.isDeleted).toBe(1)
  await dispatch(GetCleanSchedule())
  const [{ data }] = app.state().historyReducer.cleanSchedule.dataHistory
  expect(data[0].shipmentOrderStatusGroupID).toBe(6)
  expect(finishVisit(app.world, app.customer)).toBeUndefined()
})

test('a visit that was done meanwhile is shown as done when it cannot be cancelled', async () => {
  const app = await start()
  const visit = (await loadAll(app, 0)).find(isHomeService)
  const { crmSaleOrderID, saleOrderKey } = await open(app, visit ?? {})
  finishVisit(app.world, app.customer)
  const { error } = await app.dispatch(cancelSaleOrder('Bận', crmSaleOrderID ?? 0, saleOrderKey))
  expect(error?.errorReason).toBe('Đơn dịch vụ không thể huỷ.')
  await waitFor(() => expect(app.orders().dataDetailOrder.data.isShowCancelDelivery).toBe(false))
})

test('a repair that was asked for is in the list of products', async () => {
  const { dispatch, state } = await start()
  await dispatch(warranties.GetDataGuaranteeInit(false, false, 1))
  const [product] = state().guaranteeReducer.stateDataGuarantee.dataGuarantee
  dispatch(warranties.selectProductGuarantee(product))
  const item = { _data: { content: 'Màn hình chớp', medias: [] } }
  await dispatch(warranties.sentCommentGuarantee(item, false, () => {}))
  await dispatch(warranties.GetDataGuaranteeInit(false, true))
  const { dataGuarantee } = state().guaranteeReducer.stateDataGuaranteeAll
  expect(dataGuarantee[0]).toMatchObject({ description: 'Màn hình chớp', jobCardStatusID: 0 })
  const sections = await dispatch(warranties.getDetailGuarantee())
  expect(sections?.[0].data[0].description).toBe('Màn hình chớp')
  await Promise.all([
    dispatch(warranties.getRemindCustomer()),
    dispatch(warranties.getLocationFromDefaultAddress('Phường Bến Thành', 'Quận 1', 'TP. Hồ Chí Minh')),
  ])
  const { getRemindCustomerData, nearStoresData } = state().guaranteeReducer
  expect([getRemindCustomerData.data?.length, nearStoresData.length]).toEqual([2, seedStores.length])
})

test('each open bill leads where its provider says', async () => {
  const { dispatch, state, alert } = await start()
  await dispatch(bills.getHistoryPaymentCollectionService())
  const push = jest.fn()
  const navigation = { push, navigate: jest.fn(), isFocused: () => true }
  for (const bill of state().historyFinanceReducer.historyPaymentCollectionService.data ?? []) {
    await dispatch(bills.detailHistoryPaymentCollectionService(bill.saleOrderId))
    const { data } =
      state().detailHistoryPaymentCollectionServiceReducer.detailHistoryPaymentCollectionService
    expect(data?.serviceInfo?.contractId).toBe(bill.contractId)
    if (bill.status !== 'NOT_PAID' && bill.status !== 'PARTIALLY_PAID') continue
    const { saleOrderId: saleOrderID, keyPayment: typePayment, contractId } = bill
    await dispatch(bills.payBill({ saleOrderID, typePayment, contractId }, navigation))
  }
  expect(push.mock.calls).toEqual([
    ['WaterPayment', { bankPaymentInput: expect.objectContaining({ totalAmount: 186_000 }) }],
    ['ElectricityPayment', { bankPaymentInput: expect.objectContaining({ totalAmount: 655_000 }) }],
  ])
  expect(alert.mock.calls.map(([{ confirmText }]) => confirmText)).toEqual(['Tiếp tục', 'Trở về'])
})

test('both lists of orders load at once; a refresh keeps the rows; every kind of order opens', async () => {
  const app = await start()
  const { orders } = app
  await Promise.all([
    app.dispatch(GetDataTrackOrderInit()),
    app.dispatch(GetDataTrackOrderInit({ isHistory: '1' })),
  ])
  expect(orders().dataTrackOrderDelivering).toMatchObject({ successGetTrackOrder: true, fetchingData: false })
  const [{ data: rows }] = orders().dataTrackOrder

  const refresh = app.dispatch(_RefeshLoadmoreTrackOrder(true, 1))
  expect(orders()).toMatchObject({ isRefresh: true, dataTrackOrder: [{ data: rows }] })
  await refresh
  expect(orders()).toMatchObject({ isRefresh: false, dataTrackOrder: [{ data: rows }] })

  for (const order of rows) {
    app.dispatch(detail.setItemDetailOrder(order))
    const load = order.brandId === 12 ? detail.GetDetailCareProductTMS : detail.GetDetailTrackOrder
    await Promise.all([app.dispatch(load()), app.dispatch(detail.getPointBySO())])
    expect(orders()).toMatchObject({ dataDetailOrder: { sussessDetail: true }, dataPoint: { success: true } })
  }
})
