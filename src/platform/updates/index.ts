import CodePush from '@code-push-next/react-native-code-push'
import type { UpdatePackage, Updates } from './types'

type Service = typeof CodePush

/** Builds without the service's native part have no updates. */
const service = CodePush as Service | undefined

type Package = { [Name in keyof UpdatePackage]?: UpdatePackage[Name] }

function read(update: Package | null | undefined): UpdatePackage | null {
  if (!update) return null
  return {
    label: update.label ?? '',
    appVersion: update.appVersion ?? '',
    description: update.description ?? '',
    isMandatory: update.isMandatory ?? false,
    isPending: update.isPending ?? false,
    failedInstall: update.failedInstall ?? false,
    packageHash: update.packageHash ?? '',
    packageSize: update.packageSize ?? -1,
  }
}

export const updates: Updates = {
  checkForUpdate: async () => read(await service?.checkForUpdate()),
  getUpdateMetadata: async (state) => {
    if (!service) return null
    const { PENDING, LATEST } = service.UpdateState
    return read(await service.getUpdateMetadata(state === 'pending' ? PENDING : LATEST))
  },
  sync: async ({ onStatus, onProgress, ...options }) => {
    if (!service) return
    const { ON_NEXT_RESTART } = service.InstallMode
    const modes = { installMode: ON_NEXT_RESTART, mandatoryInstallMode: ON_NEXT_RESTART }
    await service.sync({ ...options, ...modes }, onStatus, onProgress).catch(() => {})
  },
  notifyAppReady: () => {
    service?.notifyAppReady().catch(() => {})
  },
  allowRestart: () => service?.allowRestart(),
  restartApp: () => service?.restartApp(true),
  leaveOldVersion: async () => {},
}
