import type { Message, Room } from '@/features/database/records'
import { messagesToSend, toFrame } from './outbox'

const own = { id: 'me' }
const message = (id: string, facts: Partial<Message> = {}): Message => ({
  id,
  msg: `text ${id}`,
  ack: 'ACK_SENT',
  rid: 'open',
  type: 'REGULAR',
  _updated_at: Number(id),
  edited_by: own,
  attachments: null,
  isDeleted: false,
  ...facts,
})
const rooms = new Map(
  Object.entries({ open: 'ACTIVE', closed: 'CLOSED' }).map(([id, rstatus]) => [id, { id, rstatus } as Room]),
)
const users = new Map([['me', { id: 'me', _id: 'me', name: 'An', username: '0901' }]])
const connection = { sent: new Set<string>(), isUpToDate: () => true }

function idsToSend(messages: Message[], facts: Partial<typeof connection> = {}): string[] {
  const tables = { messages: new Map(messages.map((one) => [one.id, one])), rooms, users }
  return messagesToSend(tables, { ...connection, ...facts }).map(({ id }) => id)
}

test('what the server has not confirmed goes out in the order in which it was written', () =>
  expect(idsToSend([message('3'), message('1'), message('2')])).toEqual(['1', '2', '3']))

test.each<[string, Partial<Message>]>([
  ['has arrived', { ack: 'ACK_SERVER' }],
  ['was refused', { ack: 'ACK_FAILED' }],
  ['is from the staff', { edited_by: { id: 'staff' } }],
  ['was withdrawn', { isDeleted: true }],
  ['belongs to a closed room', { rid: 'closed' }],
  ['belongs to no room', { rid: 'gone' }],
  ['has a picture that is still on the phone', { attachments: [{ type: 'image', image_url: 'file://1' }] }],
])('a message that %s stays, and holds up no other', (_, facts) =>
  expect(idsToSend([message('1', facts), message('2')])).toEqual(['2']),
)

test('nothing goes out twice over one connection, or before it is known what the last one has delivered', () => {
  expect(idsToSend([message('1'), message('2')], { sent: new Set(['1']) })).toEqual(['2'])
  expect(idsToSend([message('1')], { isUpToDate: () => false })).toEqual([])
})

test('pictures go out by their links', () => {
  const attachments = ['a', 'b'].map((name) => ({ type: 'image' as const, image_url: `https://${name}` }))
  expect(toFrame(message('1', { msg: '', attachments }))).toEqual({
    id: '1',
    type: 'image',
    payload: 'https://a,https://b',
    createdtime: 1,
    destination: 'open',
    source: 'me',
    ack: 'ACK_SENT',
  })
})

test('a message that is sent again tells when it was written, and comes as the newest', () => {
  const { createdtime, currentTime, ack } = toFrame(message('me_5_aB3x', { _updated_at: 9 }))
  expect({ createdtime, currentTime, ack }).toEqual({ currentTime: '5' })
})
