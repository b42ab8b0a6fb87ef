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
  fog,
  glint,
  honey,
  ink,
  leaf,
  line,
  spikes,
  star,
  stroke,
  sun,
  white,
} from './kit'

/** Small coloured objects on 48; their outline is in proportion to that of the scenes. */
const object = (body: string): Drawing => ({ box: [48, 48], color: ink, weight: 2, body })

const coin = object(
  cut(circle(24, 24, 18), sun) + stroke(circle(24, 24, 12.5), honey, 2) + area(star(24, 24.6, 8), honey),
)

const BOW =
  'M24 17c-2.5-7-6.5-9.5-10-8.2-4 1.7-2.5 8.2 3 8.2zM24 17c2.5-7 6.5-9.5 10-8.2 4 1.7 2.5 8.2-3 8.2z'
const closedGift = (body: string, lid: string, ribbon: string) =>
  object(
    cut(BOW, ribbon) +
      cut('M10 23.5h28V37a4 4 0 0 1-4 4H14a4 4 0 0 1-4-4z', body) +
      cut(box(7, 17, 34, 8, 2.5), lid) +
      area('M21 18h6v6h-6zM21 26h6v14h-6z', ribbon) +
      line('M21 17v24M27 17v24'),
  )
const openGift = (body: string, lid: string, ribbon: string) =>
  object(
    area(glint(24, 16, 6), honey) +
      area(glint(13.5, 20.5, 3.2), honey) +
      area(glint(35, 20, 3.6), honey) +
      cut('M10 27h28v10.5a4 4 0 0 1-4 4H14a4 4 0 0 1-4-4z', body) +
      area('M21 28h6v12.5h-6z', ribbon) +
      line('M21 27v14.5M27 27v14.5') +
      `<g transform="rotate(-10 22 12)">${cut(box(8, 4.5, 29, 7.5, 2.5), lid)}${area('M19.5 5.5h6v5.5h-6z', ribbon)}</g>` +
      line('M8.5 27h31'),
  )

const medal = (disc: string, rim: string, digit: string) =>
  object(
    cut('M15 5h7l4 12-6.5 3zM33 5h-7l-4 12 6.5 3z', coral) +
      cut(circle(24, 29, 14), disc) +
      stroke(circle(24, 29, 9.8), rim, 1.75) +
      stroke(digit, ink, 2.75),
  )

/** The edge of a whole campaign card, in its proportions. The partner's logo shows through it. */
const frame = (height: number): Drawing => ({
  box: [343, height],
  color: Colors.PRIMARY,
  weight: 1.5,
  body: line(box(0.75, 0.75, 341.5, height - 1.5, 15.25)),
})

/** The ground of a card that tells how a ranking has ended. The words stand at the left, so that stays calm. */
const result = (fill: string, accent: string): Drawing => ({
  box: [306, 88],
  fills: true,
  body:
    area('M0 0h306v88H0z', fill) +
    area('M150 88c20-46 70-30 96-52 20-17 40-20 60-22v74z', accent) +
    area(glint(284, 20, 8), white) +
    area(glint(262, 70, 5), white),
})

const CUP = 'M14 8h20v11a10 10 0 0 1-20 0z'
const CROWN = 'M8 34L5.5 16.5l9.5 6.5L24 10l9 13 9.5-6.5L40 34z'

