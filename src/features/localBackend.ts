/**
 * For tests: the local back-end itself behind `@/platform/http`, which the test file has to mock. Each call starts a
 * server with its own data, so no test meets the customers of another.
 */
import { gunzipSync } from 'node:zlib'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { http } from '@/platform/http'
import type { HttpRequest } from '@/platform/http/types'
import { createServer } from '../../backend/server'

// The test environment of pages lacks what the server's framework waits with.
globalThis.setImmediate ??= ((run: () => void) => setTimeout(run, 0)) as unknown as typeof setImmediate

export type Exchange = { url: string; headers: Record<string, string>; body: string; answer: string }

export function startLocalBackend() {
  const server = createServer()
  const exchanges: Exchange[] = []
  const codes: string[] = []
  server.world.events.on('event', (event) => {
    if (event.kind === 'code') codes.push(event.digits)
  })
  storage.setSItem(CONST_STORAGE.AUTHEN_KEY, CONST_STORAGE.AUTHEN_KEY_VALUE)

  const network = { isDown: false }
  let held: { text: string; gate: Promise<void> } | undefined
  jest.mocked(http).mockImplementation(async ({ url, method = 'GET', headers = {}, body }: HttpRequest) => {
    if (network.isDown) throw new Error('Network request failed')
    const payload = typeof body === 'string' ? body : undefined
    const reply = await server.inject({ url, method: method as 'GET', headers, payload })
    const isPacked = reply.headers['content-encoding'] === 'gzip'
    const text = isPacked ? gunzipSync(reply.rawPayload).toString() : reply.body
    if (held && `${url} ${payload}`.includes(held.text)) {
      const { gate } = held
      held = undefined
      await gate
    }
    if (!url.endsWith('/appping.html')) {
      exchanges.push({ url, headers, body: payload ?? '', answer: text })
    }
    return { status: reply.statusCode, headers: {}, text }
  })

  return {
    world: server.world,
    network,
    /** All that was sent so far, and what came back. */
    exchanges,
    /** Keeps back the answer to the next request that has this text in it, until the given function is called. */
    hold(text: string): () => void {
      let letGo = () => {}
      held = { text, gate: new Promise((resolve) => (letGo = resolve)) }
      return letGo
    },
    /** The one-time code that was issued last. */
    lastCode: () => codes.at(-1) ?? '',
    /** A named situation, as the page /dev sets it up. */
    scenario: (name: string, facts: object = {}) =>
      server.inject({ url: `/dev/scenario/${name}`, method: 'POST', payload: facts }),
  }
}
