/**
 * How far back the history of each room has come. The server gives it in parts, the newest first. A phone that was away
 * for long needs several; when the line breaks between them, the next connection has to find the gap.
 */
import { storage } from '@/foundation/storage/storage'
import type { ChatSocketFrame } from '@/network/socket'

/**
 * For each room with a gap in its history, the time of the oldest message that is newer than the gap. A sign-out
 * deletes it.
 */
const GAPS = 'CHAT_HISTORY_GAPS'

const readGaps = (): Record<string, number> => JSON.parse(storage.getItem(GAPS) ?? '{}')

function storeGap(room: string, time?: number): void {
  const gaps = readGaps()
  if (gaps[room] !== time) storage.setItem(GAPS, JSON.stringify({ ...gaps, [room]: time }))
}

/**
 * `hasMoved`: the last part brought messages that no part before it had. `hasNews`: it brought some that the phone
 * didn't have.
 */
type History = { ids: Set<unknown>; oldest: number; hasMoved: boolean; hasNews: boolean }

/** Follows the histories that come over one connection. */
export function createHistories() {
  const histories = new Map<string, History>()
  return {
    /** `isNew` when the phone didn't have the message. */
    take({ id, destination, createdtime }: ChatSocketFrame, isNew: boolean): void {
      const room = String(destination)
      const history = histories.get(room) ?? {
        ids: new Set(),
        oldest: Number.POSITIVE_INFINITY,
        hasMoved: false,
        hasNews: false,
      }
      histories.set(room, history)
      history.hasMoved ||= !history.ids.has(id)
      history.hasNews ||= isNew
      history.ids.add(id)
      history.oldest = Math.min(history.oldest, Number(createdtime) || history.oldest)
    },
    /** A part has ended. Gives how many messages the next one has to leave out; nothing when none is missing. */
    end(room: string): number | undefined {
      const history = histories.get(room)
      const gap = readGaps()[room]
      const isMissing = history?.hasMoved && (history.hasNews || (gap !== undefined && history.oldest >= gap))
      storeGap(room, isMissing ? Math.min(history.oldest, gap ?? history.oldest) : undefined)
      if (!isMissing) return undefined
      Object.assign(history, { hasMoved: false, hasNews: false })
      return history.ids.size
    },
  }
}
