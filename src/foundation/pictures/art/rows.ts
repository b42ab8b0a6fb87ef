import { Colors } from '../../theme/colors'
import {
  area,
  blue,
  box,
  circle,
  cog,
  coral,
  cream,
  cut,
  type Drawing,
  dot,
  glint,
  ink,
  line,
  milk,
  solid,
  star,
  stroke,
  sun,
  tone,
  white,
} from './kit'
import {
  BACKDROP,
  BAG,
  BELL,
  BILL,
  BUBBLE,
  HANDSET,
  HEAD,
  PIN,
  SHOP,
  SHOP_WALLS,
  SHOULDERS,
  TICKET,
} from './outlines'

const place = { body: line(PIN, circle(12, 10.25, 2.4)) }

const BOLT = 'M13.25 3.5L6 13h5l-1 7.5L17.5 11h-5z'
const PLANE = 'M4.2 5.2a1 1 0 0 1 1.4-1.1l14.2 6.9a1.1 1.1 0 0 1 0 2L5.6 19.9a1 1 0 0 1-1.4-1.1L5.9 12z'
const shopFront: Drawing = {
  body: line(SHOP, SHOP_WALLS, 'M9.75 20v-3.5a2.25 2.25 0 0 1 4.5 0V20'),
}

/** An appliance: the line's own colour, light inside. */
const device = (color: string, shape: string, ...details: string[]): Drawing => ({
  color,
  body: tone(shape) + line(shape, ...details),
})

