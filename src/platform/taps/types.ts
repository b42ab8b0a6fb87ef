export type Taps = {
  /** Ignores taps that the finger makes within this time, in ms, however late the app gets to them. */
  ignoreFor(time: number): void
}
