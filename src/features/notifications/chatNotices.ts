/** What the phone shows of a message in the support chat. */
import { MSG_TYPE } from '@/foundation/constants/enum'
import { type ChatSocketFrame, parseFrame } from '@/network/socket'

/** The first that the destination names gives the title. */
const TITLES = [
  ['SYSTEM_warranty_', 'Hỗ trợ bảo hành, đổi trả'],
  ['SYSTEM_feedback_', 'Góp ý - Khiếu nại'],
  ['GROUP_', 'Tin nhắn mới'],
] as const

function senderOf({ createdby }: ChatSocketFrame): string {
  const { fullname, username } = Object(parseFrame(createdby)) as { fullname?: string; username?: string }
  const name = fullname || username
  return name ? `${name}: ` : ''
}

/** Nothing for the customer's own messages, and for those that they are reading in the chat. */
export function chatNotice(frame: ChatSocketFrame, clientID: unknown, currentScreen?: string) {
  const { source, ack, destination = '', payload } = frame
  const isKnown = clientID !== undefined && clientID !== -1
  if (!source || !isKnown || String(source) === String(clientID) || ack !== MSG_TYPE.SERVER) return undefined
  if (destination.includes('GROUP_') && currentScreen === 'Chat') return undefined
  const [, title] = TITLES.find(([marker]) => destination.includes(marker)) ?? []
  return title
    ? { title, message: senderOf(frame) + String(payload ?? ''), data: { destination } }
    : undefined
}
