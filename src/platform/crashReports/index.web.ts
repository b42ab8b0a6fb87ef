import type { CrashReports } from './types'

/** Nobody collects reports of the browser form, but what no script handled is told all the same. */
export const crashReports: CrashReports = {
  setUserId: () => {},
  setAttributes: () => {},
  log: () => {},
  record: () => {},
  onScriptError: (handler) => {
    window.addEventListener('error', ({ error }) => {
      // Notices of the browser itself and errors of foreign scripts come without an error.
      if (error) handler(error, true)
    })
    window.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false))
  },
  onNativeError: () => {},
}
