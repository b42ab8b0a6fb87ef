import { done, type PageRequest, pageOf } from '../answers'
import { decline, subscriberOf } from '../calls/callCentre'
import { type CustomerCall, type Feature, Refusal } from '../feature'
import { memory } from '../memory'
import { partners, seedHotlines, seedTickets, type Ticket, ticketStates, topics } from '../seed/support'
import type { Customer } from '../world'

const ticketsOf = memory((customer: Customer): Ticket[] => seedTickets(customer))

const showTicket = (ticket: Ticket, totalRow = 1) => ({
  ticketID: ticket.ticketID,
  channelID: null,
  contentFeedBack: ticket.text,
  customerFeedBack: '',
  createDate: ticket.createdAt,
  statusID: ticket.state,
  statusName: ticketStates[ticket.state],
  updateDuseNote: ticket.answer,
  updateDate: ticket.createdAt,
  topicID: ticket.topicID,
  genCompanyID: ticket.genCompanyID,
  isCallBack: false,
  thumnailBranch: partners.find(({ partnerID }) => partnerID === ticket.genCompanyID)?.thumnailBranch,
  listURLFeedBack: ticket.images.map((image) => ({ image })),
  resultSurvey: null,
  totalRow,
})

const list = ({ inputRequest }: { inputRequest: PageRequest }, { customer }: CustomerCall) => {
  const tickets = ticketsOf(customer)
  const shown = pageOf(tickets, inputRequest).map((ticket) => showTicket(ticket, tickets.length))
  return { ...done, listTicketFeedBack: shown }
}

const detail = ({ ticketID }: { ticketID: number }, { customer }: CustomerCall) => {
  const ticket = ticketsOf(customer).find((entry) => entry.ticketID === Number(ticketID))
  return { ...done, detailTicketFeedBack: ticket && showTicket(ticket) }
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

const create = ({ inputRequest }: { inputRequest: TicketInput }, { world, customer }: CustomerCall) => {
  const tickets = ticketsOf(customer)
  if (!inputRequest.ticketID)
    tickets.unshift({
      ticketID: Math.max(6000, ...tickets.map((ticket) => ticket.ticketID)) + 1,
      text: inputRequest.contentFeedBack || inputRequest.customerFeedBack || '',
      answer: '',
      createdAt: world.now(),
      state: 1,
      topicID: inputRequest.topicID ?? 1,
      genCompanyID: inputRequest.genCompanyID ?? 8,
      images: inputRequest.listURLImage?.map(({ image }) => image) ?? [],
    })
  return { ...done, createTicketFeedBack: { message: 'Đã tiếp nhận', data: null, callBackTime: null } }
}

/** Only a ticket that nobody has taken up yet can go. */
const remove = ({ ticketID }: { ticketID: number[] }, { customer }: CustomerCall) => {
  const tickets = ticketsOf(customer)
  const gone = tickets.filter((ticket) => ticketID.includes(ticket.ticketID))
  if (gone.some(({ state }) => state !== 1))
    return { isError: true, message: 'Phiếu đang được xử lý, không thể xoá.' }
  tickets.splice(0, tickets.length, ...tickets.filter((ticket) => !gone.includes(ticket)))
  return done
}

export const support: Feature = {
  seed: () => ({
    getListPartnerID: { ...done, totalRow: partners.length, listPartner: partners },
    getCategoryTopicById: { ...done, listCategoryTopicResponse: topics },
    createSurveyFeedBack: done,
    getPhoneHotLineCallCenter: seedHotlines(),
  }),
  customers: {
    getListTicketFeedBackChat: list,
    getListFeedBack: list,
    getDetailFeedBackChat: detail,
    getDetailFeedBack: detail,
    createFeedBackChatRequest: create,
    createFeedBackRequest: create,
    updateStatusFeedBackChat: remove,
    updateStatusFeedBack: remove,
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
