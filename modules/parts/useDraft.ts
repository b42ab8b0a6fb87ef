import { useSyncExternalStore } from 'react'
import { useGiven } from './screens'

const drafts = new Map<string, unknown>()
const listeners = new Set<() => void>()

function subscribe(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/**
 * What the customer has written or picked and not sent. A module starts afresh whenever its screen comes back into sight,
 * so this is kept outside of it, for as long as the app runs. `empty` has to be the same each time.
 */
export function useDraft<Value>(name: string, empty: Value) {
  const { userInfo } = useGiven<'Suggestion' | 'Guarantee'>()
  const key = `${userInfo.customerId} ${name}`
  const read = () => (drafts.get(key) ?? empty) as Value
  const draft = useSyncExternalStore(subscribe, read)

  function change(update: (held: Value) => Value): void {
    drafts.set(key, update(read()))
    for (const listener of listeners) listener()
  }
  return [draft, change] as const
}
