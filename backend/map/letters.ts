import type { Font, Glyph } from 'fontkit'

/** Maps ask for letters in groups of 256, drawn 24 pixels high with a border of 3. */
const SIZE = 24
const BORDER = 3
/**
 * The byte of a pixel tells how far it lies from the letter's outline, up to `REACH` pixels. `INSIDE` is the share of
 * all bytes that stands for pixels inside the letter.
 */
const REACH = 8
const INSIDE = 0.25
/** From the upper edge of a line to the foot of its letters, as maps count. */
const FOOT = 27
const CURVE_STEPS = 5

/** Numbers and bytes as protocol buffers have them; `field` counts from 1. */
const varint = (value: number): number[] =>
  value < 128 ? [value] : [(value & 127) | 128, ...varint(Math.floor(value / 128))]
const zigzag = (value: number): number => (value < 0 ? -2 * value - 1 : 2 * value)
const number = (field: number, value: number): Buffer => Buffer.from([field * 8, ...varint(value)])
const bytes = (field: number, value: Buffer | string): Buffer => {
  const content = Buffer.from(value as string)
  return Buffer.concat([Buffer.from([field * 8 + 2, ...varint(content.length)]), content])
}

type Edge = { ax: number; ay: number; bx: number; by: number }

/** The outline of a letter as short straight edges, in pixels. */
function edgesOf({ path }: Glyph, scale: number): Edge[] {
  const edges: Edge[] = []
  let start = [0, 0]
  let last = [0, 0]
  const to = (x: number, y: number) => {
    edges.push({ ax: last[0], ay: last[1], bx: x, by: y })
    last = [x, y]
  }
  for (const { command, args } of path.commands) {
    const points = args.map((value) => value * scale)
    if (command === 'moveTo') {
      start = points
      last = points
    } else if (command === 'closePath') to(start[0], start[1])
    else {
      // A curve of any degree: each round draws the points nearer together, until one is left.
      const from = last
      for (let step = 1; step <= CURVE_STEPS; step += 1) {
        const share = step / CURVE_STEPS
        let row = [...from, ...points]
        while (row.length > 2)
          row = row.slice(0, -2).map((value, index) => value + (row[index + 2] - value) * share)
        to(row[0], row[1])
      }
    }
  }
  return edges
}

/** How far a spot lies from the outline; negative inside of it. */
function depth(edges: Edge[], x: number, y: number): number {
  let nearest = Number.POSITIVE_INFINITY
  let winding = 0
  for (const { ax, ay, bx, by } of edges) {
    const dx = bx - ax
    const dy = by - ay
    const share = ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)
    const part = Math.min(1, Math.max(0, share))
    const right = ax + dx * part - x
    const up = ay + dy * part - y
    nearest = Math.min(nearest, right * right + up * up)
    const isLeft = dx * (y - ay) - dy * (x - ax) > 0
    if (ay <= y && by > y && isLeft) winding += 1
    if (ay > y && by <= y && !isLeft) winding -= 1
  }
  return winding ? -Math.sqrt(nearest) : Math.sqrt(nearest)
}

function drawLetter(font: Font, code: number): Buffer {
  const glyph = font.glyphForCodePoint(code)
  const scale = SIZE / font.unitsPerEm
  const edges = edgesOf(glyph, scale)
  const advance = number(7, Math.round(glyph.advanceWidth * scale))
  if (edges.length === 0)
    return Buffer.concat([number(1, code), number(3, 0), number(4, 0), number(5, 0), number(6, 0), advance])

  const { bbox } = glyph
  const [left, right] = [Math.floor(bbox.minX * scale), Math.ceil(bbox.maxX * scale)]
  const [bottom, top] = [Math.floor(bbox.minY * scale), Math.ceil(bbox.maxY * scale)]
  const picture: number[] = []
  for (let y = top + BORDER - 0.5; y > bottom - BORDER; y -= 1)
    for (let x = left - BORDER + 0.5; x < right + BORDER; x += 1)
      picture.push(Math.min(255, Math.max(0, Math.round(255 * (1 - INSIDE - depth(edges, x, y) / REACH)))))
  return Buffer.concat([
    number(1, code),
    bytes(2, Buffer.from(picture)),
    number(3, right - left),
    number(4, top - bottom),
    number(5, zigzag(left)),
    number(6, zigzag(top - FOOT)),
    advance,
  ])
}

const TONES = ['', '\u0300', '\u0301', '\u0303', '\u0309', '\u0323']
const vowels = [...'aăâeêioôơuưy'].flatMap((vowel) => TONES.map((tone) => (vowel + tone).normalize('NFC')))
const ascii = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index))
/** What Vietnamese is written with. All letters of the font would be four times as much to load. */
const LETTERS = new Set(
  [...ascii, ...vowels, ...vowels.map((vowel) => vowel.toUpperCase()), ...'đĐ·–'].map((letter) =>
    letter.codePointAt(0),
  ),
)

/** The letters from `first` on, as maps read them. */
export function drawLetters(font: Font, name: string, first: number): Buffer {
  const codes = Array.from({ length: 256 }, (_, index) => first + index)
  const letters = codes.filter((code) => LETTERS.has(code) && font.hasGlyphForCodePoint(code))
  return bytes(
    1,
    Buffer.concat([
      bytes(1, name),
      bytes(2, `${first}-${first + 255}`),
      ...letters.map((code) => bytes(3, drawLetter(font, code))),
    ]),
  )
}
