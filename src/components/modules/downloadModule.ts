import type { ComponentType } from 'react'
import { scriptManager } from '@/device/scripts/scriptManager'
import { API_CONST } from '@/foundation/constants/api'
import { APPNAME } from '@/foundation/constants/identity'
import { ModulesApp, portsModule } from '@/foundation/constants/moduleApps'
import { getENVUppercaseModuleApp, getVersion } from '@/foundation/utils/device'
import { deviceInfo } from '@/platform/deviceInfo'
import { loadLibraries } from './libraries'
import { RepackKRV } from './RepackKRV'

let loader: RepackKRV | undefined

/** One for the whole run. No start of the app waits for it: it begins with the first module. */
function initRepack(): void {
  if (loader) return
  loader = new RepackKRV({
    urlRemote: API_CONST.API_MICRO_GET_LASTED_VERSION,
    infoApp: {
      appName: APPNAME,
      platform: deviceInfo.os.toUpperCase(),
      versionApp: getVersion(),
      environment: getENVUppercaseModuleApp(),
      optionsRequest: { _oauthToken: '' },
    },
    ports: portsModule,
    modules: ModulesApp,
    isDev: false,
    cache: true,
  })
  loader.setStorage()
  loader.initScriptManager()
  scriptManager.setLibraries(loadLibraries)
}

/** The view that a feature module exposes as `container`, for instance "./Main". */
export async function downloadModule<Props = object>(
  namePlugin: string,
  container: string,
): Promise<ComponentType<Props>> {
  initRepack()
  const { default: View } = (await scriptManager.importModule(namePlugin, container)) as {
    default?: ComponentType<Props>
  }
  if (!View) throw new Error(`"${container}" of "${namePlugin}" is no view.`)
  return View
}
