import { Colors } from '../../theme/colors'
import {
  area,
  blue,
  box,
  circle,
  coral,
  cream,
  cut,
  type Drawing,
  glint,
  honey,
  ink,
  line,
  solid,
  star,
  stroke,
  sun,
  tone,
  white,
} from './kit'
import { BAG, LEAF, TICKET } from './outlines'

const TRUCK = 'M2.75 7.25a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v9.5h-12z'
const CABIN = 'M14.75 9.25h2.7a2 2 0 0 1 1.7.95l1.75 2.8a2 2 0 0 1 .35 1.1v1.65a1 1 0 0 1-1 1h-5.5z'
const truck =
  tone(TRUCK) + line(TRUCK, CABIN) + [7, 17].map((x) => cut(circle(x, 17.25, 2.1), white)).join('')
const PACK = 'M3.75 8L11 4.5 18.25 8v8L11 19.75 3.75 16z'
const pack = tone(PACK) + line(PACK, 'M4 8.25l7 3.5 7-3.5M11 11.75v7.75')
/** A small mark on the lower right of another icon, on a white rim that keeps the two apart. */
const badge = (mark: string) =>
  stroke(circle(17.75, 17.25, 4.4), white, 3) + solid(circle(17.75, 17.25, 4.4)) + stroke(mark, white, 1.6)
const TICK = 'M15.9 17.4l1.35 1.35 2.35-2.65'
const CROSS = 'M16.25 15.75l3 3M19.25 15.75l-3 3'
const DASH = 'M15.9 17.25h3.7'

/** Tabs of the gift wallet: filled with their colour while open, plain grey lines otherwise. */
const tab = <Name extends string>(name: Name, color: string, shape: string, detail: string) =>
  ({
    [`ic_${name}_active`]: { color, body: tone(shape) + line(shape, detail) },
    [`ic_${name}_inactive`]: { color: Colors.NEUTRALS_GRAY_7, body: line(shape, detail) },
  }) as Record<`ic_${Name}_${'active' | 'inactive'}`, Drawing>
const GIFT = 'M4.5 12h15v6a2.5 2.5 0 0 1-2.5 2.5H7A2.5 2.5 0 0 1 4.5 18z'

const snow = (
  [
    [40, 90, 5],
    [110, 50, 3],
    [200, 110, 4],
    [300, 70, 6],
    [345, 190, 3],
    [30, 260, 4],
    [330, 330, 5],
    [60, 430, 3],
    [300, 480, 4],
    [20, 560, 5],
  ] as const
)
  .map(([x, y, r]) => area(circle(x, y, r), white))
  .join('')
const fir = (x: number, y: number, k: number) =>
  `<g transform="translate(${x} ${y}) scale(${k})">${area('M0-90l34 46H18l28 38H24l26 36h-100l26-36h-22l28-38h-16z', Colors.GREEN_300)}${area('M-7 30H7v16H-7z', Colors.YELLOW_100)}${area(star(0, -92, 11), sun)}</g>`

/** A gift between two firs in the snow. */
const noel =
  `<ellipse cx="120" cy="124" rx="112" ry="7" fill="${Colors.BLUE_900}" stroke="none"/>` +
  fir(44, 112, 0.8) +
  fir(200, 108, 0.62) +
  `<g color="${ink}">` +
  cut(box(88, 76, 64, 48, 5), sun) +
  cut(box(82, 62, 76, 18, 5), cream) +
  cut('M112 62h16v62h-16z', coral) +
  cut('M120 62C110 40 88 42 92 56c1 5 10 6 28 6zM120 62c10-22 32-20 28-6-1 5-10 6-28 6z', coral) +
  '</g>' +
  area(glint(78, 40, 8), honey) +
  area(glint(166, 48, 6), honey)

