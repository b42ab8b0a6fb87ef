import { Colors } from '@/foundation/theme/colors'
import {
  animation,
  box,
  circle,
  composition,
  fill,
  group,
  line,
  shapes,
  smooth,
  steady,
  stroke,
  trim,
} from './lottie'

const { PRIMARY, PRIMARY_200, YELLOW_500 } = Colors
const GREEN = '#2DB65A'
const WHITE = '#FFFFFF'

const check = (size: number) => line([-size, 0], [-size * 0.25, size * 0.7], [size, -size * 0.65])

/** A green disc on which a tick is drawn. */
export const animationSuccess = animation({ to: 60, size: [300, 300] }, [
  shapes(1, { to: 60 }, [check(56), trim(0, smooth([18, 0], [40, 100])), stroke(WHITE, 22)], {
    at: [150, 154],
  }),
  shapes(2, { to: 60 }, [circle(220), fill(GREEN)], {
    at: [150, 150],
    scale: smooth([0, [0, 0]], [16, [110, 110]], [24, [100, 100]]),
  }),
])

const sparks = Array.from({ length: 8 }, (_, i) =>
  shapes(
    i + 1,
    { to: 69 },
    [
      line([0, -205], [0, -265]),
      trim(smooth([38, 0], [62, 100]), smooth([30, 0], [52, 100])),
      stroke(i % 2 ? PRIMARY : GREEN, 14),
    ],
    { at: [300, 300], turn: i * 45 },
  ),
)

/** As above, with sparks. It starts at frame 25. */
export const success = animation(
  {
    v: '5.1.7',
    nm: 'success',
    fr: 30,
    from: 25,
    to: 69,
    size: [600, 600],
    assets: [{ id: 'sparks', layers: sparks }],
  },
  [
    shapes(1, { to: 69 }, [check(90), trim(0, smooth([36, 0], [50, 100])), stroke(WHITE, 34)], {
      at: [300, 306],
    }),
    shapes(2, { to: 69 }, [circle(330), fill(GREEN)], {
      at: [300, 300],
      scale: smooth([25, [0, 0]], [36, [108, 108]], [42, [100, 100]]),
    }),
    shapes(3, { from: 34, to: 69 }, [circle(330), stroke(GREEN, 10)], {
      at: [300, 300],
      scale: smooth([34, [100, 100]], [56, [135, 135]]),
      opacity: smooth([34, 60], [56, 0]),
    }),
    shapes(4, { to: 69 }, [circle(400), fill('#E4F6EA')], {
      at: [300, 300],
      scale: smooth([27, [0, 0]], [42, [100, 100]]),
    }),
    composition(5, 'sparks', { to: 69 }, [600, 600]),
  ],
)

const corner = (x: number, y: number) =>
  group([line([x * 100, y * 48], [x * 100, y * 78], [x * 70, y * 78]), stroke(YELLOW_500, 8)])
const bars = [-44, 0, 44]

/** A beam runs over a code. The last two seconds are a pause. */
export const scanning = animation(
  {
    fr: 20,
    to: 100,
    size: [328, 208],
    assets: [
      {
        id: 'code',
        layers: bars.map((x, i) =>
          shapes(i + 1, { to: 60 }, [box(i === 1 ? 26 : 14, 96, 3), fill('#423000')], { at: [164 + x, 104] }),
        ),
      },
    ],
  },
  [
    shapes(1, { to: 60 }, [box(176, 5, 2.5), fill(PRIMARY)], {
      parent: 2,
      at: smooth([0, [0, -60]], [30, [0, 60]], [60, [0, -60]]),
    }),
    shapes(2, { to: 60 }, [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)], { at: [164, 104] }),
    composition(3, 'code', { to: 60 }, [328, 208]),
  ],
)

/** An arc with its head at the end, clockwise. */
const arrow = (turn: number) => {
  const end = 140
  const angle = (end * Math.PI) / 180
  return group(
    [
      group([circle(620), trim(4, (end / 360) * 100), stroke(YELLOW_500, 72)]),
      group([line([-70, -105], [40, 0], [-70, 105]), stroke(YELLOW_500, 72)], {
        at: [310 * Math.sin(angle), -310 * Math.cos(angle)],
        turn: end,
      }),
    ],
    { turn },
  )
}

/** Two arrows that follow each other: data is on its way. */
export const update = animation({ v: '4.8.0', to: 184, size: [1080, 1080] }, [
  shapes(1, { to: 184 }, [arrow(0)], { at: [540, 540], turn: smooth([0, 0], [92, 180], [184, 360]) }),
  shapes(2, { to: 184 }, [arrow(180)], { at: [540, 540], turn: smooth([0, 0], [92, 180], [184, 360]) }),
  shapes(3, { to: 184 }, [circle(960), fill(PRIMARY_200)], {
    at: [540, 540],
    scale: steady([0, [94, 94]], [92, [100, 100]], [184, [94, 94]]),
  }),
])
