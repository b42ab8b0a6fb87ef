import { get_userInfo } from '@/features/customer/requests/customer'
import { serve } from '@/testing/fakeServer'
import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { SEASON_CAMPAIGN as campaignId } from '../../../backend/seed/games'
import * as event from './requests/christmasEvent'
import { goOnFromCard } from './requests/seasonCard'
import { formatHMTLContenWithUserProfile, formatVoucherValue, wheelKeyOf } from './season'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
let backend: DemoApp['backend']
beforeEach(async () => {
  ;({ app, backend } = await openDemoApp())
  await app.dispatch(get_userInfo())
})

const cartID = () => wheelKeyOf(app.state().userReducer.userInfo) ?? ''
const press = (say = jest.fn()) => app.dispatch(goOnFromCard({ campaignId, cartID: cartID(), say }))
const slots = () => app.state().christmasEventReducer

/** What the screens send after the wheel, and after the form. */
function update(isFilledUserInfo: boolean) {
  const { randomResponse: prize } =
    slots().getRandomAndDetailDiscountOptionBOListChristmasEventData.data ?? {}
  const { discountOptionID: result, discountValue = 0 } = prize ?? {}
  const inputRequest = isFilledUserInfo ? null : { paging: null, data: { randomDiscApplyID: 9001, result } }
  const listAttributes: [{ discountValue: number; isFilledUserInfo: boolean }] = [
    { discountValue, isFilledUserInfo },
  ]
  return app.dispatch(
    event.updateSaleOrderAndProcessCurrentChallengesService(
      { inputRequest, campaignId, listAttributes },
      cartID(),
    ),
  )
}

test('the card leads on from where the customer has stopped, although answers get lost', async () => {
  const lose = (answer: string) => backend.scenario('lost-answer', { phone: ANH, answer })
  const say = jest.fn()
  await lose('initDataApplyRandom')
  expect(await press(say)).toEqual({ data: { to: 'wheel' } })
  expect(say.mock.calls.flat()).toEqual([
    'Đang kiểm tra vòng quay',
    'Đang khởi tạo vòng quay',
    'Đang lấy thông tin vòng quay',
  ])
  expect(await press()).toEqual({ data: { to: 'wheel' } })

  await lose('updateSaleOrderAndProcessCurrentChallenges')
  expect(await update(false)).toEqual({ data: '' })
  expect(await press()).toMatchObject({ data: { to: 'form' } })

  await lose('updateSaleOrderAndProcessCurrentChallenges')
  expect(await update(true)).toEqual({ data: '' })
  expect(await press()).toMatchObject({ data: { to: 'prize' } })
  expect(await update(true)).toMatchObject({ error: { errorReason: 'Hệ thống đã ghi nhận thông tin này.' } })
})

test('a spin that the campaign does not know of yet is reported to it', async () => {
  await backend.scenario('season-unrecorded', { phone: ANH })
  const { data } = await press()
  expect(data).toMatchObject({ to: 'form', discountValue: expect.any(Number) })
  expect(await press()).toMatchObject({ data: { to: 'form' } })
})

test.each([
  ['season-over', 'Chương trình đã hết hạn'],
  ['season-unclear', 'ERR Status không xác định !'],
])('in the situation %s the customer reads "%s"', async (situation, errorReason) => {
  await backend.scenario(situation, { phone: ANH })
  expect(await press()).toMatchObject({ error: { errorReason } })
})

const check = (statusId: number, spins: object[] = []) => ({
  getProcessCurrentChallengesAndApplyRandomStatusResponse: {
    statusId,
    getApplyRandomStatusResponse: { listProductRandomDetails: spins },
  },
})
const BROKEN = 'Hệ thống đang bị lỗi. Bạn vui lòng thử lại sau'

test.each([
  ['no known state', check(0), 'ERR code status [0]. Lỗi không xác định'],
  ['a wheel without a spin', check(4), 'Lỗi thông tin lượt quay'],
  ['a played spin without a prize', check(1), BROKEN],
  ['a missed spin without a prize', check(5, [{ randomDiscApplyID: '1' }]), BROKEN],
  ['a refusal', { isError: true, message: 'Bận' }, 'Bận'],
  ['nothing', null, 'Vì một vài sự cố, vui lòng thử lại'],
])(
  'when the check answers with %s nothing is sent, and the customer learns why',
  async (_name, careResponseData, errorReason) => {
    const sent = serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))
    expect(await press()).toMatchObject({ error: { errorReason } })
    expect(sent).toHaveLength(1)
  },
)

test.each([
  ['2', 'Hết quà', { error: { errorReason: 'Hết quà' } }],
  ['0', '', { error: { errorReason: 'Vì một vài sự cố, vui lòng thử lại' } }],
  ['3', '', { data: 'Xong' }],
  [undefined, '', { data: 'Xong' }],
])('an update that ends with the status %s and "%s" gives %j', async (status, messageDetail, outcome) => {
  const careResponseData = { isError: false, message: 'Xong', status, messageDetail }
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))
  expect(await update(false)).toMatchObject(outcome)
})

test('calls that no screen uses fill their slots, too', async () => {
  await press()
  await Promise.all([
    app.dispatch(event.getPopupProgramByCustomerService()),
    app.dispatch(event.getSearchRandomChristmasEventService()),
    app.dispatch(event.getProcessCampaignService(campaignId)),
    app.dispatch(event.getApplyRandomStatusService(cartID())),
  ])
  const { updateSaleOrderAndProcessCurrentChallengesData: _, ...loaded } = slots()
  expect(Object.values(loaded).map(({ success }) => success)).not.toContain(false)
  expect((await app.dispatch(event.getApplyRandomStatusService('1_noel'))).error).toBeDefined()
})

test.each([
  [20_000, '20K'],
  ['1500', '1.5K'],
  [1_000_000, '1 Triệu'],
  [0, ''],
  [-5, ''],
  [undefined, ''],
  ['Một tai nghe', 'Một tai nghe'],
])('a voucher of %s reads "%s"', (value, text) => {
  expect(formatVoucherValue(value)).toBe(text)
})

test('a card names the customer, and shows markup in the name as plain text', async () => {
  app.dispatch({ type: 'UPDATE_USERINFO', infoUpdate: { fullName: "Lê <b>$&'</b>", gender: 0 } })
  expect(formatHMTLContenWithUserProfile('{gioitinh} {tenkhach}, {tenkhach}')).toBe(
    'Chị &lt;b&gt;$&amp;&#39;&lt;/b&gt;, &lt;b&gt;$&amp;&#39;&lt;/b&gt;',
  )
})
