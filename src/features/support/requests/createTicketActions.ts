/** What can be done with tickets. Two services keep them, whose operations have different names. */

import type { Room } from '@/features/database/records'
import { toAttachment, uploadOnce } from '@/features/request/attachments'
import { type Call, isEmptyAnswer, networkTextOr, ownText, request } from '@/features/request/call'
import { joinPages, nextPage } from '@/features/request/pages'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_TIMEOUT,
  setCustomError,
} from '@/network/errors'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import {
  type ChatClient,
  followConversation,
  sendMediasMessage,
  stopFollowing,
  upload_image,
} from '../conversation'
import { creation, detail, list, partners, questions, rating } from '../state/suggesstionReducer'
import type {
  NewTicket,
  Ticket,
  TicketDetail,
  TicketPartner,
  TicketRating,
  TicketSection,
  TicketTopic,
} from '../state/tickets'
import { findLanded } from '../ticketRules'

const PAGE_SIZE = 15
const GONE = 'Phiếu không tồn tại hoặc đã bị xoá'

export type Answer<Fields = object> =
  (Partial<Fields> & { isError?: boolean | null; message?: string | null }) | null | undefined

/** What both services want to know of a new ticket. */
type NewTicketFacts = {
  customerName: string
  contentFeedBack: string
  customerFeedBack: string
  listURLImage: ReturnType<typeof toAttachment>[]
}

type Service<Created> = {
  /** The operation that loads the list. */
  name: string
  loadPage: (page: {
    pageIndex: number
    pageSize: number
  }) => Promise<Answer<{ listTicketFeedBack: Ticket[] | null }>>
  loadDetail: (ticketID: number) => Promise<Answer<{ detailTicketFeedBack: TicketDetail | null }>>
  create: (facts: NewTicketFacts, content: NewTicket['_data']) => Promise<Answer<Created>>
  rate: (rating: object) => Promise<Answer>
  remove: (ticketIDs: readonly number[]) => Promise<Answer>
  loadTopics: () => Promise<(TicketTopic | TicketPartner)[] | null | undefined>
  /** What the customer reads when a ticket could not be opened. */
  textOfCreation?: (failure: CustomError) => string
  colorOfTicket?: () => string
}

/** Throws when the answer is missing, or reports a failure. */
function accept<Fields>(answer: Answer<Fields>) {
  if (!answer || answer.isError) throw setCustomError()
  return answer
}

/** For changes: only a plain "no error" says that something was done. Otherwise `landed` finds out, where there is one. */
function acceptChange<Fields>(answer: Answer<Fields>) {
  const accepted = accept(answer)
  if (accepted.isError !== false) throw setCustomError()
  return accepted
}

const name = () => getInfoUser().fullName

async function loadPage(service: Service<unknown>, pageIndex = 1, pageSize = PAGE_SIZE): Promise<Ticket[]> {
  const answer = await service.loadPage({ pageIndex, pageSize })
  if (answer?.isError)
    throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, `${service.name}.error`, answer.message ?? '')
  const tickets = accept(answer).listTicketFeedBack
  // Only an empty list says that there are no tickets. From the nulls of a silent service all would seem deleted.
  if (!tickets && isEmptyAnswer(answer)) throw setCustomError()
  return tickets ?? []
}

/** Loads the list, and deletes tickets of it. */
function listActions(service: Service<unknown>) {
  /**
   * Without flags it loads the list from its beginning. A refresh leaves the rows in sight meanwhile, also when it
   * fails.
   */
  const GetDataSuggestion =
    (isLoadMore = false, isRefresh = false): Call<Ticket[]> =>
    (dispatch, getState) => {
      const held = () => getState().suggesstionReducer.dataSuggestion
      const isNextPage = isLoadMore && !isRefresh
      return dispatch(
        request({
          slot: 'tickets',
          newestWins: true,
          // A next page waits for a load of this list that is running, as it begins where that ends.
          isBusy: () => isNextPage,
          send: () => loadPage(service, isLoadMore ? nextPage(held(), PAGE_SIZE) : 1),
          events: {
            start: () => (isLoadMore || isRefresh ? [] : list.start()),
            succeed: (rows) =>
              list.succeed(
                isNextPage ? joinPages(held(), rows, ({ ticketID }) => ticketID) : rows,
                rows[0]?.totalRow ?? 0,
              ),
            fail: (failure) => (held().length > 0 ? [] : list.fail(failure)),
          },
        }),
      )
    }

  /** Deletes tickets, and tells the customer when that has failed. */
  const deleteSuggestion =
    (ticketIDs: readonly number[]): Call<Answer> =>
    async (dispatch, getState) => {
      const { gender, fullName } = getInfoUser()
      const count = getState().suggesstionReducer.dataSuggestion.length
      const outcome = await withLoader(
        dispatch(
          request({
            slot: `${service.name} deletion`,
            key: String(ticketIDs),
            send: async () => acceptChange(await service.remove(ticketIDs)),
            landed: async () => {
              const left = await loadPage(service, 1, Math.max(count, PAGE_SIZE))
              return left.some(({ ticketID }) => ticketIDs.includes(ticketID)) ? undefined : {}
            },
            text: (failure) =>
              checkErrorNetwork(failure)
                ? [gender, fullName, 'vui lòng kiểm tra lại kết nối mạng và thử lại'].join(' ')
                : TXT_ERROR_SYSTEM(gender),
          }),
        ),
        'Đang xử lí yêu cầu',
      )
      if (outcome.error) tell({ message: outcome.error.errorReason, confirmText: 'Đóng' })
      return outcome
    }

  return { GetDataSuggestion, deleteSuggestion }
}

