/** Everything that the app reads and changes in the chat's records. */
import { MSG_TYPE } from '@/foundation/constants/enum'
import { getCustomer } from '@/foundation/storage/records'
import { guid } from '@/foundation/utils/identifiers'
import { serverTime } from '@/foundation/utils/serverTime'
import type { ChatSocketFrame } from '@/network/socket'
import { database, type Tables } from './database'
import type { CallRecord, Message, Room, Topic } from './records'
import { type RoomItem, type TopicItem, takeMessages, takeRooms, takeTopics } from './rules'

/** Records with the same time are sorted by id, so that their order never changes. */
const newestFirst = (one: Message | Room, other: Message | Room) =>
  other._updated_at - one._updated_at || (one.id < other.id ? 1 : -1)

const oldestFirst = (one: Topic, other: Topic) => one.creatTime - other.creatTime

const all = <Item>(table: ReadonlyMap<string, Item>): Item[] => [...table.values()]

export async function updateUserInfo(clientID: unknown): Promise<void> {
  const { fullName = null, phoneNumber: username } = getCustomer()
  const id = String(clientID)
  if (!username) return
  await database.active.write('users', ({ users }) =>
    users.has(id) ? [] : [{ id, _id: id, name: fullName, username }],
  )
}

/** The customer as the chat server knows them, or undefined before the first connection. */
export const getUserInfo = () => database.active.fetch(({ users }) => all(users).at(0))

export const getUserInfoObserve = () => database.active.observe(({ users }) => all(users))

export const updateTopics = ({ update }: { update: readonly TopicItem[] }) =>
  database.active.write('topics', takeTopics(update))

export const getAllTopicInAppObserve = () =>
  database.active.observe(({ topics }) => all(topics).sort(oldestFirst))

export const getAllTopicInApp = () => database.active.fetch(({ topics }) => all(topics).sort(oldestFirst))

export const updateRooms = ({ update }: { update: readonly RoomItem[] }, isWhole?: boolean) =>
  database.active.write('rooms', takeRooms(update, isWhole))

const newestRoom =
  (isMeant: (room: Room) => boolean) =>
  ({ rooms }: Tables): Room[] =>
    all(rooms).filter(isMeant).sort(newestFirst).slice(0, 1)

/** Gives one room at most, and tells when it is closed. */
const observeNewestRoom = (isMeant: (room: Room) => boolean) =>
  database.active.observe(newestRoom(isMeant), ['_updated_at', 'rstatus'])

/** Rooms without a topic belong to tickets, so an empty topic finds none. */
const isAbout =
  (topic: string) =>
  ({ tid }: Room): boolean =>
    topic !== '' && tid === topic

export const getLastRoomWithTopic = (topic = '') => observeNewestRoom(isAbout(topic))

/** Despite its name this gives rooms: one at most. */
export const getLastMessageWithTopic = (topic = '') => database.active.fetch(newestRoom(isAbout(topic)))

export const getLastChannelWithID = (room = '') => observeNewestRoom(({ rid }) => rid === room)

/** Gives one topic at most. */
export const getTopicWithRoomId = (room: string): Promise<Topic[]> =>
  database.active.fetch(({ rooms, topics }) => [topics.get(rooms.get(room)?.tid ?? '') ?? []].flat())

/** Takes messages as they come from the server or go to it. Gives how many of them it knows now. */
export const updateMessageV2 = ({ update }: { update: readonly ChatSocketFrame[] }) =>
  database.active.write('messages', takeMessages(update))

const TAKEN: string[] = [MSG_TYPE.SERVER, MSG_TYPE.RECEIVE]

/**
 * A message that is sent again becomes the newest of the room that is given, and waits like a new one. What has arrived
 * meanwhile stays.
 */
export const updateMessageResend = ({ update }: { update: readonly Pick<Message, 'id' | 'rid'>[] }) =>
  database.active.write('messages', ({ messages }) =>
    update.flatMap(({ id, rid }) => {
      const message = messages.get(id)
      if (!message || TAKEN.includes(message.ack)) return []
      return { ...message, rid, ack: MSG_TYPE.SENT, _updated_at: serverTime() }
    }),
  )

const observeMessages = (
  isMeant: (message: Message, tables: Tables) => boolean,
  count: number,
  offset: number,
) =>
  database.active.observe(
    (tables) =>
      all(tables.messages)
        .filter((message) => isMeant(message, tables))
        .sort(newestFirst)
        .slice(offset, offset + count),
    ['_updated_at', 'isDeleted', 'ack'],
  )

export const getAllMessageWithRoomName = (room = '', count = 50, offset = 0) =>
  observeMessages(({ rid }) => rid === room, count, offset)

/** The messages of all rooms that the topic ever had. */
export const getAllMessageWithTopic = (topic = '', count = 50, offset = 0) =>
  observeMessages(({ rid }, { rooms }) => topic !== '' && rooms.get(rid)?.tid === topic, count, offset)

export const getAllMessages = () => database.active.fetch(({ messages }) => all(messages))

export const isHaveMessages = (): Promise<boolean> =>
  database.active.fetch(({ messages, rooms }) => rooms.size > 0 && messages.size > 0)

/** The topic of the conversation that the customer had last. What was said about tickets has none. */
export const getLastMessage = (): Promise<{ lastTopic: string; topics: Topic[] }> =>
  database.active.fetch(({ messages, rooms, topics }) => {
    const [last] = all(messages)
      .filter(({ rid }) => rooms.get(rid)?.tid)
      .sort(newestFirst)
    const lastTopic = rooms.get(last?.rid)?.tid ?? ''
    return { lastTopic, topics: [topics.get(lastTopic) ?? []].flat() }
  })

/** Whether the customer has written nothing in this room yet. False while room or customer are unknown. */
export const checkSendSignalFirstMessage = ({ rid, edited_by }: { rid?: string; edited_by?: unknown }) =>
  database.active.fetch(
    ({ messages }) =>
      Boolean(rid && edited_by) &&
      !all(messages).some((message) => message.rid === rid && message.edited_by?.id === String(edited_by)),
  )

/** Stores a picture with the files of this phone; the message waits until they are replaced by the server's links. */
export const sendMessageImage = (message: ChatSocketFrame) =>
  updateMessageV2({ update: [{ ...message, type: 'image', ack: MSG_TYPE.SENT }] })

export const sendMessageVideo = (message: ChatSocketFrame) =>
  updateMessageV2({ update: [{ ...message, type: 'video', ack: MSG_TYPE.SENT }] })

/** The message is withdrawn: it shows nothing any more, and does not go out. */
export const unSentMessage = ({ id }: ChatSocketFrame) =>
  updateMessageV2({ update: [{ id, type: 'unsent' }] })

export const insertDBCall = (table: 'histories', call: Omit<CallRecord, 'id'>) =>
  database.active.write(table, () => [{ ...call, id: guid() }])
