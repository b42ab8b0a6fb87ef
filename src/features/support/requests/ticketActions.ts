/** Complaints and suggestions, filed under one of the group's chains. */
import { ask } from '@/features/request/call'
import { TIME_OUT_MUTATION } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import type { Ticket, TicketDetail, TicketPartner } from '../state/tickets'
import { type Answer, createTicketActions } from './createTicketActions'

export const ticketActions = createTicketActions({
  name: 'getListFeedBack',
  loadPage: (inputRequest) =>
    ask({
      document: queries.get_lstSuggestion,
      variables: { inputRequest },
      read: (answer: Answer<{ listTicketFeedBack: Ticket[] | null }>) => answer,
    }),
  loadDetail: (ticketID) =>
    ask({
      document: queries.detailTicketSuggestion,
      variables: { ticketID },
      read: (answer: Answer<{ detailTicketFeedBack: TicketDetail | null }>) => answer,
      timeout: TIME_OUT_MUTATION,
    }),
  create: (facts, { partnerID: genCompanyID, isCallBack }) =>
    ask({
      document: mutations.requestSuggestion,
      variables: { inputRequest: { ...facts, genCompanyID, isCallBack: isCallBack ?? false } },
      read: (answer: Answer) => answer,
    }),
  rate: (inputRequest) =>
    ask({
      document: mutations.sentFeedbackComplaint,
      variables: { inputRequest },
      read: (answer: Answer) => answer,
    }),
  remove: (ticketID) =>
    ask({
      document: mutations.deleteSugesstion,
      variables: { ticketID },
      read: (answer: Answer) => answer,
    }),
  loadTopics: () =>
    ask({
      document: queries.getListPartnerID,
      read: (answer: Answer<{ listPartner: TicketPartner[] | null }>) => answer?.listPartner,
    }),
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionSuggesstion } from '../state/suggesstionReducer'

/** Reasons of a bad rating, by their ids in the test and the live services. */
export const ENUM_RES_DEV = { FAILED: 1047, OTHER_REASON: 1053 } as const
export const ENUM_RES_PRO = { FAILED: 1285, OTHER_REASON: 1291 } as const
