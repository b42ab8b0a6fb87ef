import type { CrashReports } from './types'

/** Crash reports are collected on phones only. Errors that no script handled reach `onScriptError` here too. */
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
