/** Timers that go on while the app is in the background. Handles are numbers and survive `String` and `Number`. */
export type BackgroundTimer = {
  setTimeout(run: () => void, ms: number): number
  clearTimeout(id: number): void
  setInterval(run: () => void, ms: number): number
  clearInterval(id: number): void
}
