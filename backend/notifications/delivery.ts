/**
 * Brings notifications to the phones of a customer: over the notification socket, and through what stands for the push
 * service. Both keep what comes while a phone isn't connected.
 */
import type { FastifyInstance } from 'fastify'
import type { WebSocket } from 'ws'
import { openEventStream } from '../http/eventStream'
import { readFrame, withFiles } from '../http/frames'
import { memory } from '../memory'
import { randomToken, type World, type WorldEvent } from '../world'
import { pushesAllowed } from './resolvers'
import { type Subscription, subscriptionsOf } from './subscriptions'

type Push = Extract<WorldEvent, { kind: 'push' }>

/** How many messages are kept. Then the oldest go. */
const MOST_KEPT = 20

type Line<Message> = { kept: Message[]; tell: Set<(message: Message) => void> }

const newLines = <Message>() => {
  const lines = new Map<string, Line<Message>>()
  return (name: string): Line<Message> => {
    const line = lines.get(name) ?? { kept: [], tell: new Set() }
    lines.set(name, line)
    return line
  }
}

/** Push messages by the token of the phone, which takes each of them once. */
const pushLineOf = memory((_: World) => newLines<Push['message']>())

type Frame = {
  id: string
  type: string
  source?: string
  ack?: string
  payload?: unknown
  destination?: string
}

/** Frames by the number of the customer, until a phone has acknowledged them. */
const frameLineOf = memory((_: World) => newLines<Frame>())

function keep<Message>(line: Line<Message>, message: Message): void {
  line.kept = [...line.kept, message].slice(-MOST_KEPT)
}

function push(world: World, { notificationToken }: Subscription, message: Push['message']): void {
  const line = pushLineOf(world)(notificationToken)
  if (line.tell.size === 0) keep(line, message)
  for (const tell of line.tell) tell(message)
}

/** Tells phones that are connected just now. */
export function tellPhones(world: World, phone: string, frame: Frame): void {
  for (const tell of frameLineOf(world)(phone).tell) tell(frame)
}

function deliver(world: World, phone: string, frame: Frame): void {
  keep(frameLineOf(world)(phone), frame)
  tellPhones(world, phone, frame)
}

function toFrame({ message: { title, body, data }, extra }: Push): Frame {
  const payload = {
    id: Number(data.NOTIFICATION_ID),
    subject: title,
    content: body,
    image: data.image,
    NOTIFICATION_BADGE: Number(data.NOTIFICATION_BADGE),
    dataExtra: JSON.stringify(extra),
  }
  return {
    id: randomToken(),
    type: 'notification',
    source: 'SERVER',
    ack: 'ACK_SERVER',
    payload: JSON.stringify(payload),
  }
}

/** A call comes by push, or else over the socket: a phone that gets both would ring again after the answer. */
function passOn(world: World, { phone, data }: Extract<WorldEvent, { kind: 'call' }>): void {
  const pushed = [...subscriptionsOf(world).values()].filter(
    (subscription) => subscription.phone === phone && subscription.subscriberType === 'SUB_FB',
  )
  for (const subscription of pushed) push(world, subscription, { title: '', body: '', data })
  if (pushed.length > 0) return
  deliver(world, phone, { id: randomToken(), type: 'call', source: 'SERVER', payload: JSON.stringify(data) })
}

/** Serves the phones that listen for pushes; their token is the end of the address. */
export function deliveryRoutes(server: FastifyInstance, world: World): void {
  world.events.on('event', (event) => {
    if (event.kind === 'call') passOn(world, event)
    if (event.kind !== 'push') return
    const phones = [...subscriptionsOf(world).values()].filter(({ phone }) => phone === event.phone)
    const wanted = phones.filter((phone) => phone.subscriberType !== 'SUB_FB' || pushesAllowed(world, phone))
    for (const phone of wanted) if (phone.subscriberType === 'SUB_FB') push(world, phone, event.message)
    if (wanted.length === 0) return
    deliver(world, event.phone, toFrame(event))
  })

  server.get<{ Params: { token: string } }>('/push/:token', ({ params, raw, protocol, host }, reply) => {
    const send = openEventStream(reply, 5000)
    const line = pushLineOf(world)(params.token)
    const tell = (message: Push['message']) => send('push', withFiles(message, `${protocol}://${host}`))
    line.tell.add(tell)
    for (const message of line.kept.splice(0)) tell(message)
    raw.on('close', () => line.tell.delete(tell))
  })
}

/** A phone has opened the notification socket. */
export function serveNotifications(
  world: World,
  { phone }: Subscription,
  connection: WebSocket,
  origin: string,
): void {
  const line = frameLineOf(world)(phone)
  const tell = (frame: object) => connection.send(JSON.stringify(withFiles(frame, origin)))
  tell({ type: 'CONNECTED', id: randomToken() })
  line.tell.add(tell)
  for (const frame of line.kept) tell(frame)
  connection.on('message', (text) => {
    const { type, payload } = readFrame<Frame>(text)
    if (type === 'ack') line.kept = line.kept.filter(({ id }) => !String(payload).split(',').includes(id))
  })
  connection.on('close', () => line.tell.delete(tell))
}
