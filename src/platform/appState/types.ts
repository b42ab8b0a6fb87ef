export type AppStateStatus = 'active' | 'inactive' | 'background'

export type AppState = {
  current(): AppStateStatus
  subscribe(listener: (state: AppStateStatus) => void): () => void
  /**
   * Closes the app on Android, which may keep its process; iPhones allow no app to do that. In the browser it leaves
   * the page, but not at a press of Escape.
   */
  exit(): void
  /** Milliseconds since the process started. */
  uptime(): number
}
