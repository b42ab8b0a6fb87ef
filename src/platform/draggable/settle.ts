import type { Place, Rest } from './types'

export function settle({ x, y }: Place, { left, right, middle, top, bottom }: Rest): Place {
  'worklet' // phones run this on the thread that draws
  // On a very low window the bottom counts, not the top.
  return { x: x < middle ? left : right, y: Math.min(Math.max(y, top), bottom) }
}
