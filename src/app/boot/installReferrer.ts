import { LoggerWSInfo } from '@/foundation/logging/logger'
import { eventsTracker } from '@/foundation/logging/tracker'
import { getItem, setItem } from '@/foundation/storage/items'
import { parseUrlParamsString } from '@/foundation/utils/url'
import { installReferrer } from '@/platform/installReferrer'

const KEY = 'installReferrer'

/** Tells once per installation which link or campaign brought the customer to the store. */
export async function getInstallReferrerInfo(): Promise<void> {
  if (getItem(KEY)) return
  try {
    const text = await installReferrer.get()
    // The store's text has no "?" before its first pair.
    const parameters = text ? (parseUrlParamsString(text.replace(/^\??/, '?')) ?? {}) : {}
    if (Object.keys(parameters).length === 0) return
    const referrer = { install_referrer: parameters }
    eventsTracker.track('app_install_referrer', referrer)
    LoggerWSInfo(KEY, referrer)
    setItem(KEY, JSON.stringify(referrer))
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string }
    const text = `Failed to get install referrer info!\n\nResponse code: ${code}\n\nMessage: ${message}`
    LoggerWSInfo(KEY, 'error', text)
  }
}
