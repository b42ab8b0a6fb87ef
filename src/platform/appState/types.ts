export type AppStateStatus = 'active' | 'inactive' | 'background'

export type AppState = {
  current(): AppStateStatus
  subscribe(listener: (state: AppStateStatus) => void): () => void
  /**
   * Closes the app on Android, which may keep its process. In the browser only its own back button can leave the
   * page; else nothing happens.
   */
  exit(): void
  /** Milliseconds since the process started. */
  uptime(): number
}
