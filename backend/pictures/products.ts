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
  honey,
  ink,
  leaf,
  line,
  milk,
  mint,
  SCENE_LINE,
  sky,
  stroke,
  sun,
  white,
} from '../../src/foundation/pictures/art/kit'

const photograph = (width: number, ground: string, body: string): Drawing => ({
  box: [width, 120],
  color: ink,
  weight: SCENE_LINE,
  body:
    area(`M0 0h${width}v120H0z`, ground) +
    `<g transform="translate(${width / 2 - 60})"><ellipse cx="60" cy="103" rx="34" ry="4" fill="${ink}" fill-opacity="0.1" stroke="none"/>${body}</g>`,
})

/** Goods as the shops photograph them: one thing on a pale ground. */
const product = (ground: string, body: string): Drawing & { wide: Drawing } => ({
  ...photograph(120, ground, body),
  wide: photograph(176, ground, body),
})

const phone = (back: string) =>
  product(
    milk,
    cut(box(24, 20, 40, 80, 9), back) +
      cut(circle(36, 33, 5), white) +
      cut(circle(36, 47, 5), white) +
      cut(box(54, 26, 42, 74, 9), white) +
      area(box(58, 32, 34, 62, 5), sky) +
      area(circle(80, 52, 14), cream) +
      line('M71 27h8'),
  )

export const products: Record<string, ReturnType<typeof product>> = {
  phone: phone(blue),
  'phone-red': phone(coral),
  laptop: product(
    mint,
    cut(box(26, 30, 68, 48, 6), white) +
      area(box(31, 35, 58, 38, 3), sky) +
      area('M31 62c16-14 28 6 58-12v20a3 3 0 0 1-3 3H34a3 3 0 0 1-3-3z', blue) +
      cut('M16 80h88l-5 14a6 6 0 0 1-6 4H27a6 6 0 0 1-6-4z', fog) +
      line('M52 86h16'),
  ),
  television: product(
    sky,
    cut(box(14, 26, 92, 58, 6), ink) +
      area(box(19, 31, 82, 48, 3), blue) +
      area('M19 68c20-20 40 6 82-18v26a3 3 0 0 1-3 3H22a3 3 0 0 1-3-3z', leaf) +
      area(circle(80, 45, 7), sun) +
      line('M42 84l-6 18M78 84l6 18'),
  ),
  fridge: product(
    sky,
    cut(box(34, 14, 52, 88, 7), white) +
      line('M34 46h52M43 26v11M43 56v18') +
      area(box(62, 24, 15, 12, 3), sun),
  ),
  washer: product(
    milk,
    cut(box(26, 20, 68, 82, 8), white) +
      line('M26 38h68') +
      cut(circle(60, 69, 23), fog) +
      cut(circle(60, 69, 16), sky) +
      area('M45 70c8-7 16 6 30-1a16 16 0 0 1-30 1z', blue) +
      area(circle(38, 29, 3.5), coral) +
      line('M70 29h14'),
  ),
  aircon: product(
    sky,
    cut(box(14, 30, 92, 34, 10), white) +
      line('M24 52h72') +
      area(circle(93, 41, 3), leaf) +
      stroke('M36 74c5 6-5 11 0 17M60 74c5 6-5 11 0 17M84 74c5 6-5 11 0 17', blue),
  ),
  headphones: product(
    cream,
    line('M28 72V62a32 32 0 0 1 64 0v10') +
      cut(box(20, 64, 20, 32, 9), coral) +
      cut(box(80, 64, 20, 32, 9), coral),
  ),
  vegetables: product(
    mint,
    cut('M40 58c-12-14-6-28 2-32 3 9 6 12 8 20 2-13 8-20 16-22 2 12-1 20-6 34z', leaf) +
      cut('M62 60c4-16 14-24 26-20-2 12-8 20-18 22z', leaf) +
      cut(circle(79, 59, 12), coral) +
      cut('M22 60h76l-8 36a7 7 0 0 1-7 6H37a7 7 0 0 1-7-6z', honey) +
      line('M27 74h66M31 88h58M48 61l4 40M72 61l-4 40'),
  ),
  milk: product(
    sky,
    cut('M40 44l10-20h20l10 20v52a6 6 0 0 1-6 6H46a6 6 0 0 1-6-6z', white) +
      area('M41.5 62h37v22h-37z', blue) +
      line('M40 44h40M50 24h20') +
      area(circle(60, 73, 6), white),
  ),
  card: product(
    cream,
    `<g transform="rotate(-8 60 62)">${
      cut(box(18, 36, 84, 54, 8), sun) +
      line('M18 52h84') +
      area(box(28, 66, 30, 12, 3), white) +
      line('M78 76h12')
    }</g>`,
  ),
  filter: product(
    sky,
    cut(box(42, 28, 36, 68, 9), white) +
      cut(box(47, 18, 26, 12, 4), blue) +
      line('M42 44h36M42 82h36') +
      area('M60 52c6 7 8 10 8 14a8 8 0 0 1-16 0c0-4 2-7 8-14z', blue),
  ),
  bag: product(
    mint,
    line('M45 44V34a15 15 0 0 1 30 0v10') +
      cut('M28 44h64l5 50a8 8 0 0 1-8 8H31a8 8 0 0 1-8-8z', leaf) +
      cut('M60 86c-14-6-13-19-9-28 13 4 20 14 9 28zM60 86c-1-9-3-14-6-19', mint),
  ),
}
