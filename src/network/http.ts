/**
 * All requests to the back-end go through `send`. Each ends with an answer, an abort or a time-out, whichever comes
 * first. Headers, tokens and error records are made by the callers.
 */
import { recordRequest } from '@/krv-sdk/metric/recorder'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { http } from '@/platform/http'
import type { HttpRequest, HttpResponse } from '@/platform/http/types'
import { logRequest } from './requestLog'

export type SendRequest = HttpRequest & {
  /** In ms. Without it the request ends when the platform's client ends it. */
  timeout?: number
  /** Names the operation in the request metrics. */
  gqlOperation?: string
}

export class SendTimeout extends Error {
  readonly name = 'TimeoutError'
  constructor() {
    super('Timeout exceeded')
  }
}

export class SendAborted extends Error {
  readonly name = 'AbortError'
  constructor() {
    super('AbortError')
  }
}

/** A request that timed out is not cut off: the server may be at work on it, and its late answer is ignored. */
export function send({ timeout, gqlOperation, ...request }: SendRequest): Promise<HttpResponse> {
  const { signal, url, method = 'GET' } = request
  if (signal?.aborted) return Promise.reject(new SendAborted())

  const answer = new Promise<HttpResponse>((resolve, reject) => {
    const abort = () => reject(new SendAborted())
    signal?.addEventListener('abort', abort)
    // Phones hold up ordinary timers while the app is in the background.
    const timer = timeout && backgroundTimer.setTimeout(() => reject(new SendTimeout()), timeout)

    const start = Date.now()
    http(request)
      .then((response) => {
        recordRequest({ url, method, status: response.status, duration: Date.now() - start, gqlOperation })
        resolve(response)
      })
      .catch(reject)
      .finally(() => {
        signal?.removeEventListener('abort', abort)
        if (timer) backgroundTimer.clearTimeout(timer)
      })
  })
  logRequest({ ...request, gqlOperation }, answer)
  return answer
}
