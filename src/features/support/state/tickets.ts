/** What the back-end tells of a customer's tickets, and what a new one consists of. */
import type { SentItem } from '@/components/chatInput/sentItem'
import type { PickedMedia } from '@/device/media/pickers'
import type { Message } from '@/features/database/records'

export type TicketMedium = { image?: string | null }

/** A row of the list. */
export type Ticket = {
  ticketID: number
  statusID: number
  statusName?: string | null
  contentFeedBack?: string | null
  customerFeedBack?: string | null
  createDate: number | string
  /** The number of all the customer's tickets, repeated in each row. */
  totalRow?: number | null
}

export type TicketDetail = Omit<Ticket, 'totalRow'> & {
  /** Present when staff and customer can write to each other about it. */
  channelID?: string | number | null
  topicID?: number | null
  genCompanyID?: number | null
  thumnailBranch?: string | null
  listURLFeedBack?: TicketMedium[] | null
}

type Person = { fullName: string; avatar: string; color: string | null }

/** A message about a ticket, with the fields of a ticket, so that both can stand in one list. */
export type MessageEntry = Person & {
  message: Message
  /** Its room. */
  id: string
  idMsg: string
  contentFeedBack: string
  createDate: number
  isDeleted: boolean
  isMe: boolean
  statusID: number
  statusName: string
  listURLFeedBack: TicketMedium[]
}
export type TicketEntry = (TicketDetail & Person) | MessageEntry
/** The title says when it was loaded. */
export type TicketSection = { title: string; data: TicketEntry[] }

/** What a new ticket is filed under: a product group, or one of the group's chains. */
export type TicketTopic = { topicId: number; topicName: string }
export type TicketPartner = { partnerID: number; partnerName: string; thumnailBranch?: string | null }

export type NewTicket = Partial<Omit<SentItem, '_data'>> & {
  _data: Partial<Omit<SentItem['_data'], 'medias'>> & {
    content: string
    medias: readonly PickedMedia[]
    topicId?: number
    gender?: number
    partnerID?: number
    isCallBack?: boolean | null
  }
}

export type TicketRating = { answerID?: number; badQuestionID?: number; textReason?: string }
