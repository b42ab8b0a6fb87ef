/** What the customer sends. A message is stored first, and waits until the server has confirmed it. */

import {
  sendMessageImage,
  sendMessageVideo,
  updateMessageResend,
  updateMessageV2,
} from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import type { Message } from '@/features/database/records'
import { MSG_TYPE } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { getInfoUser } from '@/foundation/utils/customer'
import { serverTime } from '@/foundation/utils/serverTime'
import { sleep } from '@/foundation/utils/timers'
import { type ChatSocketFrame, generateID } from '@/network/socket'
import { WSService } from './chatSocket'
import { hasItsFiles, uploadFiles } from './uploads'

/** In ms. */
const PAUSE = 100

/** Ends once the message is stored. Gives false when its room is unknown, or nobody is signed in any more. */
export async function sendMessage(message: ChatSocketFrame): Promise<boolean> {
  const count = await updateMessageV2({ update: [{ ...message, type: 'text', ack: MSG_TYPE.SENT }] })
  void sleep(PAUSE).then(() => WSService.sendWaiting())
  return count > 0
}

type Media = {
  type: 'image' | 'video'
  files: readonly { path: string }[]
  /** The customer's id at the chat server. */
  source: unknown
  /** The room. */
  destination: string
}

async function deliver(id: string): Promise<void> {
  const message = await database.active.fetch(({ messages }) => messages.get(id))
  if (message) await uploadFiles(message)
  await WSService.sendAgain(id)
}

/**
 * Shows photos or a film in the chat, uploads them, and sends their links. Ends with all that, or when the upload has
 * failed: then the message offers to be sent again. Gives false like `sendMessage`.
 */
export async function sendMedia({ type, files, source, destination }: Media): Promise<boolean> {
  const createdtime = serverTime()
  const id = generateID(source, createdtime)
  const store = type === 'image' ? sendMessageImage : sendMessageVideo
  const payload = files.map(({ path }) => path)
  const count = await store({ id, createdtime, source: String(source), destination, payload })
  if (count > 0) await deliver(id)
  return count > 0
}

/** For "Gửi lại" below a message that has not arrived. */
export async function resendMessage(message: Message): Promise<void> {
  if (!(await hasItsFiles(message))) {
    const text = `Không tìm thấy tệp trên thiết bị. ${getInfoUser().gender} vui lòng chọn lại để gửi.`
    return tell({ message: text, confirmText: 'Đóng' })
  }
  await updateMessageResend({ update: [message] })
  await deliver(message.id)
}
