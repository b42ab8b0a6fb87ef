import { useEffect, useState } from 'react'
import type { Stream } from './database'

/**
 * Draws the screen again whenever the records change; undefined until the first ones have come. `stream` has to be the
 * same object at each render. When a new one has the same `subject`, as for a longer page of it, the old records stay
 * in sight until the new ones have come.
 */
export function useRecords<Item>(stream: Stream<Item>, subject = ''): readonly Item[] | undefined {
  const [found, setFound] = useState<{ subject: string; items: readonly Item[] }>()
  useEffect(() => {
    const watching = stream.subscribe((items) => setFound({ subject, items }))
    return () => watching.unsubscribe()
  }, [stream, subject])
  return found?.subject === subject ? found.items : undefined
}
