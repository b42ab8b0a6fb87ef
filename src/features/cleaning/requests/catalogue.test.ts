import * as home from '@/features/home/requests/actionHome'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import type { SalePrice, ServiceChange } from '../catalogue'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

const price = (productID: string, svCategoryID: number, salePrice: number | null, rest = {}) =>
  ({
    productID,
    svCategoryID,
    svCategoryName: `Nhóm ${svCategoryID}`,
    productName: `Dịch vụ ${productID}`,
    shortProductName: '  ',
    salePrice,
    index: 10 - svCategoryID,
    quantity: 1,
    giftPromotionItem: null,
    ...rest,
  }) as SalePrice
const answer = (listSalePriceResponse: SalePrice[] | null) =>
  serve(() => ({
    body: {
      data: { getDataSalePriceVudiver: { careResponseData: { isError: false, listSalePriceResponse } } },
    },
  }))

const booking = () => app.state().homeReducer.cleanScheduleState
const schedule = () => booking().DataSchedule
const load = () => app.dispatch(home.GetDataCleanSheduleInitV2())
const press = (productPromoID: string, mainGroupID: number, type: ServiceChange['type'], checked = true) =>
  app.dispatch(home.changeItemCleanSchedule({ productPromoID, mainGroupID, type, checked }))
const chosen = () =>
  app.dispatch(home.getListCleanSelected()).map(({ productPromoID, isTotal }) => [productPromoID, isTotal])

test('groups stand in their order; what has no price or comes twice is not offered', async () => {
  answer([price('a', 1, 100), price('b', 2, 200), price('a', 1, 999), price('c', 2, 0), price('d', 3, null)])
  await load()
  const [{ data }] = schedule().dataCleanSchedule
  expect(
    data.map((group) => [group.mainGroupID, group.listProductPromo.map((item) => item.salePrice)]),
  ).toEqual([
    [3, []],
    [2, [200]],
    [1, [100]],
  ])
  expect(data[2].listProductPromo[0].productName).toBe('Dịch vụ a')
  expect(booking().promotionSelected).toHaveLength(5)
})

test('a choice adds up, outlives a reload, and loses what is no longer offered', async () => {
  answer([price('a', 1, 100), price('b', 1, 50), price('b', 2, 70)])
  await load()
  press('a', 1, 'CHANGE_CHECK')
  press('a', 1, 'CHANGE_NUMBER_ADD')
  press('a', 1, 'CHANGE_NUMBER_ADD')
  press('b', 2, 'CHANGE_CHECK')
  expect(schedule()).toMatchObject({ hadData: true, mountTotal: 370 })

  answer([price('a ', 1, 120), price('b', 1, 50)])
  await load()
  expect(chosen()).toEqual([['a ', 3]])
  expect(schedule().mountTotal).toBe(360)

  press('a ', 1, 'CHANGE_CHECK', false)
  expect(schedule()).toMatchObject({ hadData: false, mountTotal: 0 })
  press('a ', 1, 'CHANGE_CHECK')
  expect(chosen()).toEqual([['a ', 1]])
  app.dispatch(home.deleteAllItemCleanSchedule())
  expect(chosen()).toEqual([])
})

test('a failed load says so and keeps the choice for the next one; a new booking forgets it', async () => {
  answer([price('a', 1, 100)])
  await load()
  press('a', 1, 'CHANGE_CHECK')
  answer(null)
  const { error } = await load()
  expect(schedule()).toMatchObject({ errorCareProducts: true, descriptionError: error?.errorReason })
  answer([price('a', 1, 100)])
  await load()
  expect(schedule().mountTotal).toBe(100)
  app.dispatch(home.resetSetClean(true))
  expect(schedule()).toMatchObject({ fetchingData: true, hadData: false, mountTotal: 0 })
})

test('among promotions to choose from, the first is chosen; those of a fixed group all apply', async () => {
  const item = (promotionIndex: number) => ({ promotionIndex })
  const group = (isFixed: boolean | null, ...items: object[]) => ({ isFixed, promotionID: 1, items })
  const giftPromotionItem = [
    group(false, item(1), item(2)),
    group(true, item(3), item(4)),
    group(false, item(5)),
    group(null, item(6)),
  ]
  answer([price(' a ', 1, 100, { giftPromotionItem })])
  await load()
  const [{ productID, dataInputPromotionProducts: options }] = booking().promotionSelected
  expect(productID).toBe('a')
  expect(options.map(({ promotionIndex, isActive }) => isActive && promotionIndex)).toEqual([
    1,
    false,
    3,
    4,
    5,
  ])
})
