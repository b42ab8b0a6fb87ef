/**
 * How the app asks its servers for something. A GraphQL call is a row: what is sent, where the data lies in the
 * answer, and what the store is told.
 *
 *   export const getRewardProgramLimit = (inputRequest: LimitRequest) =>
 *     call({
 *       document: queries.getRewardProgramLimit,
 *       variables: { inputRequest },
 *       at: 'listRewardProgramLimitResponse',
 *       events: limits,
 *     })
 *
 * Token grants, uploads and chains of several requests bring their own `send`, and get the same care:
 *
 *   export const reportDamage = (photos: Photo[], description: string) =>
 *     request({
 *       send: async (checkAwaited) => {
 *         const { images } = await _UploadFile(photos)
 *         checkAwaited()
 *         return ask({ document: mutations.reportDamage, variables: { images, description }, at: 'reportId' })
 *       },
 *       events: report,
 *     })
 *
 * Whoever dispatches either of them awaits how it ended:
 *
 *   const { data, error } = await dispatch(getRewardProgramLimit({ rewardProgramIds: 12 }))
 */
import type { Action } from '@reduxjs/toolkit'
import type { AppDispatch, AppThunk, RootState } from '@/features/slices'
import { LoggerWSError } from '@/foundation/logging/logger'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { isPlainRead } from '@/network/graphql'
import type { GraphqlDocument, PathIn, VariablesOf } from '@/network/graphql/documentTypes'
// biome-ignore lint/style/noRestrictedImports: features send from here
import { type GraphqlContext, graphqlBase } from '@/network/graphqlBase'
// biome-ignore lint/style/noRestrictedImports: here answers to an earlier customer are dropped
import { currentSession } from '@/network/session'
import { noted } from './answers'
import { endingOf, isEmptyAnswer, NOT_AWAITED, noteEnding } from './endings'
import { ownText, toCustomError } from './failures'
import { sendOnce } from './sendOnce'

export { endingOf, isEmptyAnswer, isOutcomeOpen, unlessRefused } from './endings'
export { networkTextOr, openTextOr, ownText } from './failures'

type Told = Action | AppThunk<unknown> | (Action | AppThunk<unknown>)[]

/** What calls and other requests have in common. */
type Request<Data> = {
  /**
   * The actions or thunks that tell the store how the request goes on. Requests whose `start` is the same action fill
   * the same slot of the store.
   */
  events?: {
    reset?: () => Action
    start?: () => Told
    succeed?: (data: Data) => Told
    fail?: (failure: CustomError) => Told
  }
  /**
   * Names the slot where `start` doesn't: two requests can start with the same action but fill different slots, or the
   * reverse.
   */
  slot?: string
  /**
   * Whether the answer is dropped when a newer request for the same slot has begun. Unless this says otherwise, answers
   * to queries are dropped. Mutations and a `send` of your own may have changed something at the server, so the store
   * hears of it in any case.
   */
  newestWins?: boolean
  /** While this is true, no second request is sent: whoever asks gets the outcome of the running one. */
  isBusy?: (state: RootState) => boolean
  /**
   * What the request is about, such as an id. `isBusy`, `keepsData` and `landed` tell requests apart by it. A function
   * reads it from the store, such as which order is open: the answer is dropped when that has changed meanwhile.
   */
  key?: string | number | boolean | null | ((state: RootState) => unknown)
  /** Leaves out `events.reset`, so that rows stay in sight while they load again. Rows of another `key` still go. */
  keepsData?: boolean
  /**
   * For requests that change something. When no answer comes, or an empty one, this looks at the server for what the
   * request has brought there, and gives it, or undefined when the request never arrived. What is found counts as the
   * answer. When the server can't be asked either, the customer reads that the outcome is open, and the next try with
   * the same `key` looks first, instead of doing it twice.
   *
   *   landed: async (dispatch) => (await settle(dispatch(getTickets())))?.find(({ text }) => text === content)
   */
  landed?: (dispatch: AppDispatch, getState: () => RootState) => Promise<Data | undefined>
  /** What the customer reads when the request has failed. */
  text?: (failure: CustomError) => string
  /** When given, a failure is also written to the remote log, under this tag and in the server's own words. */
  log?: string
}

type Envelope = { isError?: boolean | null; message?: string | null; messageDetail?: string | null }

/** With a "?" in the path, the record may be missing. */
type Missing<Path extends string> = Path extends `${string}?${string}` ? undefined : never

/** One GraphQL operation, and what is taken from its answer. */
type Question<Text extends string, Path extends string, Found, Data> = GraphqlContext & {
  document: GraphqlDocument<Text>
  /**
   * The path to the record with the data. When the record is missing, or the server reports a failure, the call fails.
   * A "?" allows a field to be missing, as in `careResponseData?.record`: then the call succeeds without data.
   */
  at?: PathIn<Text, Path, unknown extends Found ? Data : Found>
  /** Turns the record, or without `at` whatever the server answered, into the data; or throws a `CustomError`. */
  read?: (found: Found | Missing<Path>) => Data
  /** Makes the failure when the server has refused, or has left the record out. */
  refused?: (envelope: Envelope) => CustomError
} & (keyof VariablesOf<Text> extends never ? { variables?: object } : { variables: VariablesOf<Text> })

/**
 * Holds neither of the two when the answer was dropped: after a sign-out, or when something newer has taken its place.
 */
export type Outcome<Data> = { data?: Data; error?: CustomError }
export type Call<Data> = AppThunk<Promise<Outcome<Data>>>

/**
 * Gives the data, and rejects when the call has failed, as feature modules and the network layer expect it. A caller
 * that ignores the promise causes no warning of an unhandled rejection.
 */
