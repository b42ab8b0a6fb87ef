/** The customer's tickets, the one that is open, and the one that is being written. */
import { change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'
import { names } from '@/foundation/constants/names'
import type { CustomError } from '@/network/errors'
import type {
  NewTicket,
  Ticket,
  TicketEntry,
  TicketPartner,
  TicketRating,
  TicketSection,
  TicketTopic,
} from './tickets'

const idle = { fetching: false, success: false, error: false }

type OpenTicket = typeof idle & {
  itemDetail: Partial<Ticket>
  /** The ticket alone. */
  dataDetail: TicketSection[]
  description: string
  errorCode?: number
  /** The ticket and what was said about it. */
  suggestions?: TicketSection[]
}
const openTicket: OpenTicket = {
  itemDetail: {},
  dataDetail: [],
  ...idle,
  description: '',
  errorCode: -1,
  suggestions: [],
}

const ratingQuestions = {
  ...idle,
  description: '',
  data: [] as unknown[],
  totalRow: undefined as number | undefined,
}
const ratingState = {
  dataSuggesionRating: ratingQuestions,
  ...idle,
  description: '',
  infoRequest: {} as TicketRating,
}

export const suggestionState = {
  chatSuggesstion: [] as unknown[],
  fetchingData: false,
  successGetSuggestion: false,
  dataSuggestion: [] as Ticket[],
  errorSuggestion: false,
  descriptionError: '',
  errorCode: -1,
  dataDetailSuggestion: openTicket,
  totalRow: 0,
  stateSentRequest: {
    ...idle,
    description: {} as { code?: number; errorReason?: string },
    /** Stays after a failure, so that it can be sent again. */
    infoRequest: {} as Partial<NewTicket>,
  },
  stateSetRating: ratingState,
  listPartnerIDData: { ...idle, listPartner: [] as (TicketTopic | TicketPartner)[] },
  emptyFlag: null,
}

export const slotOfTickets = (state: typeof suggestionState): RequestSlot<Ticket[]> => ({
  data: state.dataSuggestion,
  fetching: state.fetchingData,
  success: state.successGetSuggestion,
  error: state.errorSuggestion,
  errorReason: state.descriptionError,
  errorCode: state.errorCode,
})

export const slotOfTicket = (ticket: OpenTicket): RequestSlot<TicketEntry[]> => ({
  data: (ticket.suggestions ?? []).flatMap(({ data }) => data),
  fetching: ticket.fetching,
  success: ticket.success,
  error: ticket.error,
  errorReason: ticket.description,
  errorCode: ticket.errorCode ?? -1,
})

const textOf = ({ errorReason, code }: CustomError) => ({ error: errorReason, errorCode: code })

export const list = {
  reset: event('RESET_STATE_SUGGESSTION'),
  start: event('START_FETCHING_SUGGESTION'),
  succeed: event('SUCCESS_SUGGESTION', (data: Ticket[], totalRow: number) => ({ data, totalRow })),
  fail: event('ERROR_SUGGESTION', textOf),
}
export const creation = {
  start: event('FETCHING_REQUEST_SUGGESTION', (data: Partial<NewTicket>) => ({ data })),
  succeed: event('SUCCESS_REQUEST_SUGGESTION', () => ({ data: {} })),
  fail: event('ERROR_REQUEST_SUGGESTION', ({ code, errorReason }: CustomError) => ({
    error: { code, errorReason },
    errorCode: code,
  })),
}
export const detail = {
  select: event('SELECT_TICKET_SUGGESTION', (data: Partial<Ticket>) => ({ data })),
  reset: event('RESET_TICKET_SUGGESTION'),
  start: event('FETCHING_DETAIL_SUGGESTION'),
  store: event('DATA_DETAIL_SUGGESTION', (data: TicketSection[]) => ({ data })),
  succeed: event('SUCCESS_DETAIL_SUGGESTION', (data: TicketSection[]) => ({ data })),
  fail: event('ERROR_DETAIL_SUGGESTION', textOf),
}
export const questions = {
  start: event('FETCHING_SUGGESTION_RATING'),
  succeed: event('SUCCESS_SUGGESTION_RATING', (data: unknown[], totalRow?: number) => ({ data, totalRow })),
  fail: event('ERROR_SUGGESTION_RATING', (error: string) => ({ error })),
}
export const rating = {
  start: event('FETCHING_RATING_SUGGESTION', (data: TicketRating) => ({ data })),
  succeed: event('SUCCESS_SENT_RATING_SUGGESTION'),
  fail: event('ERROR_RATING_SUGGESTION', textOf),
  reset: event('RESET_RATING_SUGGESTION'),
}
export const partners = {
  start: event('START_GET_LIST_PARTNER_ID'),
  stop: event('STOP_GET_LIST_PARTNER_ID', (listPartner: (TicketTopic | TicketPartner)[]) => ({
    listPartner,
  })),
}

export const actionSuggesstion = {
  ...typesOf(list, creation, detail, questions, rating, partners),
  // Feature modules may use these names. The app does nothing with them.
  ...names(
    'SENT_DATA_CHAT',
    'RESET_SUGGESTION',
    'REFRESH_SUGGESTION',
    'LOADMORE_SUGGESTION',
    'FETCHING_DELETE_SUGGESTION',
    'SUCCESS_DELETE_SUGGESTION',
    'ERROR_DELETE_SUGGESTION',
    'RESET_DELETE_SUGGESTION',
  ),
}

const started = { ...idle, fetching: true }
const succeeded = { ...idle, success: true }
const failed = { ...idle, error: true }

export const suggesstionReducer = sliceReducer(suggestionState, (on) => {
  on(list.reset, (state) => change(state, suggestionState))
  on(list.start, (state) => change(state, { ...suggestionState, fetchingData: true }))
  on(list.succeed, (state, { data, totalRow }) =>
    change(state, {
      fetchingData: false,
      successGetSuggestion: true,
      dataSuggestion: data,
      totalRow,
      errorSuggestion: false,
      descriptionError: '',
    }),
  )
  on(list.fail, (state, { error, errorCode }) =>
    change(state, {
      fetchingData: false,
      successGetSuggestion: false,
      dataSuggestion: [],
      errorSuggestion: true,
      descriptionError: error,
      errorCode,
    }),
  )

  on(creation.start, (state, { data }) =>
    change(state, { stateSentRequest: { ...started, description: {}, infoRequest: data } }),
  )
  on(creation.succeed, (state) =>
    change(state, { stateSentRequest: { ...succeeded, description: {}, infoRequest: {} } }),
  )
  on(creation.fail, (state, { error }) => change(state.stateSentRequest, { ...failed, description: error }))

  on(detail.select, (state, { data }) => {
    state.dataDetailSuggestion = { itemDetail: data, dataDetail: [], ...started, description: '' }
  })
  on(detail.reset, (state) => {
    const { errorCode: _none, ...closed } = openTicket
    change(state, { dataDetailSuggestion: closed, stateSetRating: ratingState })
  })
  on(detail.start, (state) => {
    const { itemDetail } = state.dataDetailSuggestion
    change(state, {
      dataDetailSuggestion: { ...openTicket, ...started, itemDetail },
      stateSetRating: ratingState,
    })
  })
  on(detail.store, (state, { data }) => change(state.dataDetailSuggestion, { dataDetail: data }))
  on(detail.succeed, (state, { data }) =>
    change(state.dataDetailSuggestion, { ...succeeded, description: '', suggestions: data }),
  )
  on(detail.fail, (state, { error, errorCode }) =>
    change(state.dataDetailSuggestion, {
      dataDetail: [],
      ...failed,
      description: error,
      errorCode,
      suggestions: [],
    }),
  )

  on(questions.start, ({ stateSetRating }) =>
    change(stateSetRating, { dataSuggesionRating: { ...ratingQuestions, ...started } }),
  )
  on(questions.succeed, ({ stateSetRating }, { data, totalRow }) =>
    change(stateSetRating, { dataSuggesionRating: { ...ratingQuestions, ...succeeded, data, totalRow } }),
  )
  on(questions.fail, ({ stateSetRating }, { error }) =>
    change(stateSetRating, { dataSuggesionRating: { ...ratingQuestions, ...failed, description: error } }),
  )
  on(rating.start, ({ stateSetRating }, { data }) =>
    change(stateSetRating, { ...started, description: '', infoRequest: data }),
  )
  on(rating.succeed, ({ stateSetRating }) => change(stateSetRating, { ...succeeded, description: '' }))
  on(rating.fail, ({ stateSetRating }, { error }) =>
    change(stateSetRating, { ...failed, description: error }),
  )
  on(rating.reset, (state) => change(state, { stateSetRating: ratingState }))

  on(partners.start, ({ listPartnerIDData }) => change(listPartnerIDData, { fetching: true }))
  on(partners.stop, ({ listPartnerIDData }, { listPartner }) =>
    change(listPartnerIDData, { fetching: false, listPartner }),
  )
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { suggestionState as _state }
