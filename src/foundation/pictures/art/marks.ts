import { Colors } from '../../theme/colors'
import { box, circle, type Drawing, dot, line, solid, stroke, tone, white } from './kit'

const DISC = solid(circle(12, 12, 10))
const WAVES =
  line('M2.75 9.25a13.5 13.5 0 0 1 18.5 0M5.9 12.9a9 9 0 0 1 12.2 0M9 16.4a4.6 4.6 0 0 1 6 0') +
  dot(12, 19.4, 1.3)
const PHONE_FRONT = box(12, 7.5, 8.75, 13.25, 2.5)

/** What dialogs and messages show beside their text. */
export const marks = {
  ic_state_information: {
    color: Colors.BLUE_400,
    body:
      DISC +
      stroke('M12 11.25v5.25', white, 2.25) +
      `<path d="${circle(12, 7.6, 1.4)}" fill="${white}" stroke="none"/>`,
  },
  ic_success: { color: Colors.SEMANTIC_GREEN, body: DISC + stroke('M7.5 12.4l3.1 3.1 5.9-6.4', white, 2.25) },
  ic_error: { color: Colors.SEMANTIC_RED, body: DISC + stroke('M8.5 8.5l7 7M15.5 8.5l-7 7', white, 2.25) },
  ic_warning: {
    color: Colors.ORANGE_1,
    body:
      solid('M9.4 3.6a3 3 0 0 1 5.2 0l7 12.4a3 3 0 0 1-2.6 4.5H5a3 3 0 0 1-2.6-4.5z') +
      stroke('M12 8.5v4.75', white, 2.25) +
      `<path d="${circle(12, 16.7, 1.4)}" fill="${white}" stroke="none"/>`,
  },
  ic_wifi: { color: Colors.SEMANTIC_GREEN, weight: 2, body: WAVES },
  ic_wifi_off: { color: Colors.WHITE, weight: 2, body: WAVES + line('M4.5 3.5l15 17') },
  ic_device_change: {
    color: Colors.SECONDARY_BLUE_400,
    body:
      tone(PHONE_FRONT) +
      line(
        'M9 18.75H5.75a2.5 2.5 0 0 1-2.5-2.5V5.75a2.5 2.5 0 0 1 2.5-2.5h4.5a2.5 2.5 0 0 1 2.5 2.5',
        PHONE_FRONT,
        'M15.5 17.75h1.75',
        'M6 10.5h3M7.75 8.75L9.5 10.5l-1.75 1.75',
      ),
  },
} satisfies Record<string, Drawing>
