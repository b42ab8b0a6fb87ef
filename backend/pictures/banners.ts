import {
  area,
  circle,
  cream,
  type Drawing,
  glint,
  ink,
  milk,
  SCENE_LINE,
  sky,
  sun,
  white,
} from '../../src/foundation/pictures/art/kit'
import { typeface } from '../hostedPictures'
import { products } from './products'

const plain = (text: string) => text.replace(/[<>&"]/g, '')

const words = (x: number, y: number, size: number, text: string, color: string = ink, anchor = 'start') =>
  `<text x="${x}" y="${y}" font-family="latin, vietnamese, sans-serif" font-size="${size}" font-weight="800" ` +
  `text-anchor="${anchor}" fill="${color}" stroke="none">${plain(text)}</text>`

/** A product drawing without its ground, at another place and size. */
const placed = (name: string, x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${(products[name]?.body ?? '').replace(/^<path[^>]*>/, '')}</g>`

const banner = (ground: string, glow: string, lines: string[], goods: string): Drawing => ({
  box: [686, 300],
  color: ink,
  weight: SCENE_LINE,
  body:
    typeface() +
    area('M0 0h686v300H0z', ground) +
    area(circle(560, 150, 190), glow) +
    area(circle(40, 300, 90), glow) +
    lines.map((text, index) => words(44, 120 + index * 54, index ? 32 : 38, text)).join('') +
    placed(goods, 440, 24, 2.1) +
    area(glint(420, 60, 16), white) +
    area(glint(648, 236, 20), white),
})

export const banners: Record<string, Drawing> = {
  'double-points': banner(sun, cream, ['Nhân đôi điểm', 'mọi đơn cuối tuần'], 'phone'),
  'fresh-market': banner('#CFEFD6', '#E9F9EC', ['Rau củ tươi', 'giảm đến 30%'], 'vegetables'),
  'cool-summer': banner(sky, white, ['Vệ sinh máy lạnh', 'chỉ từ 149.000₫'], 'aircon'),
  'new-member': banner('#FFDAD2', '#FFEDE8', ['Thành viên mới', 'tặng 50.000 điểm'], 'card'),
  'step-by-step': banner(cream, milk, ['Mua đủ 5 đơn', 'nhận quà tặng'], 'bag'),
  'big-race': banner('#DDE6FF', white, ['Đua top tích điểm', '25 quà hấp dẫn'], 'headphones'),
}

const COLORS = [sun, '#CFEFD6', sky, '#FFDAD2', '#E6DDFB', cream]

/** The mark of a chain or a person: the first letters on a colour that always belongs to the name. */
export function initials(name: string, isRound: boolean): Drawing {
  const sum = [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0)
  const ground = isRound
    ? area(circle(48, 48, 48), COLORS[sum % COLORS.length])
    : area('M0 0h96v96H0z', COLORS[sum % COLORS.length])
  const letters = isRound ? name.slice(0, 1) : name.slice(0, 2)
  return {
    box: [96, 96],
    body: ground + words(48, isRound ? 66 : 62, isRound ? 52 : 38, letters, ink, 'middle'),
  }
}
