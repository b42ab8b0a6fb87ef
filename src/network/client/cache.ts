import { type DocumentNode, InMemoryCache, type NormalizedCacheObject } from '@apollo/client'
import { kvStore } from '@/platform/kvStore'
import { WATCHED_FIELDS } from './operations'

const KEY = 'GRAPHQL_CACHE'

const WRITE_DELAY = 1000

/** The client's cache, which keeps the answers that screens watch on the phone. */
export class ClientCache extends InMemoryCache {
  private isPaused = false
  private timer?: ReturnType<typeof setTimeout>

  /** The client would add `__typename` to every record. Documents go out as they are written instead. */
  override transformDocument(document: DocumentNode): DocumentNode {
    return document
  }

  /** The client calls this after every change of the cache. */
  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]): void {
    super.broadcastWatches(options)
    if (!this.isPaused) this.timer ??= setTimeout(() => this.store(), WRITE_DELAY)
  }

  restoreStored(): void {
    try {
      const text = kvStore.getString(KEY)
      if (text) this.restore({ ROOT_QUERY: JSON.parse(text) } as NormalizedCacheObject)
    } catch {
      kvStore.delete(KEY)
    }
  }

  /** Takes the stored answers away; nothing is written until `resume`. */
  pause(): void {
    this.isPaused = true
    clearTimeout(this.timer)
    this.timer = undefined
    kvStore.delete(KEY)
  }

  resume(): void {
    this.isPaused = false
  }

  private store(): void {
    this.timer = undefined
    // Without type names every answer lies whole under its root field and arguments: `getBannerCMS({"id":1})`.
    const answers = Object.entries(this.extract().ROOT_QUERY ?? {})
    const kept = answers.filter(([field]) => WATCHED_FIELDS.includes(field.split(/[(:]/)[0]))
    if (kept.length > 0) kvStore.set(KEY, JSON.stringify(Object.fromEntries(kept)))
  }
}
