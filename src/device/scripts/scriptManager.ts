/** Downloads feature modules, checks them, keeps them on the phone and runs them. */
import { LoggerWSError } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { createEmitter } from '@/foundation/utils/emitter'
import type { AsyncStore } from '@/platform/asyncStore/types'
import { download } from './download'
import { keepScripts } from './keptScripts'
import { RunningModule, type Script } from './RunningModule'
import { isSigned } from './signature'
import type { ScriptEvent, ScriptResolver } from './types'

const log = (error: unknown) => LoggerWSError('ERROR_REPACK', reasonOf(error))

export function createScriptManager() {
  const events = createEmitter<void>()
  const running = new Map<string, RunningModule>()
  let resolver: ScriptResolver = async () => undefined
  let kept: ReturnType<typeof keepScripts> | undefined
  let loadLibraries = async (): Promise<Readonly<Record<string, unknown>>> => ({})

  function fail(error: unknown): void {
    log(error)
    events.emit('error')
  }

  /** A script of the newest release: from the phone when it is there, else from where the resolver says. */
  async function findNewest(container: string, id: string): Promise<Script> {
    events.emit('resolving')
    const locator = await resolver(id, id === container ? undefined : container)
    if (!locator) throw new Error(`The script "${id}" was not found.`)
    events.emit('resolved')

    const { cache, signature = '', isInDevelopment } = locator
    const known = cache ? await kept?.readText(container, signature) : null
    if (known && isSigned(container, id, known, signature)) return { text: known, signature, isKept: true }
    const text = await download(locator)
    if (!isInDevelopment && !isSigned(container, id, text, signature))
      throw new Error(`The script "${id}" of "${container}" is not what was signed.`)
    const isKept = cache && !isInDevelopment && (await kept?.keepText(container, signature, text)) === true
    return { text, signature, isKept }
  }

  const start = (name: string, find: (id: string) => Promise<Script>) =>
    new RunningModule({
      name,
      find,
      loadLibraries: () => loadLibraries(),
      onRun: async (release) => kept?.keepRelease(name, release).catch(() => {}),
      onFail: fail,
    })

  /** The module as it last ran. */
  async function startLast(name: string): Promise<RunningModule> {
    const release = await kept?.readRelease(name)
    const last = start(name, async (id) => {
      const signature = release?.[id] ?? ''
      const text = await kept?.readText(name, signature)
      if (!text || !isSigned(name, id, text, signature)) throw new Error(`"${id}" is not kept.`)
      return { text, signature, isKept: true }
    })
    last.isProved = true
    return last
  }

  return {
    setResolver(resolve: ScriptResolver): void {
      resolver = resolve
    },
    setStorage(store: AsyncStore): void {
      kept = keepScripts(store)
    },
    /** What modules share with the app, by the names under which they import it. Loaded with the first module. */
    setLibraries(load: typeof loadLibraries): void {
      loadLibraries = load
    },

    on(event: ScriptEvent, listener: () => void): () => void {
      events.on(event, listener)
      return () => events.off(event, listener)
    },

    /** Forgets these modules, in memory and on the phone: the next load downloads them again. */
    async invalidateScripts(containers: readonly string[]): Promise<void> {
      for (const name of containers) running.delete(name)
      for (const name of containers) await kept?.drop(name)
    },

    /** To be called when the view of a module has been drawn. Until then the phone also keeps the release before it. */
    async prove(container: string): Promise<void> {
      await running.get(container)?.prove()
    },

    /**
     * For a module whose view can't be drawn. True when there is an earlier release to use instead: load the module
     * again.
     */
    async goBackToLast(container: string): Promise<boolean> {
      if (running.get(container)?.isProved !== false) return false
      if (!(await kept?.readRelease(container))?.[container]) return false
      running.set(container, await startLast(container))
      return true
    },

    /** What a module exposes under the name of `entry`. Where its newest release doesn't load, the last one runs. */
    async importModule(container: string, entry: string): Promise<unknown> {
      const newest = running.get(container) ?? start(container, (id) => findNewest(container, id))
      running.set(container, newest)
      try {
        return await newest.open(entry)
      } catch (error) {
        const last = await startLast(container)
        const opened = await last.open(entry).catch(() => undefined)
        // Not when the module was dropped or loaded anew meanwhile.
        if (running.get(container) === newest) {
          if (opened) running.set(container, last)
          else running.delete(container)
        }
        if (!opened) {
          fail(error)
          throw error
        }
        log(error)
        return opened
      }
    },
  }
}

/** The app's own. Tests make theirs. */
export const scriptManager = createScriptManager()
