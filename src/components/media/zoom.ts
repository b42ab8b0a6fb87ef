export type Zoom = { scale: number; x: number; y: number }

export const WHOLE: Zoom = { scale: 1, x: 0, y: 0 }
const CLOSEST = 4
/** What a double tap shows. */
export const NEAR: Zoom = { scale: 2.5, x: 0, y: 0 }

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value))

/** The nearest allowed view: not smaller than the whole picture, and with no empty space beside it. */
export function withinPicture({ scale, x, y }: Zoom, place: { width: number; height: number }): Zoom {
  const kept = Math.min(CLOSEST, Math.max(1, scale))
  return {
    scale: kept,
    x: clamp(x, (place.width * (kept - 1)) / 2),
    y: clamp(y, (place.height * (kept - 1)) / 2),
  }
}

type Touch = { pageX: number; pageY: number }

export const spread = ([a, b]: readonly Touch[]): number => Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY)