export function settle<Data>(outcome: Promise<Outcome<Data>>): Promise<Data | undefined> {
  const settled = outcome.then(({ data, error }) => {
    if (error) throw error
    return data
  })
  settled.catch(() => {})
  return settled
}

type Running = {
  session: number
  /** Its `key`. */
  subject: unknown
  /** Calls with different documents can fill one slot, but can't share an answer. */
  document?: GraphqlDocument
  outcome?: Promise<Outcome<unknown>>
}
/** The newest request of each slot. */
const newest = new Map<string | undefined, Running>()

/** Called when a screen closes: drops the answer of a query that still runs for the slot. */
export const abandon = (slot: string): void => void newest.delete(slot)

/**
 * Sends something that is no single GraphQL call. `checkAwaited` throws when the answer is no longer wanted, as after a
 * sign-out. Call it before each further step of `send`: otherwise that step would run for the next customer.
 */
export const request =
  <Data>({
    send,
    document,
    events = {},
    newestWins = false,
    isBusy,
    key,
    keepsData,
    landed,
    text = ownText,
    log,
    ...named
  }: Request<Data> & {
    send: (checkAwaited: () => void) => Promise<Data>
    /** Given by `call`: the one operation that is sent. */
    document?: GraphqlDocument
  }): Call<Data> =>
  (dispatch, getState) => {
    const tell = noted(getState, (told: Told = []) => {
      for (const action of [told].flat()) dispatch(action as Action)
    })

    const start = events.start?.()
    const [first] = [start].flat()
    const slot = named.slot ?? (first && 'type' in first ? first.type : undefined)
    const session = currentSession()
    const subject = typeof key === 'function' ? key(getState()) : key
    const last = newest.get(slot)
    const isSame = last?.session === session && last.subject === subject
    if (isSame && last.outcome && last.document === document && isBusy?.(getState())) {
      return last.outcome as Promise<Outcome<Data>>
    }

    const running: Running = { session, subject, document }
    if (slot) newest.set(slot, running)
    function checkAwaited(): void {
      const isReplaced = newestWins && slot !== undefined && newest.get(slot) !== running
      const isAboutOther = typeof key === 'function' && key(getState()) !== subject
      if (isReplaced || isAboutOther || session !== currentSession()) throw NOT_AWAITED
    }

    async function run(): Promise<Outcome<Data>> {
      try {
        const sent = landed
          ? sendOnce(
              JSON.stringify([slot ?? document?.key, subject]),
              session,
              () => send(checkAwaited),
              () => landed(dispatch, getState),
            )
          : send(checkAwaited)
        const data = await sent.finally(checkAwaited)
        tell(events.succeed?.(data))
        return { data }
      } catch (failure) {
        const ending = endingOf(failure)
        if (ending === 'dropped') return {}
        const known = toCustomError(failure)
        if (log) LoggerWSError(log, 'error', JSON.stringify(known))
        const error = ending === 'open' ? known : { ...known, errorReason: text(known) }
        noteEnding(error, ending)
        tell(events.fail?.(error))
        return { error }
      }
    }

    if (events.reset && !(keepsData && isSame)) tell(events.reset())
    tell(start)
    const outcome = run()
    running.outcome = outcome
    const end = () => {
      running.outcome = undefined
    }
    outcome.then(end, end)
    return outcome
  }

const refusal = ({ message }: Envelope) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', message || 'Vì một vài sự cố, vui lòng thử lại')

type Fields = Envelope & { [Field in string]?: unknown }

function recordAt(answer: Fields, path: string, refused: typeof refusal): unknown {
  const steps = path.split('.')
  const [asked] = Object.keys(answer)
  let found: Fields | null | undefined = answer
  // A path may leave out the operation's own field, and `careResponseData` behind it.
  if (steps[0] !== asked) {
    found = (answer[asked] ?? { careResponseData: null }) as Fields
    if (found.isError) throw refused(found)
    const isNamed = steps[0].startsWith('careResponseData')
    if (found.careResponseData !== undefined && !isNamed) steps.unshift('careResponseData')
  }
  for (const step of steps) {
    const envelope: Fields = found ?? {}
    const [field, ...optional] = step.split('?')
    found = envelope[field] as typeof found
    if (found?.isError) throw refused(found)
    if (found === undefined || found === null) {
      if (optional.length > 0) return undefined
      throw refused(envelope)
    }
  }
  return found
}

/**
 * Sends one operation as a step of a `request`, and throws when it fails. With `landed`, an answer of nothing but nulls
 * fails too, so that `landed` finds out whether something was done. A `landed` that asks the server sets it as well:
 * nulls would look as if everything had been deleted.
 */
export async function ask<Text extends string, Path extends string, Found, Data = Found>(
  question: Question<Text, Path, Found, Data> & { landed?: unknown },
  checkAwaited = () => {},
): Promise<Data> {
  const { document, variables, at, read, refused = refusal, uri, timeout, device_id, landed } = question
  const kind = document.table === 'mutations' ? 'mutation' : 'query'
  const answer = await graphqlBase(kind, document, variables, { uri, timeout, device_id })
  // `read` may store what it finds, which must not happen for the next customer.
  checkAwaited()
  try {
    const found = at === undefined ? Object.values(answer)[0] : recordAt(answer, at, refused)
    const data = read ? read(found as Found) : (found as Data)
    if (landed && isEmptyAnswer(answer)) throw refused({})
    return data
  } catch (failure) {
    noteEnding(failure, endingOf(failure, answer))
    throw failure
  }
}

/** Sends one operation. */
export const call = <Text extends string, Path extends string, Found, Data = Found>(
  row: Question<Text, Path, Found, Data> & Request<Data | Missing<Path>>,
): Call<Data> =>
  request<Data>({
    newestWins: isPlainRead(row.document),
    ...row,
    send: (checkAwaited) => ask(row, checkAwaited),
  })
