import { createHash, sign } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { memory } from '../memory'
import { ROOT } from '../settings'
import type { World } from '../world'

/** What happens to an update on its way to the phone. */
export type UpdateTrouble = 'missing' | 'changed'

type Offer = { label: string; isMandatory: boolean; trouble?: UpdateTrouble }

const offersOf = memory((_: World): Offer[] => [])

export const currentOffer = (world: World): Offer | undefined => offersOf(world).at(-1)

/** The app that the store delivers counts as "v1". */
export function offerUpdate(world: World, facts: Omit<Offer, 'label'>): Offer {
  const offers = offersOf(world)
  const offer = { ...facts, label: `v${offers.length + 2}` }
  offers.push(offer)
  return offer
}

const hashOf = (content: Buffer | string) => createHash('sha256').update(content).digest('hex')

export type Package = { text: string; hash: string; signature: string }

/** The list of what the newest build of the browser app starts with: each file and its hash. */
export function packageOf(world: World, label: string): Package | undefined {
  const app = resolve(ROOT, process.env.WEB_DIR ?? 'dist')
  if (!existsSync(join(app, 'index.html'))) return undefined
  const page = readFileSync(join(app, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => path)
  const files = Object.fromEntries(scripts.map((path) => [path, hashOf(readFileSync(join(app, path)))]))
  const text = JSON.stringify({ label, files })

  const key = Buffer.from(world.settings.MODULE_PRIVATE_KEY, 'base64')
  const signature = sign(null, Buffer.from(text), { key, format: 'der', type: 'pkcs8' }).toString('base64')
  return { text, hash: hashOf(text), signature }
}
