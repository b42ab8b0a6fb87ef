import { Colors } from '../../theme/colors'
import { box, circle, type Drawing, dot, line, solid, star, tone } from './kit'
import { BILL, BUBBLE } from './outlines'

const DROP = 'M12 3.25c3.9 4.1 6.25 7.4 6.25 10.75a6.25 6.25 0 0 1-12.5 0c0-3.35 2.35-6.65 6.25-10.75z'
const BULB = 'M8.75 16.5c0-1.5-.7-2.35-1.5-3.4a6.25 6.25 0 1 1 9.5 0c-.8 1.05-1.5 1.9-1.5 3.4z'
const UNIT = box(2.75, 4.75, 18.5, 7.75, 2.5)
const PACK = 'M4 8.25l8-4.5 8 4.5v7.9L12 20.5l-8-4.35z'
const BOW =
  'M12 7.75c-1.2-3.3-3-4.5-4.6-4.1-2.3.6-1.7 4.1 1.1 4.1zM12 7.75c1.2-3.3 3-4.5 4.6-4.1 2.3.6 1.7 4.1-1.1 4.1z'
const WRENCH =
  'M14.9 4.1a5 5 0 0 0-5.6 6.8l-5 5a2.35 2.35 0 0 0 0 3.4l.4.4a2.35 2.35 0 0 0 3.4 0l5-5a5 5 0 0 0 6.8-5.6l-3 2.7-2.9-.7-.7-2.9z'
const PAD =
  'M8 7.25h8a5 5 0 0 1 4.85 3.8l.85 3.6a2.95 2.95 0 0 1-5.25 2.4l-1.05-1.55H8.6l-1.05 1.55a2.95 2.95 0 0 1-5.25-2.4l.85-3.6A5 5 0 0 1 8 7.25z'

const gift = (color: string): Drawing => ({
  color,
  body:
    tone('M4.75 12.5h14.5v5.75a2.25 2.25 0 0 1-2.25 2.25H7a2.25 2.25 0 0 1-2.25-2.25z') +
    line(
      box(3.25, 7.75, 17.5, 4.5, 1.5),
      'M4.75 12.5v5.5A2.5 2.5 0 0 0 7.25 20.5h9.5a2.5 2.5 0 0 0 2.5-2.5v-5.5',
      'M12 7.75V20.5',
      BOW,
    ),
})

const delivery: Drawing = {
  color: Colors.GREEN_400,
  body: tone(PACK) + line(PACK, 'M4.25 8.4L12 12.6l7.75-4.2M12 12.6v7.6', 'M8 6.1l7.9 4.3v2.85'),
}
const complaining: Drawing = {
  color: Colors.SEMANTIC_RED,
  body: tone(BUBBLE) + line(BUBBLE, 'M12 7.5v3.25') + dot(12, 13.4, 1.1),
}
const aircondition: Drawing = {
  color: Colors.BLUE_400,
  body:
    tone(UNIT) +
    line(
      UNIT,
      'M6.5 9.25h8',
      'M7.25 15.75c1 1.3-1 2.4 0 3.75M12 15.75c1 1.3-1 2.4 0 3.75M16.75 15.75c1 1.3-1 2.4 0 3.75',
    ) +
    dot(17.6, 9.25, 1),
}
const repair: Drawing = { color: Colors.GREEN_300, body: tone(WRENCH) + line(WRENCH) + dot(6.4, 17.6, 0.95) }
const headphones: Drawing = {
  color: Colors.SECONDARY_PURPLE,
  body:
    tone(box(3.5, 12.25, 4.25, 6.25, 1.9)) +
    tone(box(16.25, 12.25, 4.25, 6.25, 1.9)) +
    line(
      'M3.5 14.25V12a8.5 8.5 0 0 1 17 0v2.25',
      box(3.5, 12.25, 4.25, 6.25, 1.9),
      box(16.25, 12.25, 4.25, 6.25, 1.9),
      'M18.5 18.5a3 3 0 0 1-3 2.25H13',
    ),
}
const console_: Drawing = {
  color: Colors.GREEN_400,
  body: tone(PAD) + line(PAD, 'M8 10v3M6.5 11.5h3') + dot(15.1, 12.4, 0.95) + dot(17.1, 10.5, 0.95),
}
const utilities: Drawing = {
  color: Colors.BLUE_300,
  body: tone(BILL) + line(BILL, 'M8.75 8h6.5M8.75 11.5h6.5M8.75 15h3'),
}
const service: Drawing = {
  color: Colors.GREEN_400,
  body:
    tone(box(3.75, 3.75, 7, 7, 2)) +
    tone(box(13.25, 13.25, 7, 7, 2)) +
    line(
      box(3.75, 3.75, 7, 7, 2),
      box(13.25, 13.25, 7, 7, 2),
      box(3.75, 13.25, 7, 7, 2),
      'M16.75 3.75v7M13.25 7.25h7',
    ),
}

/** Icons of the coloured tiles: a light fill of the line's own colour under it. */
export const tiles = {
  ic_light_bulb: {
    color: Colors.ORANGE_1,
    body: tone(BULB) + line(BULB, 'M9.25 19.25h5.5M11 21.5h2', 'M12 16.25V12M10.1 10.4L12 12l1.9-1.6'),
  },
  ic_drop_water: { color: Colors.BLUE_500, body: tone(DROP) + line(DROP, 'M9 14.25a3 3 0 0 0 2.6 2.9') },
  ic_instalment: {
    color: Colors.SEMANTIC_RED,
    body:
      tone(box(3.5, 5, 17, 15, 3)) +
      line(box(3.5, 5, 17, 15, 3), 'M3.75 9.75h16.5M8 3.25v3.25M16 3.25v3.25', 'M9 14.9l2 2 4-4'),
  },
  ic_aircondition_color: aircondition,
  ic_delivery_color: delivery,
  ic_complaining: complaining,
  ic_fix_icons_color: repair,
  ic_headphones_color: headphones,
  ic_gift_color: gift(Colors.YELLOW_400),
  ic_console: console_,
  ic_utilities: utilities,
  ic_service: service,
  ic_tag: { color: Colors.SEMANTIC_RED, body: solid(box(0, 3, 24, 18, 6)) },
  ic_christmas_gift: gift(Colors.YELLOW_50),
  ic_special_default: {
    color: Colors.YELLOW_400,
    body: tone(circle(12, 12, 9)) + line(circle(12, 12, 9)) + solid(star(12, 12.4, 4.5)),
  },
} satisfies Record<string, Drawing>
