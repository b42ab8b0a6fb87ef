import { wards } from './city'
import { between, distance, leftOf, type Point, readLine, segmentsOf, shift } from './plane'
import { HOUSE, houseNumber, NEARER, nearestOn } from './street'
import { allStreets } from './streets'

export const CITY = 'TP. Hồ Chí Minh'

/** In metres, from the middle of a street to a door. */
const DOOR = 12
const FURTHEST = 250

const wardPoints = wards.flatMap(({ at, ...names }) => readLine(at).map((point) => ({ ...names, point })))

export function wardOf(point: Point): { ward: string; district: string } {
  const [{ ward, district }] = wardPoints
    .map((entry) => ({ ...entry, gap: distance(entry.point, point) }))
    .sort((one, other) => one.gap - other.gap)
  return { ward, district }
}

export type Address = { road: string; noHouse: string; ward: string; district: string; text: string }

/** The house next to a point; none in the river or outside the city. */
export function addressOf(point: Point): Address | undefined {
  const [nearest] = allStreets()
    .map((street) => ({ street, ...nearestOn(street, point) }))

    .sort((one, other) => one.gap + NEARER[one.street.kind] - (other.gap + NEARER[other.street.kind]))
  if (nearest.gap > FURTHEST) return undefined
  const { street, index, foot, metres } = nearest
  const left = leftOf(street.joints[index], street.joints[index + 1])
  const isLeft = (point[0] - foot[0]) * left[0] + (point[1] - foot[1]) * left[1] > 0
  const number = houseNumber(metres, isLeft)
  const [, house, road] = /^Hẻm (\S+) (.*)/.exec(street.name) ?? []
  const noHouse = house ? `${house}/${number}` : String(number)
  const names = wardOf(point)
  return {
    road: road ?? street.name,
    noHouse,
    ...names,
    text: `${noHouse} ${road ?? street.name}, ${names.ward}, ${names.district}, ${CITY}`,
  }
}

/** The door of "135 Nguyễn Trãi, Quận 1". */
export function pointOf(address: string): Point | undefined {
  const [, number, road] = /^(\d+)\S* ([^,]+)/.exec(address) ?? []
  const street = allStreets().find(({ name }) => name === road)
  if (!street) return undefined
  const isLeft = Number(number) % 2 === 1
  let metres = (Math.ceil(Number(number) / 2) - 0.5) * HOUSE
  for (const segment of segmentsOf(street.line)) {
    const length = distance(...segment)
    if (metres <= length)
      return shift(between(...segment, metres / length), leftOf(...segment), isLeft ? DOOR : -DOOR)
    metres -= length
  }
  return undefined
}
