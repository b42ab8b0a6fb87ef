import type { Margins } from './types'

/**
 * The largest part of the map's height or width that one margin may take. On small windows the places need room between
 * the margins, and maps refuse margins that leave none.
 */
const MOST = 0.35

export const paddingFor = (
  { vertical, horizontal }: Margins,
  { width, height }: { width: number; height: number },
) => {
  const [y, x] = [Math.min(vertical, height * MOST), Math.min(horizontal, width * MOST)]
  return { top: y, bottom: y, left: x, right: x }
}