/** States of orders, the gift wallet and the seasonal game. */
export const wallet = {
  ic_delivery_truck: { color: Colors.GREEN_400, body: truck },
  ic_delivery_truck_cancel: { color: Colors.SEMANTIC_RED, body: truck + badge(CROSS) },
  ic_box_delivery_truck_minus: { color: Colors.SEMANTIC_RED, body: pack + badge(DASH) },
  ic_box_delivery_package_checklist: { color: Colors.GREEN_400, body: pack + badge(TICK) },
  ic_door_delivery_checkmark_done: {
    color: Colors.GREEN_400,
    body:
      tone('M3.75 9.5L12 4.5l8.25 5v10.75H3.75z') +
      line(
        'M3.75 20.25V10.6a2 2 0 0 1 1-1.75l6.25-3.7a2 2 0 0 1 2 0l6.25 3.7a2 2 0 0 1 1 1.75v9.65',
        'M7.75 20.25v-7h8.5v7M7.75 16.75h8.5',
      ),
  },
  ic_hand_package_delivery: {
    color: Colors.GREEN_400,
    body:
      tone(box(8.5, 3.5, 9, 8, 1.75)) +
      line(
        box(8.5, 3.5, 9, 8, 1.75),
        'M13 3.75V6.5',
        'M3.25 14.5h2.5l2-.75a4 4 0 0 1 2.9 0l2.6 1a1.6 1.6 0 0 1-.6 3.1H10',
        'M14 16.5l4.3-2a1.7 1.7 0 0 1 1.5 3l-5.2 2.8a4.5 4.5 0 0 1-3.3.4l-5.3-1.45H3.25',
      ),
  },
  ic_return: {
    color: Colors.GREEN_400,
    body: line('M8.25 4.5L4 8.75 8.25 13', 'M4.5 8.75h9.25a5.5 5.5 0 0 1 0 11H8'),
  },
  ic_state_done: {
    color: Colors.GREEN_400,
    body: tone(circle(12, 12, 8.75)) + line(circle(12, 12, 8.75), 'M8 12.25l2.75 2.75L16 9.5'),
  },
  ic_state_cancel: {
    color: Colors.SEMANTIC_RED,
    body: tone(circle(12, 12, 8.75)) + line(circle(12, 12, 8.75), 'M9 9l6 6M15 9l-6 6'),
  },

  ...tab(
    'available_gift',
    Colors.YELLOW_400,
    GIFT,
    'M5 8h14a1.5 1.5 0 0 1 1.5 1.5V12h-17V9.5A1.5 1.5 0 0 1 5 8zM12 8v12.5M12 8C10.8 4.7 9 3.5 7.4 3.9 5.1 4.5 5.7 8 8.5 8zM12 8c1.2-3.3 3-4.5 4.6-4.1C18.9 4.5 18.3 8 15.5 8z',
  ),
  ...tab('unavailable_gift', Colors.SEMANTIC_RED, circle(12, 12, 8.75), 'M12 7.25V12l3.1 2.1'),
  ...tab('special_offer', Colors.SECONDARY_PURPLE, TICKET, star(12, 12.2, 3.2)),
  ...tab('campaign', Colors.GREEN_400, BAG, 'M8.5 10.75V7.25a3.5 3.5 0 0 1 7 0v3.5'),
  ...tab(
    'game',
    Colors.BLUE_400,
    box(4, 4, 16, 16, 3.5),
    'M8.5 8.5h.01M15.5 8.5h.01M12 12h.01M8.5 15.5h.01M15.5 15.5h.01',
  ),

  icon_close_gift: { color: white, body: line(circle(12, 12, 9.5), 'M8.5 8.5l7 7M15.5 8.5l-7 7') },
  /** The screen writes a caption on it. */
  button_receive: {
    box: [210, 56],
    fills: true,
    body: area(box(0, 4, 210, 52, 26), honey) + area(box(0, 0, 210, 51, 25.5), sun),
  },
  ic_esg_plr: {
    color: Colors.LOGO_PLR,
    body: tone(LEAF) + line(LEAF, 'M9 9.5c1.75 4 3 6.5 4 11.25'),
  },
  errorrBtn: {
    box: [120, 120],
    color: ink,
    weight: 4,
    body:
      cut(circle(60, 60, 52), coral) +
      cut(
        'M38 34h44a10 10 0 0 1 10 10v26a10 10 0 0 1-10 10H64L52 91a2 2 0 0 1-3.4-1.5V80H38a10 10 0 0 1-10-10V44a10 10 0 0 1 10-10z',
        white,
      ) +
      stroke('M60 44v14', ink, 6) +
      area(circle(60, 69, 3.8), ink),
  },
  bg_available_gift: {
    box: [343, 120],
    fills: true,
    body:
      area('M0 0h343v120H0z', cream) +
      area(circle(310, 16, 70), sun) +
      area(circle(24, 120, 50), Colors.PRIMARY_300) +
      area(glint(250, 84, 12), white),
  },
  tms: {
    box: [128, 64],
    color: ink,
    weight: 2.5,
    body:
      cut(box(14, 10, 70, 24, 7), white) +
      line('M24 25h36') +
      area(circle(74, 25, 2.5), Colors.GREEN_1CD4D4) +
      stroke('M28 42c3 4-3 7 0 12M49 42c3 4-3 7 0 12M70 42c3 4-3 7 0 12', blue) +
      cut('M96 30l5-16a3 3 0 0 1 6 1.5l-4 16z', honey) +
      cut('M90 30h20a4 4 0 0 1 4 4l3 20a3 3 0 0 1-3 3H86a3 3 0 0 1-3-3l3-20a4 4 0 0 1 4-4z', sun) +
      line('M93 47v9.5M100 44v12.5M107 47v9.5') +
      area(glint(118, 14, 6), honey),
  },
  tms_vouchertag: {
    box: [93, 34],
    body:
      area('M0 0h81a12 12 0 0 1 12 12v0a22 22 0 0 1-22 22H0z', Colors.SEMANTIC_ORANGE) +
      area('M0 0h81a12 12 0 0 1 10 5.5C70 16 40 8 0 17z', Colors.ORANGE_E33),
  },
  spinButton: {
    box: [120, 120],
    color: ink,
    weight: 4,
    body:
      cut(circle(60, 60, 54), sun) +
      cut(circle(60, 60, 42), coral) +
      stroke('M81 60a21 21 0 1 1-6.2-14.9l5.7 5.4M80.5 39v11.5H69', white, 7) +
      area(star(60, 60.5, 9), white),
  },
  spinVoucher: {
    box: [120, 84],
    color: ink,
    weight: 3,
    body:
      cut(
        'M16 10h88a8 8 0 0 1 8 8v14a10 10 0 0 0 0 20v14a8 8 0 0 1-8 8H16a8 8 0 0 1-8-8V52a10 10 0 0 0 0-20V18a8 8 0 0 1 8-8z',
        coral,
      ) +
      `<path d="M44 14v56" stroke="${white}" stroke-dasharray="1 8"/>` +
      area(star(78, 43, 17), sun) +
      stroke('M20 34h12M20 44h12M20 54h7', white),
  },
  'icon-noel': { box: [240, 144], color: ink, weight: 3, body: noel },
  christmasBg: {
    box: [375, 812],
    fills: true,
    body:
      area('M0 0h375v812H0z', Colors.SECONDARY_BLUE_400) +
      area(circle(187, 330, 270), '#0B4C96') +
      snow +
      area('M0 650c90-50 180 20 260-14 50-20 85-30 115-24v200H0z', Colors.BLUE_950) +
      fir(58, 660, 1.1) +
      fir(322, 640, 0.85) +
      area('M0 716c110-44 220 26 375-18v114H0z', white),
  },
} satisfies Record<string, Drawing>
