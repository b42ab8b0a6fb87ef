import { Colors } from '@/foundation/theme/colors'
import {
  animation,
  box,
  circle,
  fill,
  group,
  type Layer,
  shapes,
  smooth,
  steady,
  stroke,
  trim,
} from './lottie'

const { PRIMARY, PRIMARY_200, YELLOW_500 } = Colors

const stillRing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" fill="none" stroke-width="10">
<circle cx="48" cy="48" r="36" stroke="${PRIMARY_200}"/>
<path d="M48 12a36 36 0 0 1 36 36" stroke="${YELLOW_500}" stroke-linecap="round"/></svg>`

/** A ring that chases its own tail. It stays readable at 16 points. */
const ring = animation({ to: 90, size: [96, 96] }, [
  shapes(
    1,
    { to: 90 },
    [
      circle(72),
      trim(smooth([0, 0], [45, 25], [90, 100]), smooth([0, 5], [45, 80], [90, 105])),
      stroke(YELLOW_500, 10),
    ],
    { at: [48, 48], turn: steady([0, -90], [90, 270]) },
  ),
  shapes(2, { to: 90 }, [circle(72), stroke(PRIMARY_200, 10)], { at: [48, 48] }),
])
export const loading = { ...ring, still: stillRing }

const rows = (count: number, make: (index: number) => Layer) =>
  Array.from({ length: count }, (_, i) => make(i))

/** Three dots that hop one after the other. */
export const loading4 = animation({ to: 56, size: [120, 48] }, [
  ...rows(3, (i) => {
    const x = 28 + i * 32
    const start = i * 10
    return shapes(i + 1, { to: 56 }, [circle(16), fill(i === 1 ? PRIMARY : YELLOW_500)], {
      at: smooth([start, [x, 32]], [start + 14, [x, 14]], [start + 28, [x, 32]], [56, [x, 32]]),
    })
  }),
])

/** Bars that swell like a wave. */
export const material_wave_loading = animation({ to: 64, size: [120, 72] }, [
  ...rows(5, (i) => {
    const start = i * 7
    const low = [100, 35]
    return shapes(i + 1, { to: 64 }, [box(10, 52, 5), fill(i % 2 ? PRIMARY : YELLOW_500)], {
      at: [20 + i * 20, 36],
      scale: smooth([start, low], [start + 16, [100, 100]], [start + 32, low], [64, low]),
    })
  }),
])

/** Fills once from left to right; a caller that knows the progress sets the frame itself. */
export const progessbar = animation({ to: 100, size: [320, 24] }, [
  shapes(1, { to: 100 }, [
    group([box(296, 12, 6), fill(YELLOW_500)], {
      at: steady([0, [12, 12]], [100, [160, 12]]),
      scale: steady([0, [0, 100]], [100, [100, 100]]),
    }),
  ]),
  shapes(2, { to: 100 }, [box(296, 12, 6), fill(PRIMARY_200)], { at: [160, 12] }),
])
