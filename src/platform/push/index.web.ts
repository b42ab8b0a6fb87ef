import { settings } from '@/platform/settings'
import { encryptedStorage } from '../browser/encryptedStorage'
import { permissions } from '../permissions'
import type { Push, PushMessage } from './types'

const store = encryptedStorage('push')
const messageListeners = new Set<(message: PushMessage) => void>()
const tokenListeners = new Set<(token: string) => void>()

/**
 * Open while the page is registered. A server without a push service answers "not found"; then the browser stops
 * asking.
 */
let service: EventSource | undefined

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
    service = new EventSource(new URL(`/push/${getToken()}`, settings.HOST))
    service.addEventListener('push', receive)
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
