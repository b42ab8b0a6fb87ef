import { Colors } from '../../theme/colors'

/**
 * A drawing is SVG markup on its own box. Lines take the drawing's colour through `currentColor`, so a tint
 * recolours them; colours that are written out (the white tick in a green disc) stay.
 */
export type Drawing = {
  /** Width and height of the box; 24 by 24 when absent. */
  box?: readonly [number, number]
  /** The colour of a picture without a tint. */
  color?: string
  /** Line weight on this box. */
  weight?: number
  /** A background: it covers its place, and what sticks out is cut off. */
  fills?: boolean
  body: string
}

export const ink = Colors.YELLOW_50
export const sun = Colors.PRIMARY
export const honey = Colors.YELLOW_500
export const cream = Colors.PRIMARY_200
export const milk = Colors.PRIMARY_100
export const white = Colors.WHITE
export const sky = Colors.BLUE_900
export const blue = Colors.BLUE_500
export const coral = Colors.RED_700
export const blush = Colors.RED_900
export const mint = Colors.GREEN_900
export const leaf = Colors.GREEN_600
export const fog = Colors.NEUTRAL_TETIARY

/** Line weight of the icons on 24, and of the scenes on 120. */
export const LINE = 1.75
export const SCENE_LINE = 3

const shape = (d: string, attributes: string) => `<path d="${d}" ${attributes}/>`

/** Lines in the drawing's colour. */
export const line = (...paths: string[]) => paths.map((d) => `<path d="${d}"/>`).join('')
/** An area in the drawing's colour, without an outline. */
export const solid = (d: string) => shape(d, 'fill="currentColor" stroke="none"')
/** The second tone: the same colour, lighter, under the lines. */
export const tone = (d: string) => shape(d, 'fill="currentColor" fill-opacity="0.22" stroke="none"')
/** An area in a colour of its own, without an outline. */
export const area = (d: string, fill: string) => shape(d, `fill="${fill}" stroke="none"`)
/** An area in a colour of its own with the drawing's outline. */
export const cut = (d: string, fill: string) => shape(d, `fill="${fill}"`)
/** Lines in a colour of their own. */
export const stroke = (d: string, color: string, weight?: number) =>
  shape(d, `stroke="${color}"${weight ? ` stroke-width="${weight}"` : ''}`)

const round = (value: number) => Math.round(value * 100) / 100

export const circle = (x: number, y: number, r: number) =>
  `M${round(x - r)} ${y}a${r} ${r} 0 1 0 ${round(2 * r)} 0a${r} ${r} 0 1 0 ${round(-2 * r)} 0z`
export const dot = (x: number, y: number, r = 1.15) => solid(circle(x, y, r))
export const box = (x: number, y: number, w: number, h: number, r: number) =>
  `M${round(x + r)} ${y}h${round(w - 2 * r)}a${r} ${r} 0 0 1 ${r} ${r}v${round(h - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${round(2 * r - w)}a${r} ${r} 0 0 1 ${-r} ${-r}v${round(2 * r - h)}a${r} ${r} 0 0 1 ${r} ${-r}z`

/** Points on alternating radii; round joins soften them. */
export const spikes = (x: number, y: number, count: number, outer: number, inner: number) =>
  `${Array.from({ length: count * 2 }, (_, i) => {
    const angle = (Math.PI * i) / count - Math.PI / 2
    const r = i % 2 ? inner : outer
    return `${i ? 'L' : 'M'}${round(x + r * Math.cos(angle))} ${round(y + r * Math.sin(angle))}`
  }).join('')}z`

export const star = (x: number, y: number, r: number) => spikes(x, y, 5, r, r * 0.52)

/** The four-pointed glint of the scenes. */
export const glint = (x: number, y: number, r: number) => {
  const k = round(r * 0.22)
  const far = round(r - k)
  return (
    `M${x} ${round(y - r)}q${k} ${far} ${r} ${r}q${-far} ${k} ${-r} ${r}` +
    `q${-k} ${-far} ${-r} ${-r}q${far} ${-k} ${r} ${-r}z`
  )
}

/** A cog with soft teeth. */
export const cog = (x: number, y: number, teeth: number, outer: number, inner: number) => {
  const at = (angle: number, r: number) =>
    `${round(x + r * Math.cos(angle))} ${round(y + r * Math.sin(angle))}`
  const step = (2 * Math.PI) / teeth
  return `${Array.from({ length: teeth }, (_, i) => {
    const a = i * step - Math.PI / 2
    return (
      `${i ? 'L' : 'M'}${at(a - step * 0.3, inner)}L${at(a - step * 0.17, outer)}` +
      `A${outer} ${outer} 0 0 1 ${at(a + step * 0.17, outer)}L${at(a + step * 0.3, inner)}` +
      `A${inner} ${inner} 0 0 1 ${at(a + step * 0.7, inner)}`
    )
  }).join('')}z`
}
