import { runScript } from '@/platform/scripts'
import type { Release } from './keptScripts'

/** What a module exports: its views by name, each given by a function. */
type Entries = Record<string, () => Promise<unknown>>

/** A script whose signature holds. */
export type Script = { text: string; signature: string; isKept: boolean }

type Options = {
  name: string
  find: (id: string) => Promise<Script>
  /** What modules share with the app, by the names under which they import it. */
  loadLibraries: () => Promise<Readonly<Record<string, unknown>>>
  /**
   * Called with the signatures of the scripts that the module runs with. Only scripts that are stored on the phone are
   * listed.
   */
  onRun: (release: Release) => Promise<void>
  /** Called when an open module asked for a further script, and it did not come. */
  onFail: (error: unknown) => void
}

/** A feature module in memory. */
export class RunningModule {
  private readonly scripts = new Map<string, Promise<unknown>>()
  private readonly release: Release = {}
  private isShown = false
  /** Its view has been drawn, now or in an earlier run of the app. */
  isProved = false
  /** Whether scripts have run since `onRun` was last called. */
  private hasNews = false

  constructor(private readonly options: Options) {}

  private async run(id: string): Promise<unknown> {
    const { find, loadLibraries } = this.options
    const [{ text, signature, isKept }, libraries] = await Promise.all([find(id), loadLibraries()])
    const module = { exports: {} }
    const require = (library: string) => {
      if (library in libraries) return libraries[library]
      throw new Error(`The app has no library "${library}" for feature modules.`)
    }
    await runScript(text, {
      module,
      exports: module.exports,
      require,
      loadScript: this.loadLater,
      // Modules reach the app's dialogs by `global.props`. Browsers have no `global` of their own.
      global: globalThis,
    })
    if (isKept) this.release[id] = signature
    this.hasNews = true
    return module.exports
  }

  /** Each script runs once; one that failed is tried again when it is next asked for. */
  private load(id: string): Promise<unknown> {
    const exports = this.scripts.get(id) ?? this.run(id)
    this.scripts.set(id, exports)
    exports.catch(() => this.scripts.delete(id))
    return exports
  }

  /**
   * The module's own way to load further scripts. Before the module is shown, whoever opens it hears of a failure;
   * afterwards `onFail` does.
   */
  private loadLater = async (id: string): Promise<unknown> => {
    try {
      const exports = await this.load(id)
      if (this.isProved) await this.tellRelease()
      return exports
    } catch (error) {
      if (this.isShown) this.options.onFail(error)
      throw error
    }
  }

  private async tellRelease(): Promise<void> {
    // The container is the module's first script. Without it, the others can't be used again.
    if (!this.hasNews || !this.release[this.options.name]) return
    this.hasNews = false
    await this.options.onRun(this.release)
  }

  async open(entry: string): Promise<unknown> {
    const { name } = this.options
    const { default: entries } = (await this.load(name)) as { default?: Entries }
    const opened = await entries?.[entry]?.()
    if (!opened) throw new Error(`The module "${name}" has no "${entry}".`)
    this.isShown = true
    return opened
  }

  /** From now on the phone keeps this release, and no longer the one before. */
  async prove(): Promise<void> {
    this.isProved = true
    await this.tellRelease()
  }
}
