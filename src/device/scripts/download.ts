import { ISDEV } from '@/foundation/constants/identity'
import { getQueryString } from '@/network/errors'
import { send } from '@/network/http'
import type { ScriptLocator } from './types'

/** The last is how Android's emulator calls the machine that it runs on. */
const OWN_MACHINE = /^http:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)(:\d+)?\//

/** The text of a script as it arrived, not checked yet. */
export async function download({ url, query, timeout }: ScriptLocator): Promise<string> {
  if (!/^https:\/\//i.test(url) && !(ISDEV && OWN_MACHINE.test(url)))
    throw new Error(`Scripts come by https only, not from ${url}`)

  const stop = new AbortController()
  try {
    const request = { url: `${url}?${getQueryString(query)}`, timeout, signal: stop.signal }
    const { status, text } = await send(request)
    if (status !== 200) throw new Error(`${url} was answered with ${status}.`)
    return text
  } finally {
    // A download that came too late would take the line from the next one.
    stop.abort()
  }
}
