/** The app's chat and that of the local back-end, with a line between them that breaks. */

import { renderHook } from '@testing-library/react'
import { getAllMessageWithTopic, updateRooms } from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import type { Message } from '@/features/database/records'
import { dispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { type ChatSocketFrame, generateID, STAGE } from '@/network/socket'
import { openTestApp } from '@/testing/testApp'
import { createServer } from '../../../../backend/server'
import { chatOf, serveChat, writeToCustomer } from '../../../../backend/support/chat'
import type { Customer, World } from '../../../../backend/world'
import { useChatLine } from '../parts/useChatLine'
import { leaveChat } from '../signOut'
import { WSService } from './chatSocket'
import { resendMessage, sendMessage } from './sending'

type Room = ReturnType<typeof chatOf>['rooms'][number]

const PHONE = '0901234567'
const TOPIC = 'TOPIC_1'

let world: World
let customer: Customer
/** What the server has got from the app. */
let arrived: ChatSocketFrame[]
/**
 * Called with each frame of the app. True breaks the line before the frame arrives, "after" right behind it. "unseen"
 * breaks it, too, but neither side is told.
 */
let breaks: (frame: { type: string }) => boolean | 'after' | 'unseen'

class Line {
  static readonly CONNECTING = 0
  static readonly OPEN = 1
  static last: Line
  readyState = Line.CONNECTING
  isDead = false
  onopen = () => {}
  onclose = () => {}
  onmessage = (_event: { data: string }) => {}
  private heard: Record<string, (text?: string) => void> = {}

  constructor() {
    Line.last = this
    setTimeout(() => {
      this.readyState = Line.OPEN
      this.onopen()
      const connection = {
        send: (data: string) =>
          setTimeout(() => this.readyState === Line.OPEN && !this.isDead && this.onmessage({ data }), 5),
        on: (event: string, run: () => void) => Object.assign(this.heard, { [event]: run }),
      }
      serveChat(world, { phone: PHONE } as never, connection as never)
    }, 10)
  }
  send(text: string) {
    const fate = !this.isDead && breaks(JSON.parse(text))
    this.isDead ||= fate === 'unseen'
    if (this.isDead) return
    if (fate !== true) {
      this.heard.message(text)
      arrived.push(JSON.parse(text))
    }
    if (fate) this.close()
  }
  close() {
    if (this.readyState === 3) return
    this.readyState = 3
    this.heard.close?.()
    // The end of a dead line is only told when the other side's answer has stayed away for long.
    setTimeout(() => this.onclose(), this.isDead ? 60_000 : 5)
  }
}

beforeEach(async () => {
  jest.useFakeTimers()
  openTestApp()
  Object.assign(globalThis, { WebSocket: Line })
  world = createServer().world
  customer = world.customers.get(PHONE) as Customer
  customer.openingPoints = 0
  breaks = () => false
  arrived = []
  storage.setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  storage.setItem(CONST_STORAGE.USER_INFO, JSON.stringify({ phoneNumber: PHONE, fullName: 'Lê An' }))
  setAccessApp({ update: { key: PHONE, access_token: 't' } })
  WSService.updateAuthentication()
  WSService.connect()
  await pass(2)
})
afterEach(async () => {
  const left = leaveChat()
  await pass(1)
  await left
  jest.useRealTimers()
})

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)

async function join(): Promise<Room> {
  void WSService.sendWS({
    id: generateID(WSService.clientID),
    type: 'support',
    destination: TOPIC,
    payload: '',
  })
  await pass(2)
  return chatOf(customer).rooms[0]
}

async function write(room: Room, text: string): Promise<void> {
  const createdtime = Date.now()
  const source = String(WSService.clientID ?? customer.id)
  const id = generateID(source, createdtime)
  await sendMessage({ id, payload: text, createdtime, destination: room.name, source })
}

async function shown(): Promise<Message[]> {
  let messages: Message[] = []
  const watching = getAllMessageWithTopic(TOPIC).subscribe((found) => {
    messages = found
  })
  await pass(0.1)
  watching.unsubscribe()
  return messages.reverse()
}

test('a message is in the chat at once, and confirmed when the server has it', async () => {
  const room = await join()
  await write(room, 'Máy giặt kêu to')
  const states = async () => (await shown()).map(({ msg, ack }) => [msg, ack])
  expect(await states()).toEqual([
    ['Chào Anh/Chị, em có thể hỗ trợ gì ạ?', 'ACK_SERVER'],
    ['Máy giặt kêu to', 'ACK_SENT'],
  ])
  await pass(2)
  expect((await states())[1]).toEqual(['Máy giặt kêu to', 'ACK_SERVER'])
})

test('customers can still write after a feature module has begun to listen', async () => {
  const registration = () => dispatch((_, getState) => getState().serviceReducer)
  const before = registration()
  expect(before).toMatchObject({ registered: true, type: 'CONNECTED' })
  const onmessage = jest.fn()
  WSService.connect({ onmessage })
  await join()
  expect(onmessage).toHaveBeenCalled()
  expect(registration()).toEqual(before)
})

