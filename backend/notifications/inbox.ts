import { localTime } from '../dates'
import { memory } from '../memory'
import { seedNotices } from '../seed/notifications'
import type { Customer, World } from '../world'

/** What a notification carries besides its text; its kind decides what opening it does. */
export type NoticeData = { typeNotifyVudiver: string } & Record<string, unknown>

export type Notice = {
  id: number
  title: string
  content: string
  createTime: string
  isSeen: 0 | 1
  dataExtraJson: NoticeData
}

/** Newest first. */
export const inboxOf = memory((customer: Customer): Notice[] => seedNotices(customer))

/** Puts a notification into the inbox and pushes it to the phone. */
export function notify(
  world: World,
  customer: Customer,
  title: string,
  content: string,
  data: NoticeData,
): Notice {
  const inbox = inboxOf(customer)
  const notice: Notice = {
    id: Math.max(0, ...inbox.map(({ id }) => id)) + 1,
    title,
    content,
    createTime: localTime(world.now()),
    isSeen: 0,
    dataExtraJson: data,
  }
  inbox.unshift(notice)
  const texts = Object.entries(data).map(([name, value]) => [
    name,
    typeof value === 'string' ? value : JSON.stringify(value),
  ])
  world.events.emit('event', {
    kind: 'push',
    phone: customer.phone,
    message: {
      title,
      body: content,
      data: {
        ...Object.fromEntries(texts),
        NOTIFICATION_ID: String(notice.id),
        NOTIFICATION_BADGE: String(inbox.filter(({ isSeen }) => !isSeen).length),
      },
    },
    extra: data,
  })
  return notice
}
