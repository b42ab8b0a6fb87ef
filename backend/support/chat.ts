/** The support chat: rooms with the staff, over a socket. A message is kept once, however often it is sent. */
import type { WebSocket } from 'ws'
import { readFrame } from '../http/frames'
import { memory } from '../memory'
import type { Subscription } from '../notifications/subscriptions'
import { CHAT_GREETING, chatStaff, chatTopics } from '../seed/chat'
import { type Customer, randomToken, type World } from '../world'

type Message = {
  id: string
  /** "text", "image" or "video"; "unsent" once it was withdrawn. */
  type: string
  source: string
  destination: string
  payload: unknown
  ack: string
  createdtime: number
  /** JSON of the staff member. */
  createdby?: string
}

type Room = { name: string; topic: string; isClosed: boolean; messages: Message[] }
type Tell = (frame: object) => void

export const chatOf = memory((_: Customer) => ({ rooms: [] as Room[], phones: new Set<Tell>() }))

function add(customer: Customer, room: Room, message: Message): void {
  room.messages.push(message)
  for (const tell of chatOf(customer).phones) tell(message)
}

/** The staff writes to the customer. */
export function writeToCustomer(world: World, customer: Customer, room: Room, text: string): void {
  add(customer, room, {
    id: `${chatStaff.id}_${randomToken()}`,
    type: 'text',
    source: chatStaff.id,
    destination: room.name,
    payload: text,
    ack: 'ACK_SERVER',
    createdtime: world.now(),
    createdby: JSON.stringify(chatStaff),
  })
}

type Call = { world: World; customer: Customer; frame: Partial<Message>; room?: Room; tell: Tell }

/** The customer's open room for a topic, or a new one. */
function join({ world, customer, frame: { id, destination: topic = '' }, tell }: Call): void {
  const { rooms } = chatOf(customer)
  const open = rooms.find((room) => room.topic === topic && !room.isClosed)
  const room = open ?? { name: `GROUP_${randomToken()}`, topic, isClosed: false, messages: [] }
  tell({ id, type: 'success', source: room.name, createdtime: world.now() })
  if (open) return
  rooms.push(room)
  writeToCustomer(world, customer, room, CHAT_GREETING)
}

function listRooms({ customer, frame: { id, type }, tell }: Call): void {
  const open = chatOf(customer).rooms.filter(({ isClosed }) => !isClosed)
  const chatChannelUsers = open.map(({ name, topic }) => ({ channelName: name, fatherChannelName: topic }))
  tell({ id, type, payload: { chatChannelUsers } })
}

/** The payload tells how many messages are wanted, and how many newer ones are left out. */
function showHistory({ frame: { id, type, destination, payload }, room, tell }: Call): void {
  const [count, newer] = Array.isArray(payload) ? payload.map(Number) : [0, 0]
  const newestFirst = [...(room?.messages ?? [])].reverse().slice(newer, newer + count)
  for (const message of newestFirst.reverse()) tell({ ...message, isSync: true })
  tell({ id, type, destination })
}

function takeMessage({ world, customer, frame, room, tell }: Call): void {
  const { id = '', type = '', payload } = frame
  if (!room || room.isClosed) {
    tell({ id, type: 'ERROR', code: 'E014', reason: 'Cuộc hội thoại đã kết thúc.' })
    return
  }
  const known = room.messages.find((message) => message.id === id)
  if (known) {
    tell(known)
    return
  }
  const facts = { source: customer.id, destination: room.name, ack: 'ACK_SERVER', createdtime: world.now() }
  add(customer, room, { id, type, payload, ...facts })
}

function withdraw({ customer, frame: { id }, room }: Call): void {
  const message = room?.messages.find((known) => known.id === id && known.source === customer.id)
  if (!message) return
  message.type = 'unsent'
  for (const tell of chatOf(customer).phones) tell(message)
}

/** By the type of the phone's frame. Others want no answer. */
const ANSWERS: Record<string, (call: Call) => void> = {
  topics: ({ frame: { id, type }, tell }) => tell({ id, type, payload: chatTopics }),
  channels: listRooms,
  sync: showHistory,
  support: join,
  text: takeMessage,
  image: takeMessage,
  video: takeMessage,
  unsent: withdraw,
}

/** A phone has opened the chat. */
export function serveChat(world: World, { phone }: Subscription, connection: WebSocket): void {
  const customer = world.customers.get(phone)
  if (!customer) return
  const { rooms, phones } = chatOf(customer)
  const tell: Tell = (frame) => connection.send(JSON.stringify(frame))
  phones.add(tell)
  connection.on('close', () => phones.delete(tell))
  connection.on('message', (text) => {
    const frame = readFrame<Message>(text)
    const room = rooms.find(({ name }) => name === frame.destination)
    ANSWERS[frame.type ?? '']?.({ world, customer, frame, room, tell })
  })
  // The same at each connection: the phone knows the customer's own messages by it.
  tell({ type: 'CONNECTED', id: customer.id })
}
