/** What the charts of points by month have in common. */

const UNITS = [
  { from: 1_000_000_000, word: 'tỷ' },
  { from: 1_000_000, word: 'triệu' },
  { from: 1001, word: 'nghìn', divisor: 1000 },
]

/** The word for large amounts, and what they are divided by to go with it. */
export function unitOf(points: number): { word: string; divisor: number } {
  const unit = UNITS.find(({ from }) => points >= from)
  return unit ? { word: unit.word, divisor: unit.divisor ?? unit.from } : { word: '', divisor: 1 }
}

/** Round values from 0 up to `top`, for the lines across a chart. */
export function ticksOf(top: number): number[] {
  const power = 10 ** Math.floor(Math.log10(top / 4))
  const step = power * ([1, 2, 5].find((part) => part * power >= top / 4) ?? 10)
  return Array.from({ length: Math.floor(top / step) + 1 }, (_, line) => Number((line * step).toPrecision(6)))
}

export type MonthOfPoints = { month: number; earnedPoint: number; usedPoint: number }
export type MonthBar = { month: string; earned: number; used: number }

/** The current month and the five before it, as numbers from 1 to 12. */
export const lastSixMonths = (now = new Date()): number[] =>
  Array.from({ length: 6 }, (_, index) => ((now.getMonth() + 7 + index) % 12) + 1)

/** Two bars a month. What reaches the top of the axis is drawn up to it, or not at all without a balance. */
export function barsOf(
  points: readonly MonthOfPoints[],
  { divisor, top, hasBalance, now }: { divisor: number; top: number; hasBalance: boolean; now?: Date },
): MonthBar[] {
  const height = (amount = 0) => {
    const value = amount / divisor
    if (value < top) return value
    return hasBalance ? top : 0
  }
  return lastSixMonths(now).map((month) => {
    const found = points.find((entry) => entry.month === month)
    return {
      month: String(month).padStart(2, '0'),
      earned: height(found?.earnedPoint),
      used: height(found?.usedPoint),
    }
  })
}
