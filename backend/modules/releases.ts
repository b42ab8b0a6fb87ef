import { sign } from 'node:crypto'
import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { published } from '../../modules/published'
import { memory } from '../memory'
import { ROOT } from '../settings'
import type { World } from '../world'
import { buildModule, type Scripts } from './buildModule'

/** What happens to the scripts of a module on their way to the phone. */
export type Trouble = 'slow' | 'cut' | 'changed'

/** How often a module was published anew since the server started, and what goes wrong with its scripts. */
type Publication = { count: number; trouble?: Trouble }
const publicationsOf = memory((_: World) => new Map<string, Publication>())

export const troubleOf = (world: World, feature: string) => publicationsOf(world).get(feature)?.trouble

/** A new release of a module, or of all. Phones that have the last one ask for new scripts. */
export function publish(world: World, feature?: string, trouble?: Trouble): void {
  const publications = publicationsOf(world)
  for (const name of feature ? [feature] : Object.keys(published)) {
    publications.set(name, { count: (publications.get(name)?.count ?? 0) + 1, trouble })
  }
}

const SOURCES = join(ROOT, 'modules')

function lastChange(): number {
  const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
  return Math.max(...files.map((file) => statSync(join(SOURCES, file)).mtimeMs))
}

const builds = new Map<string, { time: number; scripts: Promise<Scripts> }>()

/** Builds anew when a source has changed, so that a developer sees the change when the module next opens. */
function scriptsOf(feature: string): Promise<Scripts> {
  const time = lastChange()
  const known = builds.get(feature)
  if (known && known.time >= time) return known.scripts
  const scripts = buildModule(feature, published[feature])
  builds.set(feature, { time, scripts })
  return scripts
}

export type Release = { version: string; scripts: Scripts; signatures: Record<string, string> }

/** The current release of a module. Nothing when nobody has written it. */
export async function releaseOf(world: World, feature: string): Promise<Release | undefined> {
  if (!Object.hasOwn(published, feature)) return undefined
  const version = `1.0.${publicationsOf(world).get(feature)?.count ?? 0}`
  const built = await scriptsOf(feature)
  const scripts = { ...built, [feature]: `/* ${feature} ${version} */${built[feature]}` }

  const key = {
    key: Buffer.from(world.settings.MODULE_PRIVATE_KEY, 'base64'),
    format: 'der',
    type: 'pkcs8',
  } as const
  const signatures = Object.fromEntries(
    // The name is signed with the text, so that no script can stand in for another one.
    Object.entries(scripts).map(([id, text]) => [
      id,
      sign(null, Buffer.from(`${feature}/${id}\n${text}`), key).toString('base64'),
    ]),
  )
  return { version, scripts, signatures }
}
