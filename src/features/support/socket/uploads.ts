/** Photos and films of messages are files of this phone until the media service has them. */

import { updateMessageV2 } from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import type { Message } from '@/features/database/records'
import { MSG_TYPE } from '@/foundation/constants/enum'
import { _UploadFile } from '@/network/uploads'
import { files } from '@/platform/files'
import { isUploaded, linkOf } from './outbox'

export const THUMBNAILS = { thumbSize: '240' }

const running = new Set<string>()

/** The files of this phone by their links. What the customer has just sent isn't loaded from the server. */
const sentFiles = new Map<string, string>()
export const fileOf = (link: string): string => sentFiles.get(link) ?? link

/** Puts links in the place of the files, or tells that the message has failed. */
export async function uploadFiles({ id, attachments }: Message): Promise<void> {
  if (!attachments || running.has(id)) return
  running.add(id)
  const [{ type }] = attachments
  const mime = type === 'image' ? 'image/jpeg' : 'video/mp4'
  const items = attachments.map((attachment) => ({ path: linkOf(attachment), mime }))
  try {
    const { images } = await _UploadFile(type === 'image' ? Object.assign(items, THUMBNAILS) : items)
    for (const [index, link] of images.entries()) sentFiles.set(link, items[index].path)
    await updateMessageV2({ update: [{ id, type, payload: images }] })
  } catch {
    await updateMessageV2({ update: [{ id, ack: MSG_TYPE.FAILED }] })
  } finally {
    running.delete(id)
  }
}

/** Goes on with what an earlier run of the app has left. Browsers forget files with the page: those messages fail. */
export async function resumeUploads(): Promise<void> {
  const waiting = await database.active.fetch(({ messages, users }) =>
    [...messages.values()].filter(
      (message) =>
        message.ack === MSG_TYPE.SENT && users.has(message.edited_by?.id ?? '') && !isUploaded(message),
    ),
  )
  await Promise.all(waiting.map(uploadFiles))
}

/** Whether the message can be sent again: phones clear away files, too. */
export async function hasItsFiles(message: Message): Promise<boolean> {
  if (isUploaded(message)) return true
  const found = await Promise.all((message.attachments ?? []).map((each) => files.exists(linkOf(each))))
  return found.every(Boolean)
}
