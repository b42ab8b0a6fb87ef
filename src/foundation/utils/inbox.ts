/** How many things may wait. When there are more, the oldest are dropped. */
const MOST = 20

/**
 * Things that may arrive before there is anybody to take them: a tap that starts the app comes before the screen that
 * answers it. Each is handed over once.
 */
export function createInbox<Item>() {
  let taker: ((item: Item) => void) | undefined
  let waiting: Item[] = []
  return {
    put(item: Item): void {
      if (taker) taker(item)
      else waiting = [...waiting, item].slice(-MOST)
    },
    /** Hands over what waits, and whatever comes until the returned function is called or somebody else takes over. */
    open(take: (item: Item) => void): () => void {
      taker = take
      for (const item of waiting.splice(0)) take(item)
      return () => {
        if (taker === take) taker = undefined
      }
    },
    empty(): void {
      waiting = []
    },
  }
}
