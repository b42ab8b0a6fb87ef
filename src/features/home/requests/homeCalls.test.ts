import { serve } from '@/testing/fakeServer'
import { openDemoApp } from '@/testing/localBackend'
import { typeNames } from '@/testing/slices'
import { openTestApp } from '@/testing/testApp'
import { homeReducer, homeState } from '../state/homeReducer'
import * as home from './actionHome'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})
afterEach(() => jest.useRealTimers())

const answer = (record: object | null) =>
  serve(({ operation }) => ({ body: { data: { [operation]: record } } }))

test('banners that fail to load leave the old ones', async () => {
  const banner = { bannerID: 1, link: '', image: '' }
  answer({ isError: false, message: '', bannerResponses: [banner] })
  await app.dispatch(home.getBannerCMS())
  answer(null)
  await app.dispatch(home.getBannerCMS())
  expect(app.state().homeReducer.bannerCMS).toEqual({
    bannerList: [banner],
    isfetching: false,
    error: true,
  })
})

test('the service hears once a day which phone is used, and again when that failed', async () => {
  jest.useFakeTimers({ now: new Date(2026, 10, 6, 22), doNotFake: ['setTimeout', 'clearTimeout'] })
  answer(null)
  await app.dispatch(home.updateAppSetting())
  const sent = answer({ isError: false })
  await app.dispatch(home.updateAppSetting())
  await app.dispatch(home.updateAppSetting())
  expect(sent).toHaveLength(1)
  // The same day of another month.
  jest.setSystemTime(new Date(2026, 11, 6, 8))
  await app.dispatch(home.updateAppSetting())
  expect(sent).toHaveLength(2)
})

test('waiting points: a refusal, a missing list and a list', async () => {
  const load = async (record: object | null) => {
    answer(record)
    await app.dispatch(home.startGetEarnPoint())
    return app.state().homeReducer.listEarnPoint
  }
  expect(await load({ isError: true, erpGetPendingPointsByCustomer: [] })).toMatchObject({
    isError: true,
    data: undefined,
  })
  expect(await load({ isError: true })).toMatchObject({
    isError: true,
    data: { errorReason: 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau. ' },
  })
  expect(await load({ erpGetPendingPointsByCustomer: [{}, {}] })).toMatchObject({
    isSuccess: true,
    length: 2,
  })
})

test('a confirmed identity leads back, also when the service gives no link', async () => {
  const request = { isVerified: true, opaque: 'x', callbackfail: 'https://partner.example/back' }
  answer({ callbackUrl: null })
  expect(await app.dispatch(home.verifyByOpaque(request))).toEqual({
    authenticateVerifySuccess: true,
    callbackUrl: 'https://partner.example/back',
  })
  answer(null)
  expect(await app.dispatch(home.verifyByImeiFromApp({ id: '1' }))).toEqual({
    authenticateVerifySuccess: false,
    urlSchema: '',
  })
})

/** Feature modules dispatch actions by these names. */
const HOME_TYPES = typeNames(
  `GET_DATA_PROMOTION_PRODUCT_TMS GET_PROMOTION_PRODUCT_TMS GET_DELIVERY_TIME_TMS CREATE_CARE_PRODUCT_V2
  GET_LIST_VOUCHER_BY_CUSTOMER_VUDIVER GET_PAYMENT_ACCOUNT_TMS GET_BANK_ACCOUNT GET_PAYMENT_METHOD
  CHECK_NEW_CUSTOMER_TMS CREATE_VOUCHER_NEW_CUSTOMER`,
  `START_GET_DATA_CLEAN_SCHEDULE SET_DATA_CLEAN_SCHEDULE ERROR_GET_DATA_CLEAN_SCHEDULE
  CHANGE_SELECTED HIDE_HEADER_SUGGESTION
  START_GET_TIME_SET_CLEAN SET_TIME_SET_CLEAN ERROR_TIME_SET_CLEAN RESET_TIME_CLEAN
  START_FETCHING_CLEAN_SCHEDULE SUCCESS_CLEAN_SCHEDULE ERROR_CLEAN_SCHEDULE RESET_CLEAN_SCHEDULE
  SAVE_INFO_CUSTOMER_INPUT SAVE_DATA_SET_CLEAN_REDUP SAVE_PROMOTION_SELECTED SAVE_LST_VOUCHER_REQUEST_NEWS
  SAVE_PROMOTION_IMEI_ERROR_CODE_30_REQUIRE_PINCODE SAVE_CREATE_CLEAN_PRODUCT_PARAMS_FOR_PREVEW
  START_GET_BANNER_CMS STOP_GET_BANNER_CMS ERROR_GET_BANNER_CMS
  START_GET_TOP_CMS STOP_GET_TOP_CMS ERROR_GET_TOP_CMS RESET_GET_TOP_CMS
  START_GET_LIST_EARN_POINT STOP_GET_LIST_EARN_POINT
  START_UPDATE_APPSETTING STOP_UPDATE_APPSETTING NEXT_TOUR_GUIDE`,
)

test('the home tab loads, and the booking begins anew with the services of an earlier order', async () => {
  const { app } = await openDemoApp()
  await Promise.all([
    app.dispatch(home.getBannerCMS()),
    app.dispatch(home.getBannerTopMainCMS()),
    app.dispatch(home.startGetEarnPoint()),
  ])
  const { bannerCMS, topBanner, listEarnPoint } = app.state().homeReducer
  expect([bannerCMS.bannerList.length, topBanner.bannerLink.length, listEarnPoint.length]).not.toContain(0)
  expect(Object.keys(home.actionHome).sort()).toEqual(HOME_TYPES)

  const after = (...actions: { type: string }[]) => actions.reduce(homeReducer, homeState).cleanScheduleState
  const { DataSchedule, ...others } = homeState.cleanScheduleState
  expect(after(home.startGetBankAccount({}), home.setCleanRedup([1]))).toEqual({
    ...others,
    DataSchedule: { ...DataSchedule, dataSetCleanRedup: [1] },
  })
  const failure = { code: 5, errorReason: 'Hết hàng' }
  const { cleanSchedulePromotionData } = after(
    home.errorGetDataPromotionProductTMS(failure),
    home.startGetDataPromotionProductTMS(),
  )
  expect(cleanSchedulePromotionData.getDataPromotionProductTMSData).toMatchObject({
    fetching: true,
    descriptionError: failure,
  })
})
