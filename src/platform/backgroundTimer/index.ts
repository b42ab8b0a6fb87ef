import { appState } from '../appState'

type Waiting = { run: () => void; dueAt: number }

const waiting = new Map<number, Waiting>()

function clear(id: number): void {
  clearTimeout(id)
  waiting.delete(id)
}

function runDue(): void {
  for (const [id, { run, dueAt }] of [...waiting]) {
    // A timer that has just run may have cleared this one.
    if (dueAt > Date.now() || !waiting.has(id)) continue
    clear(id)
    run()
  }
}

appState.subscribe((state) => {
  if (state === 'active') runDue()
})

/**
 * Timers for limits and countdowns that go on while the app is in the background. Phones and browsers hold timers up
 * there; what is due by the clock runs as soon as the customer comes back. Handles are numbers and survive `String`
 * and `Number`.
 */
export const backgroundTimer = {
  setTimeout(run: () => void, ms: number): number {
    const id = Number(
      setTimeout(() => {
        waiting.delete(id)
        run()
      }, ms),
    )
    waiting.set(id, { run, dueAt: Date.now() + ms })
    return id
  },
  clearTimeout: clear,
  setInterval: (run: () => void, ms: number): number => Number(setInterval(run, ms)),
  clearInterval: (id: number): void => clearInterval(id),
}
