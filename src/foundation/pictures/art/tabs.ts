import { circle, type Drawing, ink, line, solid, stroke, white } from './kit'
import { BELL, HEAD, SHOULDERS } from './outlines'

const HOUSE =
  'M3.75 11.2a2.75 2.75 0 0 1 1-2.1l5.5-4.6a2.75 2.75 0 0 1 3.5 0l5.5 4.6a2.75 2.75 0 0 1 1 2.1v6.55' +
  'a2.75 2.75 0 0 1-2.75 2.75h-11a2.75 2.75 0 0 1-2.75-2.75z'
const SMILE = 'M8.75 14.5c1.9 1.75 4.6 1.75 6.5 0'
const CLAPPER = 'M9.75 20.1c1.35.85 3.15.85 4.5 0'
const CLOCK = circle(12, 12, 8.75)
const HANDS = 'M12 7.25V12l3.1 2.1'

/** The tab bar tints them: lines at rest, filled while open. */
export const tabs = {
  ic_tabbar_home: { body: line(HOUSE, SMILE) },
  ic_tabbar_home_on: { body: solid(HOUSE) + line(HOUSE) + stroke(SMILE, white, 2) },
  ic_tabbar_history: { body: line(CLOCK, HANDS) },
  ic_tabbar_history_on: { body: solid(CLOCK) + line(CLOCK) + stroke(HANDS, white, 2) },
  ic_tabbar_notification: { body: line(BELL, CLAPPER) },
  ic_tabbar_notification_on: { body: solid(BELL) + line(BELL, CLAPPER) },
  ic_tabbar_profile: { body: line(HEAD, SHOULDERS) },
  ic_tabbar_profile_on: { body: solid(HEAD) + solid(SHOULDERS) + line(HEAD, SHOULDERS) },
  ic_tabbar_qr: {
    color: ink,
    weight: 2,
    body:
      line(
        'M3.5 8V6.25A2.75 2.75 0 0 1 6.25 3.5H8M16 3.5h1.75a2.75 2.75 0 0 1 2.75 2.75V8',
        'M20.5 16v1.75a2.75 2.75 0 0 1-2.75 2.75H16M8 20.5H6.25a2.75 2.75 0 0 1-2.75-2.75V16',
      ) +
      solid('M8.5 7.5h1.75a1 1 0 0 1 1 1v1.75a1 1 0 0 1-1 1H8.5a1 1 0 0 1-1-1V8.5a1 1 0 0 1 1-1z') +
      solid('M13.75 7.5h1.75a1 1 0 0 1 1 1v1.75a1 1 0 0 1-1 1h-1.75a1 1 0 0 1-1-1V8.5a1 1 0 0 1 1-1z') +
      solid('M8.5 12.75h1.75a1 1 0 0 1 1 1v1.75a1 1 0 0 1-1 1H8.5a1 1 0 0 1-1-1v-1.75a1 1 0 0 1 1-1z') +
      solid(circle(13.75, 13.75, 1)) +
      solid(circle(15.6, 15.6, 1)),
  },
} satisfies Record<string, Drawing>
