export type Vibration = {
  /** Vibrates and pauses in turn, in ms, until the function that it gives is called. */
  repeat(times: { pause: number; vibrate: number }): () => void
}
