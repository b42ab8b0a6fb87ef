/**
 * Notifications that reach this phone, by push or over the socket. Each is shown once, whichever way comes first; a tap
 * on it reaches the home tab, also when it is what started the app.
 */
import { setBadgeApp } from '@/device/push/badge'
import { saveMessageinStorage } from '@/device/push/handled'
import { NotificationHandler } from '@/device/push/handler'
import { NotifierService } from '@/device/push/notifier'
import { handleReceiveIncomingAudioCall } from '@/features/calls/requests/incomingCalls'
import { WSServiceNotify } from '@/features/customer/notificationSocket'
import { getSettingWSApp } from '@/features/customer/requests/pushSubscription'
import { onSignOut } from '@/features/signIn/sessionSteps'
import { dispatch } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { MSG_TYPE, WS_TYPE } from '@/foundation/constants/enum'
import { createInbox } from '@/foundation/utils/inbox'
import { sleep } from '@/foundation/utils/timers'
import { type ChatSocketFrame, generateID, parseFrame } from '@/network/socket'
import { notifications } from '@/platform/notifications'
import type { ReceivedNotification } from '@/platform/notifications/types'
import { push } from '@/platform/push'
import { chatNotice } from './chatNotices'
import { readNotifyExtraData } from './rules'
import type { NotifyExtraData } from './state/records'
import { endSubscription, subscribe } from './subscription'

export type NotificationFollower = {
  /** The customer has tapped a notification. */
  open(data: NotifyExtraData): void
  /**
   * A new one has come while the app runs, maybe in the background. True means that the app has opened what it is about
   * already; then the customer sees no notice of it.
   */
  receive?(data: NotifyExtraData): boolean
}

/** In ms. The first requests of the home tab go before; each attempt that fails doubles the wait. */
const SUBSCRIBES_AFTER = 2000
const LONGEST_WAIT = 600_000

/** In ms. The push of the same notification may be on its way, and is shown by the phone itself. */
const PUSH_GOES_FIRST = 100
/** In ms. The chat's own connection may have brought the same message so much earlier. */
const CHAT_GOES_FIRST = 5000

let follower: NotificationFollower | undefined
const opened = createInbox<NotifyExtraData>()
const openedIds = new Set<string>()

async function onArrival({ data }: ReceivedNotification): Promise<boolean> {
  const isKnown = (await saveMessageinStorage({ data })) === 'exits'
  NotificationHandler.onNotification({ data, foreground: true, userInteraction: false })
  if (data.NOTIFICATION_BADGE) setBadgeApp(data.NOTIFICATION_BADGE)
  return !isKnown && !follower?.receive?.(readNotifyExtraData(data))
}

function onTap({ data, action }: ReceivedNotification): void {
  // A press on a button of the notice opens nothing here.
  if (action) return
  // The phone has shown it while the app was closed. It is noted now, because the socket brings it once more.
  void saveMessageinStorage({ data })
  NotificationHandler.onNotification({ data, foreground: false, userInteraction: true })
  const { NOTIFICATION_ID: id } = data
  // Some phones tell of the tap that started the app twice.
  if (id !== undefined && openedIds.has(String(id))) return
  if (id !== undefined) openedIds.add(String(id))
  opened.put(readNotifyExtraData(data))
}

notifications.subscribe({ onArrival, onTap })

push.onForegroundMessage(({ data }) => dispatch(handleReceiveIncomingAudioCall(data)))

type SocketNotification = {
  id?: number
  subject?: string
  content?: string
  image?: string
  NOTIFICATION_BADGE?: number
  /** JSON of a `NotifyExtraData`. */
  dataExtra?: string
}

async function onMessage(frame: ChatSocketFrame): Promise<void> {
  const state = dispatch((_, getState) => getState())
  const notice = chatNotice(frame, WSServiceNotify.clientID, state)
  if (!notice) {
    // A customer who is reading the conversation gets the message there. If the chat's own connection has brought
    // nothing lately, it may be dead and is made anew.
    if (!state.serviceReducer.registered) return
    const { WSService } = await import('@/features/support/socket/chatSocket')
    return WSService.expectWord(Date.now() - CHAT_GOES_FIRST)
  }
  const { getTopicWithRoomId } = await import('@/features/database/chatDatabase')
  const [topic] = await getTopicWithRoomId(notice.data.destination)
  await NotifierService.localNotification({ ...notice, title: topic?.tname || notice.title })
}

