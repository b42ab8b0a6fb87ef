export type CrashReports = {
  setUserId(id: string): void
  setAttributes(attributes: Record<string, string>): void
  log(text: string): void
  record(error: Error): void
  /** Called with the text of an error that no script handled. `fatal` errors end the app in live builds. */
  onScriptError(handler: (error: unknown, fatal: boolean) => void): void
  onNativeError(handler: (text: string) => void): void
}
