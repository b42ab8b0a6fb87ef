/**
 * Which of the customer's messages go out now. A message is stored before it is sent, and waits until the server has
 * confirmed it; so none is lost when the connection breaks or the app ends.
 */

import type { Tables } from '@/features/database/database'
import type { Attachment, Message } from '@/features/database/records'
import { MSG_TYPE } from '@/foundation/constants/enum'
import type { ChatSocketFrame } from '@/network/socket'

export type Connection = {
  /** Ids of what has gone out over this connection. The server's answer is on its way. */
  sent: ReadonlySet<string>
  /** Whether the room's history has come. What the server got over an earlier connection is confirmed by then. */
  isUpToDate(room: string): boolean
}

export const linkOf = (attachment: Attachment) =>
  attachment.type === 'image' ? attachment.image_url : attachment.video_url

export const isUploaded = ({ attachments }: Message) =>
  !attachments || attachments.every((attachment) => linkOf(attachment).startsWith('http'))

/** The oldest first, as the customer wrote them. A closed room takes nothing: the customer decides. */
export function messagesToSend(
  { messages, rooms, users }: Pick<Tables, 'messages' | 'rooms' | 'users'>,
  connection: Connection,
): Message[] {
  const isDue = (message: Message) =>
    message.ack === MSG_TYPE.SENT &&
    users.has(message.edited_by?.id ?? '') &&
    !message.isDeleted &&
    !connection.sent.has(message.id) &&
    isUploaded(message) &&
    rooms.get(message.rid)?.rstatus === 'ACTIVE' &&
    connection.isUpToDate(message.rid)
  return [...messages.values()].filter(isDue).sort((one, other) => one._updated_at - other._updated_at)
}

/** A message that the customer has sent again has become the newest. It tells when it was written, as its id does. */
function timeOf({ id, _updated_at }: Message): ChatSocketFrame {
  const written = id.split('_').at(-2) ?? ''
  return Number(written) < _updated_at && written !== ''
    ? { currentTime: written }
    : { createdtime: _updated_at, ack: MSG_TYPE.SENT }
}

export const toFrame = (message: Message): ChatSocketFrame => ({
  id: message.id,
  type: message.attachments?.[0]?.type ?? 'text',
  payload: message.attachments ? message.attachments.map(linkOf).join() : message.msg,
  destination: message.rid,
  source: message.edited_by?.id,
  ...timeOf(message),
})
