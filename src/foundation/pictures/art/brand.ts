import { area, box, circle, cream, type Drawing, glint, honey, ink, milk, stroke, sun, white } from './kit'

/** The mark on a 48 box: a Z whose foot smiles. */
const Z = 'M15.5 14.75h17L15.75 30.5c4.6 4.4 12.2 4.4 17 0'
const mark = (background: string) => area(box(2, 2, 44, 44, 14), background) + stroke(Z, ink, 5.25)

/** The word in round letters: x-height 16, cap height 26. */
const WORD =
  'M52 9h17L52 33h17.5' +
  'M76 25.5h14.5a7.3 7.3 0 1 0-2.2 5.3' +
  'M98 7.5V33' +
  'M105.5 18l6.5 15 6.5-15' +
  'M139.5 18v15M139.5 25.5a7.3 7.3 0 1 0-14.6 0 7.3 7.3 0 1 0 14.6 0' +
  'M148 33V18M148 24.5a6.4 6.4 0 0 1 12.8 0V33' +
  'M183 25.5a7.4 7.4 0 1 0-14.8 0 7.4 7.4 0 1 0 14.8 0'

const coin = (x: number, y: number, r: number) =>
  area(circle(x, y, r), honey) +
  area(circle(x, y - r * 0.1, r * 0.9), '#FFDD81') +
  stroke(circle(x, y - r * 0.1, r * 0.62), honey, r * 0.09)

const splash = (): string => {
  const k = 2.75
  const x = 187.5 - 24 * k
  const y = 406 - 24 * k
  return (
    `<path d="M0 0h375v812H0z" fill="${sun}" stroke="none"/>` +
    area(circle(330, 70, 150), '#FFD155') +
    area(circle(20, 760, 190), '#FFD155') +
    area('M0 640c90-60 170 30 262-12 50-23 80-60 113-64v248H0z', cream) +
    area('M0 700c110-50 190 36 285 2 42-15 66-36 90-44v154H0z', milk) +
    coin(64, 236, 17) +
    coin(320, 560, 23) +
    coin(296, 296, 9) +
    area(glint(62, 530, 13), white) +
    area(glint(248, 190, 10), white) +
    `<g transform="translate(${x} ${y}) scale(${k})">${area(box(2, 2, 44, 44, 14), white)}${stroke(Z, ink, 5.25)}</g>` +
    `<g transform="translate(70.5 478)"><path d="${WORD}" stroke="${ink}" stroke-width="5"/></g>`
  )
}

/** The name alone, for grounds on which the yellow mark would drown. */
export const wordmark: Drawing = {
  box: [135, 40],
  color: ink,
  weight: 5,
  body: `<g transform="translate(-50 0)"><path d="${WORD}"/></g>`,
}

/** The app's own marks. */
export const brand = {
  ic_logo_introduce: { box: [48, 48], body: mark(sun) },
  ic_app: { box: [48, 48], body: mark(sun) },
  /** For hotlines without a picture of their own. */
  logo_branch_nrba: { box: [48, 48], body: mark(sun) },
  ics_krv_logo: { box: [48, 48], body: mark(sun) },
  logo_hoz: {
    box: [188, 40],
    color: ink,
    weight: 5,
    body: `<g transform="translate(0 -1) scale(0.875)">${mark(sun)}</g><path d="${WORD}"/>`,
  },
  image_splash_v2: { box: [375, 812], fills: true, body: splash() },
} satisfies Record<string, Drawing>

const z = (x: number, scale: number, color: string = ink) =>
  `<g transform="translate(${x} ${x}) scale(${scale})">${stroke(Z, color, 5.25)}</g>`

/** What the phone itself shows: rendered to files by `npm run pictures -- launch`. */
export const launch: Record<string, Drawing> = {
  icon: { box: [48, 48], body: area('M0 0h48v48H0z', sun) + z(-2.4, 1.1) },
  // Android cuts this to any shape, so only the middle two thirds are safe.
  foreground: { box: [48, 48], body: z(4.8, 0.8) },
  // Android's status bar takes the shape alone, and gives it a colour.
  notification: { box: [48, 48], body: z(-16.8, 1.7, white) },
  splash: { box: [48, 48], body: mark(white) },
  favicon: { box: [48, 48], body: mark(sun) },
}
