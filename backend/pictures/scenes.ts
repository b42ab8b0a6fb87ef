import {
  area,
  blue,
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
  sky,
  star,
  stroke,
  sun,
  white,
} from '../../src/foundation/pictures/art/kit'
import { words } from './banners'

const scene = (body: string, width = 120, height = 120): Drawing => ({
  box: [width, height],
  color: ink,
  weight: SCENE_LINE,
  body,
})
const eyes = (x: number, y: number, gap: number) =>
  area(circle(x - gap / 2, y, 2.6), ink) + area(circle(x + gap / 2, y, 2.6), ink)
const glints = (...at: [number, number, number][]) =>
  at.map(([x, y, r]) => area(glint(x, y, r), honey)).join('')
const coin = (x: number, y: number, r: number) =>
  cut(circle(x, y, r), sun) + area(star(x, y + r * 0.05, r * 0.55), honey)

const face = (color: string, mouth: string) =>
  scene(cut(circle(60, 60, 46), color) + eyes(60, 50, 30) + line(mouth))
const SMILE = 'M40 68c8 16 32 16 40 0'
const CALM = 'M42 74h36'
const SAD = 'M40 80c8-14 32-14 40 0'

const BOW = 'M60 42c-6-18-17-24-26-21-10 4-6 21 8 21zM60 42c6-18 17-24 26-21 10 4 6 21-8 21z'
const giftBox = cut('M26 58h68v36a8 8 0 0 1-8 8H34a8 8 0 0 1-8-8z', coral) + area('M53 60h14v40H53z', sun)
const closedGift =
  cut(BOW, sun) + giftBox + cut(box(20, 42, 80, 18, 5), coral) + area('M53 44h14v14H53z', sun)
const openGift =
  area('M34 58L16 14h88L86 58z', '#FFF3CF') +
  coin(46, 32, 9) +
  coin(74, 26, 11) +
  giftBox +
  eyes(60, 78, 24) +
  line('M54 86c3 4 9 4 12 0') +
  glints([26, 30, 7], [98, 40, 6])

const bagBody = (color: string, leafColor: string) =>
  scene(
    line('M45 42V32a15 15 0 0 1 30 0v10') +
      cut('M28 42h64l5 52a8 8 0 0 1-8 8H31a8 8 0 0 1-8-8z', color) +
      cut('M60 84c-14-6-13-19-9-28 13 4 20 14 9 28zM60 84c-1-9-3-14-6-19', leafColor),
  )

const person = (x: number, y: number, color: string) =>
  cut(`M${x - 18} ${y + 40}a18 18 0 0 1 36 0z`, color) + cut(circle(x, y + 10, 11), cream)

const shop =
  cut('M86 430h204v150H86z', white) +
  cut('M100 470h70v74h-70z', sky) +
  cut('M196 470h70v110h-70z', cream) +
  area(circle(208, 528, 4), ink) +
  cut(
    'M72 384h232l14 46a20 20 0 0 1-40 0 20 20 0 0 1-40 0 20 20 0 0 1-50 0 20 20 0 0 1-50 0 20 20 0 0 1-40 0 20 20 0 0 1-40 0z',
    coral,
  ) +
  stroke('M138 430l8-46M188 430v-46M238 430l-8-46', ink)

/** Pictures that the app fetches by their address; what it carries itself is drawn in the app. */
export const scenes: Record<string, Drawing> = {
  condition: scene(
    area('M0 0h375v812H0z', sun) +
      area(circle(330, 90, 150), '#FFD155') +
      area(circle(10, 330, 110), '#FFD155') +
      words(187, 176, 32, 'Một thẻ cho', ink, 'middle') +
      words(187, 218, 32, 'mọi cửa hàng', ink, 'middle') +
      words(187, 262, 16, 'Tích điểm khi mua, dùng điểm khi cần', ink, 'middle') +
      coin(84, 342, 18) +
      coin(300, 330, 24) +
      coin(196, 338, 13) +
      area('M0 566c120-34 250-34 375 0v246H0z', milk) +
      shop +
      area(circle(46, 566, 26), leaf) +
      line('M46 566v34') +
      area(circle(334, 570, 22), leaf) +
      line('M334 570v30'),
    375,
    812,
  ),
  bg_home: scene(
    area('M0 0h375v220H0z', sun) +
      area(circle(330, 10, 120), '#FFD155') +
      area(circle(30, 210, 90), '#FFD155') +
      area(glint(300, 60, 12), white) +
      area(glint(52, 76, 8), white),
    375,
    220,
  ),
  img_feedback: scene(
    area(circle(60, 60, 54), milk) +
      cut('M24 34h50a9 9 0 0 1 9 9v20a9 9 0 0 1-9 9H46L34 84V72H24a9 9 0 0 1-9-9V43a9 9 0 0 1 9-9z', sun) +
      cut('M62 58h34a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-4v10L80 90H62a8 8 0 0 1-8-8V66a8 8 0 0 1 8-8z', white) +
      eyes(79, 71, 16) +
      line('M73 79c3 4 9 4 12 0', 'M27 47h34M27 58h22'),
  ),
  special_offer: scene(area(circle(60, 60, 54), milk) + closedGift + glints([20, 34, 7], [104, 30, 6])),
  home_gift: scene(closedGift),
  home_gift_ready: scene(
    `<g>${closedGift}<animateTransform attributeName="transform" type="rotate" ` +
      `values="-5 60 100;5 60 100;-5 60 100" dur="0.8s" repeatCount="indefinite"/></g>` +
      glints([14, 60, 7], [108, 56, 7]),
  ),
  home_gift_open: scene(openGift),
  view_wow_gift: scene(
    cut(box(3, 3, 204, 50, 25), sun) + words(105, 35, 20, 'Mở quà ngay', ink, 'middle'),
    210,
    56,
  ),
  success: scene(cut(circle(60, 60, 48), leaf) + stroke('M38 61l16 16 30-32', white, 9)),
  greenBags: bagBody(leaf, mint),
  'greenBags-bnw': bagBody('#C9CDD3', white),
  krvMarker: scene(
    cut('M60 108C36 80 24 64 24 46a36 36 0 0 1 72 0c0 18-12 34-36 62z', coral) +
      cut(circle(60, 46, 15), white),
  ),
  ic_emoji_happy: face(sun, SMILE),
  ic_emoji_happy_gray: face(fog, SMILE),
  ic_emoji_normal: face(sun, CALM),
  ic_emoji_normal_gray: face(fog, CALM),
  ic_emoji_sad: face(sun, SAD),
  ic_emoji_sad_gray: face(fog, SAD),
  sadly: scene(
    cut(box(14, 14, 66, 100, 14), sun) +
      eyes(47, 56, 24) +
      line('M35 78c6-9 18-9 24 0') +
      area('M31 64c4 6 4 9 0 11-4-2-4-5 0-11z', blue),
    94,
    128,
  ),
  users: scene(person(36, 28, blue) + person(84, 28, leaf) + person(60, 42, coral)),
  'task-remove-02 1': scene(
    cut(box(24, 16, 62, 84, 9), white) +
      line('M38 36h34M38 52h34M38 68h16') +
      cut(circle(82, 84, 20), coral) +
      stroke('M75 77l14 14M89 77l-14 14', white, 5),
  ),
}
