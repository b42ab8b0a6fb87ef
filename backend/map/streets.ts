import { buildings, CENTER, parks, type StreetKind, streets, waters } from './city'
import { makeLanes } from './lanes'
import { beside, between, crossing, distance, type Line, readLine, segmentsOf, smooth } from './plane'
import { joinAt, nearestOn, newStreet, type Street } from './street'

/** From the water to the middle of the street beside it, in metres. */
const QUAY = 14

export const shores = waters.map(({ path, width }) => {
  const middle = smooth(readLine(path))
  return [...beside(middle, width / 2), ...[...beside(middle, -width / 2)].reverse()]
})

export const parkAreas = Object.entries(parks).map(([name, outline]) => ({
  name,
  outline: readLine(outline),
}))

/** The streets between river and cathedral run this way, and the buildings with them. */
const TURN = (-41 * Math.PI) / 180

export const buildingAreas = Object.values(buildings).map(({ at, size: [length, breadth] }): Line => {
  const [[x, y]] = readLine(at)
  const [cos, sin] = [Math.cos(TURN), Math.sin(TURN)]
  return [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ].map(([along, across]) => {
    const [dx, dy] = [(along * length) / 2, (across * breadth) / 2]
    return [x + dx * cos - dy * sin, y + dx * sin + dy * cos]
  })
})

function joinCrossings(all: Street[]): void {
  for (const [index, one] of all.entries())
    for (const other of all.slice(index + 1))
      for (const a of segmentsOf(one.line))
        for (const b of segmentsOf(other.line)) {
          const found = crossing(a, b)
          if (!found) continue
          const joint = joinAt(one, between(...a, found[0]))
          other.joints[other.joints.indexOf(joinAt(other, joint))] = joint
        }
}

/** An end this near to another street, in metres, was meant to meet it. */
const NEAR_END = 45

function joinEnds(all: Street[]): void {
  for (const street of all)
    for (const isLast of [false, true]) {
      const { joints, line } = street
      const end = joints[isLast ? joints.length - 1 : 0]
      const next = joints[isLast ? joints.length - 2 : 1]
      if (!line.includes(next) && distance(end, next) < NEAR_END) {
        // The end reaches a little beyond the street that it meets, and is cut off there.
        joints.splice(isLast ? -1 : 0, 1)
        street.line = isLast ? [...line.slice(0, -1), next] : [next, ...line.slice(1)]
        continue
      }
      const [nearest] = all
        .filter((other) => other !== street)
        .map((other) => ({ other, ...nearestOn(other, end) }))
        .sort((one, other) => one.gap - other.gap)
      if (nearest.gap < 1 || nearest.gap > NEAR_END) continue
      const joint = joinAt(nearest.other, nearest.foot)
      joints.splice(isLast ? joints.length : 0, 0, joint)
      street.line = isLast ? [...line, joint] : [joint, ...line]
    }
}

function layOut(): Street[] {
  const drawn = Object.entries(streets).flatMap(([kind, table]) =>
    Object.entries(table).map(([name, line]) => newStreet(name, kind as StreetKind, readLine(line))),
  )
  const quays = waters.flatMap(({ path, width, quays: names = [] }) =>
    names.map((name, index) =>
      newStreet(name, 'street', beside(smooth(readLine(path), 1), (index ? -1 : 1) * (width / 2 + QUAY))),
    ),
  )
  const all = [...drawn, ...quays]
  joinCrossings(all)
  joinEnds(all)
  const closed = [...shores, ...buildingAreas, ...parkAreas.map(({ outline }) => outline)]
  return [...all, ...makeLanes(all, closed, readLine(CENTER)[0])]
}

let laidOut: Street[] | undefined
/** Laid out when somebody first asks, since that takes a moment. */
export const allStreets = (): Street[] => {
  laidOut ??= layOut()
  return laidOut
}
