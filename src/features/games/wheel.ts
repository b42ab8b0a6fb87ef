/** Where the segments of a prize wheel lie, what stands on them, and where the wheel stops. */

export type WheelReward = {
  /** Both are the back-end's id of the segment. */
  id: string
  value: string
  name?: string
  discountValue?: number | string
}

/** The point on a circle around the origin that lies `percent` of a full turn clockwise from 3 o'clock. */
export function getXY(percent: number, radius: number): { x: number; y: number } {
  const angle = (2 * Math.PI * percent) / 100
  return { x: Math.cos(angle) * radius, y: Math.sin(angle) * radius }
}

/** The size of a label that has to fit into its segment. */
export function adjustSpinTextSize(segmentCount: number, label: string): number {
  const isLong = label.length > 10
  if (segmentCount <= 6) return isLong ? 16 : 18
  return isLong ? 13 : 16
}

const UNITS = [
  [1_000_000_000, 'B'],
  [1_000_000, ' Triệu'],
  [1000, 'k'],
] as const

/** "20k", "1.3k", "1 Triệu"; smaller amounts, and what is no number, as they stand. */
export function spinFormatMoney(amount: number | string): string {
  const [size, unit] = UNITS.find(([least]) => Number(amount) >= least) ?? []
  return size ? `${(Number(amount) / size).toFixed(1).replace(/\.0$/, '')}${unit}` : String(amount)
}

const ROUNDS = 4
/** The pointer never stops closer than this to the edge of a segment. In degrees. */
const EDGE = 5

/**
 * How far the wheel turns, in degrees, until the segment stands below the pointer. By `chance`, from 0 to 1, it stops a
 * little beside the middle of the segment. The higher `spread`, the closer it stays to the middle.
 */
export function turnTo(index: number, count: number, spread = 2, chance = Math.random()): number {
  const segment = 360 / Math.max(count, 1)
  const tenths = Math.round(chance * 10)
  const side = tenths % 2 ? -1 : 1
  const offset = (side * tenths * Math.max(segment - 2 * EDGE, 0)) / (10 * spread)
  return ROUNDS * 360 - index * segment - offset
}

/** The outline of a segment around the origin. An arc can't be a whole circle, so that is made of two. */
export function segmentPath(index: number, count: number, radius: number): string {
  if (count === 1)
    return `M${-radius} 0a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`
  const share = 100 / count
  const [from, to] = [getXY(index * share, radius), getXY((index + 1) * share, radius)]
  return `M${from.x} ${from.y}A${radius} ${radius} 0 0 1 ${to.x} ${to.y}L0 0z`
}
