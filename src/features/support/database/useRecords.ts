import { useEffect, useState } from 'react'
import type { Stream } from './database'

/**
 * Draws the screen again whenever the records change; nothing until the first ones have come. The stream has to be the
 * same at each draw. A new one about the same subject, such as a longer page, leaves the old records in sight meanwhile.
 */
export function useRecords<Item>(stream: Stream<Item>, subject = ''): readonly Item[] | undefined {
  const [found, setFound] = useState<{ subject: string; items: readonly Item[] }>()
  useEffect(() => {
    const watching = stream.subscribe((items) => setFound({ subject, items }))
    return () => watching.unsubscribe()
  }, [stream, subject])
  return found?.subject === subject ? found.items : undefined
}