/** Objects of challenges, rankings and games. */
export const campaign = {
  coin,
  cup: object(
    stroke('M14 11H8.5v3a6.5 6.5 0 0 0 6 6.5M34 11h5.5v3a6.5 6.5 0 0 1-6 6.5', ink) +
      cut(CUP, sun) +
      area(star(24, 17, 5), white) +
      line('M24 29v5') +
      cut('M15.5 40a6 6 0 0 1 6-6h5a6 6 0 0 1 6 6z', honey),
  ),
  crown: object(cut(CROWN, sun) + cut(box(8, 34, 32, 6, 2), honey) + area(circle(24, 27, 2.6), coral)),
  medal_active: medal(sun, honey, star(24, 29.5, 4)),
  rank_1: medal(sun, honey, 'M22.2 26.2l2.3-2v9.8'),
  rank_2: medal(fog, Colors.NEUTRAL_LIGHTEST, 'M20.8 26.4a3.2 3.2 0 1 1 5.6 2.2L20.8 34h6.6'),
  rank_3: medal('#F3B27A', '#D98A4A', 'M21 24.3h6l-3.4 3.9a3.1 3.1 0 1 1-2.9 4.6'),
  /** The steps under the three leaders: the side places reach a little into its top. */
  rank_podium: {
    box: [321, 50],
    color: white,
    weight: 3.5,
    body:
      area('M0 26a8 8 0 0 1 8-8h86v32H0z', Colors.NEUTRALS_GRAY_D2D8DF) +
      area('M227 26h86a8 8 0 0 1 8 8v16h-94z', '#F3B27A') +
      area('M94 8a8 8 0 0 1 8-8h117a8 8 0 0 1 8 8v42H94z', sun) +
      line(
        'M42.5 29.5a5 5 0 1 1 8.7 3.6L42.5 42h9.5',
        'M157 17.5l5-4.5v24',
        'M269.5 32h8.5l-5 5a4.6 4.6 0 1 1-4.4 7',
      ),
  },
  vip_start: object(
    cut(star(24, 25.5, 20), sun) +
      stroke(
        'M17.5 24.5c1.2-1.2 2.8-1.2 4 0M26.5 24.5c1.2-1.2 2.8-1.2 4 0M20 30c2.4 2.2 5.6 2.2 8 0',
        ink,
        2,
      ),
  ),
  gift_color: closedGift(sun, cream, coral),
  gift_gray: closedGift(fog, white, Colors.NEUTRALS_800),
  gift_color_open: openGift(sun, cream, coral),
  gift_gray_open: openGift(fog, white, Colors.NEUTRALS_800),
  badge_red: {
    box: [48, 48],
    body: area(spikes(24, 24, 14, 22, 18.5), Colors.SEMANTIC_RED) + area(circle(24, 24, 15), '#E86472'),
  },
  // White digits stand on it.
  badge_yellow: {
    box: [48, 48],
    body: area(spikes(24, 24, 14, 22, 18.5), Colors.YELLOW_400) + area(circle(24, 24, 15), Colors.YELLOW_300),
  },
  win: result(Colors.PRIMARY_300, sun),
  lose: result(Colors.NEUTRAL_TETIARY, Colors.NEUTRALS_GRAY_D2D8DF),
  /** The ribbon over a ranking. */
  ranking_tag: {
    box: [268, 58],
    body:
      area('M8 16h36v34H8l9-17zM260 16h-36v34h36l-9-17z', Colors.RED_400) +
      area('M30 42h14v8zM238 42h-14v8z', Colors.RED_200) +
      area(box(30, 6, 208, 36, 8), Colors.SEMANTIC_RED) +
      area(star(106, 25, 7), sun) +
      area(star(134, 24.5, 10), sun) +
      area(star(162, 25, 7), sun),
  },
  cp_small: frame(148),
  cp_small_ava: frame(169),
  cp_medium: frame(180),
  cp_big: frame(231),
  game_img_default: {
    box: [120, 120],
    color: ink,
    weight: 3,
    body:
      cut('M44 92l-6 15h44l-6-15z', honey) +
      cut(circle(60, 56, 42), white) +
      [0, 1, 2, 3, 4, 5, 6, 7]
        .map((i) => {
          const at = (turn: number) =>
            `${(60 + 36 * Math.cos((turn * Math.PI) / 4)).toFixed(1)} ${(56 + 36 * Math.sin((turn * Math.PI) / 4)).toFixed(1)}`
          return area(
            `M60 56L${at(i)}A36 36 0 0 1 ${at(i + 1)}z`,
            [sun, cream, coral, white, blue, cream, leaf, white][i] ?? sun,
          )
        })
        .join('') +
      line(circle(60, 56, 36)) +
      cut(circle(60, 56, 9), white) +
      cut('M60 24l-7-13a3 3 0 0 1 3-4h8a3 3 0 0 1 3 4z', coral),
  },
  /** The screen writes a caption on it, right of the arrow. */
  button_spin: {
    box: [208, 61],
    color: ink,
    weight: 2.25,
    body:
      area(box(0, 5, 208, 56, 28), honey) +
      area(box(0, 0, 208, 56, 28), sun) +
      line('M79 28a8 8 0 1 1-2.4-5.7l2.4 2.3M79 19.5v5.1h-5.1'),
  },
  /** Paper above the words and the button that stand on its lower half. */
  confetti: {
    box: [358, 274],
    body: (
      [
        [34, 46, 20, sun],
        [70, 22, -30, coral],
        [92, 74, 50, blue],
        [28, 96, 10, leaf],
        [268, 72, -10, honey],
        [298, 30, 30, coral],
        [330, 62, 15, blue],
        [322, 98, 45, sun],
      ] as const
    )
      .map(
        ([x, y, turn, fill]) =>
          `<g transform="rotate(${turn} ${x} ${y})">${area(box(x - 4, y - 7, 8, 14, 2.5), fill)}</g>`,
      )
      .join(''),
  },
} satisfies Record<string, Drawing>
