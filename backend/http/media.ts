/** The photos and films that customers have sent. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { memory } from '../memory'
import { ROOT } from '../settings'
import type { Customer, World } from '../world'

/** A file is given only to the customer who sent it. Files without an owner are for everybody. */
type Media = { bytes: Buffer; type: string; owner?: Customer }

/** Two films that customers have sent: three seconds of a washing machine, fifteen of a fridge. */
const seedMedia = ['washer.mp4', 'fridge.mp4'].map((name): [string, Media] => [
  name,
  { bytes: readFileSync(join(ROOT, 'backend/static/media', name)), type: 'video/mp4' },
])

export const mediaOf = memory((_: World) => new Map(seedMedia))

export const hasUploaded = (world: World, customer: Customer, name: string): boolean =>
  mediaOf(world).get(name)?.owner === customer
