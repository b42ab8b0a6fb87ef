import { get_userInfo } from '@/features/customer/requests/customer'
import { isOutcomeOpen } from '@/features/request/call'
import { getAddressDefault, getInfoUser } from '@/foundation/utils/customer'
import { http } from '@/platform/http'
import { ANH, openDemoApp } from '@/testing/localBackend'
import { takeFirstHour } from '../../../../backend/cleaning/resolvers'
import { bookingsOf } from '../../../../backend/orders/book'
import { loseNextAnswer } from '../../../../backend/weather/lostAnswers'
import * as booking from './booking'
import { changeItemCleanSchedule, GetDataCleanSheduleInitV2, getListCleanSelected } from './catalogue'
import { getPromotionProductTMS } from './promotions'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

/** A customer who has only to press the last button. */
async function start() {
  const { app, backend: backEnd } = await openDemoApp()
  await app.dispatch(get_userInfo())
  await app.dispatch(GetDataCleanSheduleInitV2())
  const service = { productPromoID: '301', mainGroupID: 1, checked: true }
  app.dispatch(changeItemCleanSchedule({ ...service, type: 'CHANGE_CHECK' }))
  await app.dispatch(booking.offerVisitTimes())
  await app.dispatch(getPromotionProductTMS())
  const customer = backEnd.world.customers.get(ANH)
  if (!customer) throw new Error('The server knows no such customer.')
  const form = () => app.state().homeReducer.cleanScheduleState.stateSetClean.dataCustomerInput
  const submission = () => ({
    ...form(),
    customer: getInfoUser(),
    addressFullShip: getAddressDefault().addressFullShip,
    services: app.dispatch(getListCleanSelected()),
  })
  const before = bookingsOf(customer).length
  return {
    ...app,
    ...backEnd,
    submission,
    book: () => app.dispatch(booking.createCareProductV2(submission())),
    booked: () => bookingsOf(customer).slice(0, bookingsOf(customer).length - before),
    takeFirstHour: () => takeFirstHour(backEnd.world, customer),
    loseAnswer: () => loseNextAnswer(backEnd.world, ANH, 'createCareProductV2'),
    chooseSlot: (index: number) => {
      const { data } = app.state().homeReducer.cleanScheduleState.stateSetClean.getDeliveryTimeTMSData
      const slot = data.tmsGetDeliveryTimeResponse?.[0].listDeliveryTimeValue?.[index]
      app.dispatch(booking.editBooking({ timeSelected: slot?.deliveryTime }))
    },
  }
}

test('a booking whose answer gets lost is found, and not made twice', async () => {
  const app = await start()
  app.loseAnswer()
  const { data, error, isEarlier } = await app.book()
  expect([error, isEarlier]).toEqual([undefined, false])
  expect(app.booked().map(({ id }) => id)).toEqual([data?.tmsResponseCreateCareProduct.saleOrderOnlineID])
  expect(data).toMatchObject({ deliveryText: '08:00 - 10:00', selectedPayment: 2 })
})

/** The next booking arrives, but from then on nothing gets through, until the connection is back. */
function breakConnectionAfter(name: string, network: { isDown: boolean }) {
  const deliver = jest.mocked(http).getMockImplementation() ?? http
  jest.mocked(http).mockImplementation((request) =>
    deliver(request).finally(() => {
      if (String(request.body).includes(name)) network.isDown = true
    }),
  )
  return () => {
    jest.mocked(http).mockImplementation(deliver)
    network.isDown = false
  }
}

test('a booking whose outcome is unknown is not called a failure, and the next try finds it', async () => {
  const app = await start()
  app.loseAnswer()
  const reconnect = breakConnectionAfter('createCareProductV2', app.network)
  const { error } = await app.book()
  expect(isOutcomeOpen(error)).toBe(true)

  reconnect()
  app.chooseSlot(1)
  const { data, isEarlier } = await app.book()
  expect(isEarlier).toBe(true)
  expect(data?.deliveryText).toBe('08:00 - 10:00')
  expect(app.booked()).toHaveLength(1)
  // The other visit is booked only when the customer asks for it once more.
  expect((await app.book()).isEarlier).toBe(false)
  expect(app.booked()).toHaveLength(2)
})

