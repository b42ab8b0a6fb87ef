/**
 * The calls of the features, one row each. A row gives the action types, the thunk and the reducer of its slot:
 *
 *   export const getUserRanking = createRequest({
 *     slot: 'challengeCampaignReducer.getUserRankingData',
 *     types: {
 *       reset: 'RESET_GET_USER_RANKING',
 *       start: 'START_GET_USER_RANKING',
 *       success: 'SUCCESS_GET_USER_RANKING',
 *       error: 'ERROR_GET_USER_RANKING',
 *     },
 *     query: 'getUserRankingParticipantApp',
 *     variables: (campaignId: number) => ({ campaignId }),
 *     read: recordAt<UserRanking>('getUserRankingParticipantApp.careResponseData.campaignUserRanking'),
 *   })
 *
 *   export const challengeCampaignReducer = combineReducers({ getUserRankingData: getUserRanking.reducer })
 *
 *   dispatch(getUserRanking.run(12))
 *
 * A call with rules of its own (several requests, a dialog, a stored item) is written out as a thunk instead.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import { getInfoUser } from '@/foundation/utils/customer'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from './errors'
import { hasReadableText, TXT_ERROR_SYSTEM } from './errorTexts'
import { mutations, queries } from './graphql'
import { type GraphqlContext, graphqlBase } from './graphqlBase'
import { currentSession } from './session'

/** The names under which a slot keeps the state of its call. Slices with other names give their own table. */
export const REQUEST_SLOT = {
  data: 'data',
  fetching: 'fetching',
  success: 'success',
  error: 'error',
  errorReason: 'errorReason',
  errorCode: 'errorCode',
} as const

/** The names of the older slices, which keep no code. */
export const OLDER_SLOT = {
  data: 'data',
  fetching: 'isFetching',
  success: 'isSuccess',
  error: 'isError',
  errorReason: 'msgError',
} as const

type SlotValues<Data> = {
  data: Data
  fetching: boolean
  success: boolean
  error: boolean
  errorReason: string
  errorCode: number
}
type SlotNames = Readonly<Record<Exclude<keyof SlotValues<unknown>, 'errorCode'>, string>> & {
  readonly errorCode?: string
}

export type RequestSlot<Data, Names extends SlotNames = typeof REQUEST_SLOT> = {
  [Value in keyof SlotValues<Data> & keyof Names as Names[Value] & string]: SlotValues<Data>[Value]
}

/** Newer slices end a call with one of two types, older ones with a `stop` that carries `isSuccess`. */
type ActionTypes =
  | { reset?: string; start: string; success: string; error: string; stop?: undefined }
  | { reset?: string; start: string; stop: string; success?: undefined; error?: undefined }

type Answer = Record<string, unknown>

type Row<Types, Args extends unknown[], Data, Rest, Names> = GraphqlContext & {
  /** Where the store keeps the call: the key of the reducer and the key of the slot in it. */
  slot: `${string}.${string}`
  /** Exactly as the rest of the app knows them. */
  types: Types
  /** The arguments of the thunk become the variables of the operation. */
  variables?: (...args: Args) => object
  /** Takes the data out of the answer, or throws a `CustomError`. */
  read: (answer: Answer) => Data
  /** The text for the customer. */
  errorText?: (failure: CustomError) => string
  /** `data` before the first answer; null when it isn't given. */
  rest?: Rest
  names?: Names
  /** While a call runs, another one does nothing. Without it the newer call wins. */
  isSingle?: boolean
  /** For lists that grow: which calls ask for a further page, and how it joins what is there. */
  pages?: { isMore: (...args: Args) => boolean; join: (held: Data | Rest, page: Data) => Data }
} & (
    | { query: keyof typeof queries; mutation?: undefined }
    | { mutation: keyof typeof mutations; query?: undefined }
  )

/** Nothing when the call was not made or nobody waits for it any more. A thunk never rejects. */
export type Outcome<Data> =
  { data: Data; error?: undefined } | { data?: undefined; error: CustomError } | undefined

type Dispatch = (action: UnknownAction) => unknown

/** The newest call of each slot. */
const newestCalls = new Map<string, symbol>()

export function createRequest<
  const Types extends ActionTypes,
  Data,
  Args extends unknown[] = [],
  Rest = null,
  const Names extends SlotNames = typeof REQUEST_SLOT,
