import { waitFor } from '@testing-library/react'
import { serve } from '@/testing/fakeServer'
import { type DemoApp, openDemoApp } from '@/testing/localBackend'
import * as preferences from './offerPreferences'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
beforeEach(async () => {
  ;({ app } = await openDemoApp())
})

const chosen = () => {
  const { selectedOfferProducts, selectedOfferTimes } = app.state().userReducer
  return [
    selectedOfferProducts?.map(({ productGroupID }) => productGroupID),
    selectedOfferTimes?.map(({ notificationTimeID }) => notificationTimeID),
  ]
}

test.each([
  ['with the choices alone', preferences.getSelectedOfferProducts],
  ['with the groups on offer', preferences.getOfferProductsV2],
])('choices that were loaded %s are replaced, not added to', async (_name, getProducts) => {
  await app.dispatch(getProducts())
  await app.dispatch(preferences.getSelectedOfferTimes())
  const [old] = app.state().userReducer.selectedOfferProducts ?? []
  app.dispatch(preferences.updateSelectedOfferProducts(old))
  app.dispatch(
    preferences.updateSelectedOfferProducts({ interestedProductID: 4, productGroupOthers: 'string' }),
  )
  app.dispatch(preferences.updateSelectedOfferTimes({ notificationTimeID: 1 }))
  expect(await app.dispatch(preferences.updateAllProductGroupCustomer())).toEqual({ data: true })
  expect(await app.dispatch(preferences.updateAllNotificationTimeCustomer())).toEqual({ data: true })

  await app.dispatch(preferences.getSelectedOfferProducts())
  await app.dispatch(preferences.getSelectedOfferTimes())
  expect(chosen()).toEqual([[4], [1, 3]])
})

test('when the old choices can not be removed, no new ones are added', async () => {
  await app.dispatch(preferences.getSelectedOfferTimes())
  const sent = serve(({ operation }) => ({
    body: { data: { [operation]: { careResponseData: { isError: true } } } },
  }))
  expect(await app.dispatch(preferences.updateAllNotificationTimeCustomer())).toMatchObject({
    error: { errorReason: 'Lỗi không xác định khi cập nhật thời gian khuyến mãi' },
  })
  expect(sent.map(({ operation }) => operation)).toEqual(['updateNotificationTimeCustomer'])
})

test('after a single change the app shows all that the server has', async () => {
  const place = { categoryID: 12_579, brandID: 0 }
  const lstNotificationTime = [{ notificationTimeID: 1 }]
  void app.dispatch(
    preferences.insertProductGroupCustomer([{ productGroupID: 4, productGroupOthers: 'string' }]),
  )
  void app.dispatch(preferences.insertNotificationTimeCustomer({ ...place, lstNotificationTime }))
  const both = [
    [1, 4],
    [1, 3],
  ]
  await waitFor(() => expect(chosen()).toEqual(both))
  const { selectedOfferProducts, selectedOfferTimes } = app.state().userReducer
  const { productGroupCustomerID } = selectedOfferProducts?.[0] ?? {}
  const notificationTimeCustomerID = selectedOfferTimes?.[0].notifiTimeCustomerID
  void app.dispatch(preferences.updateProductGroupCustomer([{ productGroupCustomerID }]))
  void app.dispatch(preferences.updateNotificationTimeCustomer([{ ...place, notificationTimeCustomerID }]))
  await waitFor(() => expect(chosen()).toEqual([[4], [3]]))
})

test('groups that are added right after each other all arrive', async () => {
  for (const productGroupID of [4, 5])
    void app.dispatch(
      preferences.insertProductGroupCustomer([{ productGroupID, productGroupOthers: 'string' }]),
    )
  await waitFor(() => expect(chosen()[0]).toEqual([1, 4, 5]))
})
