import { http } from '@/platform/http'
import type { HttpResponse } from '@/platform/http/types'
import { settings } from '@/platform/settings'
import { TokenBucketRateLimiter } from './rateLimiter'
import { getMillisToSleep, sleep } from './timing'

const REFUSED = 403

/** A wrong key or clock is refused for ever: without an end every log line would leave a timer behind. */
const MAX_ATTEMPTS = 10

/** One post to the group's mobile log service. */
export function postToLogService(path: string, code: string, body: string): Promise<HttpResponse> {
  return http({
    url: settings.LOG_SERVICE_HOST + path,
    method: 'POST',
    headers: { 'X-OTP': code, 'Content-Type': 'application/json' },
    body,
  })
}

/** Without a log service nothing is sent: tests run that way. */
export const hasLogService = (): boolean => Boolean(settings.LOG_SERVICE_HOST)

/** Repeats an attempt every 5 s while the log service refuses its code. */
export async function fetchAndRetryIfNecessary(
  attempt: () => Promise<HttpResponse>,
  beforeRetry?: () => void,
): Promise<HttpResponse> {
  for (let attempts = 1; ; attempts++) {
    const answer = await attempt()
    if (answer.status !== REFUSED || attempts === MAX_ATTEMPTS) return answer
    await sleep(getMillisToSleep(5))
    beforeRetry?.()
  }
}

/** Posts all items, six at once; the final answers come in their order, with nothing where a post was lost. */
export function postAll<Item>(
  items: readonly Item[],
  post: (item: Item) => Promise<HttpResponse>,
  beforeRetry?: () => void,
): Promise<Array<HttpResponse | undefined>> {
  const limiter = new TokenBucketRateLimiter(6, 3000)
  const send = (item: Item) =>
    fetchAndRetryIfNecessary(() => limiter.acquireToken(() => post(item)), beforeRetry)
  return Promise.all(items.map((item) => send(item).catch(() => undefined)))
}
