type Listener = (payload?: unknown) => void
type Entry = { listener: Listener; once: boolean }

const entries = new Map<string, Entry[]>()

const add = (event: string, entry: Entry) => entries.set(event, [...(entries.get(event) ?? []), entry])
const remove = (event: string, isMeant: (entry: Entry) => boolean) => {
  const left = (entries.get(event) ?? []).filter((entry) => !isMeant(entry))
  if (left.length > 0) entries.set(event, left)
  else entries.delete(event)
}

/**
 * Announces every action that reaches the reducers, under its type, and carries a few events of its own, such
 * as a photo on its way from the camera back to the screen that asked for it.
 */
export const ActionStoreEmitter = {
  /** Listeners run at once, in the order they were added. */
  emit(event: string, payload?: unknown): void {
    for (const entry of entries.get(event) ?? []) {
      // Before the call: a listener that causes the same event again must not run a second time.
      if (entry.once) remove(event, (other) => other === entry)
      entry.listener(payload)
    }
  },
  on(event: string, listener: Listener): void {
    add(event, { listener, once: false })
  },
  once(event: string, listener: Listener): void {
    add(event, { listener, once: true })
  },
  /** What a closing screen calls. */
  off(event: string, listener: Listener): void {
    remove(event, (entry) => entry.listener === listener)
  },
  /** Silences other screens too, so it is no way for a screen to clean up: see `off`. */
  removeAllListeners(): void {
    entries.clear()
  },
}
