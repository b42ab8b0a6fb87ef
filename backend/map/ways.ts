import type { StreetKind } from './city'
import { between, distance, type Line, nearestShare, type Point, type Segment, segmentsOf } from './plane'
import { NEARER } from './street'
import { allStreets } from './streets'

/** In kilometres an hour, by kind of street. A kind without a speed can't be used. */
const SPEEDS: Record<string, Partial<Record<StreetKind, number>>> = {
  'driving-car': { main: 30, street: 22 },
  'driving-motorcycle': { main: 28, street: 24, lane: 12 },
  'foot-walking': { main: 4.6, street: 4.6, lane: 4.6 },
}

/** In metres. From a place that is further than this from every street there is no way. */
const FURTHEST = 400

type Edge = { to: string; seconds: number }
type Net = {
  points: Map<string, Point>
  edges: Map<string, Edge[]>
  segments: { segment: Segment; kind: StreetKind }[]
}

const keyOf = ([x, y]: Point): string => `${x.toFixed(1)} ${y.toFixed(1)}`
const secondsFor = (metres: number, speed: number): number => metres / (speed / 3.6)

function weave(profile: string): Net {
  const speeds = SPEEDS[profile] ?? {}
  const net: Net = { points: new Map(), edges: new Map(), segments: [] }
  for (const { kind, joints } of allStreets()) {
    const speed = speeds[kind]
    if (!speed) continue
    for (const segment of segmentsOf(joints)) {
      const [from, to] = segment.map(keyOf)
      const seconds = secondsFor(distance(...segment), speed)
      net.segments.push({ segment, kind })
      for (const [index, key] of [from, to].entries()) {
        net.points.set(key, segment[index])
        const edges = net.edges.get(key) ?? []
        edges.push({ to: index ? from : to, seconds })
        net.edges.set(key, edges)
      }
    }
  }
  return net
}

const nets = new Map<string, Net>()
function netFor(profile: string): Net {
  const net = nets.get(profile) ?? weave(profile)
  nets.set(profile, net)
  return net
}

/** The spot on a street that is next to `point`, and the joints on both sides of it. */
function enter({ segments }: Net, point: Point) {
  let nearest: { gap: number; foot: Point; segment?: Segment } = { gap: FURTHEST, foot: point }
  for (const { segment, kind } of segments) {
    const foot = between(...segment, nearestShare(segment, point))
    const gap = distance(foot, point) + NEARER[kind]
    if (gap < nearest.gap) nearest = { gap, foot, segment }
  }
  return nearest
}

export type Way = { line: Line; metres: number; seconds: number }

/** The fastest way along the streets. */
export function findWay(from: Point, to: Point, profile: string): Way | undefined {
  const net = netFor(profile)
  const [start, end] = [enter(net, from), enter(net, to)]
  if (!start.segment || !end.segment) return undefined
  const speed = SPEEDS[profile]?.street ?? 1

  const best = new Map<string, { seconds: number; before?: string }>()
  let waiting: string[] = []
  for (const joint of start.segment) {
    best.set(keyOf(joint), { seconds: secondsFor(distance(start.foot, joint), speed) })
    waiting.push(keyOf(joint))
  }
  // In rounds, until no joint can be reached any sooner.
  while (waiting.length > 0) {
    const next = new Set<string>()
    for (const key of waiting) {
      const here = best.get(key)?.seconds ?? 0
      for (const { to: other, seconds } of net.edges.get(key) ?? []) {
        if (here + seconds >= (best.get(other)?.seconds ?? Number.POSITIVE_INFINITY)) continue
        best.set(other, { seconds: here + seconds, before: key })
        next.add(other)
      }
    }
    waiting = [...next]
  }

  const goals = end.segment.flatMap((joint) => {
    const reached = best.get(keyOf(joint))
    return reached ? [{ joint, seconds: reached.seconds + secondsFor(distance(joint, end.foot), speed) }] : []
  })
  const [goal] = goals.sort((one, other) => one.seconds - other.seconds)
  if (!goal) return undefined

  const line = [end.foot]
  if (start.segment !== end.segment)
    for (let key: string | undefined = keyOf(goal.joint); key; key = best.get(key)?.before)
      line.unshift(net.points.get(key) ?? goal.joint)
  line.unshift(start.foot)
  const metres = segmentsOf(line).reduce((sum, segment) => sum + distance(...segment), 0)
  return { line, metres, seconds: start.segment === end.segment ? secondsFor(metres, speed) : goal.seconds }
}
