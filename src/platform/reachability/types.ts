export type ReachabilityState = {
  /** null: not known yet. */
  isConnected: boolean | null
  isInternetReachable: boolean | null
  type: 'wifi' | 'cellular' | 'none' | 'unknown' | string
  details: unknown
}

export type ReachabilityProbe = {
  url: string
  isReachable(status: number): boolean
  longTimeout: number
  shortTimeout: number
  requestTimeout: number
}

export type Reachability = {
  configure(probe: ReachabilityProbe): void
  fetch(): Promise<ReachabilityState>
  /** Calls at once with the present state when it is known, then at each change. Gives the way to stop. */
  subscribe(listener: (state: ReachabilityState) => void): () => void
}
