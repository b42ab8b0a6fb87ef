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
import { LoggerWSError } from '@/foundation/logging/logger'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { isPlainRead } from '@/network/graphql'
import type { GraphqlDocument, PathIn, VariablesOf } from '@/network/graphql/documentTypes'
// biome-ignore lint/style/noRestrictedImports: features send from here
import { type GraphqlContext, graphqlBase } from '@/network/graphqlBase'
// biome-ignore lint/style/noRestrictedImports: the comparison is made here
import { currentSession } from '@/network/session'
import { noted } from './answers'
import { isOutcomeOpen, noteAnswer, ownText, toCustomError } from './failures'
import { NOT_AWAITED, sendOnce } from './sendOnce'
import type { AppDispatch, AppThunk, RootState } from './slices'

export { isOutcomeOpen, networkTextOr, openTextOr, ownText, wasRefused } from './failures'

type Told = Action | AppThunk<unknown> | (Action | AppThunk<unknown>)[]

/** What calls and other requests have in common. */
type Request<Data> = {
  /**
   * What the store is told. A thunk among it can store what arrived. Requests that start with the same event fill one
   * slot.
   */
  events?: {
    reset?: () => Action
    start?: () => Told
    succeed?: (data: Data) => Told
    fail?: (failure: CustomError) => Told
  }
  /** Names the slot of requests that start alike but fill different ones, or the reverse. */
  slot?: string
  /**
   * Whether the answer is dropped when a newer request has begun to fill the slot. Queries are; what a mutation or a
   * `send` of your own has done at the server is told in any case, unless this says otherwise.
   */
  newestWins?: boolean
  /** While it holds, the request is not made again: whoever asks gets the outcome of the running one. */
  isBusy?: (state: RootState) => boolean
  /** What the request is about, such as an id. A running one about something else is no reason to wait. */
  key?: string | number | boolean | null
  /**
   * What the store says the request is about, such as which order is open. When that has changed by the time the answer
   * comes, nobody waits for it any more.
   */
  about?: (state: RootState) => unknown
  /** Leaves out the reset, so that rows stay during a refresh, unless they are about something else. */
  keepsData?: boolean
  /**
   * For what changes something, when no answer came: finds at the server what the request has brought there, or nothing
   * when it never arrived. What is found counts as the answer. When this can't be asked either, the customer reads that
   * the outcome is open, and the next try about the same `key` begins with this question instead of doing it twice.
   *
   *   landed: async (dispatch) => (await settle(dispatch(getTickets())))?.find(({ text }) => text === content)
   */
  landed?: (dispatch: AppDispatch, getState: () => RootState) => Promise<Data | undefined>
  /** The text for the customer. */
  text?: (failure: CustomError) => string
  /** Tag of a line in the remote log about a failure, in the server's own words. */
  log?: string
}

type Envelope = { isError?: boolean | null; message?: string | null; messageDetail?: string | null }

/** What a "?" in the path lets through. */
type Missing<Path extends string> = Path extends `${string}?${string}` ? undefined : never

/** One GraphQL operation, and what is taken from its answer. */
type Question<Text extends string, Path extends string, Found, Data> = GraphqlContext & {
  document: GraphqlDocument<Text>
  /**
   * The record with the data. It has to be there, and the server may not report a failure; where "?" follows, as in
   * `careResponseData?.record`, what is missing makes a success without data.
   */
  at?: PathIn<Text, Path, unknown extends Found ? Data : Found>
  /** Turns the record, or without `at` whatever the server answered, into the data; or throws a `CustomError`. */
  read?: (found: Found | Missing<Path>) => Data
  /** The failure that an answer without data stands for. */
  refused?: (envelope: Envelope) => CustomError
} & (keyof VariablesOf<Text> extends never ? { variables?: object } : { variables: VariablesOf<Text> })

