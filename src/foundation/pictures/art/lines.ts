import { Colors } from '../../theme/colors'
import { box, circle, cog, type Drawing, dot, line, solid, star, stroke, tone, white } from './kit'
import { BUBBLE, HANDSET, PIN, SHOP, SHOP_WALLS, TICKET } from './outlines'

const CAMERA =
  'M8.1 6.5l1-1.6a1.7 1.7 0 0 1 1.45-.8h2.9a1.7 1.7 0 0 1 1.45.8l1 1.6h1.85a2.75 2.75 0 0 1 2.75 2.75v7.5' +
  'a2.75 2.75 0 0 1-2.75 2.75H6.25a2.75 2.75 0 0 1-2.75-2.75v-7.5A2.75 2.75 0 0 1 6.25 6.5z'
const CORNERS =
  'M3.75 8V6.5A2.75 2.75 0 0 1 6.5 3.75H8M16 3.75h1.5a2.75 2.75 0 0 1 2.75 2.75V8' +
  'M20.25 16v1.5a2.75 2.75 0 0 1-2.75 2.75H16M8 20.25H6.5a2.75 2.75 0 0 1-2.75-2.75V16'
const FRAME = box(3.5, 4.5, 17, 15, 3)
const HILLS = 'M4 16.6l3.7-3.5a1.5 1.5 0 0 1 2.1 0l2.3 2.3 2.7-3a1.5 1.5 0 0 1 2.2 0l3.2 3.4'
const CROSS = 'M5.5 5.5l13 13M18.5 5.5l-13 13'
const QR =
  line(box(3.75, 3.75, 6.5, 6.5, 1.75), box(13.75, 3.75, 6.5, 6.5, 1.75), box(3.75, 13.75, 6.5, 6.5, 1.75)) +
  line('M13.75 13.75h2.5v2.75M20.25 13.75v2.5M13.75 20.25h.01M17 20.25h1.5a1.75 1.75 0 0 0 1.75-1.75')
const PICTURE = line(FRAME, HILLS) + dot(8.4, 9.2, 1.35)
const PAGE =
  'M6 6.5a2.75 2.75 0 0 1 2.75-2.75h4.9L18 8.1v9.4a2.75 2.75 0 0 1-2.75 2.75h-6.5A2.75 2.75 0 0 1 6 17.5z'
const LINK_LEFT = 'M10.2 7.5H8a4.5 4.5 0 0 0 0 9h2.2'
const LINK_RIGHT = 'M13.8 7.5H16a4.5 4.5 0 0 1 0 9h-2.2'

