/** What the phone shows of a message from the staff. */
import type { RootState } from '@/features/slices'
import { roomOf } from '@/features/support/ticketRules'
import { MSG_TYPE } from '@/foundation/constants/enum'
import { type ChatSocketFrame, parseFrame } from '@/network/socket'

/** The title is that of the first marker that the message's destination contains. */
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

/** Whether the customer is reading the conversation just now. */
function isInSight(destination: string, { screenReducer, suggesstionReducer }: RootState): boolean {
  const { screen_name: screen } = screenReducer
  if (screen === 'Chat') return destination.includes('GROUP_')
  const { ticketID } = suggesstionReducer.dataDetailSuggestion.itemDetail
  const isTicket = screen === 'DetailTicketChat' || screen === 'DetailTicketSuggestion'
  return isTicket && destination === roomOf(ticketID)
}

/** Nothing for the customer's own messages, and for those that they are reading. */
export function chatNotice(frame: ChatSocketFrame, clientID: unknown, state: RootState) {
  const { source, ack, destination = '', payload } = frame
  const isKnown = clientID !== undefined && clientID !== -1
  if (!source || !isKnown || String(source) === String(clientID) || ack !== MSG_TYPE.SERVER) return undefined
  if (isInSight(destination, state)) return undefined
  const [, title] = TITLES.find(([marker]) => destination.includes(marker)) ?? []
  return title
    ? { title, message: senderOf(frame) + String(payload ?? ''), data: { destination } }
    : undefined
}