test('customers who are too late for an hour keep their form, and choose among the hours that are left', async () => {
  const app = await start()
  app.dispatch(booking.editBooking({ contentNote: 'Nhà có chó' }))
  app.takeFirstHour()
  const { error } = await app.book()
  expect(error?.errorReason).toBe('Thời gian đã chọn không còn nhận lịch. Vui lòng chọn thời gian khác.')
  expect(app.submission()).toMatchObject({ contentNote: 'Nhà có chó', timeSelected: '' })
  expect(app.booked()).toEqual([])

  app.chooseSlot(0)
  expect((await app.book()).data?.deliveryText).toBe('10:00 - 12:00')
  // Refused for another reason: this hour is still on offer.
  const { timeSelected } = app.submission()
  expect((await app.book()).error?.errorReason).toContain('đã được đặt')
  expect(app.submission().timeSelected).toBe(timeSelected)
})

test('photos that cannot be uploaded send no order', async () => {
  const app = await start()
  const photo = { uri: 'a.jpg', path: 'a.jpg', width: 1, height: 1, mime: 'image/jpeg' }
  app.dispatch(booking.editBooking({ listImageChoose: [photo] }))
  app.lose('/upload')
  expect(await app.book()).toEqual({})
  expect(app.alert).toHaveBeenCalledWith(
    expect.objectContaining({ message: 'Đã có sự cố trong quá trình tải ảnh lên', confirmText: 'ĐÓNG' }),
  )
  expect(app.booked()).toEqual([])
  expect(app.submission().listImageChoose).toEqual([photo])
})

test('the older way books too, and finds a booking whose answer got lost', async () => {
  const app = await start()
  loseNextAnswer(app.world, ANH, 'createCareOrder')
  const { data } = await app.dispatch(booking.setSchedule({ ...app.submission(), storeID: 1 }))
  expect(app.booked().map(({ id }) => id)).toEqual([data?.saleOrderID])
})

test('the older way does not take an earlier booking for the new one', async () => {
  const app = await start()
  const book = () => app.dispatch(booking.setSchedule({ ...app.submission(), storeID: 1 }))
  const form = app.submission()
  expect((await book()).data).toBeDefined()
  // The same visit once more, for a second technician. This request never arrives.
  app.dispatch(booking.editBooking(form))
  app.lose('createCareOrder', undefined, false)
  const { data, error } = await book()
  expect([data, error?.errorReason]).toEqual([undefined, expect.stringContaining('Hệ thống')])
  expect(app.booked()).toHaveLength(1)
})

test('the older way books another visit, although the outcome of the last one is open', async () => {
  const app = await start()
  const book = () => app.dispatch(booking.setSchedule({ ...app.submission(), storeID: 1 }))
  loseNextAnswer(app.world, ANH, 'createCareOrder')
  const reconnect = breakConnectionAfter('createCareOrder', app.network)
  expect(isOutcomeOpen((await book()).error)).toBe(true)
  reconnect()
  app.chooseSlot(1)
  const { timeSelected } = app.submission()
  expect((await book()).data).toMatchObject({ timeSelected })
  expect(app.booked()).toHaveLength(2)
})

test('the payment methods come from the service', async () => {
  const app = await start()
  await app.dispatch(booking.getPaymentMethods())
  const { listTMSPaymentMethod } = app.state().homeReducer.cleanScheduleState.getPaymentMethodsData
  expect(listTMSPaymentMethod.map(({ paymentMethodsTypeID }) => paymentMethodsTypeID)).toEqual([1, 2])
})
