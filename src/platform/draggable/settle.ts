import type { Place, Rest } from './types'

export function settle({ x, y }: Place, { left, right, middle, top, bottom }: Rest): Place {
  'worklet' // phones run it beside the app's script
  // On a very low window the bottom counts, not the top.
  return { x: x < middle ? left : right, y: Math.min(Math.max(y, top), bottom) }
}
