/** Metres east and north of a corner south-west of the city. Within a city the earth is flat enough. */
export type Point = readonly [x: number, y: number]
export type Line = readonly Point[]
/** Longitude and latitude, as maps and services have them. */
export type Place = [longitude: number, latitude: number]

const CORNER = [106.6, 10.7]
const METRES = [109_360, 110_600]

export const toPlace = ([x, y]: Point): Place => [
  Number((CORNER[0] + x / METRES[0]).toFixed(5)),
  Number((CORNER[1] + y / METRES[1]).toFixed(5)),
]
export const toPoint = ([longitude, latitude]: readonly number[]): Point => [
  (longitude - CORNER[0]) * METRES[0],
  (latitude - CORNER[1]) * METRES[1],
]

/** "927,712 910,698": ten thousandths of a degree from the corner. */
export const readLine = (text: string): Line =>
  text.split(' ').map((pair) => {
    const [east, north] = pair.split(',').map(Number)
    return [(east / 10_000) * METRES[0], (north / 10_000) * METRES[1]]
  })

export const distance = (a: Point, b: Point): number => Math.sqrt((a[0] - b[0]) ** 2 + (a[1] - b[1]) ** 2)

export const between = ([ax, ay]: Point, [bx, by]: Point, share: number): Point => [
  ax + (bx - ax) * share,
  ay + (by - ay) * share,
]

/** One step to the left of the way from `a` to `b`, one metre long. */
export function leftOf(a: Point, b: Point): Point {
  const length = distance(a, b) || 1
  return [(a[1] - b[1]) / length, (b[0] - a[0]) / length]
}

export const shift = ([x, y]: Point, [dx, dy]: Point, by: number): Point => [x + dx * by, y + dy * by]

export type Segment = readonly [Point, Point]
export const segmentsOf = (line: Line): Segment[] =>
  line.slice(1).map((point, index) => [line[index], point] as const)

/** How far along the segment, from 0 to 1, the point next to `point` lies. */
export function nearestShare(segment: Segment, point: Point): number {
  const a = segment[0]
  const dx = segment[1][0] - a[0]
  const dy = segment[1][1] - a[1]
  const share = ((point[0] - a[0]) * dx + (point[1] - a[1]) * dy) / (dx * dx + dy * dy || 1)
  return Math.min(1, Math.max(0, share))
}

/** How far along both segments they cross, if they do. */
export function crossing(one: Segment, other: Segment): [number, number] | undefined {
  const a = one[0]
  const c = other[0]
  const rx = one[1][0] - a[0]
  const ry = one[1][1] - a[1]
  const sx = other[1][0] - c[0]
  const sy = other[1][1] - c[1]
  const slant = rx * sy - ry * sx
  if (slant === 0) return undefined
  const along = ((c[0] - a[0]) * sy - (c[1] - a[1]) * sx) / slant
  const across = ((c[0] - a[0]) * ry - (c[1] - a[1]) * rx) / slant
  return along >= 0 && along <= 1 && across >= 0 && across <= 1 ? [along, across] : undefined
}

/** The same line, `by` metres further left. */
export const beside = (line: Line, by: number): Line =>
  line.map((point, index) => {
    const before = line[index - 1] ?? point
    const after = line[index + 1] ?? point
    return shift(point, leftOf(before, after), by)
  })

/** Rounds the corners of a line drawn by hand: each turn is cut twice. */
export const smooth = (line: Line, times = 2): Line =>
  times === 0
    ? line
    : smooth(
        [
          line[0],
          ...segmentsOf(line).flatMap(([a, b]) => [between(a, b, 0.25), between(a, b, 0.75)]),
          line[line.length - 1],
        ],
        times - 1,
      )

export const isInside = (outline: Line, [x, y]: Point): boolean =>
  segmentsOf([...outline, outline[0]]).filter(
    ([a, b]) => a[1] > y !== b[1] > y && x < a[0] + ((y - a[1]) / (b[1] - a[1])) * (b[0] - a[0]),
  ).length %
    2 ===
  1
