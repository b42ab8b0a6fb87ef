/** Requests for technical help, filed under a product group. */
import { uploadOnce } from '@/features/request/attachments'
import { ask, networkTextOr } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { type CustomError, STATUS_CODE_FAILED_UPLOAD } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import type { NewTicket, Ticket, TicketDetail, TicketTopic } from '../state/tickets'
import { type Answer, createTicketActions } from './createTicketActions'

/** The product groups of this category are those of tickets. */
const TICKETS = 11

type Created = { createTicketFeedBack: { message?: string | null } | null }

const textOfCreation = (failure: CustomError) => {
  const isUpload = failure.code === STATUS_CODE_FAILED_UPLOAD && failure.error === 'Lỗi Upload hình'
  return networkTextOr(isUpload ? 'Lỗi Upload hình ảnh/video' : undefined)(failure)
}

export const ticketChatActions = createTicketActions({
  name: 'getListTicketFeedBackChat',
  loadPage: (inputRequest) =>
    ask({
      document: queries.getListTicketFeedBackChat,
      variables: { inputRequest },
      read: (answer: Answer<{ listTicketFeedBack: Ticket[] | null }>) => answer,
    }),
  loadDetail: (ticketID) =>
    ask({
      document: queries.getDetailFeedBackChat,
      variables: { ticketID },
      read: (answer: Answer<{ detailTicketFeedBack: TicketDetail | null }>) => answer,
    }),
  create: (facts, { topicId: topicID, gender }) =>
    ask({
      document: mutations.createFeedBackChatRequest,
      variables: { inputRequest: { ...facts, topicID, gender } },
      read: (answer: Answer<Created>) => answer,
    }),
  rate: (inputRequest) =>
    ask({
      document: mutations.createFeedBackChatRequest,
      variables: { inputRequest },
      read: (answer: Answer) => answer,
    }),
  remove: (ticketID) =>
    ask({
      document: mutations.updateStatusFeedBackChat,
      // Without a `statusID` the operation deletes the tickets.
      variables: { ticketID, statusID: undefined },
      read: (answer: Answer) => answer,
    }),
  loadTopics: () =>
    ask({
      document: queries.getCategoryTopicById,
      variables: { categoryId: TICKETS },
      read: (answer: Answer<{ listCategoryTopicResponse: TicketTopic[] | null }>) =>
        // Nobody can choose one without a name.
        answer?.listCategoryTopicResponse?.filter(({ topicName }) => topicName),
    }),
  textOfCreation,
  colorOfTicket: () => `hsl(${Math.floor(Math.random() * 360)}, 70%, 60%)`,
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Uploads the files ahead of the request, which then doesn't wait for them. */
export const sentVideoRecord =
  ({ _data }: NewTicket): AppThunk<Promise<void>> =>
  async () => {
    await uploadOnce(_data.medias).catch(() => {})
  }
