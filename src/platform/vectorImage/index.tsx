import type { ReactElement } from 'react'
import Svg, { parse } from 'react-native-svg'
import type { VectorImage as Contract } from './types'

/** Parsed once, then shared by all images that look the same. */
const parsed = new Map<string, ReadonlyArray<ReactElement | string>>()
/** How many images are remembered. Each new code for the till is one too, so they would grow in number all day. */
const MOST_PARSED = 500

function shapesOf(markup: string) {
  const known = parsed.get(markup)
  if (known) return known
  if (parsed.size >= MOST_PARSED) parsed.clear()
  const shapes = parse(`<svg>${markup}</svg>`)?.children ?? []
  parsed.set(markup, shapes)
  return shapes
}

export const VectorImage: Contract = ({ markup, width = '100%', height = '100%', ...image }) => (
  <Svg {...image} width={width} height={height}>
    {shapesOf(markup)}
  </Svg>
)
