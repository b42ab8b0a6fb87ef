/** What the chat server's frames change in the records. */
import { MESSAGE_TYPE, MSG_TYPE } from '@/foundation/constants/enum'
import { serverTime } from '@/foundation/utils/serverTime'
import { isNumber, isString } from '@/foundation/utils/validate'
import { type ChatSocketFrame, parseFrame } from '@/network/socket'
import type { Tables } from './database'
import type { Attachment, Message, Room, Sender, Topic } from './records'

const hasContent = ({ payload }: ChatSocketFrame) => payload !== undefined && payload !== null

const linksOf = ({ payload }: ChatSocketFrame): string[] =>
  hasContent({ payload }) ? [payload].flat().map(String) : []

function attachmentsOf(frame: ChatSocketFrame): Attachment[] | undefined {
  if (frame.type === 'image') return linksOf(frame).map((image_url) => ({ type: 'image', image_url }))
  if (frame.type === 'video') return linksOf(frame).map((video_url) => ({ type: 'video', video_url }))
  return undefined
}

/** Records stay on the phone: anything else in place of a name would break the chat at each opening. */
const isName = (value: unknown) => isString(value) || isNumber(value)

/** Frames that tell nothing new of the sender leave what is known. */
function senderOf({ createdby }: ChatSocketFrame, known: Sender): Sender {
  const told = Object(parseFrame(createdby)) as Partial<Sender>
  const names = (['fullname', 'username', 'imagePath'] as const).filter((name) => isName(told[name]))
  return { ...known, ...Object.fromEntries(names.map((name) => [name, told[name]])) }
}

function newMessage(frame: ChatSocketFrame): Message {
  const attachments = attachmentsOf(frame)
  return {
    id: String(frame.id),
    msg: attachments ? '' : linksOf(frame).join(),
    ack: frame.ack ?? '',
    rid: String(frame.destination),
    type: frame.typeMessage || MESSAGE_TYPE.REGULAR,
    _updated_at: Number(frame.createdtime) || 0,
    edited_by: senderOf(frame, { id: String(frame.source ?? '') }),
    attachments: attachments ?? null,
    isDeleted: frame.type === 'unsent' || !hasContent(frame),
  }
}

/** What the server has taken stays taken, and what was seen stays seen: news may come late, or twice. */
const PROGRESS: Record<string, number> = { [MSG_TYPE.SERVER]: 1, [MSG_TYPE.RECEIVE]: 2 }
const laterState = (known: string, told = '') =>
  told && (PROGRESS[told] ?? 0) >= (PROGRESS[known] ?? 0) ? told : known

/** Text, room and sender of a message stay; a withdrawn one never comes back. */
function changedMessage(stored: Message, frame: ChatSocketFrame): Message {
  const isUnsent = frame.type === 'unsent'
  const time = hasContent(frame) && !isUnsent ? Number(frame.createdtime) : 0
  return {
    ...stored,
    ack: laterState(stored.ack, frame.ack),
    type: frame.typeMessage || stored.type,
    _updated_at: time || stored._updated_at,
    edited_by: stored.edited_by && senderOf(frame, stored.edited_by),
    attachments: attachmentsOf(frame) ?? stored.attachments,
    isDeleted: stored.isDeleted || isUnsent,
  }
}

/** New messages are taken only for rooms that are known. A message and news of it may come together. */
export const takeMessages =
  (frames: readonly ChatSocketFrame[]) =>
  ({ messages, rooms }: Tables): Message[] => {
    const taken = new Map<string, Message>()
    for (const frame of frames) {
      const id = String(frame.id ?? '')
      const known = taken.get(id) ?? messages.get(id)
      if (known) {
        const changed = changedMessage(known, frame)
        // Of a text that comes again before it is stored, the later one counts.
        if (frame.type === 'text' && hasContent(frame) && !messages.has(id))
          changed.msg = linksOf(frame).join()
        taken.set(id, changed)
      } else if (id && rooms.has(String(frame.destination))) taken.set(id, newMessage(frame))
    }
    return [...taken.values()]
  }

export type RoomItem = {
  id: string
  tid?: string
  channelLabel?: string
  channelAvatar?: string
  rstatus?: 'ACTIVE' | 'CLOSED'
  createdtime?: number | string
}

const newRoom = (item: RoomItem): Room => ({
  id: item.id,
  rid: item.id,
  rname: item.channelLabel || '',
  rstatus: item.rstatus || 'ACTIVE',
  ravatar: item.channelAvatar || '',
  _updated_at: Number(item.createdtime) || serverTime(),
  tid: item.tid || '',
})

/** With `isWhole` the rooms that aren't in the list are closed, unless the list brings a new one. */
export const takeRooms =
  (items: readonly RoomItem[], isWhole = false) =>
  ({ rooms }: Tables): Room[] => {
    const created = items.filter(({ id }) => !rooms.has(id)).map(newRoom)
    const changed = [...rooms.values()].flatMap((room): Room | [] => {
      const item = items.find(({ id }) => id === room.id)
      if (!item) return isWhole && created.length === 0 ? { ...room, rstatus: 'CLOSED' } : []
      return {
        ...room,
        rname: item.channelLabel || room.rname,
        ravatar: item.channelAvatar || room.ravatar,
        rstatus: item.rstatus || room.rstatus,
      }
    })
    return [...created, ...changed]
  }

export type TopicItem = { name: string; label?: string; status?: string; creatTime?: number | string }

/** The name and the state of a topic are always those that the server told last. */
export const takeTopics =
  (items: readonly TopicItem[]) =>
  ({ topics }: Tables): Topic[] =>
    items.map(({ name, label, status = null, creatTime }) => ({
      id: name,
      tid: name,
      tname: isName(label) ? label : null,
      status,
      creatTime: topics.get(name)?.creatTime ?? (Number(creatTime) || 0),
    }))
