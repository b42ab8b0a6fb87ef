import { settings } from '@/platform/settings'
import { encryptedStorage } from '../browser/encryptedStorage'
import { permissions } from '../permissions'
import type { Push, PushMessage } from './types'

const store = encryptedStorage('push')
const messageListeners = new Set<(message: PushMessage) => void>()
const tokenListeners = new Set<(token: string) => void>()

/** In ms. */
const RETRY_AFTER = 5000

/** Kept while the page is registered. */
let service: EventSource | undefined
/** A server without a push service answers "not found", and isn't asked again. */
let hasAnswered = false

function newToken(): string {
  const bytes = window.crypto.getRandomValues(new Uint8Array(16))
  const token = `web-${Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')}`
  store.set('token', token)
  for (const listener of tokenListeners) listener(token)
  return token
}

const getToken = (): string => store.getString('token') ?? newToken()

function receive({ data }: MessageEvent<string>): void {
  const message = JSON.parse(data) as PushMessage
  for (const listener of messageListeners) listener(message)
}

function connect(): void {
  const opened = new EventSource(new URL(`/push/${getToken()}`, settings.HOST))
  service = opened
  opened.addEventListener('push', receive)
  opened.addEventListener('open', () => {
    hasAnswered = true
  })
  // Browsers connect again by themselves, but not after a failure of the server, and Firefox not without a network.
  opened.addEventListener('error', () => {
    if (opened.readyState !== EventSource.CLOSED || !hasAnswered) return
    setTimeout(() => service === opened && connect(), RETRY_AFTER)
  })
}

function disconnect(): void {
  service?.close()
  service = undefined
}

export const push: Push = {
  requestPermission: async () =>
    (await permissions.request('notifications')) === 'granted' ? 'authorized' : 'denied',
  isRegistered: () => service !== undefined,
  register: async () => {
    if (service || typeof EventSource === 'undefined') return
    connect()
  },
  unregister: async () => disconnect(),
  getToken: async () => getToken(),
  deleteToken: async () => {
    disconnect()
    store.delete('token')
  },
  onTokenRefresh: (listener) => {
    tokenListeners.add(listener)
    return () => tokenListeners.delete(listener)
  },
  onForegroundMessage: (listener) => {
    messageListeners.add(listener)
    return () => messageListeners.delete(listener)
  },
  setBadge: async (count) => {
    store.set('badge', String(count))
    // Shown only where the page was installed like an app.
    await navigator.setAppBadge?.(count).catch(() => {})
  },
  getBadge: async () => Number(store.getString('badge') ?? 0),
}
