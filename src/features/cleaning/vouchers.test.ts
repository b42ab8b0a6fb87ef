import { discountLabel } from './vouchers'

test.each([
  [30_000, 0, '30K'],
  [12_500, 0, '12.5K'],
  [2_000_000, 0, '2M'],
  [1_500_000, 0, '1.5M'],
  [500, 0, ''],
  [0, 0, ''],
  [null, 0, ''],
  [20, 1, '20%'],
])('a voucher of %p, kind %p, says "%s"', (discountValue, isPercentDiscount, label) => {
  expect(discountLabel({ discountValue, isPercentDiscount })).toBe(label)
})
