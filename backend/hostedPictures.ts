import { readFileSync } from 'node:fs'
import { launch, wordmark } from '../src/foundation/pictures/art/brand'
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
  milk,
  star,
  stroke,
  sun,
  white,
} from '../src/foundation/pictures/art/kit'
import '../src/foundation/pictures/art/later'
import { boxOf, drawingOf, svgOf } from '../src/foundation/pictures/svg'

const scene = (body: string, color = ink): Drawing => ({ box: [120, 120], color, weight: 3, body })

/** One drawing inside another. */
function place(picture: string | Drawing, x: number, y: number, width: number, turn = 0): string {
  const [w, h] = boxOf(typeof picture === 'string' ? drawingOf(picture) : picture)
  const height = (width * h) / w
  const sized = svgOf(picture).replace(
    /width="[\d.]+" height="[\d.]+"/,
    `width="${width}" height="${height}"`,
  )
  return `<g transform="translate(${x} ${y}) rotate(${turn} ${width / 2} ${height / 2})">${sized}</g>`
}

/** A picture cannot see the page's typeface, so pictures with words bring it along. */
export const typeface = () => {
  const faces = ['latin', 'vietnamese'].map((letters) => {
    const file = require.resolve(`@fontsource/inter/files/inter-${letters}-800-normal.woff2`)
    return `@font-face{font-family:${letters};src:url(data:font/woff2;base64,${readFileSync(file, 'base64')})}`
  })
  return `<style>${faces.join('')}</style>`
}
const words = (x: number, y: number, size: number, text: string) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="latin, vietnamese, sans-serif" ` +
  `font-size="${size}" fill="${ink}" stroke="none">${text}</text>`

const face = (skin: string, shade: string, features: string): Drawing => ({
  box: [48, 48],
  color: ink,
  weight: 2.75,
  body:
    area(circle(24, 24, 21), shade) +
    area(circle(24, 23, 20), skin) +
    area(circle(17, 20, 2.6), ink) +
    area(circle(31, 20, 2.6), ink) +
    line(features),
})
const SAD = 'M16 33c4-5 12-5 16 0'
const CALM = 'M17 31h14'
const HAPPY = 'M15.5 28c4 6.5 13 6.5 17 0'

const bag = (cloth: string, shade: string, leafColor: string): Drawing =>
  scene(
    stroke('M44 50V36a16 16 0 0 1 32 0v14', ink) +
      cut('M28 46h64l5 50a8 8 0 0 1-8 9H31a8 8 0 0 1-8-9z', cloth) +
      area('M25.5 88h69l1 9a6.5 6.5 0 0 1-6.5 6.5H31a6.5 6.5 0 0 1-6.5-6.5z', shade) +
      cut('M60 88c-14-4-17-17-12-28 13 1 23 10 22 22-1 4-5 6-10 6z', leafColor) +
      line('M53 67c3 8 6 14 8 27'),
  )

const phone = scene(
  cut(box(30, 6, 60, 108, 12), white) +
    area('M31.5 18A10.5 10.5 0 0 1 42 7.5h36A10.5 10.5 0 0 1 88.5 18v24h-57z', sun) +
    line('M53 13.5h14') +
    area(circle(42, 29, 6), white) +
    stroke('M53 26h22M53 32h13', ink, 2.5) +
    `<g transform="translate(42 50) scale(1.5)" stroke-width="2">${drawingOf('ic_qrcode').body}</g>` +
    area(box(42, 95, 36, 9, 4.5), sun),
)

const openGift = (float: string) =>
  scene(
    float +
      cut('M30 64h60v30a8 8 0 0 1-8 8H38a8 8 0 0 1-8-8z', sun) +
      area('M53 65.5h14v35H53z', coral) +
      line('M53 64v38M67 64v38M26 64h68'),
  )

/** The words stand at the top: the app's panel covers more of the lower part the shorter the phone is. */
const welcome: Drawing = {
  box: [375, 812],
  fills: true,
  color: ink,
  body:
    area('M0 0h375v812H0z', milk) +
    area('M0 0h375v556c-70 64-150 10-225 40C90 620 40 626 0 592z', sun) +
    area(circle(330, 60, 120), '#FFD155') +
    area(circle(30, 456, 90), '#FFD155') +
    place(launch.splash, 96, 52, 50) +
    place(wordmark, 150, 56, 132) +
    typeface() +
    words(187.5, 152, 26, 'Mua sắm tích điểm') +
    words(187.5, 186, 26, 'Đổi quà thật vui') +
    place(phone, 36, 212, 288, -6) +
    place('ic_gift_default', 204, 418, 144) +
    place('coin', 28, 256, 60, -12) +
    place('coin', 298, 256, 46, 14) +
    place('coin', 28, 472, 40, 10) +
    area(glint(318, 372, 15), white) +
    area(glint(52, 384, 11), white),
}

/** Light enough for the yellow of the balance to stand out, and at its foot the colour of the page below. */
const homeHeader = (extra = ''): Drawing => ({
  box: [375, 260],
  fills: true,
  color: ink,
  body:
    '<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#FEDF9A"/>' +
    '<stop offset="1" stop-color="#FFFFFF"/></linearGradient>' +
    area('M0 0h375v260H0z', 'url(#sky)') +
    `<g opacity=".4">${area(circle(318, -10, 130), white)}${area(circle(20, 120, 70), white)}</g>` +
    area(glint(226, 20, 7), white) +
    area(glint(356, 84, 5), white) +
    extra,
})

const blossom = (x: number, y: number, r: number) =>
  [0, 72, 144, 216, 288]
    .map((turn) => `<g transform="rotate(${turn} ${x} ${y})">${area(circle(x, y - r, r * 0.75), white)}</g>`)
    .join('') + area(circle(x, y, r * 0.55), coral)

const person = (x: number, y: number, fill: string) =>
  cut(`M${x - 20} ${y + 46}a20 20 0 0 1 40 0 5 5 0 0 1-5 5h-30a5 5 0 0 1-5-5z`, fill) +
  cut(circle(x, y + 8, 12), cream)

/** Pictures that live on servers, by file name. The app brings its own along. */
export const hostedPictures: Record<string, Drawing> = {
  condition: welcome,
  logo_vudiver: drawingOf('ic_logo_introduce'),
  bg_home: homeHeader(),
  headerNYHome: homeHeader(blossom(322, 60, 11) + blossom(292, 34, 7) + blossom(348, 100, 6)),
  success: drawingOf('ic_success'),
  trade_badge: {
    box: [120, 50],
    color: ink,
    body:
      area(box(0.5, 0.5, 119, 49, 10), '#127FBF') +
      area(circle(24, 25, 14), white) +
      stroke('M17.5 25.5l4.6 4.6 8.6-9.4', '#127FBF', 3.5) +
      typeface() +
      words(77, 23, 10.5, 'ĐÃ ĐĂNG KÝ').replace(ink, white) +
      words(77, 36, 8.5, 'Cổng thương mại').replace(ink, white),
  },
  special_offer: drawingOf('ic_gift_default'),
  home_gift: drawingOf('ic_gift_default'),
  home_gift_ready: {
    box: [120, 120],
    body:
      `<g>${place('ic_gift_default', 0, 0, 120)}<animateTransform attributeName="transform" type="rotate" ` +
      'values="0 60 100;-5 60 100;5 60 100;-5 60 100;5 60 100;0 60 100;0 60 100" dur="1.6s" repeatCount="indefinite"/></g>',
  },
  home_gift_open: openGift(
    area(glint(60, 42, 17), honey) +
      area(glint(34, 48, 8), honey) +
      area(glint(88, 46, 10), honey) +
      `<g transform="rotate(-12 60 20)">${cut(box(28, 8, 62, 15, 5), cream)}${area('M52 9.5h14v12H52z', coral)}</g>`,
  ),
  /** Hangs over the corner of a tile, below and to the right of the picture. */
  tag_new: {
    box: [32, 32],
    body:
      '<g>' +
      area(box(2, 13, 30, 17, 6), coral) +
      typeface() +
      words(17, 25, 9.5, 'MỚI').replace(ink, white) +
      '<animateTransform attributeName="transform" type="translate" values="0 0;0 -2;0 0" dur="1.2s" ' +
      // The sign moves only three times: for each step browsers draw the whole page again.
      'repeatCount="3"/></g>',
  },
  view_wow_gift: {
    box: [210, 56],
    color: ink,
    body:
      area(box(0, 4, 210, 52, 26), honey) +
      area(box(0, 0, 210, 51, 25.5), sun) +
      area(glint(24, 25, 7), white) +
      area(glint(186, 25, 7), white) +
      typeface() +
      words(105, 32, 18, 'Mở quà ngay'),
  },
  img_feedback: scene(
    cut(
      'M20 22h58a10 10 0 0 1 10 10v26a10 10 0 0 1-10 10H46L33 79.5a2 2 0 0 1-3.3-1.5V68H20a10 10 0 0 1-10-10V32a10 10 0 0 1 10-10z',
      sun,
    ) +
      area(star(32, 45.5, 8), white) +
      area(star(50, 45.5, 8), white) +
      area(star(68, 45.5, 8), white) +
      cut(
        'M62 60h38a10 10 0 0 1 10 10v14a10 10 0 0 1-10 10h-3v7a2 2 0 0 1-3.3 1.5L84 94H62a10 10 0 0 1-10-10V70a10 10 0 0 1 10-10z',
        white,
      ) +
      line('M73 75c4.5 5 12 5 16 0'),
  ),
  krvMarker: {
    box: [48, 56],
    color: ink,
    weight: 2,
    body:
      cut('M24 54c13-12 20-21 20-31a20 20 0 0 0-40 0c0 10 7 19 20 31z', sun) +
      area(circle(24, 23, 13.5), white) +
      stroke('M18.5 17.5h11L18.7 27.5c3.2 2.8 8 2.8 11 0', ink, 3.5),
  },
  greenBags: bag(leaf, '#2FA27C', '#C6F7E2'),
  'greenBags-bnw': bag(fog, '#CED3DA', white),

  ic_emoji_sad: face('#F7A8A8', '#E78891', SAD),
  ic_emoji_normal: face('#FFDD81', honey, CALM),
  ic_emoji_happy: face('#9BE3B0', leaf, HAPPY),
  ic_emoji_sad_gray: face('#E4E7EB', '#CED3DA', SAD),
  ic_emoji_normal_gray: face('#E4E7EB', '#CED3DA', CALM),
  ic_emoji_happy_gray: face('#E4E7EB', '#CED3DA', HAPPY),

  sadly: {
    box: [47, 76],
    color: ink,
    weight: 2.25,
    body:
      cut('M6 66a17.5 17.5 0 0 1 35 0 4 4 0 0 1-4 4H10a4 4 0 0 1-4-4z', honey) +
      cut(circle(23.5, 27, 17.5), sun) +
      area(circle(17, 25, 2), ink) +
      area(circle(30, 25, 2), ink) +
      line('M17.5 35c3.5-3.5 8.5-3.5 12 0') +
      area('M32.5 29.5c2.5 3 3.5 4.6 3.5 6.2a3.5 3.5 0 0 1-7 0c0-1.6 1-3.2 3.5-6.2z', blue),
  },
  users: scene(person(34, 34, honey) + person(86, 34, honey) + person(60, 44, sun)),
  'task-remove-02 1': scene(
    cut(box(24, 18, 62, 84, 9), white) +
      cut(box(40, 10, 30, 16, 6), sun) +
      line('M38 44h34M38 58h26M38 72h16') +
      cut(circle(82, 86, 19), coral) +
      stroke('M75 79l14 14M89 79L75 93', white, 4.5),
  ),
  'link-04 1': scene(
    stroke('M51 69l18-18M55 40l9-9a18 18 0 0 1 25.5 25.5l-9 9M65 80l-9 9a18 18 0 0 1-25.5-25.5l9-9', ink, 7),
  ),
  'mobile-security 1': scene(
    cut(box(24, 8, 58, 104, 11), white) +
      line('M46 16.5h14') +
      cut('M76 46l24 8v17c0 15-10 25-24 30-14-5-24-15-24-30V54z', leaf) +
      stroke('M66 73l8 8 14-15', white, 5),
  ),
}
