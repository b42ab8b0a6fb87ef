import { restIn } from '@/components/gifts/BubbleDragDrop'
import { settle } from '@/platform/draggable/settle'
import { hasReceived, invitationOf, orderOf } from './choice'
import type { RewardProgramLimit } from './state/rewardProgramReducer'
import { canClaim, deadlineOf, quotaNote, stockOf } from './stock'

/** [total, taken] of the programme and of the customer. */
const limits = (all?: [number, number], own?: [number, number]) => {
  const unit = (rewardProgramID: number | null, amount?: [number, number]) =>
    amount
      ? [
          {
            rewardUnitId: 1,
            key: { rewardProgramID },
            value: { totalValue: amount[0], redeemValue: amount[1] },
          },
        ]
      : []
  return [
    { rewardProgramId: 1, reason: '', reasonCode: '', rewardUnits: [...unit(1, all), ...unit(null, own)] },
  ]
}

test.each([
  [30, 21, 9, true],
  [30, 20, 10, false],
  [10, 6, 4, true],
  [10, 5, 5, false],
])('of %i gifts %i are taken', (total, taken, left, isLow) =>
  expect(stockOf(limits([total, taken]))).toEqual({ total, left, isLow }),
)

test.each([
  [[2, 2], '*Lưu ý: Bạn đã nhận tối đa 2 quà.'],
  [[2, 3], '*Lưu ý: Bạn đã nhận tối đa 3 quà.'],
  [[3, 1], '*Lưu ý: Bạn đã nhận quà 1/3 lần.'],
  [undefined, undefined],
] as const)('what the customer has had: %j', (own, note) =>
  expect(quotaNote(limits([30, 3], own && [...own]))).toBe(note),
)

test.each<[string, RewardProgramLimit[] | undefined, boolean]>([
  ['both have something left', limits([30, 3], [3, 1]), true],
  ['the customer has had all', limits([30, 3], [3, 3]), false],
  ['the stock is empty', limits([30, 30], [3, 1]), false],
  ['the quota is missing', limits([30, 3]), false],
  ['nothing is known', undefined, false],
])('a voucher can be claimed only while stock and quota last: %s', (_, known, can) =>
  expect(canClaim(known)).toBe(can),
)

test.each([
  [new Date(2025, 4, 31, 23, 59), '31/05/2025'],
  [new Date(2025, 5, 1), '00:00 - Chủ nhật, 01/06/2025'],
])('the deadline %s', (date, text) => expect(deadlineOf(String(date.getTime()))).toBe(text))
test('a programme without a deadline shows none', () => expect(deadlineOf(undefined)).toBeUndefined())

test.each([
  [122, 300, 0, 300],
  [123, 300, 221, 300],
  [0, 5, 0, 32],
  [0, 700, 0, 620],
])('a bubble that is released at %i, %i goes to %i, %i', (x, y, toX, toY) =>
  expect(settle({ x, y }, restIn({ width: 375, height: 812 }, 130))).toEqual({ x: toX, y: toY }),
)

const customer = { gender: 0, fullName: 'Nguyễn Thảo $& Vy' }
test.each([
  ['{customer.gender} {customer.firstname}, {customer.gender}', customer, 'Chị Vy, {customer.gender}'],
  ['Chào {customer.customername}', customer, 'Chào Nguyễn Thảo $& Vy'],
  ['{customer.gender}{customer.firstname}', { gender: -1, fullName: '' }, 'Bạn'],
  ['', customer, ''],
  [undefined, customer, 'Vui lòng chọn 1 trong 6 món quà'],
  ['Chào {customer.customername}', { gender: 1 }, 'Vui lòng chọn 1 trong 6 món quà'],
])('the invitation %j for %j', (text, to, line) =>
  expect(invitationOf(text, to as typeof customer)).toBe(line),
)

test('the order names the gift and its programme, the latter also as text', () => {
  const unit = { rewardProgramId: 1, rewardUnitId: 7, listAttribute: { productCode: 'P7' } }
  expect(orderOf(unit as never, 123)).toMatchObject({
    rewardUnitId: 7,
    rewardProgramId: 123,
    actions: [{ rewardUnitId: 7 }],
    attributes: { rewardProgramId: '123', productCode: 'P7', unitType: null },
  })
})

test.each([
  [3, true],
  [2, false],
])('of three gifts the customer has had %i', (had, isAll) =>
  expect(hasReceived(limits(undefined, [3, had]))).toBe(isAll),
)