/** Tells the server that a frame has arrived. Otherwise the server sends it again with the next connection. */
function acknowledge({ id, source }: ChatSocketFrame): void {
  const destination = String(source)
  void WSServiceNotify.sendWS({
    id: generateID(WSServiceNotify.clientID),
    type: 'ack',
    payload: [id],
    destination,
  })
}

async function onNotification(frame: ChatSocketFrame): Promise<void> {
  if (frame.ack !== MSG_TYPE.SERVER) return
  const notification = parseFrame(frame.payload) as SocketNotification | undefined
  const { clientID } = WSServiceNotify
  if (!notification) return
  const { id, subject = '', content = '', image, NOTIFICATION_BADGE: badge } = notification
  if (badge !== undefined) setBadgeApp(badge)

  await sleep(PUSH_GOES_FIRST)
  // The customer has signed out meanwhile, and another one may have signed in.
  if (clientID !== WSServiceNotify.clientID) return
  const result = await saveMessageinStorage({ id }, true)
  // Not acknowledged, so the server sends it again.
  if (result === 'failed') return
  acknowledge(frame)
  if (result === 'exits') return

  const data = {
    ...parseFrame(notification.dataExtra),
    ...(image && { image }),
    NOTIFICATION_ID: id,
  }
  if (follower?.receive?.(readNotifyExtraData(data))) return
  const shown = await NotifierService.getDeliveredNotifications()
  if (shown.some((other) => [other.id, String(other.data?.NOTIFICATION_ID)].includes(String(id)))) return
  await NotifierService.localNotification({ title: subject, message: content, data, badge, tag: String(id) })
}

/** A call from the call centre. It comes this way where pushes are not allowed. */
async function onCall(frame: ChatSocketFrame): Promise<void> {
  acknowledge(frame)
  dispatch(handleReceiveIncomingAudioCall(Object(parseFrame(frame.payload))))
}

function hear(frame: unknown): void {
  const { type } = frame as ChatSocketFrame
  const take = { [WS_TYPE.TEXT]: onMessage, notification: onNotification, call: onCall }[type ?? '']
  take?.(frame as ChatSocketFrame).catch(() => {})
}

/**
 * Connects the chat, so that it is up to date before the customer opens it. Only live builds do this, and only when the
 * back-end allows it.
 */
async function followChat(): Promise<void> {
  if (!constants.ISLIVE || !(await getSettingWSApp())) return
  const { WSService } = await import('@/features/support/socket/chatSocket')
  if (!follower || WSService.state === 'connected') return
  WSService.updateAuthentication()
  WSService.connect()
}

let subscribing: ReturnType<typeof setTimeout> | undefined

/** Tries until the back-end knows how to reach this phone. */
function subscribeAfter(wait: number): void {
  subscribing = setTimeout(() => {
    void subscribe().then((isSubscribed) => {
      if (!follower) return
      WSServiceNotify.connect()
      if (isSubscribed) followChat().catch(() => {})
      else subscribeAfter(Math.min(wait * 2, LONGEST_WAIT))
    })
  }, wait)
}

/** For the home tab, which is there for as long as a customer is signed in. Gives the function that ends it. */
export function followNotifications(next: NotificationFollower): () => void {
  follower = next
  void NotifierService.createDefaultChannels()
  // Added anew each time, because a sign-out drops all listeners of the socket.
  WSServiceNotify._internalEvent.off('onMessage', hear)
  WSServiceNotify._internalEvent.on('onMessage', hear)
  clearTimeout(subscribing)
  subscribeAfter(SUBSCRIBES_AFTER)
  const stop = opened.open(next.open)
  return () => {
    stop()
    if (follower !== next) return
    follower = undefined
    clearTimeout(subscribing)
  }
}

onSignOut('notifications', async () => {
  endSubscription()
  WSServiceNotify.logout()
  opened.empty()
  openedIds.clear()
  setBadgeApp(0)
  await NotifierService.cancelAll()
})
