import type { Margins } from './types'

/** Of a small window the places need a part themselves: maps refuse margins that leave nothing between them. */
const MOST = 0.35

export const paddingFor = (
  { vertical, horizontal }: Margins,
  { width, height }: { width: number; height: number },
) => {
  const [y, x] = [Math.min(vertical, height * MOST), Math.min(horizontal, width * MOST)]
  return { top: y, bottom: y, left: x, right: x }
}