test.each([
  ['before a message arrives', true],
  ['behind a message, so that its confirmation is lost', 'after'],
  ['without a sign of it', 'unseen'],
] as const)('when the line breaks %s, each message still arrives once, in its order', async (_, fate) => {
  const room = await join()
  const texts = Array.from({ length: 60 }, (_, at) => `tin ${at}`)
  let count = 0
  breaks = ({ type }) => {
    if (type !== 'text') return false
    count += 1
    return count % 7 === 3 && fate
  }
  for (const text of texts) {
    await write(room, text)
    await pass(0.4)
  }
  await pass(300)
  expect(arrived.filter(({ type }) => type === 'text').map(({ payload }) => payload)).toEqual(texts)
  expect((await shown()).filter(({ ack }) => ack === 'ACK_SENT')).toEqual([])
})

test('a line that closes while an answer is awaited is given up once', async () => {
  const room = await join()
  const onClose = jest.fn()
  WSService._internalEvent.on('onClose', onClose)
  breaks = () => 'unseen'
  await write(room, 'Còn ai không?')
  await pass(14)
  Line.last.close()
  // Before the next connection.
  await pass(2)
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('who comes back to the chat is connected at once, also when the line has died meanwhile', async () => {
  const { unmount } = renderHook(() => useChatLine(false))
  const visibility = jest.spyOn(document, 'visibilityState', 'get')
  const turn = (state: DocumentVisibilityState) => {
    visibility.mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  turn('hidden')
  Line.last.isDead = true
  await pass(20)
  turn('visible')
  await pass(2)
  expect([WSService.state, WSService.isConnected()]).toEqual(['connected', true])
  visibility.mockRestore()
  unmount()
})

test('what the staff writes meanwhile is there after the next connection', async () => {
  const room = await join()
  Line.last.close()
  writeToCustomer(world, customer, room, 'Em đã đặt lịch')
  await pass(10)
  expect((await shown()).at(-1)?.msg).toBe('Em đã đặt lịch')
})

test('a phone that was away for long gets all messages that it missed', async () => {
  const room = await join()
  Line.last.close()
  for (let day = 1; day <= 120; day++) writeToCustomer(world, customer, room, `ngày ${day}`)
  await pass(20)
  expect(await database.active.fetch(({ messages }) => messages.size)).toBe(121)
})

test('a history that a broken line has cut off is completed over the next connections', async () => {
  const room = await join()
  Line.last.close()
  for (let day = 1; day <= 300; day++) {
    writeToCustomer(world, customer, room, `ngày ${day}`)
    jest.setSystemTime(Date.now() + 1000)
  }
  let parts = 0
  breaks = ({ type }) => {
    if (type === 'sync') parts += 1
    return type === 'sync' && (parts === 2 || parts === 5)
  }
  await pass(60)
  expect(parts).toBeGreaterThan(5)
  expect(await database.active.fetch(({ messages }) => messages.size)).toBe(301)
})

test('a message of a room that the phone has not heard of is kept, and confirmed with the others', async () => {
  const room = await join()
  const other: Room = { name: 'GROUP_OTHER', topic: 'TOPIC_2', isClosed: false, messages: [] }
  chatOf(customer).rooms.push(other)
  writeToCustomer(world, customer, other, 'Em gọi lại ạ')
  writeToCustomer(world, customer, room, 'Chờ em chút')
  await pass(10)
  expect(await database.active.fetch(({ rooms }) => rooms.has(other.name))).toBe(true)
  const confirmed = arrived.filter(({ type }) => type === 'ack').flatMap(({ payload }) => payload)
  expect(confirmed).toEqual(expect.arrayContaining([other, room].map(({ messages }) => messages.at(-1)?.id)))
})

test('messages that keep coming are shown before they end', async () => {
  const room = await join()
  for (let count = 0; count < 10; count++) {
    writeToCustomer(world, customer, room, `tin ${count}`)
    await pass(0.5)
  }
  expect((await shown()).length).toBeGreaterThan(5)
})

test('a chat that was closed stays closed, whatever is still sent', async () => {
  WSService.logout(STAGE.FORCE_CONNECT)
  const before = Line.last
  expect(await WSService.sendWS({ type: 'ack' })).toBe(false)
  await pass(20)
  expect(Line.last).toBe(before)
})

test('a closed room refuses, and the message can be sent again by the customer', async () => {
  const room = await join()
  room.isClosed = true
  await write(room, 'Còn ai không?')
  await pass(2)
  expect((await shown()).at(-1)).toMatchObject({ msg: 'Còn ai không?', ack: 'ACK_FAILED' })
  expect(await database.active.fetch(({ rooms }) => rooms.get(room.name)?.rstatus)).toBe('CLOSED')

  room.isClosed = false
  await updateRooms({ update: [{ id: room.name, rstatus: 'ACTIVE' }] })
  const refused = (await shown()).at(-1) as Message
  void resendMessage(refused)
  await pass(0.1)
  expect((await shown()).at(-1)).toMatchObject({ id: refused.id, ack: 'ACK_SENT' })
  await pass(2)
  expect((await shown()).at(-1)).toMatchObject({ id: refused.id, ack: 'ACK_SERVER' })
})

test('a sign-out leaves nothing, and what is on its way is dropped', async () => {
  const room = await join()
  writeToCustomer(world, customer, room, 'Còn đây ạ')
  await pass(0.1)
  const left = leaveChat()
  await pass(5)
  await left
  expect(await database.active.fetch((tables) => Object.values(tables).map(({ size }) => size))).toEqual([
    0, 0, 0, 0, 0,
  ])
})
