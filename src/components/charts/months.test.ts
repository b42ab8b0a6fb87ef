import { barsOf, lastSixMonths, ticksOf, unitOf } from './months'

test.each([
  [1000, '', 1],
  [1001, 'nghìn', 1000],
  [999_999, 'nghìn', 1000],
  [2_500_000, 'triệu', 1_000_000],
  [1_000_000_000, 'tỷ', 1_000_000_000],
])('%d points are counted in "%s"', (points, word, divisor) => {
  expect(unitOf(points)).toEqual({ word, divisor })
})

test.each([
  ['2026-03-10', [10, 11, 12, 1, 2, 3]],
  ['2026-08-31', [3, 4, 5, 6, 7, 8]],
  ['2026-12-01', [7, 8, 9, 10, 11, 12]],
])('the chart of %s ends with the month itself', (day, months) => {
  expect(lastSixMonths(new Date(`${day}T05:00:00`))).toEqual(months)
})

test.each([
  [168, [0, 50, 100, 150]],
  [10_000, [0, 5000, 10_000]],
  [1.2012, [0, 0.5, 1]],
  [0.72, [0, 0.2, 0.4, 0.6]],
])('a chart up to %d has lines at %j', (top, lines) => {
  expect(ticksOf(top)).toEqual(lines)
})

test('a month above the top is cut there, and is empty without a balance', () => {
  const points = [{ month: 3, earnedPoint: 2500, usedPoint: 400 }]
  const chart = { divisor: 1000, top: 1, now: new Date('2026-03-10T05:00:00') }
  const lastMonth = (hasBalance: boolean) => barsOf(points, { ...chart, hasBalance }).at(-1)
  expect(lastMonth(true)).toEqual({ month: '03', earned: 1, used: 0.4 })
  expect(lastMonth(false)).toEqual({ month: '03', earned: 0, used: 0.4 })
})
