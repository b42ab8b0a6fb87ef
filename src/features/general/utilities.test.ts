import { getListFeature, getTitleFeature } from './utilities'

test.each([
  [0, 'Thanh toán hóa đơn', 3],
  ['1', 'Liên hệ hỗ trợ', 2],
  [2, 'Dịch vụ tiện ích', 1],
  [5, 'Thanh toán hóa đơn', 3],
  [undefined, 'Thanh toán hóa đơn', 3],
])('menu %p is "%s"', (type, title, count) => {
  expect([getTitleFeature(type), getListFeature(type).length]).toEqual([title, count])
})
