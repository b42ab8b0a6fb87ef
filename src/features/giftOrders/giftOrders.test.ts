import { reachability } from '@/platform/reachability'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { toGiftOrderRequest } from './order'
import { addTranstionReward } from './requests/giftOrders'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const order = toGiftOrderRequest({
  gift: { rewardProgramId: 903, rewardUnitId: 1, attributes: { productCode: '202602' } },
  customer: {},
  note: '',
  time: null,
  address: {},
})

test.each([
  [{ status: '4' }, undefined],
  [{ isError: false }, undefined],
  // The status decides. Beside it, `isError` doesn't count.
  [{ status: '4', isError: true }, undefined],
  [{ status: '2', messageDetail: 'Quà đã hết.' }, 'Quà đã hết.'],
  [{ status: '2', messageDetail: null }, 'Có lỗi xảy ra, vui lòng thử lại'],
  [{ isError: true, messageDetail: 'Quà đã hết.' }, 'Quà đã hết.'],
])('an order that is answered with %j', async (careResponseData, reason) => {
  const app = openTestApp()
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))
  const { data, error } = await app.dispatch(addTranstionReward(order))
  expect([data, error?.errorReason]).toEqual([reason ? undefined : order, reason])
})

test('an order without an answer is found, also when the gifts were not counted before', async () => {
  const app = openTestApp()
  let redeemValue = 0
  serve(({ operation }) => {
    if (operation === 'createSaleOrderAndAddRewardTransaction') {
      redeemValue += 1
      return new Error('Network request failed')
    }
    const rewardUnits = [{ key: { rewardProgramID: null }, value: { redeemValue, totalValue: 1 } }]
    const careResponseData = { listRewardProgramLimitResponse: [{ rewardUnits }] }
    return { body: { data: { [operation]: { careResponseData } } } }
  })
  expect(await app.dispatch(addTranstionReward(order))).toEqual({ data: order })
})

test('offline nothing is sent', async () => {
  const app = openTestApp()
  const sent = serve(() => ({ body: {} }))
  jest.spyOn(reachability, 'fetch').mockResolvedValue({
    isConnected: false,
    isInternetReachable: false,
    type: 'none',
  } as never)
  const { error } = await app.dispatch(addTranstionReward(order))
  expect(error).toMatchObject({ code: 1408, errorReason: 'Vui lòng kiểm tra lại đường truyền mạng.' })
  expect(sent).toEqual([])
})
