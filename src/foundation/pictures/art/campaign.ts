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

const result = (fill: string, accent: string): Drawing => ({
  box: [343, 160],
  body:
    area(box(0, 0, 343, 160, 16), fill) +
    area('M0 120c70-34 130 22 200-4 60-22 100-16 143-34v62a16 16 0 0 1-16 16H16a16 16 0 0 1-16-16z', accent) +
    area(glint(40, 34, 12), white) +
    area(glint(300, 30, 16), white) +
    area(circle(270, 58, 4), white) +
    area(circle(70, 66, 3), white),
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
  rank_podium: {
    box: [120, 60],
    color: ink,
    weight: 2.5,
    body:
      cut('M6 58V34a4 4 0 0 1 4-4h32v28z', fog) +
      cut('M78 58V40h32a4 4 0 0 1 4 4v14z', '#F3B27A') +
      cut('M42 58V14a4 4 0 0 1 4-4h28a4 4 0 0 1 4 4v44z', sun) +
      area(star(60, 32, 10), white) +
      line('M2 58h116'),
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
  badge_yellow: {
    box: [48, 48],
    body: area(spikes(24, 24, 14, 22, 18.5), honey) + area(circle(24, 24, 15), sun),
  },
  win: result(Colors.PRIMARY_300, sun),
  lose: result(Colors.NEUTRAL_TETIARY, Colors.NEUTRALS_GRAY_D2D8DF),
  ranking_tag: {
    box: [268, 58],
    body:
      area('M6 14h40v36H6l10-18zM262 14h-40v36h40l-10-18z', honey) +
      area(box(26, 4, 216, 42, 12), sun) +
      area(glint(48, 25, 8), white) +
      area(glint(220, 25, 8), white),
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
  button_spin: {
    box: [120, 60],
    color: ink,
    weight: 3,
    body:
      cut(box(3, 5, 114, 50, 25), honey) +
      cut(box(3, 3, 114, 46, 23), sun) +
      line('M73 26a13 13 0 1 1-3.8-9.2l3.8 3.7M73 13.5v7h-7') +
      area(star(60, 26.5, 5), ink),
  },
  confetti: {
    box: [120, 120],
    body: (
      [
        [18, 24, 20, sun],
        [40, 12, -30, coral],
        [66, 26, 50, blue],
        [92, 14, 10, leaf],
        [106, 40, -40, honey],
        [26, 56, 70, leaf],
        [52, 50, -10, honey],
        [82, 58, 30, coral],
        [14, 88, 15, blue],
        [44, 84, 45, sun],
        [72, 92, -25, leaf],
        [102, 82, 60, sun],
      ] as const
    )
      .map(
        ([x, y, turn, fill]) =>
          `<g transform="rotate(${turn} ${x} ${y})">${area(box(x - 3, y - 5.5, 6, 11, 2), fill)}</g>`,
      )
      .join(''),
  },
} satisfies Record<string, Drawing>
