/** Which notifications have been dealt with: each can come both by push and over the socket. */
import { storage } from '@/foundation/storage/storage'

const KEY = 'messages'
/** How many ids are remembered. After so many newer notifications, an old one doesn't come again. */
const MOST = 300

/** "exits": the notification is known. "failed": nobody can tell, so it may come again. */
type Result = 'success' | 'exits' | 'failed'

type Push = { data?: Record<string, unknown> | null }
type SocketRecord = { id?: number | string | null }

/** What the list knows a notification by; nothing for a push without an id, which is always new. */
function idOf(item: Push & SocketRecord, fromSocket: boolean): string | undefined {
  if (fromSocket) {
    if (item.id === undefined || item.id === null) throw new Error('A notification without an id')
    return String(item.id === -1 ? Date.now() : item.id)
  }
  if (!item.data) throw new Error('A push without data')
  const { NOTIFICATION_ID: id } = item.data
  return id === undefined || id === null ? undefined : String(id)
}

/**
 * Looks the notification up and remembers it in one step: when it comes by push and socket at the same time, only one
 * of the two finds it new.
 */
export async function saveMessageinStorage(item: Push & SocketRecord, fromSocket = false): Promise<Result> {
  try {
    const handled: { id: string }[] = JSON.parse(storage.getItem(KEY) ?? '[]')
    const id = idOf(item, fromSocket)
    if (handled.some((known) => known.id === id)) return 'exits'
    if (id !== undefined) storage.setItem(KEY, JSON.stringify([...handled, { id }].slice(-MOST)))
    return 'success'
  } catch {
    return 'failed'
  }
}
