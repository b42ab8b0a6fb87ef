import { showBanner } from './banner'
import type { LocalNotification, Notifications, ReceivedNotification } from './types'

const BANNER_TIME = 6000

const listeners = new Set<(notification: ReceivedNotification) => void>()
/** Notifications that wait for their time, with the way to call them off. */
const waiting = new Map<string, { notification: LocalNotification; stop: () => void }>()
/** Notifications in the tray, which this page keeps until they are tapped or taken back. */
const delivered = new Map<string, { notification: LocalNotification; remove: () => void }>()

const tell = ({ id, title, message, data = {} }: LocalNotification, rest: Partial<ReceivedNotification>) => {
  const received = { id, title, message, data, foreground: true, userInteraction: false, ...rest }
  for (const listener of listeners) listener(received)
}

/** A page that nobody looks at shows its notifications through the system, where the customer allows it. */
function showOutside({ id, title, message }: LocalNotification, onPress: () => void): () => void {
  const shown = new Notification(title, { body: message, tag: id })
  shown.onclick = () => {
    window.focus()
    onPress()
  }
  return () => shown.close()
}

async function post(notification: LocalNotification): Promise<void> {
  const { id } = notification
  delivered.get(id)?.remove()
  const press = (action?: string) => {
    delivered.delete(id)
    tell(notification, { userInteraction: true, action })
  }
  const isOutside = document.hidden && 'Notification' in window && Notification.permission === 'granted'
  const remove = isOutside ? showOutside(notification, press) : showBanner(notification, press)
  delivered.set(id, { notification, remove })
  if (!isOutside) setTimeout(remove, BANNER_TIME)
  tell(notification, { foreground: !document.hidden })
}

export const notifications: Notifications = {
  subscribe: (listener) => {
    listeners.add(listener)
    return () => listeners.delete(listener)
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