/** Opens new tickets. */
function creationActions<Created>(service: Service<Created>) {
  /** Opens a new ticket. With `isResend` it sends the one that has failed before. */
  const sentCommentSuggestion =
    (newTicket: NewTicket, isResend = false): Call<Answer<Created>> =>
    async (dispatch, getState) => {
      const { stateSentRequest, dataSuggestion } = getState().suggesstionReducer
      const ticket = isResend ? stateSentRequest.infoRequest : newTicket
      const text = service.textOfCreation ?? networkTextOr()
      // The files go first, in a request of their own: if they don't arrive, no ticket can have been opened.
      const upload = await dispatch(
        request({
          send: async () => {
            if (!ticket._data) throw setCustomError()
            return { content: ticket._data, links: await uploadOnce(ticket._data.medias) }
          },
          text,
          events: { start: () => creation.start(ticket), fail: creation.fail },
        }),
      )
      if (!upload.data) return { error: upload.error }

      const { content, links } = upload.data
      const attempt = { content: content.content, known: dataSuggestion.map(({ ticketID }) => ticketID) }
      const facts = {
        customerName: name() ?? 'Không xác thực',
        contentFeedBack: content.content,
        customerFeedBack: content.content,
        listURLImage: links.map(toAttachment),
      }
      return dispatch(
        request<Answer<Created>>({
          slot: `${service.name} creation`,
          key: JSON.stringify([content.content, content.topicId, content.partnerID]),
          send: async () => acceptChange(await service.create(facts, content)),
          landed: async () => findLanded(await loadPage(service), attempt) && ({} as Answer<Created>),
          text,
          events: { succeed: creation.succeed, fail: creation.fail },
        }),
      )
    }

  /** What a new ticket can be filed under; nothing when that can't be loaded. */
  const getListPartnerID = () =>
    request({
      newestWins: true,
      send: service.loadTopics,
      events: {
        start: partners.start,
        succeed: (topics) => partners.stop(topics ?? []),
        fail: () => partners.stop([]),
      },
    })

  return { sentCommentSuggestion, getListPartnerID }
}

/** One ticket: what was said about it, and how satisfied the customer is. */
function detailActions(service: Service<unknown>) {
  const getDetailTicket = (): Call<TicketSection[]> => (dispatch, getState) => {
    const idOf = (state = getState()) => state.suggesstionReducer.dataDetailSuggestion.itemDetail.ticketID
    return dispatch(
      request({
        newestWins: true,
        key: idOf,
        send: async () => {
          const answer = await service.loadDetail(Number(idOf()))
          if (!answer) throw setCustomError()
          const { detailTicketFeedBack: ticket, isError, message } = answer
          if (!ticket) throw setCustomError(undefined, '', GONE)
          if (isError) throw setCustomError(undefined, '', message ?? '')
          const { avatar } = getState().userReducer.userInfo
          const entry = {
            ...ticket,
            fullName: name() ?? '',
            avatar: avatar ?? '',
            color: service.colorOfTicket?.() ?? null,
          }
          return [{ title: new Date().toISOString(), data: [entry] }]
        },
        text: (failure) => (failure.code === STATUS_CODE_SUCCESS_WITH_ERROR ? GONE : ownText(failure)),
        events: { start: detail.start, succeed: detail.store, fail: detail.fail },
      }),
    )
  }

  /** Opens the selected ticket, with what was said about it when there is a conversation. */
  const query =
    (
      onData: (sections: TicketSection[]) => void = () => {},
      client?: ChatClient,
      onRoom?: (room?: Room) => void,
    ): AppThunk<Promise<void>> =>
    async (dispatch) => {
      stopFollowing()
      const { data: sections, error } = await dispatch(getDetailTicket())
      if (error) onData([])
      if (!sections) return
      // The ticket is shown at once, and the conversation follows.
      onData(sections)
      dispatch(detail.succeed(sections))
      const [ticket] = sections[0].data
      if ('channelID' in ticket && ticket.channelID)
        dispatch(followConversation(sections, onData, client, onRoom))
    }

  const resetQuestion = () => questions.succeed([])

  const sentRatingSuggestion =
    (given: TicketRating, isResend = false): AppThunk =>
    (dispatch, getState) => {
      const { dataDetailSuggestion, stateSetRating } = getState().suggesstionReducer
      const answers = isResend ? stateSetRating.infoRequest : given
      const { textReason: contentFeedBack, ...answered } = answers
      const { ticketID } = dataDetailSuggestion.itemDetail
      const sending = dispatch(
        request({
          send: async () =>
            acceptChange(
              await service.rate({ customerName: name(), ticketID, ...answered, contentFeedBack }),
            ),
          text: ({ code, errorReason }) =>
            code === STATUS_CODE_TIMEOUT ? errorReason : TXT_ERROR_SYSTEM(getInfoUser().gender),
          events: {
            start: () => rating.start(answers),
            succeed: () => [rating.succeed(), resetQuestion()],
            fail: rating.fail,
          },
        }),
      )
      void withLoader(sending, 'Đang gửi yêu cầu')
    }

  return { getDetailTicket, query, resetQuestion, sentRatingSuggestion }
}

export const createTicketActions = <Created>(service: Service<Created>) => ({
  setStateFetching: list.start,
  resetDataSuggestions: list.reset,
  selectTicketSuggestion: detail.select,
  resetSelectTicket: detail.reset,
  resetRating: rating.reset,
  sendMediasMessage,
  upload_image,
  ...listActions(service),
  ...creationActions(service),
  ...detailActions(service),
})
