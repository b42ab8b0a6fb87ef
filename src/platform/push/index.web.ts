import { settings } from '@/platform/settings'
import { encryptedStorage } from '../browser/encryptedStorage'
import { permissions } from '../permissions'
import type { Push, PushMessage } from './types'

const store = encryptedStorage('push')
const messageListeners = new Set<(message: PushMessage) => void>()
const tokenListeners = new Set<(token: string) => void>()

/** Runs while the page is registered; a server without it answers "not found", and nothing is asked again. */
let events: EventSource | undefined

function newToken(): string {
  const token = `web-${Array.from(window.crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('')}`
  store.set('token', token)
  for (const listener of tokenListeners) listener(token)
  return token
}

/** Like a push service, the server tells for which tokens a message is. */
function receive({ data }: MessageEvent<string>): void {
  const { message, tokens } = JSON.parse(data) as { message: PushMessage; tokens: string[] }
  if (!tokens.includes(store.getString('token') ?? '')) return
  for (const listener of messageListeners) listener(message)
}

function disconnect(): void {
  events?.close()
  events = undefined
}

export const push: Push = {
  requestPermission: async () =>
    (await permissions.request('notifications')) === 'granted' ? 'authorized' : 'denied',
  isRegistered: () => events !== undefined,
  register: async () => {
    if (events || typeof EventSource === 'undefined') return
    events = new EventSource(new URL('/dev/events', settings.HOST))
    events.addEventListener('push', receive)
  },
  unregister: async () => disconnect(),
  getToken: async () => store.getString('token') ?? newToken(),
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
