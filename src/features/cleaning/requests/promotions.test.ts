import { get_userInfo } from '@/features/customer/requests/customer'
import { openDemoApp } from '@/testing/localBackend'
import { changeItemCleanSchedule, GetDataCleanSheduleInitV2 } from './catalogue'
import * as promotions from './promotions'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

/** A customer in Ho Chi Minh City who has chosen to have an air conditioner cleaned: 249.000₫, 50.000₫ off. */
async function start() {
  const { app, backend: backEnd } = await openDemoApp()
  await app.dispatch(get_userInfo())
  await app.dispatch(GetDataCleanSheduleInitV2())
  const choose = (productPromoID: string, mainGroupID: number, checked = true) =>
    app.dispatch(
      changeItemCleanSchedule({ productPromoID, mainGroupID, checked, type: 'CHANGE_CHECK', isAll: true }),
    )
  choose('301', 1)
  const booking = () => app.state().homeReducer.cleanScheduleState
  const order = () =>
    booking().cleanSchedulePromotionData.getPromotionProductTMSData.data.tmsResponseDataPromotions
  return {
    ...app,
    ...backEnd,
    choose,
    booking,
    due: () => order()?.saleOrderPromotionDiscountsNewResponse?.totalPayment,
    applied: () => booking().lstVoucherRequestNews.map(({ imei }) => imei),
  }
}

const typed = (imei: string) => [{ imei, giftVoucherIssueID: 0, percentageApplied: 0 }]

test.each([
  ['is taken', ['vsml50'], ['VSML50'], 149_000, 'Áp dụng'],
  ['gives way to another', ['VSML50', 'MUAHE40'], ['MUAHE40'], 159_000, 'Áp dụng'],
  ['stays when another is refused', ['VSML50', 'HETHAN'], ['VSML50'], 149_000, 'hết hạn'],
  ['is refused', ['HETHAN'], [], 199_000, 'hết hạn'],
  ['needs a PIN', ['MAPIN60'], [], 199_000, 'PIN'],
  ['is taken with its PIN', ['MAPIN60', '246810'], ['246810'], 139_000, 'Áp dụng'],
  ['is refused with a wrong PIN', ['MAPIN60', '111111'], [], 199_000, 'Mã pincode không chính xác'],
  [
    'is refused with the PIN of another',
    ['VSML50', 'MAPIN60', '135790'],
    ['VSML50'],
    149_000,
    'Số điện thoại',
  ],
  ['is taken after one that needed a PIN', ['MAPIN60', 'MUAHE40'], ['MUAHE40'], 159_000, 'Áp dụng'],
])('a voucher %s', async (_, codes, applied, due, message) => {
  const app = await start()
  let outcome: { needsPin: boolean; message: string } | undefined
  for (const code of codes) {
    const pincode = outcome?.needsPin && /^\d+$/.test(code) ? 'MAPIN60' : ''
    outcome = await app.dispatch(promotions.onSubmitPromotionIMEI(code, pincode))
  }
  expect([app.applied(), app.due()]).toEqual([applied, due])
  expect(outcome?.message).toContain(message)
})

test('the voucher counts for a changed order too, and the customer learns when it does not fit any more', async () => {
  const app = await start()
  await app.dispatch(promotions.getPromotionProductTMS(typed('VSML50')))
  app.choose('305', 2)
  await app.dispatch(promotions.repriceOrder())
  expect([app.applied(), app.due()]).toEqual([['VSML50'], 398_000])
  expect(app.alert).not.toHaveBeenCalled()

  app.choose('301', 1, false)
  await app.dispatch(promotions.repriceOrder())
  expect([app.applied(), app.due()]).toEqual([[], 249_000])
  expect(app.alert.mock.calls[0][0].message).toContain('không áp dụng cho dịch vụ đã chọn')
})

test('a voucher that is being applied while the order changes is not lost', async () => {
  const app = await start()
  const letGo = app.hold('lstVoucherRequestNews')
  const applying = app.dispatch(promotions.getPromotionProductTMS(typed('VSML50')))
  app.choose('305', 2)
  const repricing = app.dispatch(promotions.repriceOrder())
  letGo()
  await Promise.all([applying, repricing])
  expect([app.applied(), app.due()]).toEqual([['VSML50'], 398_000])
})

test('without a connection the voucher is kept for the next try', async () => {
  const app = await start()
  await app.dispatch(promotions.getPromotionProductTMS(typed('VSML50')))
  app.network.isDown = true
  expect((await app.dispatch(promotions.repriceOrder())).error?.errorReason).toBeTruthy()
  expect(app.due()).toBeUndefined()
  app.network.isDown = false
  await app.dispatch(promotions.repriceOrder())
  expect([app.applied(), app.due()]).toEqual([['VSML50'], 149_000])
})

test('the vouchers of the customer are listed, and one is made for a new customer alone', async () => {
  const app = await start()
  await app.dispatch(promotions.getListVoucherByCustomerByVudiver())
  expect(app.booking().listVoucherByCustomerByVudiverData.listGiftVoucher).toHaveLength(4)
  await app.dispatch(promotions.checkNewCustomerTMS())
  expect(app.booking()).toMatchObject({
    checkNewCustomerTMSData: { isError: true },
    createVoucherNewCustomerData: { isSuccess: false },
  })
})