/** Neither of the two when nobody waits any more: after a sign-out, or when something newer has taken its place. */
export type Outcome<Data> = { data?: Data; error?: CustomError }
export type Call<Data> = AppThunk<Promise<Outcome<Data>>>

/**
 * For what feature modules and the network layer are given, which take a failure as a rejected promise. Who doesn't wait
 * for the promise isn't troubled by that.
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
  key: unknown
  /** Two documents can fill one slot, but their answers differ. */
  document?: GraphqlDocument
  outcome?: Promise<Outcome<unknown>>
}
/** By slot. */
const newest = new Map<string | undefined, Running>()

/** For a screen that closes: the slot takes no answer of a query that still runs. */
export const abandon = (slot: string): void => void newest.delete(slot)

/**
 * Sends something that is no single GraphQL call. `checkAwaited` throws when nobody waits any more: call it before
 * each further step of `send`, which would otherwise run for the next customer.
 */
export const request =
  <Data>({
    send,
    document,
    events = {},
    newestWins = false,
    isBusy,
    key,
    about = () => undefined,
    keepsData,
    landed,
    text = ownText,
    log,
    ...named
  }: Request<Data> & {
    send: (checkAwaited: () => void) => Promise<Data>
    /** What `call` sends. */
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
    const last = newest.get(slot)
    const isSame = last?.session === session && last.key === key
    if (isSame && last.outcome && last.document === document && isBusy?.(getState())) {
      return last.outcome as Promise<Outcome<Data>>
    }

    const subject = about(getState())
    const running: Running = { session, key, document }
    if (slot) newest.set(slot, running)
    function checkAwaited(): void {
      const isReplaced = newestWins && slot !== undefined && newest.get(slot) !== running
      const isOfOther = session !== currentSession() || about(getState()) !== subject
      if (isReplaced || isOfOther) throw NOT_AWAITED
    }

    async function run(): Promise<Outcome<Data>> {
      try {
        const sent = landed
          ? sendOnce(
              JSON.stringify([slot ?? document?.key, key]),
              session,
              () => send(checkAwaited),
              () => landed(dispatch, getState),
            )
          : send(checkAwaited)
        const data = await sent.finally(checkAwaited)
        tell(events.succeed?.(data))
        return { data }
      } catch (failure) {
        if (failure === NOT_AWAITED) return {}
        const known = toCustomError(failure)
        if (log) LoggerWSError(log, 'error', JSON.stringify(known))
        const error = isOutcomeOpen(known) ? known : { ...known, errorReason: text(known) }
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

/** Nothing but nulls: so a gateway answers, too, when its service doesn't. */
const isSilence = (answer: unknown): boolean =>
  answer === null || (answer instanceof Object && Object.values(answer).every(isSilence))

function recordAt(answer: Fields, path: string, refused = refusal): unknown {
  const steps = path.split('.')
  const [asked] = Object.keys(answer)
  let found: Fields | null | undefined = answer
  // A path may leave out the field that was asked for, and `careResponseData` in it.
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
 * Sends one operation as a step of a `request`, and fails like it. Nothing but nulls is a failure, too, where `landed`
 * then tells whether something was done.
 */
export async function ask<Text extends string, Path extends string, Found, Data = Found>(
  question: Question<Text, Path, Found, Data> & { landed?: unknown },
  checkAwaited = () => {},
): Promise<Data> {
  const { document, variables, at, read, refused, uri, timeout, device_id, landed } = question
  const kind = document.table === 'mutations' ? 'mutation' : 'query'
  const answer = await graphqlBase(kind, document, variables, { uri, timeout, device_id })
  // What is read may be stored too.
  checkAwaited()
  try {
    const found = at === undefined ? Object.values(answer)[0] : recordAt(answer, at, refused)
    const data = read ? read(found as Found) : (found as Data)
    if (landed && isSilence(answer)) throw refusal({})
    return data
  } catch (failure) {
    noteAnswer(failure, !isSilence(answer))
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
