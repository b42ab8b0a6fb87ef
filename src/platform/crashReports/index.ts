import { getApps } from '@react-native-firebase/app'
import * as Crashlytics from '@react-native-firebase/crashlytics'
import type { CrashReports } from './types'

/** The engine's hook for what no script handled. */
type Host = {
  ErrorUtils: { setGlobalHandler(handler: (error: unknown, fatal?: boolean) => void): void }
}
type Service = ReturnType<typeof Crashlytics.getCrashlytics>

/** Silent in builds without the service's configuration files, like the analytics. */
function send(work: (service: Service) => unknown): void {
  if (getApps().length === 0) return
  Promise.resolve(work(Crashlytics.getCrashlytics())).catch(() => {})
}

export const crashReports: CrashReports = {
  setUserId: (id) => send((service) => Crashlytics.setUserId(service, id)),
  setAttributes: (attributes) => send((service) => Crashlytics.setAttributes(service, attributes)),
  log: (text) => send((service) => Crashlytics.log(service, text)),
  record: (error) => send((service) => Crashlytics.recordError(service, error)),
  onScriptError: (handler) =>
    (globalThis as unknown as Host).ErrorUtils.setGlobalHandler((error: unknown, fatal?: boolean) =>
      handler(error, fatal === true),
    ),
  onNativeError: (handler) =>
    send(async (service) => {
      // A process that crashed natively can't report it, so the next start does.
      if (await Crashlytics.didCrashOnPreviousExecution(service))
        handler('The last run ended in a native crash.')
    }),
}
