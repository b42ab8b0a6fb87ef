import type { ComponentType } from 'react'

export type VectorImageProps = {
  /** The elements inside an `<svg>`. Browsers take it into the page as it is, so the app itself must have written it. */
  markup: string
  viewBox: string
  /** In points. The whole place when absent. */
  width?: number
  height?: number
  preserveAspectRatio?: string
  /** What `currentColor` stands for in the markup. */
  color?: string
  /** For shapes that don't say otherwise. */
  fill?: string
  stroke?: string
  strokeWidth?: number
  strokeLinecap?: 'round'
  strokeLinejoin?: 'round'
}

/** Draws SVG markup. Browsers do that themselves; phones need a library. */
export type VectorImage = ComponentType<VectorImageProps>
