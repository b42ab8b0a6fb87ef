import {
  area,
  box,
  circle,
  cream,
  type Drawing,
  glint,
  ink,
  milk,
  SCENE_LINE,
  sky,
  stroke,
  sun,
  white,
} from '../../src/foundation/pictures/art/kit'
import { drawings } from '../../src/foundation/pictures/art/later'
import { Colors } from '../../src/foundation/theme/colors'
import { typeface } from '../hostedPictures'
import { products } from './products'

const plain = (text: string) => text.replace(/[<>&"]/g, '')

const words = (x: number, y: number, size: number, text: string, color: string = ink, anchor = 'start') =>
  `<text x="${x}" y="${y}" font-family="latin, vietnamese, sans-serif" font-size="${size}" font-weight="800" ` +
  `text-anchor="${anchor}" fill="${color}" stroke="none">${plain(text)}</text>`

/** A product drawing without its ground, at another place and size. */
const placed = (name: string, x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${(products[name]?.body ?? '').replace(/^<path[^>]*>/, '')}</g>`

/** The places of the home tab and the campaigns differ in shape; each layout says where words and goods go. */
type Layout = { box: [number, number]; text: [number, number, number]; goods: [number, number, number] }

const LAYOUTS: Record<string, Layout> = {
  /** A slide as wide as the screen. */
  banner: { box: [686, 200], text: [36, 92, 36], goods: [474, -2, 1.7] },
  /** A slide that leaves room for its neighbours. */
  strip: { box: [604, 200], text: [32, 92, 32], goods: [402, -2, 1.7] },
  /** The large banner of the block of three on the home tab. */
  poster: { box: [336, 368], text: [26, 60, 28], goods: [84, 140, 1.75] },
  /** A small banner beside the large one. */
  card: { box: [334, 176], text: [18, 62, 24], goods: [196, 34, 1.1] },
  /** A campaign, or the head of a page. */
  wide: { box: [686, 296], text: [40, 128, 40], goods: [440, 24, 2.05] },
  /** Behind the top of a page and its back button. */
  head: { box: [750, 448], text: [48, 220, 46], goods: [446, 100, 2.4] },
  /** Behind the words of a popup, which stand above and below the goods. */
  popup: { box: [670, 626], text: [0, 0, 40], goods: [227, 166, 1.8] },
}

type Theme = { ground: string; glow: string; lines: string[]; goods: string }

const THEMES: Record<string, Theme> = {
  'double-points': {
    ground: sun,
    glow: cream,
    lines: ['Nhân đôi điểm', 'mọi đơn cuối tuần'],
    goods: 'phone',
  },
  weekend: { ground: cream, glow: white, lines: [], goods: 'bag' },
  'fresh-market': {
    ground: '#CFEFD6',
    glow: '#E9F9EC',
    lines: ['Rau củ tươi', 'giảm đến 30%'],
    goods: 'vegetables',
  },
  'cool-summer': { ground: sky, glow: white, lines: ['Sạch máy lạnh', 'chỉ từ 199.000₫'], goods: 'aircon' },
  'new-member': {
    ground: '#FFDAD2',
    glow: '#FFEDE8',
    lines: ['Thành viên mới', 'tặng 50.000 điểm'],
    goods: 'card',
  },
  'quick-gift': {
    ground: '#FFDAD2',
    glow: '#FFEDE8',
    lines: ['Giật quà nhanh', 'phiếu 50.000₫'],
    goods: 'card',
  },
  'step-by-step': { ground: cream, glow: milk, lines: ['Mua đủ 5 đơn', 'nhận quà tặng'], goods: 'bag' },
  'milk-box': {
    ground: sky,
    glow: white,
    lines: ['Mua 5 lốc sữa', 'nhận hộp giữ nhiệt'],
    goods: 'milk',
  },
  'ten-visits': {
    ground: '#CFEFD6',
    glow: '#E9F9EC',
    lines: ['Đi chợ 10 lần', 'nhận giỏ trái cây'],
    goods: 'vegetables',
  },
  'bottle-caps': { ground: cream, glow: milk, lines: ['Tích nắp chai', 'đổi quà xanh'], goods: 'bag' },
  household: {
    ground: '#DDE6FF',
    glow: white,
    lines: ['Mua gia dụng', 'tích điểm nhận quà'],
    goods: 'fridge',
  },
  'trade-in': { ground: sun, glow: cream, lines: ['Thu cũ đổi mới', 'cùng Norbavia'], goods: 'phone' },
  'clean-machine': {
    ground: '#FFDAD2',
    glow: '#FFEDE8',
    lines: ['Mua gia dụng', 'nhận phiếu vệ sinh'],
    goods: 'aircon',
  },
  'big-race': {
    ground: '#DDE6FF',
    glow: white,
    lines: ['Đua top tích điểm', '10 người dẫn đầu có quà'],
    goods: 'headphones',
  },
}

/** What is written on a banner. */
export const wordsOn = (name: string): string => THEMES[name].lines.join(' ')

export const isBannerLayout = (kind: string): boolean => Object.hasOwn(LAYOUTS, kind)

export function drawBanner(kind: string, name: string): Drawing | undefined {
  if (!Object.hasOwn(THEMES, name)) return undefined
  const { ground, glow, lines, goods } = THEMES[name]
  const { box, text, goods: place } = LAYOUTS[kind]
  const [width, height] = box
  const [x, y, size] = text
  const [left, top, scale] = place
  return {
    box,
    fills: true,
    color: ink,
    weight: SCENE_LINE,
    body:
      typeface() +
      area(`M0 0h${width}v${height}H0z`, ground) +
      area(circle(left + 60 * scale, top + 60 * scale, 88 * scale), glow) +
      area(circle(0, height, height * 0.3), glow) +
      lines.map((line, index) => words(x, y + index * size * 1.3, index ? size * 0.8 : size, line)).join('') +
      placed(goods, left, top, scale) +
      // At the right of the goods, where no words end.
      area(glint(left + 112 * scale, top + 16 * scale, size * 0.4), white),
  }
}

const COLORS = [sun, '#CFEFD6', sky, '#FFDAD2', '#E6DDFB', cream]

const colorOf = (name: string) =>
  COLORS[[...name].reduce((total, letter) => total + letter.charCodeAt(0), 0) % COLORS.length]

/** A chain's mark with its name, for the corner of a campaign card. */
export const sign = (name: string): Drawing => ({
  box: [331, 126],
  body:
    typeface() +
    area(circle(62, 62, 30), colorOf(name)) +
    words(62, 75, 36, name.slice(0, 1), ink, 'middle') +
    words(108, 73, 32, name, Colors.SECONDARY_BLUE_400),
})

/** The same on a white label that is as wide as the name. */
export const ribbon = (name: string): Drawing => ({
  box: [228, 50],
  body:
    typeface() +
    area(box(0, 0, Math.min(228, 78 + name.length * 14), 50, 25), white) +
    area(circle(26, 25, 19), colorOf(name)) +
    words(26, 33, 22, name.slice(0, 1), ink, 'middle') +
    words(56, 33, 23, name, Colors.SECONDARY_BLUE_400),
})

/** What members of the highest step get, as tall as a campaign's page shows it. */
export const vipBenefits = (): Drawing => ({
  box: [312, 380],
  fills: true,
  body:
    typeface() +
    area('M0 0h312v380H0z', Colors.PRIMARY_500) +
    area(circle(300, 20, 90), Colors.PRIMARY_400) +
    `<g transform="translate(126 28) scale(1.25)" stroke="${ink}" stroke-width="2">${drawings.crown?.body}</g>` +
    words(156, 118, 20, 'Đặc quyền thành viên VIP', sun, 'middle') +
    [
      'Tích điểm gấp đôi vào sinh nhật',
      'Miễn phí giao hàng và lắp đặt',
      'Ưu tiên đổi trả trong 30 ngày',
      'Quà riêng mỗi quý',
      'Tổng đài phục vụ riêng',
    ]
      .map((text, index) => {
        const y = 166 + index * 42
        return stroke(`M24 ${y - 5}l5 5 9-10`, sun, 3) + words(52, y, 15, text, white)
      })
      .join(''),
})

/** The mark of a chain or a person: the first letters on a colour that always belongs to the name. */
export function initials(name: string, isRound: boolean): Drawing {
  const ground = area(isRound ? circle(48, 48, 48) : 'M0 0h96v96H0z', colorOf(name))
  const letters = isRound ? name.slice(0, 1) : name.slice(0, 2)
  return {
    box: [96, 96],
    body: ground + words(48, isRound ? 66 : 62, isRound ? 52 : 38, letters, ink, 'middle'),
  }
}
