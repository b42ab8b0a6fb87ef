import type { VoucherResult } from './state/records'
import * as helpers from './tmsHelpers'
import * as rules from './tmsPaymentRules'

test.each([
  [
    { totalPayment: 100_000, pointOfUse: 150_000 },
    { due: 0, dueWithoutPoints: 100_000, paid: 150_000 },
  ],
  [
    { totalPayment: 1_000_000, pointOfUse: 150_000, giftVoucher: 50_000 },
    { due: 850_000, paid: 200_000 },
  ],
  [
    { totalAmount: 300_000, salePriceTotal: null },
    { due: 0, price: 300_000 },
  ],
  [{ totalAmount: 100_000, salePriceTotal: 150_000 }, { price: 0 }],
  [undefined, { due: 0, dueWithoutPoints: 0, paid: 0, price: 0 }],
])('of the totals %j the customer owes and has paid %j', (totals, expected) => {
  expect({
    due: rules.calculateDebtValue(totals, true),
    dueWithoutPoints: rules.calculateDebtValue(totals),
    paid: rules.calculatePaidValue(totals, true),
    price: rules.calculateTotalPaymentWithGiftVoucher(totals),
  }).toMatchObject(expected)
})

test('checks of prices, voucher ids and product ids, as the service sends them', () => {
  expect(['5', 0, -1, null, 0.5].filter(rules.isValidTMSPriceValue)).toEqual([0.5])
  expect([[{ giftVoucherIssueID: 0 }], [{}], []].map(rules.checkHasGiftVoucherIssueIDSelectedBefore)).toEqual(
    [true, false, false],
  )
  expect(rules.isTheSameTMSProductId(' 123 ', '123')).toBe(true)
})

const slots = (...hours: string[]) =>
  hours.map((hour) => ({ deliveryTime: hour, deliveryText: `${hour} giờ` }))
const tmsGetDeliveryTimeResponse = [
  { storeID: 1, deliveryTime: '2026-12-22T00:00:00', listDeliveryTimeValue: slots('8', '10') },
  { storeID: 2, deliveryTime: '2026-12-27T00:00:00', listDeliveryTimeValue: [] },
]
test('the first day and its first slot are chosen; without any, nothing is', () => {
  const times = { tmsGetDeliveryTimeResponse }
  const [tuesday, sunday] = tmsGetDeliveryTimeResponse
  expect(helpers.getDateDefault(times)).toBe(tuesday)
  expect([tuesday, sunday, undefined].map(helpers.getTimeDefault)).toEqual(['8', '', ''])
  expect(helpers.getSelectTimeText('10', tuesday.deliveryTime, times)).toBe('10 giờ')
  expect(helpers.getSelectTimeText('10', sunday.deliveryTime, times)).toBeUndefined()
  expect([tuesday.deliveryTime, sunday.deliveryTime, ''].map(helpers.getDayText)).toEqual([
    'Thứ 3 (22/12)',
    'Chủ nhật (27/12)',
    '',
  ])
  const heightFor = (day: string) => helpers.calculateDynamicallySnapPoint(times, 'time', day)
  expect([tuesday, sunday].map(({ deliveryTime }) => heightFor(deliveryTime))).toEqual([210, '25%'])
})

test.each([
  ['Ánh Ý', true],
  ['Ánh Ý'.normalize('NFD'), true],
  [' đỗ Văn An ', true],
  ['An 2', false],
  ["O'Neil", false],
  [' ', false],
])('the name %j is accepted: %s', (name, isAccepted) => {
  expect(helpers.isNameAccepted(name)).toBe(isAccepted)
})

test.each([
  ['0123456789', true],
  ['0123456789-001', true],
  ['012345678', false],
  ['0123456789001', false],
  ['0123456789-01', false],
  ['', false],
])('the tax code %j is accepted: %s', (code, isAccepted) => {
  expect(helpers.validateTax(code)).toBe(isAccepted)
})

const discount = { promotionID: 1, discountValue: 12.5, discountMoney: 50_000 }
test.each([
  [{ ...discount, isPercentDiscount: 1 }, 'Giảm 13%'],
  [{ ...discount, isPercentDiscount: 0 }, 'Giảm 50.000'],
  [{ ...discount, isPercentDiscount: 7 }, ''],
  [null, ''],
])('the promotion %j reads %j', (promotion, text) => {
  expect(helpers.getPromoText(promotion)).toBe(text)
})

const OTHER = 'Số điện thoại áp dụng không đúng với số điện thoại phát sinh phiếu mua hàng'
const WRONG_PIN = 'Mã pincode không chính xác, vui lòng nhập lại'
const answered = (isError: boolean, errorCode: number, imei?: string): VoucherResult => ({
  isError,
  errorCode,
  message: 'Lời của máy chủ',
  dataGiftVoucher: imei ? [{ imei }] : [],
})
test.each([
  ['another voucher than the one asked for', answered(false, 0, 'B'), 'A', '', true, OTHER],
  ['a wrong PIN', answered(true, 29), 'A', '1234', true, WRONG_PIN],
  ['the wish for a PIN', answered(true, 30), 'A', '1234', true, 'Lời của máy chủ'],
  ['a refusal', answered(true, 5), '', '', true, 'Lời của máy chủ'],
  ['the voucher', answered(false, 0, 'A'), 'A', '1234', false, 'Lời của máy chủ'],
  ['nothing', null, 'A', '', false, ''],
])('what the customer reads when the answer is %s', (_what, result, pending, pin, isRefused, message) => {
  expect(helpers.customResultWhenApplyPromotion(result, pending)).toBe(isRefused)
  expect(helpers.customMessageWhenApplyPromotion(result, pending, pin)).toBe(message)
})
