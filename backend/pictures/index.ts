import { hasPicture, svgOf } from '../../src/foundation/pictures/svg'
import { hostedPictures } from '../hostedPictures'
import { banners, initials } from './banners'
import { products } from './products'

const KINDS: Record<string, (name: string) => ReturnType<typeof initials> | undefined> = {
  product: (name) => products[name],
  banner: (name) => banners[name],
  brand: (name) => initials(name, true),
  avatar: (name) => initials(name, false),
}

/**
 * Draws what the services would hold as a picture: the seeds' own pictures under /static/art/<kind>/<name>,
 * else whatever is drawn under the file's name, else its initials.
 */
export function drawPicture(path: string): string {
  const parts = path.split('/')
  const name = (parts.pop() ?? '').replace(/\.\w+$/, '')
  const drawing = KINDS[parts.pop() ?? '']?.(name) ?? hostedPictures[name]
  if (drawing) return svgOf(drawing)
  return hasPicture(name) ? svgOf(name) : svgOf(initials(name, false))
}
