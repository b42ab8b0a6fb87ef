import { isCancelledOrder, statusOfItem, statusOfOrder, statusOfVisit } from './status'

const flags = (isFullReturnQuantity: unknown, isCancel: unknown, isDeleted: unknown, isDelivery: unknown) =>
  ({ isFullReturnQuantity, isCancel, isDeleted, isDelivery }) as Parameters<typeof statusOfOrder>[0]
const none = undefined

test.each([
  [flags(0, 0, 0, 0), 'Đang giao hàng'],
  [flags(0, 0, 1, 0), 'Huỷ giao hàng'],
  [flags(0, 0, 0, 1), 'Giao thành công'],
  [flags(1, 0, 0, 1), 'Đã nhập trả'],
  [flags(0, 1, 0, 0), none],
  [flags(0, 0, 0, true), none],
  [flags(none, none, none, true), 'Giao thành công'],
  [flags(none, none, 'true', 0), 'Huỷ giao hàng'],
  [flags(none, none, 0, 0), 'Đang giao hàng'],
  [{}, none],
  [{ statusID: 10, statusName: 'Huỷ' }, 'Huỷ giao hàng'],
  [{ statusID: 10, statusName: 'Huỷ', partnerID: 19 }, 'Huỷ dịch vụ'],
  [{ statusID: 10, statusName: '' }, none],
  [{ ...flags(0, 0, 0, 0), statusID: 10, statusName: 'Huỷ' }, 'Huỷ giao hàng'],
])('the detail of %j says %s', (order, title) => {
  expect(statusOfOrder(order)?.title).toBe(title)
})

test.each([
  [{ isDeleted: 'true' }, true],
  [{ isDeleted: 0, statusID: 4 }, false],
  [{ isDeleted: 0, statusID: 10 }, true],
  [{}, false],
])('%j is cancelled: %s', (order, isCancelled) => {
  expect(isCancelledOrder(order)).toBe(isCancelled)
})

test.each([
  [{}, 'Đang giao hàng'],
  [{ brandId: 12 }, 'Đang đến'],
  [{ brandId: '12', ...flags(0, 0, 1, 0) }, 'Huỷ dịch vụ'],
  [{ brandId: 12, ...flags(1, 0, 0, 1) }, none],
])('the list says of %j: %s', (order, title) => {
  expect(statusOfItem(order)?.title).toBe(title)
})

test('the status of a visit has the words of its service, and a colour of its own when the visit is cancelled', () => {
  const visit = { shipmentOrderStatusGroupName: 'Đã huỷ', shipmentOrderStatusGroupID: 6 }
  const going = statusOfVisit({ ...visit, shipmentOrderStatusGroupID: 2 })
  expect(statusOfVisit(visit)).toMatchObject({ title: 'Đã huỷ' })
  expect(statusOfVisit(visit)?.colorText).not.toBe(going?.colorText)
})
