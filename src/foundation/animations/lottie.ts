/** Writes Lottie documents: just the parts of the format that the app's own animations use. */

type Value = number | number[]
type Property = { a: 0; k: Value } | { a: 1; k: object[] }
type Animated = Value | Property
type Item = { ty: string; [field: string]: unknown }

type Transform = {
  at?: Animated
  turn?: Animated
  /** Per cent. */
  scale?: Animated
  /** Per cent. */
  opacity?: Animated
}

export type Layer = { ind: number; ip: number; op: number; [field: string]: unknown }

export type Animation = {
  v: string
  fr: number
  ip: number
  op: number
  w: number
  h: number
  nm: string
  ddd: 0
  assets: object[]
  layers: Layer[]
  markers: []
  /** An SVG document. Browsers show it until the animation player has loaded. */
  still?: string
}

const list = (value: Value) => (Array.isArray(value) ? value : [value])

const isProperty = (value: Animated): value is Property => typeof value === 'object' && !Array.isArray(value)
const property = (value: Animated): Property => (isProperty(value) ? value : { a: 0, k: value })

/** A value that changes: pairs of a frame and the value at that frame. */
function keyframes(steps: Array<[frame: number, value: Value]>, ease: object): Property {
  return { a: 1, k: steps.map(([t, value]) => ({ t, s: list(value), ...ease })) }
}

export const smooth = (...steps: Array<[frame: number, value: Value]>) =>
  keyframes(steps, { o: { x: [0.4], y: [0] }, i: { x: [0.4], y: [1] } })
export const steady = (...steps: Array<[frame: number, value: Value]>) =>
  keyframes(steps, { o: { x: [0], y: [0] }, i: { x: [1], y: [1] } })

function colour(hex: string): Property {
  const parts = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16) / 255)
  return { a: 0, k: [...parts, 1] }
}

export const circle = (diameter: number, at = [0, 0]): Item => ({
  ty: 'el',
  s: property([diameter, diameter]),
  p: property(at),
})

export const box = (width: number, height: number, radius = 0, at: Animated = [0, 0]): Item => ({
  ty: 'rc',
  s: property([width, height]),
  p: property(at),
  r: property(radius),
})

/** A line through the points. */
export const line = (...points: number[][]): Item => {
  // Two separate lists, since the browser's player changes them.
  const straight = () => points.map(() => [0, 0])
  return { ty: 'sh', ks: { a: 0, k: { v: points, i: straight(), o: straight(), c: false } } }
}

export const fill = (hex: string): Item => ({ ty: 'fl', c: colour(hex), o: property(100), r: 1 })

export const stroke = (hex: string, width: number): Item => ({
  ty: 'st',
  c: colour(hex),
  o: property(100),
  w: property(width),
  lc: 2,
  lj: 2,
})

/** Draws the part of the lines between two points of their length, in per cent. */
export const trim = (from: Animated, to: Animated): Item => ({
  ty: 'tm',
  s: property(from),
  e: property(to),
  o: property(0),
  m: 1,
})

const transform = ({ at = [0, 0], turn = 0, scale = [100, 100], opacity = 100 }: Transform) => ({
  p: property(at),
  a: property([0, 0]),
  s: property(scale),
  r: property(turn),
  o: property(opacity),
})

export const group = (items: Item[], how: Transform = {}): Item => ({
  ty: 'gr',
  it: [...items, { ty: 'tr', ...transform(how) }],
})

type Span = { from?: number; to: number }

export const shapes = (
  ind: number,
  { from = 0, to }: Span,
  items: Item[],
  how: Transform & { parent?: number } = {},
): Layer => ({
  ddd: 0,
  ind,
  ty: 4,
  sr: 1,
  ks: transform(how),
  ao: 0,
  shapes: [group(items)],
  ip: from,
  op: to,
  st: 0,
  bm: 0,
  ...(how.parent === undefined ? {} : { parent: how.parent }),
})

/** Plays layers that stand in `assets`, centred. */
export const composition = (ind: number, refId: string, { from = 0, to }: Span, [w, h]: number[]): Layer => ({
  ddd: 0,
  ind,
  ty: 0,
  refId,
  sr: 1,
  ks: transform({}),
  ao: 0,
  w,
  h,
  ip: from,
  op: to,
  st: 0,
  bm: 0,
})

type Frame = {
  v?: string
  nm?: string
  fr?: number
  from?: number
  to: number
  size: [width: number, height: number]
  assets?: Array<{ id: string; layers: Layer[] }>
}

export function animation(
  { v = '5.5.7', nm = 'Comp 1', fr = 60, from = 0, to, size: [w, h], assets = [] }: Frame,
  layers: Layer[],
): Animation {
  return { v, fr, ip: from, op: to, w, h, nm, ddd: 0, assets, layers, markers: [] }
}
