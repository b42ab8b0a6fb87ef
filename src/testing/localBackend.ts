/**
 * For tests: the local back-end itself behind `@/platform/http`, which the test file has to mock. Each call starts a
 * server with its own data, so no test meets the customers of another.
 */
import { gunzipSync } from 'node:zlib'
import { get_oauth_tokenV2 } from '@/features/signIn/requests/signIn'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { http } from '@/platform/http'
import type { HttpRequest, Multipart } from '@/platform/http/types'
import { createServer } from '../../backend/server'
import { nameOf } from '../../backend/weather/lostAnswers'
import { openTestApp } from './testApp'

// The browser that tests run in has no `setImmediate`, and the server's framework can't do without.
globalThis.setImmediate ??= ((run: () => void) => setTimeout(run, 0)) as unknown as typeof setImmediate

const BOUNDARY = 'part'

/** A form as it is sent. In place of each file stands its address, since no test looks into files. */
const formOf = (parts: Multipart) =>
  [
    ...parts.map(([name, value]) => {
      const isText = typeof value === 'string'
      const facts = isText ? `"${name}"` : `"${name}"; filename="${value.name}"`
      return `--${BOUNDARY}\r\nContent-Disposition: form-data; name=${facts}\r\n\r\n${isText ? value : value.uri}\r\n`
    }),
    `--${BOUNDARY}--\r\n`,
  ].join('')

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
  // What `hold` keeps back, then what `lose` was told.
  let held: { text: string; gate: Promise<void> } | undefined
  let lost: string | undefined
  let substitute: string | undefined
  let isRequestHeard = true
  jest.mocked(http).mockImplementation(async ({ url, method = 'GET', headers = {}, body }: HttpRequest) => {
    if (network.isDown) throw new Error('Network request failed')
    const isForm = Array.isArray(body)
    const payload = isForm ? formOf(body) : typeof body === 'string' ? body : undefined
    const type = isForm && { 'content-type': `multipart/form-data; boundary=${BOUNDARY}` }
    const isGraph = payload?.startsWith('{')
    const name = nameOf({ url, body: isGraph ? JSON.parse(payload ?? '') : undefined })
    const isLost = lost !== undefined && name.endsWith(lost)
    if (isLost) lost = undefined
    if (isLost && !isRequestHeard) return { status: 200, headers: {}, text: substitute ?? '' }
    const reply = await server.inject({
      url,
      method: method as 'GET',
      headers: { ...headers, ...type },
      payload,
    })
    if (isLost) {
      if (substitute) return { status: 200, headers: {}, text: substitute }
      throw new Error('Network request failed')
    }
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
    /**
     * Loses the answer to the next request with this name, which is a field of the data graph or the end of an address.
     * The server does what it is asked, but the app gets `ofGateway` in place of the answer, or a broken connection.
     * With `reachesServer` off, the request gets lost too.
     */
    lose(name: string, ofGateway?: string, reachesServer = true): void {
      lost = name
      substitute = ofGateway
      isRequestHeard = reachesServer
    },
    /** Whether the request whose answer is to be lost is still to come. */
    isLosing: () => lost !== undefined,
    /** The one-time code that was issued last. */
    lastCode: () => codes.at(-1) ?? '',
    /** A named situation, as the page /dev sets it up. */
    scenario: (name: string, facts: object = {}) =>
      server.inject({ url: `/dev/scenario/${name}`, method: 'POST', payload: facts }),
  }
}

/** The customer with points, gifts, orders and addresses. */
export const ANH = '0901234567'
export type DemoApp = Awaited<ReturnType<typeof openDemoApp>>

/** An empty phone on which this customer has signed in, and the server behind it. */
export async function openDemoApp() {
  const app = openTestApp()
  const backend = startLocalBackend()
  await app.dispatch(get_oauth_tokenV2(ANH, 'Zelvano1'))
  return { app, backend }
}
