import type { Drawing } from '../../src/foundation/pictures/art/kit'
import { drawings } from '../../src/foundation/pictures/art/later'
import { svgOf } from '../../src/foundation/pictures/svg'
import { hostedPictures } from '../hostedPictures'
import { drawBanner, initials, isBannerLayout, ribbon, sign, vipBenefits } from './banners'
import { products } from './products'

function drawSeedPicture(kind: string, name: string): Drawing | undefined {
  if (isBannerLayout(kind)) return drawBanner(kind, name)
  if (kind === 'product') return products[name]
  if (kind === 'service') return products[name]?.wide
  if (kind === 'sign') return sign(name)
  if (kind === 'ribbon') return ribbon(name)
  if (kind === 'campaign') return vipBenefits()
  if (kind === 'brand' || kind === 'avatar') return initials(name, kind === 'brand')
  return undefined
}

/**
 * Draws what the services would hold as a picture: the seeds' own pictures under /static/art/<kind>/<name>,
 * else whatever is drawn under the file's name, else its initials.
 */
export function drawPicture(path: string): string {
  const parts = path.split('/')
  const name = (parts.pop() ?? '').replace(/\.\w+$/, '')
  const drawing = drawSeedPicture(parts.pop() ?? '', name) ?? hostedPictures[name]
  if (drawing) return svgOf(drawing)
  return svgOf(Object.hasOwn(drawings, name) ? name : initials(name, false))
}
