type Listener<Payload> = (payload: Payload) => void
type Entry<Payload> = { listener: Listener<Payload>; once: boolean }

/** Tells listeners of events by name. */
export function createEmitter<Payload = unknown>() {
  const entries = new Map<string, Entry<Payload>[]>()

  const add = (event: string, entry: Entry<Payload>) =>
    void entries.set(event, [...(entries.get(event) ?? []), entry])
  const remove = (event: string, isMeant: (entry: Entry<Payload>) => boolean) => {
    const left = (entries.get(event) ?? []).filter((entry) => !isMeant(entry))
    if (left.length > 0) entries.set(event, left)
    else entries.delete(event)
  }

  return {
    /** Listeners run at once, in the order they were added. */
    emit(
      event: string,
      ...[payload]: undefined extends Payload ? [payload?: Payload] : [payload: Payload]
    ): void {
      for (const entry of entries.get(event) ?? []) {
        // Before the call: a listener that causes the same event again must not run a second time.
        if (entry.once) remove(event, (other) => other === entry)
        entry.listener(payload as Payload)
      }
    },
    on(event: string, listener: Listener<Payload>): void {
      add(event, { listener, once: false })
    },
    once(event: string, listener: Listener<Payload>): void {
      add(event, { listener, once: true })
    },
    /** For a screen that closes: takes away its own listener only. */
    off(event: string, listener: Listener<Payload>): void {
      remove(event, (entry) => entry.listener === listener)
    },
    /** Silences other screens too, so it is no way for a screen to clean up: see `off`. */
    removeAllListeners(): void {
      entries.clear()
    },
  }
}