/** Icons of buttons, fields and rows. */
export const lines = {
  // Drawn at 12 points on a coloured disc, so heavier.
  ic_back: { weight: 3, color: Colors.YELLOW_50, body: line('M15.5 4.5L8 12l7.5 7.5') },
  ic_left: { weight: 2, body: line('M14.75 5.5L8.25 12l6.5 6.5') },
  ic_right: { weight: 2, body: line('M9.25 5.5l6.5 6.5-6.5 6.5') },
  ic_right_arrow: { weight: 2, body: line('M9 5l7 7-7 7') },
  ic_dropdown: { box: [10, 8], weight: 1.4, body: line('M1.75 2.5L5 5.75 8.25 2.5') },
  ic_close: { weight: 2, body: line(CROSS) },
  ics_close: { weight: 2.25, body: line(CROSS) },
  ic_x: { weight: 2, body: line(CROSS) },
  // Drawn at 6 to 10 points on a dark disc that the button brings along.
  ic_close_circle: { box: [12, 12], weight: 2, color: white, body: line('M2.5 2.5l7 7M9.5 2.5l-7 7') },
  ic_clear: {
    color: Colors.NEUTRALS_800,
    body: solid(circle(12, 12, 10)) + stroke('M8.5 8.5l7 7M15.5 8.5l-7 7', white, 2.25),
  },
  ic_plus_add: { weight: 2, body: line('M12 5v14M5 12h14') },
  // Opens the topics of the support chat, whose text field has a plus of its own.
  image_add: { weight: 2, body: line(BUBBLE, 'M12 7.5v6M9 10.5h6') },
  image_close: { weight: 2, body: line(CROSS) },
  ic_search: { body: line(circle(10.75, 10.75, 6.75), 'M15.75 15.75l4.5 4.5') },
  ic_delete: {
    body: line(
      'M4.5 6.75h15',
      'M9 6.5V5.25A1.75 1.75 0 0 1 10.75 3.5h2.5A1.75 1.75 0 0 1 15 5.25V6.5',
      'M6.25 7l.75 10.9a2.75 2.75 0 0 0 2.75 2.6h4.5A2.75 2.75 0 0 0 17 17.9L17.75 7',
      'M10.25 11v5.5M13.75 11v5.5',
    ),
  },
  ic_checked: { weight: 2.75, color: Colors.PRIMARY, body: line('M4.75 12.75l4.75 4.75L19.25 7') },
  ic_checked_white: { weight: 3.25, color: white, body: line('M4.5 12.75l4.75 4.75L19.5 7') },
  icon_check: { weight: 2.5, color: Colors.SEMANTIC_GREEN, body: line('M4.75 12.75l4.75 4.75L19.25 7') },
  icon_check_2: { weight: 3.5, color: white, body: line('M4.5 12.75l4.75 4.75L19.5 7') },
  ic_double_check: { body: line('M2.75 12.75l4 4L15.25 8M11.25 16.25l.5.5L21.25 7.25') },
  ic_filter: {
    body: line(
      'M5.4 4.75h13.2a1.25 1.25 0 0 1 .95 2.05L14.5 12.7v4.05a1.5 1.5 0 0 1-.8 1.33l-2.5 1.3a1.15 1.15 0 0 1-1.7-1v-5.7L4.45 6.8a1.25 1.25 0 0 1 .95-2.05z',
    ),
  },
  ic_eye_on: {
    body:
      line(
        'M2.75 12c2-3.9 5.3-6.25 9.25-6.25s7.25 2.35 9.25 6.25c-2 3.9-5.3 6.25-9.25 6.25S4.75 15.9 2.75 12z',
      ) + line(circle(12, 12, 3)),
  },
  ic_eye_off: {
    body: line(
      'M2.75 8c2 3.6 5.3 5.75 9.25 5.75S19.25 11.6 21.25 8',
      'M12 14v3.25M6.6 12.6l-1.85 2.65M17.4 12.6l1.85 2.65',
    ),
  },
  ic_light_lock: {
    body: line(box(4.75, 10.25, 14.5, 10.25, 3), 'M8 10V7.75a4 4 0 0 1 8 0V10', 'M12 14.25v2.25'),
  },
  ic_edit_input_new: {
    body: line('M4.25 19.75l.8-4L15.9 4.9a2.3 2.3 0 0 1 3.2 3.2L8.25 18.95z', 'M13.75 7.05l3.2 3.2'),
  },
  ic_camera: { body: line(CAMERA, circle(12, 12.9, 3.5)) },
  ic_fill_camera: { body: solid(CAMERA) + stroke(circle(12, 12.9, 3.4), white, 2) },
  ics_fill_camera: {
    color: Colors.NEUTRALS_GRAY_8,
    body: solid(CAMERA) + stroke(circle(12, 12.9, 3.4), white, 2),
  },
  ic_image: { body: PICTURE },
  ic_picture: { body: PICTURE },
  ic_image_green: { color: Colors.APPLE, body: PICTURE },
  ic_photo: {
    body:
      line(box(3.25, 7.25, 14, 13, 2.75), 'M7 4.25h10.75a3 3 0 0 1 3 3v8.5') +
      line('M10.25 16.5v-5M7.75 13.75l2.5-2.5 2.5 2.5'),
  },
  ic_play: {
    color: white,
    body:
      `<path d="${circle(12, 12, 10)}" fill="#000" fill-opacity="0.45" stroke="none"/>` +
      `<path d="M10 8.25v7.5l6-3.75z" fill="currentColor"/>`,
  },
  ic_film: { color: white, body: solid(box(2.5, 6, 13, 12, 2.75)) + solid('M17 10.5l4.5-3v9l-4.5-3z') },
  ic_switch_camera: {
    weight: 2,
    body: line(
      'M19.5 12a7.5 7.5 0 0 1-13.4 4.6M4.5 12a7.5 7.5 0 0 1 13.4-4.6',
      'M18.5 3.5v4.25h-4.25M5.5 20.5v-4.25h4.25',
    ),
  },
  ic_keypad_black: {
    body: [5.5, 12, 18.5].flatMap((y) => [5.5, 12, 18.5].map((x) => dot(x, y, 1.75))).join(''),
  },
  ic_sent_white: {
    color: white,
    body: line(
      'M20.25 3.75L10.5 13.5',
      'M20.25 3.75l-5.6 15.7a.9.9 0 0 1-1.66.1L10.5 13.5 4.45 11a.9.9 0 0 1 .1-1.66z',
    ),
  },
  ic_hotline: { body: line(HANDSET, 'M14 3.9a6.6 6.6 0 0 1 6.1 6.1M14 7.6a3 3 0 0 1 2.4 2.4') },
  ic_phone: { body: line(HANDSET) },
  ic_backspace: {
    body: line(
      'M9 5.5h9a2.75 2.75 0 0 1 2.75 2.75v7.5A2.75 2.75 0 0 1 18 18.5H9a2.75 2.75 0 0 1-2.1-1L2.75 12 6.9 6.5A2.75 2.75 0 0 1 9 5.5z',
      'M11 9.5l5 5M16 9.5l-5 5',
    ),
  },
  ic_face_id: {
    body: line(CORNERS, 'M8.5 9v1.25M15.5 9v1.25M12.25 9v3.5h-1M8.5 15.25c2 1.75 5 1.75 7 0'),
  },
  ic_fingerprint: {
    body: line(
      'M7 5.1a8.4 8.4 0 0 1 13.2 5.5',
      'M4.4 15.4c.5-1.2.7-2.3.7-3.7 0-1.3.3-2.5.8-3.6',
      'M20.4 14c-.1 1.5-.3 2.8-.7 4.1',
      'M6.7 18.6c1.2-2.1 1.8-4.3 1.8-6.9a4.1 4.1 0 0 1 8.2 0c0 2.9-.4 5.5-1.4 8.1',
      'M12.6 11.7c0 3.4-.7 6.3-2.2 9',
    ),
  },
  ic_qrcode: { body: QR },
  ic_input_qrcode: { body: QR },
  ic_scaner: { body: line(CORNERS, 'M8 8.25v7.5M11 8.25v7.5M13.5 8.25v7.5M16.25 8.25v7.5') },
  ic_scan_line: { body: line(CORNERS, 'M3 12h18') },
  ics_setting: {
    color: Colors.NEUTRALS_GRAY_8,
    body: line(cog(12, 12, 8, 9, 6.9), circle(12, 12, 2.9)),
  },
  ic_info_circle: { body: line(circle(12, 12, 9), 'M12 11.25v5') + dot(12, 7.9) },

  ic_policy_point: { body: tone(circle(12, 12, 8.75)) + line(circle(12, 12, 8.75), star(12, 12.2, 4.1)) },
  ic_rule_action: { body: tone(PAGE) + line(PAGE, 'M13.5 4v4.25h4.25', 'M9.25 14l2 2 3.75-3.75') },
  ic_partner: {
    body:
      tone('M4.75 10.5h14.5v7.25a2.5 2.5 0 0 1-2.5 2.5h-9.5a2.5 2.5 0 0 1-2.5-2.5z') +
      line(SHOP, SHOP_WALLS, 'M9.75 20v-3.5a2.25 2.25 0 0 1 4.5 0V20'),
  },
  ic_info_promotion: {
    body: tone(TICKET) + line(TICKET, 'M14.25 9.5l-4.5 5') + dot(9.6, 9.7, 1.1) + dot(14.4, 14.3, 1.1),
  },
  ic_info_own: {
    body:
      tone(box(3.25, 5, 17.5, 14, 3)) +
      line(
        box(3.25, 5, 17.5, 14, 3),
        circle(8.75, 10.25, 1.9),
        'M5.9 15.6a3 3 0 0 1 5.7 0',
        'M14.5 10h3M14.5 13.75h3',
      ),
  },

  link_esg: { body: line(LINK_LEFT, LINK_RIGHT, 'M9 12h6') },
  unlink_esg: { body: line(LINK_LEFT, LINK_RIGHT, 'M12 3.5v2.25M12 18.25v2.25') },
  ic_pin_location: { body: line(PIN, circle(12, 10.25, 2.4)) },
  pin: {
    color: Colors.SEMANTIC_RED,
    body: `${solid(PIN)}<path d="${circle(12, 10.25, 2.6)}" fill="${white}" stroke="none"/>`,
  },
  ic_change_address: {
    body: line(PIN, 'M9.25 9h5.5L13 7.25M14.75 12h-5.5L11 13.75'),
  },
  ic_banking: { body: line(box(3.25, 5.25, 17.5, 13.5, 3), 'M3.5 9.75h17M7 14.75h3.5') },
  ic_minus: { weight: 2, body: line('M5 12h14') },
  ic_more: { body: dot(5.5, 12, 1.75) + dot(12, 12, 1.75) + dot(18.5, 12, 1.75) },

  ic_star_empty: { color: Colors.NEUTRALS_700, body: line(star(12, 12.75, 9.5)) },
  ic_star_empty_v2: {
    color: Colors.NEUTRALS_800,
    body: solid(star(12, 12.75, 9.5)) + line(star(12, 12.75, 9.5)),
  },
  ic_star_fill: { color: Colors.PRIMARY, body: solid(star(12, 12.75, 9.5)) + line(star(12, 12.75, 9.5)) },
} satisfies Record<string, Drawing>
