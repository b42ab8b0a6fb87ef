import { push } from '../push/index.web'
import type { PushMessage } from '../push/types'
import { showBanner } from './banner'
import type { LocalNotification, NotificationListener, Notifications } from './types'

const BANNER_TIME = 6000

let current: NotificationListener | undefined
/** Notifications that wait for their time, with the way to call them off. */
const waiting = new Map<string, { notification: LocalNotification; stop: () => void }>()
/** What a phone has in its tray: shown, and neither tapped nor taken back. */
const delivered = new Map<string, { notification: LocalNotification; remove: () => void }>()

const received = ({ id, title, message, data = {} }: LocalNotification) => ({ id, title, message, data })

/**
 * Shows a notification through the system when nobody looks at the page. Gives nothing where that can't be: the customer
 * may not allow it, and Android's browsers refuse it to pages.
 */
function showOutside(
  { id, title, message, image: icon }: LocalNotification,
  onPress: () => void,
): (() => void) | undefined {
  if (!document.hidden || !('Notification' in window) || Notification.permission !== 'granted')
    return undefined
  try {
    const shown = new Notification(title, { body: message, tag: id, icon })
    shown.onclick = () => {
      window.focus()
      shown.close()
      onPress()
    }
    return () => shown.close()
  } catch {
    return undefined
  }
}

/** The time runs only while somebody can see the page. */
function removeLater(remove: () => void): void {
  if (!document.hidden) setTimeout(remove, BANNER_TIME)
  else document.addEventListener('visibilitychange', () => removeLater(remove), { once: true })
}

async function post(notification: LocalNotification): Promise<void> {
  const { id } = notification
  delivered.get(id)?.remove()
  const press = (action?: string) => {
    delivered.delete(id)
    current?.onTap({ ...received(notification), action })
  }
  const removeOutside = showOutside(notification, press)
  const remove = removeOutside ?? showBanner(notification, press)
  delivered.set(id, { notification, remove })
  if (!removeOutside) removeLater(remove)
}

async function receive({ title, body = '', data }: PushMessage): Promise<void> {
  // A message without a text is for the app alone.
  if (!title) return
  const id = data.NOTIFICATION_ID ?? String(Date.now())
  const notification = { id, title, message: body, data, image: data.image }
  const isShown = await (current?.onArrival(received(notification)) ?? true)
  if (isShown) await post(notification)
}

push.onForegroundMessage((message) => void receive(message))

export const notifications: Notifications = {
  subscribe: (listener) => {
    current = listener
    return () => {
      if (current === listener) current = undefined
    }
  },
  createChannel: async () => {},
  post,
  schedule: async (notification, ms) => {
    waiting.get(notification.id)?.stop()
    const timer = setTimeout(() => {
      waiting.delete(notification.id)
      void post(notification)
    }, ms)
    waiting.set(notification.id, { notification, stop: () => clearTimeout(timer) })
  },
  cancel: async (id) => {
    waiting.get(id)?.stop()
    waiting.delete(id)
    delivered.get(id)?.remove()
    delivered.delete(id)
  },
  cancelAll: async () => {
    for (const id of [...waiting.keys(), ...delivered.keys()]) await notifications.cancel(id)
  },
  getScheduled: async () => [...waiting.values()].map((entry) => entry.notification),
  getDelivered: async () => [...delivered.values()].map((entry) => entry.notification),
}
