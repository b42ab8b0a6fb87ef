import { scriptManager } from '@/device/scripts/scriptManager'
import type { ScriptLocator } from '@/device/scripts/types'
import { LoggerWSError } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { apiBase, type KitRequestOptions, METHOD } from '@/krv-kits/components/request/apiBase'
import { asyncStore } from '@/platform/asyncStore'
import { deviceInfo } from '@/platform/deviceInfo'

/** A module's current release, as the module service tells it. It is stored whole, under the feature's name. */
export type RemoteModuleRecord = {
  /** The folder of the scripts, without a "/" at its end. */
  path: string
  /** How the scripts are compressed; "gz" when missing. The connection unpacks them. */
  fileType?: string
  version?: string
  /** By the script's id. */
  signatures?: Readonly<Record<string, string>>
}

type ModuleName = { moduleName?: string; featureName: string }

type Options = {
  /** Answers which release is the current one. */
  urlRemote: string
  infoApp?: {
    appName: string
    /** The phone's system, in upper case. */
    platform: string
    versionApp: string
    environment: string
    idToken?: string
    deviceToken?: string
    optionsRequest?: KitRequestOptions
  }
  /** Whether scripts may be kept on the phone. */
  cache?: boolean
  /** Takes the scripts from servers on the developer's machine. */
  isDev?: boolean
  ports?: ReadonlyArray<{ name: string; port: number }>
  modules?: readonly ModuleName[]
}

/** In ms. */
const DOWNLOAD_TIMEOUT = 20_000
const NO_RECORD = 'Không lấy được thông tin ứng dụng vui lòng thử lại'
const NO_TOKEN = 'Do not have Token, Please check again'

const EXTENSIONS = { containers: '.container.bundle', chunks: '.chunk.bundle' }

const fill = (template: string, name: string, ext: string) =>
  template.replace('[name]', () => name).replace('[ext]', ext)

/** Storage key. Holds the name of the feature whose scripts were deleted because they had failed. */
export const CLEAN_CACHE_REPACK = 'CLEAN_CACHE_REPACK'

/** Tells the script manager where the scripts of the feature modules lie. */
export class RepackKRV {
  /** While true, the next module that has a stored record starts from that, without waiting for the module service. */
  private static isCacheModule = false
  static setIsCacheModule(value: boolean): boolean {
    RepackKRV.isCacheModule = value
    return value
  }

  private cache: boolean

  constructor(private readonly options: Options) {
    this.cache = options.cache ?? false
  }

  /** Addresses on the developer's machine. */
  urlResolver = (name: string) => {
    const entry = this.options.ports?.find((port) => port.name === name)
    if (!entry) throw new Error(`There is no development port for "${name}".`)
    const template = { [name]: `http://localhost:${entry.port}/[name][ext]` }
    return { containers: template, chunks: template }
  }

  getModuleName = (featureName: string): ModuleName | undefined =>
    this.options.modules?.find((module) => module.featureName === featureName)

  getCacheModule = async (key: string): Promise<RemoteModuleRecord | undefined> => {
    try {
      return JSON.parse((await asyncStore.getItem(key)) ?? 'null') ?? undefined
    } catch {
      return undefined
    }
  }

  private requestOptions(): KitRequestOptions {
    const { idToken, deviceToken, optionsRequest } = this.options.infoApp ?? {}
    if (idToken) return { access_token: idToken, deviceToken }
    if (optionsRequest) return { isCustomToken: true, isOauthenToken: true, ...optionsRequest }
    throw new Error(NO_TOKEN)
  }

  private async askService(module: ModuleName): Promise<RemoteModuleRecord> {
    const options = this.requestOptions()
    const { platform, versionApp, appName, environment } = this.options.infoApp ?? {}
    const request = { platform, versionMain: versionApp, appName, environment, listMicro: [module] }
    const { object } = await apiBase<{ object?: unknown }>(
      this.options.urlRemote,
      METHOD.POST,
      request,
      options,
    )
    if (!Array.isArray(object) || object.length === 0) throw new Error(NO_RECORD)
    return object[0]
  }

  /** The current release; the stored one when the service tells none. */
  getModuleWithFeature = async (module: ModuleName): Promise<RemoteModuleRecord> => {
    const stored = await this.getCacheModule(module.featureName)
    if (RepackKRV.isCacheModule && stored) {
      RepackKRV.isCacheModule = false
      return stored
    }
    try {
      return await this.askService(module)
    } catch (error) {
      console.debug('The module service told no release.', error)
      if (stored) return stored
      throw error
    }
  }

  pathRemote = (path: string, suffix: string) => `${path}/[name][ext].${suffix}`
  pathChunkRemote = (path: string, id: string, suffix: string) =>
    `${path}/${id}${EXTENSIONS.chunks}.${suffix}`

  private async findRecord(id: string, caller?: string): Promise<RemoteModuleRecord> {
    const stored = caller ? await this.getCacheModule(caller) : undefined
    if (stored) return stored
    const featureName = caller ?? id
    const { moduleName } = this.getModuleName(featureName) ?? {}
    const record = await this.getModuleWithFeature({ moduleName, featureName })
    // A phone whose storage is full can still use the module, only not without a connection.
    await asyncStore.setItem(featureName, JSON.stringify(record)).catch(() => {})
    return record
  }

  private async locate(id: string, caller?: string): Promise<Pick<ScriptLocator, 'url' | 'signature'>> {
    if (this.options.isDev) {
      const name = caller ?? id
      const kind = caller ? 'chunks' : 'containers'
      return { url: fill(this.urlResolver(name)[kind][name], id, EXTENSIONS[kind]) }
    }
    const { path, fileType, signatures } = await this.findRecord(id, caller)
    if (!path) throw new Error(`The release of "${caller ?? id}" has no folder.`)
    const suffix = fileType || 'gz'
    const url = caller
      ? this.pathChunkRemote(path, id, suffix)
      : fill(this.pathRemote(path, suffix), id, EXTENSIONS.containers)
    return { url, signature: signatures?.[id] }
  }

  addResolver = async (id: string, caller?: string): Promise<ScriptLocator | undefined> => {
    try {
      const found = await this.locate(id, caller)
      // A storage that can't be read has also kept no scripts that could have failed.
      if ((await asyncStore.getItem(CLEAN_CACHE_REPACK).catch(() => null)) === id) {
        await asyncStore.removeItem(CLEAN_CACHE_REPACK)
        // For the rest of the run: what has failed once is not taken from the phone again.
        this.cache = false
      }
      return {
        ...found,
        cache: this.cache,
        query: { platform: deviceInfo.os },
        timeout: DOWNLOAD_TIMEOUT,
        isInDevelopment: this.options.isDev,
      }
    } catch (error) {
      LoggerWSError('ERROR_REPACK', reasonOf(error))
      return undefined
    }
  }

  /** Gives the scripts a place on the phone. */
  setStorage = (manager = scriptManager): void => manager.setStorage(asyncStore)
  initScriptManager = (manager = scriptManager): void => manager.setResolver(this.addResolver)
}
