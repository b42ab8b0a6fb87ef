import { done, type PageRequest, pageOf } from '../answers'
import { decline, subscriberOf } from '../calls/callCentre'
import { DAY } from '../dates'
import { type CustomerCall, type Feature, Refusal } from '../feature'
import { memory } from '../memory'
import { CHAT_GREETING } from '../seed/chat'
import { partners, seedHotlines, seedTickets, type Ticket, ticketStates, topics } from '../seed/support'
import type { Customer, World } from '../world'
import { findTicketRoom, openTicketRoom, writeToCustomer } from './chat'

const ticketsOf = memory((customer: Customer) => seedTickets(customer))

function showTicket(ticket: Ticket, customer: Customer, totalRow = 1) {
  const partner = partners.find(({ partnerID }) => partnerID === ticket.genCompanyID)
  return {
    ticketID: ticket.ticketID,
    channelID: findTicketRoom(customer, ticket.ticketID)?.name ?? null,
    contentFeedBack: ticket.text,
    // Older tickets have their text only once.
    customerFeedBack: ticket.createdAt < customer.since - 80 * DAY ? '' : ticket.text,
    createDate: ticket.createdAt,
    statusID: ticket.state,
    statusName: ticketStates[ticket.state],
    updateDuseNote: ticket.answer,
    updateDate: ticket.createdAt,
    topicID: ticket.topicID,
    genCompanyID: ticket.genCompanyID,
    isCallBack: false,
    thumnailBranch: partner?.thumnailBranch,
    listURLFeedBack: ticket.images.map((image) => ({ image })),
    resultSurvey: null,
    totalRow,
  }
}

/** Complaints and requests share one series of numbers, so a number is enough to find either. */
const detail = ({ ticketID }: { ticketID: number }, { customer }: CustomerCall) => {
  const { complaints, requests } = ticketsOf(customer)
  const ticket = [...complaints, ...requests].find((entry) => entry.ticketID === Number(ticketID))
  return { ...done, detailTicketFeedBack: ticket && showTicket(ticket, customer) }
}

type TicketInput = {
  contentFeedBack?: string
  customerFeedBack?: string
  topicID?: number
  genCompanyID?: number
  listURLImage?: { image: string }[]
  /** Set when a ticket is rated instead of opened. */
  ticketID?: number
}

const CREATED = 'trong vòng 24 giờ.'

/** The answers to questions about one kind of ticket. */
const answersFor = (kind: keyof ReturnType<typeof seedTickets>) => ({
  list: ({ inputRequest }: { inputRequest: PageRequest }, { customer }: CustomerCall) => {
    const tickets = ticketsOf(customer)[kind]
    const shown = pageOf(tickets, inputRequest).map((ticket) => showTicket(ticket, customer, tickets.length))
    return { ...done, listTicketFeedBack: shown }
  },

  create: ({ inputRequest }: { inputRequest: TicketInput }, { world, customer }: CustomerCall) => {
    const tickets = ticketsOf(customer)
    const all = [...tickets.complaints, ...tickets.requests]
    if (!inputRequest.ticketID)
      tickets[kind].unshift({
        ticketID: Math.max(8000, ...all.map((ticket) => ticket.ticketID)) + 1,
        text: inputRequest.contentFeedBack || inputRequest.customerFeedBack || '',
        answer: '',
        createdAt: world.now(),
        state: 1,
        topicID: inputRequest.topicID ?? 1,
        genCompanyID: inputRequest.genCompanyID ?? 8,
        images: inputRequest.listURLImage?.map(({ image }) => image) ?? [],
      })
    return { ...done, createTicketFeedBack: { message: CREATED, data: null, callBackTime: null } }
  },

  /** Without a new state the tickets are deleted: only those can go that nobody has taken up yet. */
  update: (
    { ticketID, statusID }: { ticketID: number[]; statusID?: Ticket['state'] | null },
    { customer }: CustomerCall,
  ) => {
    const tickets = ticketsOf(customer)[kind]
    const meant = tickets.filter((ticket) => ticketID.includes(ticket.ticketID))
    if (statusID != null) {
      if (!(statusID in ticketStates)) return { isError: true, message: 'Trạng thái không hợp lệ.' }
      for (const ticket of meant) ticket.state = statusID
      return done
    }
    if (meant.some(({ state }) => state !== 1))
      return { isError: true, message: 'Phiếu đang được xử lý, không thể xoá.' }
    tickets.splice(0, tickets.length, ...tickets.filter((ticket) => !meant.includes(ticket)))
    return done
  },
})

const complaints = answersFor('complaints')
const requests = answersFor('requests')

/** A technician takes up what the customer has asked for last. */
export function takeUpTicket(customer: Customer): void {
  const ticket = ticketsOf(customer).requests.find(({ state }) => state === 1)
  if (ticket) ticket.state = 2
}

/** The staff begins to write about the customer's newest request, or goes on. */
export function writeAboutTicket(world: World, customer: Customer, text?: string): void {
  const [ticket] = ticketsOf(customer).requests
  if (ticket)
    writeToCustomer(world, customer, openTicketRoom(customer, ticket.ticketID), text ?? CHAT_GREETING)
}

export const support: Feature = {
  seed: () => ({
    getListPartnerID: { ...done, totalRow: partners.length, listPartner: partners },
    createSurveyFeedBack: done,
    getPhoneHotLineCallCenter: seedHotlines(),
  }),
  customers: {
    getListTicketFeedBackChat: requests.list,
    getListFeedBack: complaints.list,
    getDetailFeedBackChat: detail,
    getDetailFeedBack: detail,
    createFeedBackChatRequest: requests.create,
    createFeedBackRequest: complaints.create,
    updateStatusFeedBackChat: requests.update,
    updateStatusFeedBack: complaints.update,
    getCategoryTopicById: ({ categoryId }: { categoryId: number }) => ({
      ...done,
      listCategoryTopicResponse: topics.filter((topic) => topic.categoryId === categoryId),
    }),
    getSubscriberCallcenter: ({ inputRequest }: { inputRequest: { device?: string } }, { customer }) => {
      if (!inputRequest.device) throw new Refusal('device.required')
      const { isClosed, ...subscriber } = subscriberOf(customer)
      return { ...done, subscriberCallcenter: isClosed ? null : subscriber }
    },
    callcenterCancelEvent: (_: object, { customer }) => {
      decline(customer)
      return { error: false, toastMessage: '' }
    },
  },
}
