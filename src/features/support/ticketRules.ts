/** What the screens say of tickets, and which of them can go. */
import type { PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import type { Ticket, TicketDetail, TicketPartner, TicketTopic } from './state/tickets'

export const TICKET_STATUS_ENUM = { JUST_CREATED: 1, IN_PROGRESS: 2, IN_FOLLOW: 7, DONE: 4 } as const

type Look = { icon: PictureName; tint: string; color: string; word: string }

const open: Look = {
  icon: 'ic_message_question',
  tint: Colors.SEMANTIC_ORANGE_300,
  color: Colors.SEMANTIC_ORANGE,
  word: 'đang xử lý',
}
const looks: Readonly<Record<number, Look>> = {
  [TICKET_STATUS_ENUM.IN_PROGRESS]: {
    icon: 'ic_message_progress',
    tint: Colors.PRIMARY_BLUE_4,
    color: Colors.PRIMARY_BLUE_6,
    word: 'đang xử lý',
  },
  [TICKET_STATUS_ENUM.DONE]: {
    icon: 'ic_message_checkmark',
    tint: Colors.SEMANTIC_GREEN_300,
    color: Colors.SEMANTIC_GREEN,
    word: 'đã hoàn tất',
  },
  [TICKET_STATUS_ENUM.IN_FOLLOW]: { ...open, word: 'đang theo dõi' },
}

export const lookOf = (statusID: number): Look => looks[statusID] ?? open

type Texts = Pick<TicketDetail, 'customerFeedBack' | 'contentFeedBack'>
export const textOf = ({ customerFeedBack, contentFeedBack }: Texts): string =>
  customerFeedBack || contentFeedBack || ''

/** What the ticket was filed under; nothing while that isn't known. */
export function filedUnder(
  { topicID, genCompanyID }: Pick<TicketDetail, 'topicID' | 'genCompanyID'>,
  groups: readonly (TicketTopic | TicketPartner)[],
): string {
  for (const group of groups) {
    if ('topicId' in group && group.topicId === topicID) return group.topicName
    if ('partnerID' in group && group.partnerID === genCompanyID) return group.partnerName
  }
  return ''
}

/** Where customer and staff write to each other about it. */
export const roomOf = (ticketID: number | string | undefined): string => `SYSTEM_feedback_${ticketID}`

/** A ticket can be deleted until somebody takes it up. */
export const canBeDeleted = ({ statusID }: Pick<Ticket, 'statusID'>): boolean =>
  statusID === TICKET_STATUS_ENUM.JUST_CREATED

export const deletableIds = (tickets: readonly Ticket[]): number[] =>
  tickets.filter(canBeDeleted).map(({ ticketID }) => ticketID)

/** A ticket that is pressed while others are chosen joins them, or leaves them. */
export const toggle = (chosen: readonly number[], id: number): number[] =>
  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]

/** What the customer tried to send, and the tickets that were known by then. */
export type Attempt = { content: string; known: readonly number[] }

/** The ticket that the attempt has opened, although nobody answered. */
export const findLanded = (tickets: readonly Ticket[], { content, known }: Attempt): Ticket | undefined =>
  tickets.find((ticket) => !known.includes(ticket.ticketID) && textOf(ticket).trim() === content.trim())
