export type AppStateStatus = 'active' | 'inactive' | 'background'

export type AppState = {
  current(): AppStateStatus
  subscribe(listener: (state: AppStateStatus) => void): () => void
  /** Ends the process; Android only, elsewhere it does nothing. */
  exit(): void
  /** Milliseconds since the process started. */
  uptime(): number
}
