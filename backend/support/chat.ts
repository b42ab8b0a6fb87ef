/** The support chat: rooms with the staff, over a socket. A message is kept once, however often it is sent. */
import type { WebSocket } from 'ws'
import { readFrame, withFiles } from '../http/frames'
import { memory } from '../memory'
import { tellPhones } from '../notifications/delivery'
import type { Subscription } from '../notifications/subscriptions'
import { CHAT_GREETING, chatAnswers, chatStaff, chatTopics, seedTalks } from '../seed/chat'
import { seedCustomers } from '../seed/customers'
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

type Room = {
  name: string
  topic: string
  isClosed: boolean
  messages: Message[]
  /** The staff is about to read and to answer. */
  answering?: ReturnType<typeof setTimeout>
}
type Tell = (frame: object) => void

/** In ms. */
const READS_AFTER = 3000
const ANSWERS_AFTER = 3000

const ofStaff = { source: chatStaff.id, createdby: JSON.stringify(chatStaff) }

/** The room in which staff and customer write about a ticket. It has no topic. */
const ticketRoom = (ticketID: number) => `SYSTEM_feedback_${ticketID}`

const seedRooms = (customer: Customer): Room[] =>
  seedTalks(customer).map(({ topic, ticket, isClosed, lines }) => {
    const name = ticket ? ticketRoom(ticket) : `GROUP_${randomToken()}`
    const messages = lines.map(({ isOwn, type, payload, age }) => ({
      id: randomToken(),
      type,
      payload,
      destination: name,
      ack: isOwn ? 'ACK_RECEIVE' : 'ACK_SERVER',
      createdtime: customer.since - age,
      ...(isOwn ? { source: customer.id } : ofStaff),
    }))
    return { name, topic, isClosed, messages }
  })

export const chatOf = memory((customer: Customer) => ({
  rooms: seedRooms(customer),
  phones: new Set<Tell>(),
  hasWritten: false,
}))

export const findTicketRoom = (customer: Customer, ticketID: number): Room | undefined =>
  chatOf(customer).rooms.find(({ name }) => name === ticketRoom(ticketID))

export function openTicketRoom(customer: Customer, ticketID: number): Room {
  const known = findTicketRoom(customer, ticketID)
  if (known) return known
  const room = { name: ticketRoom(ticketID), topic: '', isClosed: false, messages: [] }
  chatOf(customer).rooms.push(room)
  return room
}

function tellAll(customer: Customer, frame: object): void {
  for (const tell of chatOf(customer).phones) tell(frame)
}

function add(customer: Customer, room: Room, message: Message): void {
  room.messages.push(message)
  tellAll(customer, message)
}

/** The staff writes to the customer, whose phone also hears of it while the chat is closed. */
export function writeToCustomer(
  world: World,
  customer: Customer,
  room: Room,
  payload: string,
  type = 'text',
): void {
  const id = `${chatStaff.id}_${randomToken()}`
  const facts = { ack: 'ACK_SERVER', createdtime: world.now(), ...ofStaff }
  const message = { id, type, payload, destination: room.name, ...facts }
  add(customer, room, message)
  if (type === 'text') tellPhones(world, customer.phone, message)
}

/** The staff ends the conversation. */
function closeRoom(customer: Customer, room: Room): void {
  room.isClosed = true
  clearTimeout(room.answering)
  tellAll(customer, { type: 'closed', destination: room.name, ack: 'ACK_SERVER' })
}

/** In ms. The home tab is there by then. */
const REMINDS_AFTER = 8000

/**
 * What the staff wrote last is announced again until the customer has written in the chat, to which nothing else leads:
 * so the demo accounts find their way there.
 */
export function remindOfChat(world: World, { phone }: Subscription): void {
  const customer = world.customers.get(phone)
  if (!customer || !seedCustomers.some((demo) => demo.phone === phone)) return
  const remind = () => {
    const { rooms, hasWritten } = chatOf(customer)
    const last = rooms
      .filter(({ topic }) => topic)
      .at(-1)
      ?.messages.at(-1)
    if (!hasWritten && last?.source === chatStaff.id) tellPhones(world, phone, last)
  }
  setTimeout(remind, REMINDS_AFTER).unref?.()
}

/** Where the customer has written last, or else any open room. */
const lastRoom = (customer: Customer): Room | undefined =>
  chatOf(customer)
    .rooms.filter(({ isClosed }) => !isClosed)
    .sort((one, other) => (other.messages.at(-1)?.createdtime ?? 0) - (one.messages.at(-1)?.createdtime ?? 0))
    .at(0)

const PICTURE = '/static/art/product/washer.svg'

/** What the staff can be told to do on /dev. Without a conversation there is nothing to do. */
export const staffActions = {
  write: (world: World, customer: Customer, text = chatAnswers[0]) => {
    const room = lastRoom(customer)
    if (room) writeToCustomer(world, customer, room, text)
  },
  sendPicture: (world: World, customer: Customer) => {
    const room = lastRoom(customer)
    if (room) writeToCustomer(world, customer, room, PICTURE, 'image')
  },
  close: (_world: World, customer: Customer) => {
    const room = lastRoom(customer)
    if (room) closeRoom(customer, room)
  },
  /** As if customer and staff had talked for months. */
  fill: (world: World, customer: Customer, count = 5000) => {
    const room = lastRoom(customer)
    if (!room) return
    const first = room.messages[0]?.createdtime ?? world.now()
    const older = Array.from({ length: count }, (_, index) => {
      const facts = index % 3 ? ofStaff : { source: customer.id }
      const createdtime = first - (count - index) * 60_000
      const payload = `Tin nhắn số ${index + 1}`
      return {
        id: randomToken(),
        type: 'text',
        payload,
        destination: room.name,
        ack: 'ACK_RECEIVE',
        createdtime,
        ...facts,
      }
    })
    room.messages.unshift(...older)
  },
}

/** The staff reads what the customer has written, and answers once it is quiet. */
function answerLater(world: World, customer: Customer, room: Room): void {
  clearTimeout(room.answering)
  const answer = () => {
    const count = room.messages.filter(({ source }) => source === chatStaff.id).length
    writeToCustomer(world, customer, room, chatAnswers[count % chatAnswers.length])
  }
  const read = () => {
    for (const message of room.messages) {
      if (message.source !== customer.id || message.ack === 'ACK_RECEIVE') continue
      message.ack = 'ACK_RECEIVE'
      tellAll(customer, message)
    }
    room.answering = setTimeout(answer, ANSWERS_AFTER).unref?.()
  }
  room.answering = setTimeout(read, READS_AFTER).unref?.()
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

/**
 * Names the last room of each topic, also when it is closed, and the rooms of tickets. So a new phone can show what was
 * said.
 */
function listRooms({ customer, frame: { id, type }, tell }: Call): void {
  const rooms = [...new Map(chatOf(customer).rooms.map((room) => [room.topic || room.name, room])).values()]
  const chatChannelUsers = rooms.map(({ name, topic }) => ({ channelName: name, fatherChannelName: topic }))
  tell({ id, type, payload: { chatChannelUsers } })
  for (const { name, isClosed } of rooms)
    if (isClosed) tell({ type: 'closed', destination: name, ack: 'ACK_SERVER' })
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
  if (room.topic) chatOf(customer).hasWritten = true
  answerLater(world, customer, room)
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
export function serveChat(world: World, { phone }: Subscription, connection: WebSocket, origin = ''): void {
  const customer = world.customers.get(phone)
  if (!customer) return
  const { rooms, phones } = chatOf(customer)
  const tell: Tell = (frame) => connection.send(JSON.stringify(withFiles(frame, origin)))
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
