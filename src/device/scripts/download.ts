import { ISDEV } from '@/foundation/constants/identity'
import { getQueryString } from '@/network/errors'
import { SendTimeout, send } from '@/network/http'
import type { ScriptLocator } from './types'

/** 10.0.2.2 is the machine that Android's emulator runs on. */
const OWN_MACHINE = /^http:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)(:\d+)?\//

async function fetchText({ url, query, timeout }: ScriptLocator): Promise<string> {
  const stop = new AbortController()
  try {
    const request = { url: `${url}?${getQueryString(query)}`, timeout, signal: stop.signal }
    const { status, text } = await send(request)
    if (status !== 200) throw new Error(`${url} was answered with ${status}.`)
    return text
  } finally {
    // After a time-out the download would go on, and slow down the next one.
    stop.abort()
  }
}

/** The text of a script as it arrived, not checked yet. A connection that breaks at once is tried once more. */
export async function download(locator: ScriptLocator): Promise<string> {
  const { url } = locator
  if (!/^https:\/\//i.test(url) && !(ISDEV && OWN_MACHINE.test(url)))
    throw new Error(`Scripts come by https only, not from ${url}`)

  return fetchText(locator).catch((failure) => {
    if (failure instanceof SendTimeout) throw failure
    return fetchText(locator)
  })
}
