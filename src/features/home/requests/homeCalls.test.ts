import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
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
