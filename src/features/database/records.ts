/** What the phone keeps of the support chat and of calls. Times are milliseconds since 1970. */
import type { ColumnType, Schema } from '@/platform/database/types'

/** The customer as the chat server knows them. */
export type User = { id: string; _id: string; name: string | null; username: string }

/** A product group that the customer can get help with. */
export type Topic = {
  id: string
  tid: string
  tname: string | null
  status: string | null
  creatTime: number
}

/** One conversation. */
export type Room = {
  id: string
  rid: string
  rname: string | null
  /** "ACTIVE" or "CLOSED". */
  rstatus: string | null
  ravatar: string | null
  /** When it was created; it stays so. */
  _updated_at: number
  /** Its topic; empty for the rooms of tickets. */
  tid: string
}

export type Sender = { id: string; fullname?: string; username?: string; imagePath?: string }

/** A link is a file of this phone until the server has a copy. */
export type Attachment = { type: 'image'; image_url: string } | { type: 'video'; video_url: string }

export type Message = {
  id: string
  msg: string
  /** A value of `MSG_TYPE`. */
  ack: string
  /** Its room. */
  rid: string
  /** A value of `MESSAGE_TYPE`. */
  type: string
  _updated_at: number
  edited_by: Sender | null
  attachments: Attachment[] | null
  isDeleted: boolean
  /** These are there for feature modules; the app itself leaves them empty. */
  receivers?: unknown
  seens?: unknown
  emoji?: string | null
  alias?: string | null
  replies?: unknown
  mentions?: unknown
}

/** A call with the call centre. */
export type CallRecord = {
  id: string
  receiverUsername: string
  startTime: number
  duration: number
  imageReceiver: string | null
  /** "INCOMING_CALL" or "OUTGOING_CALL". */
  audioCallStatus: string
  firstNameReceiver: string
  lastNameReceiver: string
  hideNumber: boolean
  phoneReceiver: string
}

export type Records = {
  users: User
  rooms: Room
  topics: Topic
  messages: Message
  histories: CallRecord
}

/** The compiler reports a column that is forgotten here. */
type Columns = { [Table in keyof Records]: Record<Exclude<keyof Records[Table], 'id'>, ColumnType> }

const tables: Columns = {
  users: { _id: 'text', name: 'text', username: 'text' },
  rooms: {
    rid: 'text',
    rname: 'text',
    rstatus: 'text',
    ravatar: 'text',
    _updated_at: 'number',
    tid: 'text',
  },
  topics: { tid: 'text', tname: 'text', status: 'text', creatTime: 'number' },
  messages: {
    msg: 'text',
    ack: 'text',
    rid: 'text',
    type: 'text',
    _updated_at: 'number',
    edited_by: 'json',
    attachments: 'json',
    receivers: 'json',
    seens: 'json',
    emoji: 'text',
    alias: 'text',
    replies: 'json',
    mentions: 'json',
    isDeleted: 'boolean',
  },
  histories: {
    receiverUsername: 'text',
    startTime: 'number',
    duration: 'number',
    imageReceiver: 'text',
    audioCallStatus: 'text',
    firstNameReceiver: 'text',
    lastNameReceiver: 'text',
    hideNumber: 'boolean',
    phoneReceiver: 'text',
  },
}

export const schema: Schema = { name: 'vudiverDb', version: 8, tables }