>(row: Row<Types, Args, Data, Rest, Names>) {
  type Slot = RequestSlot<Data | Rest, Names>
  const types: ActionTypes = row.types
  const names: SlotNames = row.names ?? REQUEST_SLOT
  const { uri, timeout, device_id, errorText = readableText } = row

  /** Puts values under the names that this slot has for them. */
  function named(values: Partial<SlotValues<Data | Rest>>): Slot {
    const entries = Object.entries(values).map(([value, it]) => [names[value as keyof SlotNames], it])
    return Object.fromEntries(entries.filter(([name]) => name !== undefined))
  }

  const noError = { error: false, errorReason: '', errorCode: -1 }
  const initial = named({ data: row.rest ?? (null as Rest), fetching: false, success: false, ...noError })

  function reducer(slot: Slot = initial, action: UnknownAction): Slot {
    const { type, data, isSuccess, error } = action as UnknownAction & { data?: Data; error?: CustomError }
    if (type === types.reset) return { ...slot, ...initial }
    if (type === types.start) return { ...slot, ...named({ fetching: true, success: false, ...noError }) }
    if (type === types.success || (type === types.stop && isSuccess)) {
      return { ...slot, ...named({ data, fetching: false, success: true, ...noError }) }
    }
    if (type === types.error || type === types.stop) {
      const { errorReason = '', code: errorCode = -1 } = error ?? {}
      return { ...slot, ...named({ fetching: false, success: false, error: true, errorReason, errorCode }) }
    }
    return slot
  }

  function slotIn(state: unknown): Record<string, unknown> | undefined {
    const [reducerKey, slotKey] = row.slot.split('.')
    return (state as Record<string, Record<string, Record<string, unknown>>>)?.[reducerKey]?.[slotKey]
  }

  async function call(args: Args): Promise<NonNullable<Outcome<Data>>> {
    const variables = row.variables?.(...args)
    const context = { ...(uri && { uri }), ...(timeout && { timeout }), ...(device_id && { device_id }) }
    try {
      const answer = row.mutation
        ? await graphqlBase('mutation', mutations[row.mutation], variables, context)
        : await graphqlBase('query', queries[row.query as keyof typeof queries], variables, context)
      return { data: row.read(answer) }
    } catch (failure) {
      const { code, error, errorReason } = failure as Partial<CustomError>
      const known = setCustomError(code, error, errorReason)
      return { error: { ...known, errorReason: errorText(known) } }
    }
  }

  const run =
    (...args: Args) =>
    async (dispatch: Dispatch, getState: () => unknown): Promise<Outcome<Data>> => {
      const isFetching = () => slotIn(getState())?.[names.fetching]
      if (row.isSingle && isFetching()) return undefined

      const isMore = row.pages?.isMore(...args) ?? false
      const thisCall = Symbol(row.slot)
      const session = currentSession()
      newestCalls.set(row.slot, thisCall)
      if (types.reset && !isMore) dispatch({ type: types.reset })
      dispatch({ type: types.start, isLoadMore: isMore })

      const outcome = await call(args)

      // The customer has signed out, a newer call has begun, or the screen has reset the slot and left.
      const isAwaited =
        session === currentSession() && newestCalls.get(row.slot) === thisCall && isFetching() !== false
      if (!isAwaited) return undefined

      if (outcome.error) {
        dispatch({ type: types.error ?? types.stop, isSuccess: false, error: outcome.error })
        return outcome
      }
      const held = slotIn(getState())?.[names.data] as Data | Rest
      const data = isMore && row.pages ? row.pages.join(held, outcome.data) : outcome.data
      dispatch({ type: types.success ?? types.stop, isSuccess: true, data })
      return { data }
    }

  return {
    /** The action types as a table whose values equal its keys, for the table that the feature exports. */
    types: Object.fromEntries(Object.values(types).map((type) => [type, type])) as {
      [Type in Types[keyof Types] & string]: Type
    },
    reset: () => ({ type: types.reset as string }),
    run,
    reducer,
  }
}

/** Keeps the texts that were written for customers, and has a general one for the rest. */
function readableText(failure: CustomError): string {
  return hasReadableText(failure) ? failure.errorReason : TXT_ERROR_SYSTEM(getInfoUser().gender)
}

type RecordOptions = {
  /** Field of the envelope with the server's text for the customer. */
  message?: string
  /** The text when the server gives none. */
  text?: string
  /** A short key of the failure, for logs. */
  error?: string
}

/**
 * Reads the record at a path like "getBill.careResponseData.bill". What lies around it is the envelope: it tells
 * of a failure with `isError` (or `error`), as does a missing record.
 */
export function recordAt<Data>(path: string, options: RecordOptions = {}): (answer: Answer) => Data {
  const { message = 'message', text = 'Vì một vài sự cố, vui lòng thử lại', error = '' } = options
  const steps = path.split('.')
  const field = steps.pop() as string

  return (answer) => {
    let envelope: Answer | null | undefined = answer
    for (const step of steps) envelope = envelope?.[step] as Answer | null | undefined
    const record = envelope?.[field]
    const isFailure = envelope?.isError === true || envelope?.error === true
    if (isFailure || record === undefined || record === null) {
      throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, error, String(envelope?.[message] || text))
    }
    return record as Data
  }
}
