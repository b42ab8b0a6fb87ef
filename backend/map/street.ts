import type { StreetKind } from './city'
import { between, distance, type Line, nearestShare, type Point, segmentsOf } from './plane'

export type Street = {
  name: string
  kind: StreetKind
  /** As it is drawn. */
  line: Line
  /** The line with a point at every place where another street meets it. */
  joints: Point[]
}

export const newStreet = (name: string, kind: StreetKind, line: Line): Street => ({
  name,
  kind,
  line,
  joints: [...line],
})

/** Each side of a street has a house every eight metres: odd numbers left, even ones right. */
export const HOUSE = 8
export const houseNumber = (metres: number, isLeft: boolean): number =>
  2 * Math.floor(metres / HOUSE) + (isLeft ? 1 : 2)

/** A house at a corner belongs to the larger street, unless it stands this much nearer to the other one. */
export const NEARER: Record<StreetKind, number> = { main: 0, street: 8, lane: 21 }

/** The point of a street that is next to `point`. */
export function nearestOn({ joints }: Street, point: Point) {
  let nearest = { gap: Number.POSITIVE_INFINITY, index: 0, foot: point, metres: 0 }
  let metres = 0
  for (const [index, segment] of segmentsOf(joints).entries()) {
    const foot = between(...segment, nearestShare(segment, point))
    const gap = distance(foot, point)
    if (gap < nearest.gap) nearest = { gap, index, foot, metres: metres + distance(segment[0], foot) }
    metres += distance(...segment)
  }
  return nearest
}

/** Makes a joint of the street where `point` lies on it, and gives that joint. */
export function joinAt(street: Street, point: Point): Point {
  const { index, foot } = nearestOn(street, point)
  const known = [street.joints[index], street.joints[index + 1]].find((joint) => distance(joint, foot) < 1)
  if (known) return known
  street.joints.splice(index + 1, 0, foot)
  return foot
}
