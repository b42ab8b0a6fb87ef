import { Colors } from '../../theme/colors'
import {
  area,
  blue,
  blush,
  box,
  circle,
  coral,
  cream,
  cut,
  type Drawing,
  fog,
  glint,
  honey,
  ink,
  leaf,
  line,
  milk,
  mint,
  SCENE_LINE,
  stroke,
  sun,
  white,
} from './kit'
import { BACKDROP } from './outlines'

const scene = (body: string): Drawing => ({ box: [120, 120], color: ink, weight: SCENE_LINE, body })
const ground = (width: number, y = 101) =>
  `<ellipse cx="60" cy="${y}" rx="${width}" ry="3.5" fill="${ink}" fill-opacity="0.12" stroke="none"/>`
const eyes = (x: number, y: number, gap = 14) =>
  area(circle(x - gap / 2, y, 2.4), ink) + area(circle(x + gap / 2, y, 2.4), ink)
const glints = (...at: ReadonlyArray<readonly [number, number, number]>) =>
  at.map(([x, y, r]) => area(glint(x, y, r), honey)).join('')

const CLOUD = 'M39 88a17 17 0 0 1-2.6-33.8A24 24 0 0 1 82 49.5 19.5 19.5 0 0 1 83 88z'

const empty = scene(
  area(BACKDROP, milk) +
    ground(36) +
    cut('M32 57l28-9 28 9-28 10z', cream) +
    cut('M32 57l28 10v33L36.5 91.5A6.5 6.5 0 0 1 32 85.5z', sun) +
    cut('M88 57L60 67v33l23.5-8.5A6.5 6.5 0 0 0 88 85.5z', cream) +
    cut('M32 57l-9 10.5 27 10L60 67zM88 57l9 10.5-27 10L60 67z', white) +
    line('M60 38V26M45.5 40.5L40 30.5M74.5 40.5L80 30.5') +
    glints([25, 42, 6], [98, 36, 8], [104, 56, 4]),
)

const network = scene(
  area(BACKDROP, Colors.BLUE_950) +
    ground(32, 102) +
    stroke('M50.5 28.5a16 16 0 0 1 19 0', blue) +
    stroke('M42 19.5a29 29 0 0 1 36 0', blue) +
    cut(CLOUD, white) +
    eyes(60, 65) +
    line('M55 75.5c3-3.2 7-3.2 10 0') +
    cut(circle(86, 87, 13), coral) +
    stroke('M81.5 82.5l9 9M90.5 82.5l-9 9', white, 3.5),
)

const fail = scene(
  area(BACKDROP, Colors.RED_950) +
    ground(34) +
    cut(box(28, 30, 64, 52, 9), white) +
    area('M29.5 39a7.5 7.5 0 0 1 7.5-7.5h46a7.5 7.5 0 0 1 7.5 7.5v3.5h-61z', blush) +
    line('M28 44h64') +
    area(circle(38, 37.5, 2), ink) +
    area(circle(45, 37.5, 2), ink) +
    eyes(60, 58, 16) +
    line('M53 71c4-4.5 10-4.5 14 0') +
    line('M52 82l-2.5 16M68 82l2.5 16M42 98.5h36') +
    glints([100, 30, 6], [20, 70, 5]),
)

const success = scene(
  area(BACKDROP, mint) +
    ground(28) +
    cut(circle(60, 58, 30), leaf) +
    stroke('M46 59l10 10 18.5-20', white, 6.5) +
    glints([24, 34, 6], [98, 40, 8], [92, 88, 5]) +
    area(circle(26, 82, 3.5), coral) +
    area(circle(84, 20, 3), blue),
)

const question = scene(
  area(BACKDROP, milk) +
    ground(26) +
    cut(
      'M38 26h44a13 13 0 0 1 13 13v28a13 13 0 0 1-13 13H66L52 92.5a2 2 0 0 1-3.3-1.5V80H38a13 13 0 0 1-13-13V39a13 13 0 0 1 13-13z',
      sun,
    ) +
    stroke('M51.5 45.5a8.75 8.75 0 1 1 12.5 8c-2.7 1.4-4 3-4 5.5', ink, 4.5) +
    area(circle(60, 67.5, 2.9), ink) +
    glints([101, 30, 7], [18, 84, 5]),
)