/** Icons of the rows, menus and states in the account, the orders and the support. */
export const rows = {
  ic_user: { body: line(HEAD, SHOULDERS) },
  ic_group: {
    body: line(
      circle(9, 8, 3.4),
      'M2.75 17.75a6.3 6.3 0 0 1 12.5 0 1.5 1.5 0 0 1-1.5 1.75h-9.5a1.5 1.5 0 0 1-1.5-1.75z',
      'M15.25 4.9a3.4 3.4 0 0 1 0 6.2M18 13.5a6.3 6.3 0 0 1 3.25 5.25',
    ),
  },
  ic_contact: {
    body: line(
      'M6.5 3.75h10.25A2.75 2.75 0 0 1 19.5 6.5v11a2.75 2.75 0 0 1-2.75 2.75H6.5z',
      circle(13, 9.75, 2),
      'M9.75 15.75a3.4 3.4 0 0 1 6.5 0M4.25 8h2.25M4.25 12h2.25M4.25 16h2.25',
    ),
  },
  ic_setting: { body: line(cog(12, 12, 8, 9, 6.9), circle(12, 12, 2.9)) },
  ic_call: { body: line(HANDSET) },
  ic_mic_off: {
    weight: 2,
    body: line(
      'M9 5.75a3 3 0 0 1 6 0V11M9 9v2.5a3 3 0 0 0 4.2 2.75',
      'M6 11.5a6 6 0 0 0 9.3 5M18 11.5a6 6 0 0 1-.6 2.6M12 17.5v3',
      'M4.5 3.5l15 17',
    ),
  },
  ic_speaker: {
    weight: 2,
    body: line(
      'M4 9.75v4.5h3.25L12 18V6L7.25 9.75z',
      'M15.25 9.25a4 4 0 0 1 0 5.5M17.75 6.75a7.5 7.5 0 0 1 0 10.5',
    ),
  },
  ic_bell_notifications: { body: line(BELL, 'M9.75 20.1c1.35.85 3.15.85 4.5 0') },
  ic_notification: { color: white, body: solid(BELL) + line(BELL, 'M9.75 20.1c1.35.85 3.15.85 4.5 0') },
  ic_password_key: {
    body: line(circle(8.25, 15.75, 4.5), 'M11.5 12.5l8-8M16 8l2.75 2.75M18.25 5.75l1.75 1.75'),
  },
  ic_coin_bag: {
    body: line(
      'M9.25 7.25h5.5c3.25 2.5 5 5.75 5 8.75a4.25 4.25 0 0 1-4.25 4.25h-7A4.25 4.25 0 0 1 4.25 16c0-3 1.75-6.25 5-8.75z',
      'M9.25 7L7.75 4.25c2.8-.9 5.7-.9 8.5 0L14.75 7',
      star(12, 13.9, 2.7),
    ),
  },
  ic_download_big_arrow_down: {
    body: line(
      'M12 3.75v10.5M7.5 10L12 14.5l4.5-4.5',
      'M4.25 16v1.75a2.5 2.5 0 0 0 2.5 2.5h10.5a2.5 2.5 0 0 0 2.5-2.5V16',
    ),
  },
  ic_version: {
    color: Colors.BLUE_400,
    body: tone(box(6, 2.75, 12, 18.5, 3)) + line(box(6, 2.75, 12, 18.5, 3), 'M9 12l2.25 2.25 4-4.5'),
  },
  ic_logout: {
    body: line(
      'M13.5 4.25H7.25a2.75 2.75 0 0 0-2.75 2.75v10a2.75 2.75 0 0 0 2.75 2.75h6.25',
      'M10 12h10M16.5 8.25L20.25 12l-3.75 3.75',
    ),
  },
  ic_menu_qrcode: {
    body: line(
      box(3.75, 3.75, 6.5, 6.5, 1.75),
      box(13.75, 3.75, 6.5, 6.5, 1.75),
      box(3.75, 13.75, 6.5, 6.5, 1.75),
      'M17 14v6.25M13.9 17.1h6.25',
    ),
  },
  ic_remove_new: {
    color: Colors.SEMANTIC_RED,
    body: line(
      'M4.5 6.75h15',
      'M9 6.5V5.25A1.75 1.75 0 0 1 10.75 3.5h2.5A1.75 1.75 0 0 1 15 5.25V6.5',
      'M6.25 7l.75 10.9a2.75 2.75 0 0 0 2.75 2.6h4.5A2.75 2.75 0 0 0 17 17.9L17.75 7',
      'M10.25 11v5.5M13.75 11v5.5',
    ),
  },
  ic_list_checkmark: {
    body: line(
      'M3.75 6.5l1.5 1.5L8 5M3.75 12.5l1.5 1.5L8 11M4.5 18.5h2.75M11.5 6.5h8.75M11.5 12.5h8.75M11.5 18.5h8.75',
    ),
  },
  ic_down: { weight: 2, body: line('M5.5 9.25l6.5 6.5 6.5-6.5') },
  ic_up: { weight: 2, body: line('M5.5 14.75l6.5-6.5 6.5 6.5') },
  ic_doubleright: { weight: 2, body: line('M5.5 5.5L12 12l-6.5 6.5M12.5 5.5L19 12l-6.5 6.5') },
  ic_copy_new: {
    body: line(
      box(8.25, 8.25, 12, 12, 2.75),
      'M15.75 8V6.5a2.75 2.75 0 0 0-2.75-2.75H6.5A2.75 2.75 0 0 0 3.75 6.5V13a2.75 2.75 0 0 0 2.75 2.75H8',
    ),
  },
  ic_renew: { weight: 2, body: line('M19.5 12a7.5 7.5 0 1 1-2.2-5.3l2.2 2.2M19.5 4v5h-5') },
  ic_trans: { body: line('M4 8.25h15M15.75 5l3.25 3.25-3.25 3.25M20 15.75H5M8.25 12.5L5 15.75 8.25 19') },
  ic_turn_right: { weight: 2, body: line('M6 20v-7a4 4 0 0 1 4-4h9M14.75 4.5L19.25 9l-4.5 4.5') },
  ic_motorbike: {
    body: line(
      circle(5.5, 16.5, 3),
      circle(18.5, 16.5, 3),
      'M8.5 16.5h4.25l2.75-5.25H6.75',
      'M13.5 6.5h2.75l2.25 7M15.5 11.25l1.5-2',
    ),
  },
  ic_car: {
    body: line(
      'M4 16.5v-4.25l2-5a2 2 0 0 1 1.85-1.25h8.3A2 2 0 0 1 18 7.25l2 5v4.25a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1z',
      'M4.25 12h15.5M6.25 17.75v1.75M17.75 17.75v1.75M7.5 14.75h.01M16.5 14.75h.01',
    ),
  },
  ic_walk: {
    body: line(
      circle(13, 4.75, 1.6),
      'M12.25 9l-1 5 3 2.5 1 4M11.25 14l-1.25 3-2.25 3.5M8 12.25l1-2.75L12.25 9l2 2.5 2.5 1',
    ),
  },
  ic_clock: { body: line(circle(12, 12, 8.75), 'M12 7.25V12l3.1 2.1') },
  ic_calendar: { body: line(box(3.75, 5, 16.5, 15.25, 3), 'M3.75 10h16.5M8.25 3v4M15.75 3v4') },
  ic_location: place,
  maps: place,
  launch: {
    body: line(
      'M13.5 4.5h6v6M19.25 4.75L11.5 12.5',
      'M10 5.75H6.5a2 2 0 0 0-2 2v9.75a2 2 0 0 0 2 2h9.75a2 2 0 0 0 2-2V14',
    ),
  },
  ic_my_location: {
    body: line(circle(12, 12, 6), 'M12 2.75V6M12 18v3.25M2.75 12H6M18 12h3.25') + dot(12, 12, 2),
  },
  ic_store: shopFront,
  ic_shop: shopFront,
  ic_lightnight: { color: white, body: line(BOLT) },
  ic_sent_fast: { color: white, body: line(PLANE, 'M6.25 12h5') },
  ic_ticket: {
    color: Colors.YELLOW_400,
    body: tone(TICKET) + line(TICKET, 'M9.5 9v.01M9.5 12v.01M9.5 15v.01'),
  },
  ic_check_green: { color: Colors.SEMANTIC_GREEN, weight: 2.75, body: line('M4.75 12.75l4.75 4.75L19.25 7') },
  ic_start: { color: Colors.NEUTRALS_700, body: line(star(12, 12.75, 9.5)) },
  ic_start_or: {
    color: Colors.LIGHT_YELLOW_ORANGE,
    body: solid(star(12, 12.75, 9.5)) + line(star(12, 12.75, 9.5)),
  },
  ic_bill: device(Colors.BLUE_300, BILL, 'M8.75 8h6.5M8.75 11.5h6.5M8.75 15h3'),
  ic_electricity_bill: device(Colors.ORANGE_1, BILL, 'M12.75 6.75L9.75 11h4.5l-3 4.25'),
  ic_bag: device(Colors.GREEN_400, BAG, 'M8.5 10.75V7.25a3.5 3.5 0 0 1 7 0v3.5'),
  img_branchname: device(
    Colors.NEUTRALS_500,
    'M3.75 9L12 4l8.25 5z',
    'M6 9.5v7.25M10 9.5v7.25M14 9.5v7.25M18 9.5v7.25M3.75 19.75h16.5',
  ),

  ic_message_question: {
    body:
      tone(BUBBLE) +
      line(BUBBLE, 'M10 8.6a2.1 2.1 0 1 1 3.1 1.85c-.75.4-1.1.8-1.1 1.4') +
      dot(12, 13.9, 0.95),
  },
  ic_message_progress: {
    body: tone(BUBBLE) + line(BUBBLE) + dot(8.25, 10.5) + dot(12, 10.5) + dot(15.75, 10.5),
  },
  ic_message_checkmark: { body: tone(BUBBLE) + line(BUBBLE, 'M8.75 10.75l2.25 2.25 4.25-4.75') },

  ic_washing_machine: device(
    Colors.SEMANTIC_RED,
    box(4.5, 3, 15, 18, 2.75),
    circle(12, 13.5, 4),
    'M7.75 6.25h2M16.25 6.25h.01M9.5 14c1.7-1.2 3.3 1.2 5 0',
  ),
  ic_television: device(Colors.YELLOW_400, box(2.75, 5, 18.5, 12, 2.75), 'M8 20h8'),
  ic_refrigerator: device(Colors.APPLE, box(5.75, 2.75, 12.5, 18.5, 2.75), 'M6 9.75h12M9 6v1.25M9 12.75v2.5'),
  ic_smart_phone: device(Colors.RED_500, box(6, 2.75, 12, 18.5, 3), 'M10.75 17.75h2.5'),
  ic_microwave: device(
    Colors.SEMANTIC_GREEN,
    box(2.75, 5.25, 18.5, 13.5, 2.75),
    'M15.75 5.5v13M18.5 9v.01M18.5 12v.01M6.5 14.5l3-3M9.75 14.5l2-2',
  ),
  ic_watch: device(
    Colors.BLUE_300,
    circle(12, 12, 5.75),
    'M9 7l.5-3.25h5L15 7M9 17l.5 3.25h5L15 17M12 9.5V12l1.5 1',
  ),
  ic_aircondition: device(
    Colors.BLUE_400,
    box(2.75, 4.75, 18.5, 7.75, 2.5),
    'M6.5 9.25h8M17.6 9.25h.01M7.25 15.75c1 1.3-1 2.4 0 3.75M12 15.75c1 1.3-1 2.4 0 3.75M16.75 15.75c1 1.3-1 2.4 0 3.75',
  ),

  ic_development: {
    box: [120, 120],
    color: ink,
    weight: 3,
    body:
      area(BACKDROP, milk) +
      cut('M24 86l10-2.5V48l-10-3zM96 86l-10-2.5V48l10-3z', white) +
      cut(box(20, 46, 80, 22, 5), sun) +
      stroke('M34 48L26 66M54 48l-8 18M74 48l-8 18M94 48l-8 18', ink, 6) +
      line('M34 68v32M86 68v32M26 100h16M78 100h16') +
      cut('M44 46a16 16 0 0 1 32 0z', coral) +
      line('M60 30v-8M42 34l-5-6M78 34l5-6'),
  },
  ic_account_link_empty: {
    box: [148, 100],
    color: ink,
    weight: 3,
    body:
      area('M18 56c0-34 30-46 58-46s54 14 54 44-24 38-56 38-56-6-56-36z', Colors.BLUE_950) +
      cut(circle(44, 52, 21), sun) +
      cut(circle(104, 52, 21), white) +
      area(circle(38, 49, 2.4), ink) +
      area(circle(50, 49, 2.4), ink) +
      line('M38 58c4 4 8 4 12 0') +
      `<path d="${circle(104, 52, 12)}" stroke-dasharray="0.5 7"/>` +
      stroke('M70 46l8 12M78 46l-8 12', blue) +
      area(glint(74, 22, 7), cream),
  },
} satisfies Record<string, Drawing>
