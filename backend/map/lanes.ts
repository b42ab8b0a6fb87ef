import {
  between,
  crossing,
  distance,
  isInside,
  type Line,
  leftOf,
  nearestShare,
  type Point,
  type Segment,
  segmentsOf,
  shift,
} from './plane'
import { houseNumber, joinAt, newStreet, type Street } from './street'

/** In metres. */
const LONGEST = 230
const SHORTEST = 45
/** Lanes have a row of houses between them. */
const APART = 26
const SPACES = { least: 38, more: 42 }
/**
 * In metres from the middle of the city: how far out streets have lanes, and how far out lanes have lanes of their own.
 */
const REACHES = [3000, 1900]

/** What a lane can meet: a street, or the edge of a park or of the water. */
type Thing = { segment: Segment; street?: Street; middle: Point; half: number }

const thingOf = (segment: Segment, street?: Street): Thing => ({
  segment,
  street,
  middle: between(...segment, 0.5),
  half: distance(...segment) / 2,
})

/** Gives the same numbers at each start, so that addresses don't change. */
function dice(): () => number {
  let state = 7
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}

function firstOn(way: Segment, things: Thing[]): { share: number; street?: Street } {
  let first: { share: number; street?: Street } = { share: 1 }
  for (const { street, segment } of things) {
    const share = crossing(way, segment)?.[0]
    if (share !== undefined && share < first.share) first = { share, street }
  }
  return first
}

const isCrowded = (point: Point, things: Thing[], met?: Street): boolean =>
  things.some(
    ({ street, segment }) =>
      street && street !== met && distance(between(...segment, nearestShare(segment, point)), point) < APART,
  )

/** "Hẻm 12 Nguyễn Trãi"; a lane that goes off there is "Hẻm 12/5 Nguyễn Trãi". */
const nameOf = (street: string, house: number): string =>
  /^Hẻm \S+ /.test(street) ? street.replace(/^Hẻm \S+/, `$&/${house}`) : `Hẻm ${house} ${street}`

/**
 * Fills the blocks between streets. Lanes go off at both sides, and again from these lanes, until they meet another
 * street or end between the houses. None begins or ends in an area that is closed to them.
 */
export function makeLanes(streets: Street[], closed: Line[], center: Point): Street[] {
  const roll = dice()
  const things: Thing[] = [
    ...streets.flatMap((street) => segmentsOf(street.line).map((segment) => thingOf(segment, street))),
    ...closed.flatMap((area) => segmentsOf([...area, area[0]]).map((segment) => thingOf(segment))),
  ]

  function lanesOf(street: Street, furthest: number): Street[] {
    const lanes: Street[] = []
    let metres = 0
    for (const segment of segmentsOf(street.line)) {
      const length = distance(...segment)
      const nearest = between(...segment, nearestShare(segment, center))
      if (distance(nearest, center) > furthest) {
        metres += length
        continue
      }
      const { middle: here, half } = thingOf(segment)
      const near = things.filter(
        (thing) => thing.street !== street && distance(thing.middle, here) < thing.half + half + LONGEST,
      )
      for (let at = 25 + roll() * 30; at < length - 20; at += SPACES.least + roll() * SPACES.more) {
        const isLeft = roll() < 0.5
        const start = between(...segment, at / length)
        if (distance(start, center) > furthest) continue
        const end = shift(start, leftOf(...segment), isLeft ? LONGEST : -LONGEST)
        const { share, street: met } = firstOn([start, end], near)
        const isThrough = met !== undefined && roll() < 0.85
        const reach = share * (isThrough ? 1 : 0.4 + roll() * 0.2)
        const middle = between(start, end, reach / 2)
        if (reach * LONGEST < SHORTEST || isCrowded(middle, near, met)) continue
        if (closed.some((area) => isInside(area, middle))) continue

        const last = between(start, end, reach)
        const line = [joinAt(street, start), isThrough ? joinAt(met, last) : last]
        const lane = newStreet(nameOf(street.name, houseNumber(metres + at, isLeft)), 'lane', line)
        const thing = thingOf([line[0], line[1]], lane)
        lanes.push(lane)
        things.push(thing)
        near.push(thing)
      }
      metres += length
    }
    return lanes
  }

  const lanes = streets.flatMap((street) => lanesOf(street, REACHES[0]))
  return [...lanes, ...lanes.flatMap((lane) => lanesOf(lane, REACHES[1]))]
}