const folder = scene(
  area(BACKDROP, milk) +
    ground(36) +
    cut('M25 42a7 7 0 0 1 7-7h17l8 9h31a7 7 0 0 1 7 7v38a7 7 0 0 1-7 7H32a7 7 0 0 1-7-7z', honey) +
    cut('M38 31a5 5 0 0 1 5-5h27l13 13v32H38z', white) +
    cut('M70 26v8a5 5 0 0 0 5 5h8', cream) +
    line('M47 45h18M47 53h26') +
    cut('M21.5 66a5.5 5.5 0 0 1 5.5-6h66a5.5 5.5 0 0 1 5.5 6l-3 24a7 7 0 0 1-7 6H31.5a7 7 0 0 1-7-6z', sun) +
    eyes(60, 75) +
    line('M55.5 83c2.8 2.4 6.2 2.4 9 0') +
    glints([100, 34, 7], [20, 44, 4]),
)

const avatar: Drawing = {
  box: [120, 120],
  color: ink,
  weight: SCENE_LINE,
  body:
    area('M0 0h120v120H0z', cream) +
    area('M14 120c1-25 21-38 46-38s45 13 46 38z', honey) +
    area(circle(60, 50, 25), sun) +
    eyes(60, 48, 17) +
    line('M51.5 57c5 5 12 5 17 0'),
}

const placeholder: Drawing = {
  box: [120, 120],
  color: Colors.NEUTRALS_800,
  weight: 4,
  body:
    area('M0 0h120v120H0z', Colors.NEUTRALS_GRAY_3) +
    line(box(34, 38, 52, 44, 9), 'M36 74.5l13-11.7a5 5 0 0 1 6.8.1l6.7 6.6 7.2-8a5 5 0 0 1 7.4 0l7.4 8') +
    area(circle(50, 52, 4.5), Colors.NEUTRALS_800),
}

const addresses = scene(
  area(BACKDROP, Colors.BLUE_950) +
    ground(40) +
    cut('M20 66l24-9 32 9 24-9v32l-24 9-32-9-24 9z', white) +
    area('M44 58.5l32 9v29l-32-9z', fog) +
    line('M44 57v32M76 66v32') +
    cut('M60 78c14-13 21-24 21-34a21 21 0 0 0-42 0c0 10 7 21 21 34z', sun) +
    cut(circle(60, 43, 8), white) +
    glints([26, 40, 6], [96, 38, 7]),
)

const gift = scene(
  area(BACKDROP, milk) +
    ground(34) +
    cut('M60 42c-6-16-15-22-23-19-9 4-6 19 7 19zM60 42c6-16 15-22 23-19 9 4 6 19-7 19z', coral) +
    cut('M33 58h54v34a7 7 0 0 1-7 7H40a7 7 0 0 1-7-7z', sun) +
    area('M53 59.5h14v38H53z', coral) +
    line('M53 59v40M67 59v40') +
    cut(box(27, 42, 66, 17, 5), cream) +
    area('M53 43.5h14v14H53z', coral) +
    line('M53 42v17M67 42v17') +
    glints([20, 30, 6], [102, 32, 8], [104, 78, 4]),
)

/** Illustrations of empty, failed and finished states; each a small scene on a soft ground. */
export const scenes = {
  ic_empty: empty,
  ic_empty_new: empty,
  ic_network: network,
  ic_fail: fail,
  ic_error_new: fail,
  ic_success_new: success,
  ic_question: question,
  ic_file_folder: folder,
  ic_gift_default: gift,
  ic_isolation_mode: addresses,
  default_avatar: avatar,
  image_placeholder: placeholder,
} satisfies Record<string, Drawing>
