import type { ChatSocketFrame } from '@/network/socket'
import type { Tables } from './database'
import type { Message, Room, Topic } from './records'
import { takeMessages, takeRooms, takeTopics } from './rules'

const byId = <Item extends { id: string }>(...items: Item[]) => new Map(items.map((item) => [item.id, item]))
const room = (id: string, rstatus = 'ACTIVE') => ({ id, rid: id, rname: 'Máy giặt', rstatus }) as Room
const none = { users: byId(), rooms: byId(), topics: byId(), messages: byId(), histories: byId() } as Tables

const take = (frame: ChatSocketFrame, ...known: Message[]): Message | undefined =>
  takeMessages([{ id: 'm', destination: 'room', source: 7, ...frame }])({
    ...none,
    rooms: byId(room('room')),
    messages: byId(...known),
  })[0]

const stored = take({ type: 'text', payload: 'Chào', createdtime: '5', ack: 'ACK_SENT' }) as Message

test('a text is kept with its sender; what has no room is not kept', () => {
  const createdby = '{"fullname":"Hà","username":null,"imagePath":{},"role":"staff"}'
  expect(take({ type: 'text', payload: 'Chào', createdtime: '5', createdby })).toEqual({
    id: 'm',
    msg: 'Chào',
    ack: '',
    rid: 'room',
    type: 'REGULAR',
    _updated_at: 5,
    edited_by: { id: '7', fullname: 'Hà' },
    attachments: null,
    isDeleted: false,
  })
  expect(take({ type: 'text', payload: 'Chào', destination: 'elsewhere' })).toBeUndefined()
})

test('news of a message change its state and its time, but not its text', () => {
  expect(take({ ack: 'ACK_FAILED' }, stored)).toEqual({ ...stored, ack: 'ACK_FAILED' })
  expect(take({ type: 'text', payload: 'Khác', createdtime: 9, ack: 'ACK_SERVER' }, stored)).toEqual({
    ...stored,
    _updated_at: 9,
    ack: 'ACK_SERVER',
  })
})

test.each([
  ['ACK_SENT', 'ACK_FAILED', 'ACK_FAILED'],
  ['ACK_FAILED', 'ACK_SENT', 'ACK_SENT'],
  ['ACK_FAILED', 'ACK_SERVER', 'ACK_SERVER'],
  ['ACK_SERVER', 'ACK_FAILED', 'ACK_SERVER'],
  ['ACK_SERVER', 'ACK_RECEIVE', 'ACK_RECEIVE'],
  ['ACK_RECEIVE', 'ACK_SERVER', 'ACK_RECEIVE'],
])('a message with the state %s that hears of %s has the state %s', (known, told, ack) =>
  expect(take({ ack: told }, { ...stored, ack: known })?.ack).toBe(ack),
)

test('a message that is withdrawn at once is kept as withdrawn, whatever follows', () => {
  const frames = ['text', 'unsent', 'text'].map((type) => ({
    id: 'm',
    destination: 'room',
    type,
    payload: 'Ơ',
  }))
  const found = takeMessages(frames)({ ...none, rooms: byId(room('room')) })
  expect(found.map(({ msg, isDeleted }) => [msg, isDeleted])).toEqual([['Ơ', true]])
})

test('of a text that comes twice at once the later one is kept', () => {
  const frames = ['Gia 5', 'Giá 500'].map((payload) => ({
    id: 'm',
    destination: 'room',
    type: 'text',
    payload,
  }))
  const found = takeMessages(frames)({ ...none, rooms: byId(room('room')) })
  expect(found.map(({ msg }) => msg)).toEqual(['Giá 500'])
})

test('a withdrawn message keeps its place, and never comes back', () => {
  const withdrawn = take({ type: 'unsent', payload: '5', createdtime: 9 }, stored) as Message
  expect(withdrawn).toEqual({ ...stored, isDeleted: true })
  expect(take({ type: 'text', payload: 'Chào' }, withdrawn)?.isDeleted).toBe(true)
})

test("the server's pictures take the place of the phone's own files", () => {
  const sent = take({ type: 'image', payload: ['file://1'] }) as Message
  expect([sent.msg, sent.attachments]).toEqual(['', [{ type: 'image', image_url: 'file://1' }]])
  expect(take({ type: 'image', payload: ['https://1'] }, sent)?.attachments).toEqual([
    { type: 'image', image_url: 'https://1' },
  ])
})

test('rooms that the server lists no more are closed, and a list does not open a closed one again', () => {
  const rooms = byId(room('a'), room('b'), room('c', 'CLOSED'))
  const states = (found: Room[]) => found.map(({ id, rstatus }) => `${id} ${rstatus}`)
  expect(states(takeRooms([{ id: 'a' }, { id: 'c' }], true)({ ...none, rooms }))).toEqual([
    'a ACTIVE',
    'b CLOSED',
    'c CLOSED',
  ])
  expect(states(takeRooms([{ id: 'new' }, { id: 'a' }], true)({ ...none, rooms }))).toEqual([
    'new ACTIVE',
    'a ACTIVE',
  ])
})

test('a topic has the name that the server told last, and stays in its place', () => {
  const topics = byId({ id: 't', tid: 't', tname: 'Tivi', status: 'ACTIVE', creatTime: 3 } as Topic)
  const told = [
    { name: 't', label: 'Tivi, Loa', creatTime: 9 },
    { name: 'u', label: Object({ vi: 'Loa' }) },
  ]
  expect(takeTopics(told)({ ...none, topics })).toEqual([
    { id: 't', tid: 't', tname: 'Tivi, Loa', status: null, creatTime: 3 },
    { id: 'u', tid: 'u', tname: null, status: null, creatTime: 0 },
  ])
})
