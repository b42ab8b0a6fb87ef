import { serve } from '@/testing/fakeServer'
import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { convertSaleOrderIdDisplay, groupTurns, rewardOf } from '../turns'
import * as wheel from './luckyWheel'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
let backend: DemoApp['backend']
beforeEach(async () => {
  ;({ app, backend } = await openDemoApp())
})

const slots = () => app.state().gameInAppReducer.luckyWheelGame

/** Plays a turn up to the moment when the wheel shows the prize. */
async function spin() {
  const { data: turns = [] } = await app.dispatch(wheel.getSearchRandom())
  const { data: turn } = await app.dispatch(wheel.getDetailByRandomDiscApplyID(turns[0].randomDiscApplyID))
  const { data: prize } = await app.dispatch(
    wheel.getRandom(turn?.saleOrderDetailID ?? '', turn?.sessionID ?? ''),
  )
  const won = turn?.cusRandomDiscountOptionBOList.find(
    ({ discountOptionID }) => discountOptionID === prize?.discountOptionID,
  )
  if (!won) throw new Error('The prize is not on the wheel')
  return { turns, won }
}

const countSent = () =>
  backend.exchanges.filter(({ body }) => body.includes('updateSaleOrderRotation(')).length

test('a turn is used up once its prize stands on the order, also when the answer gets lost', async () => {
  const { turns, won } = await spin()
  expect(groupTurns(turns).map((group) => group.length)).toEqual([3, 1])

  await backend.scenario('lost-answer', { phone: ANH, answer: 'updateSaleOrderRotation' })
  expect(await app.dispatch(wheel.updateSaleOrderRotation(won))).toMatchObject({ data: {} })
  expect(slots().updateSaleOrderRotationData).toMatchObject({ success: true, retryData: { retryTime: 0 } })
  // `exchanges` holds only what was answered. The request whose answer got lost is not sent again.
  expect(countSent()).toBe(0)
  expect((await app.dispatch(wheel.getSearchRandom())).data).toHaveLength(3)
})

test('without a connection the result is sent four times, and can be sent again later', async () => {
  const { won } = await spin()
  backend.network.isDown = true
  const { error } = await app.dispatch(wheel.updateSaleOrderRotation(won))
  expect(error && wheel.isWorthRetry(error)).toBe(true)
  expect(slots().updateSaleOrderRotationData).toMatchObject({ error: true, retryData: { retryTime: 4 } })

  backend.network.isDown = false
  expect(await app.dispatch(wheel.updateSaleOrderRotation(won))).toMatchObject({ data: {} })
  expect(countSent()).toBe(1)
})

test('a prize does not count as kept while the service answers nothing but nulls', async () => {
  const { won } = await spin()
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData: { isError: null } } } } }))
  expect((await app.dispatch(wheel.updateSaleOrderRotation(won))).data).toBeUndefined()
})

test('a turn has the same prize however often it is asked for', async () => {
  const prizes = [await spin(), await spin(), await spin()].map(({ won }) => won.discountOptionID)
  expect(new Set(prizes).size).toBe(1)
})

test('an order that knows nothing of the turn refuses its prize for good, and the turns are loaded again', async () => {
  const { won } = await spin()
  await backend.scenario('failed-turn', { phone: ANH })
  const { error } = await app.dispatch(wheel.updateSaleOrderRotation(won))
  expect(error).toMatchObject({ errorReason: 'Lỗi thêm/lấy thông tin vào session' })
  expect(error && wheel.isWorthRetry(error)).toBe(false)
  expect(slots().turnData.fetching).toBe(true)
})

test.each([
  ['without turns', { isError: false, listSearchRotationResponse: [] }, { data: [] }],
  ['without a list', { isError: null }, { data: [] }],
  ['with a refusal', { isError: true }, { error: { code: 1002 } }],
  ['with nothing', null, { error: { code: 1002 } }],
])('a failure is not shown as "no turns": an answer %s', async (_name, careResponseData, outcome) => {
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))
  expect(await app.dispatch(wheel.getSearchRandom())).toMatchObject(outcome)
})

test.each([
  ['ABSO123456789', 'ABSOxxxxx6789'],
  ['12345SO9876543210', '12345SOxxxxxx3210'],
  [' 123456789 ', '1xxxx6789'],
  ['SO12', 'SO12'],
  [undefined, ''],
])('the order %s is shown as "%s"', (id, shown) => {
  expect(convertSaleOrderIdDisplay(id)).toBe(shown)
})

test.each([
  ['0', '75000.0', '75.000₫'],
  ['1', '15', '-15%'],
  ['7', '15', ''],
])('a segment of type %s with %s says "%s"', (discountType, discountValue, name) => {
  const option = { discountOptionID: '1', randomDiscProgramID: 'VQ01', discountType, discountValue }
  expect(rewardOf(option).name).toBe(name)
})
