/** How the app asks its servers for something. README.md shows how, and lists the options by their purpose. */
import type { Action } from '@reduxjs/toolkit'
import type { AppDispatch, AppThunk, RootState } from '@/features/slices'
import { LoggerWSError } from '@/foundation/logging/logger'
import type { CustomError } from '@/network/errors'
import { isPlainRead } from '@/network/graphql'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
// biome-ignore lint/style/noRestrictedImports: here answers to an earlier customer are dropped
import { currentSession } from '@/network/session'
import { noted } from './answers'
import { ask, type Missing, type Question } from './ask'
import { endingOf, NOT_AWAITED, noteEnding } from './endings'
import { ownText, toCustomError } from './failures'
import { sendOnce } from './sendOnce'

export { ask } from './ask'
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
  /**
   * While this is true, no second request is sent: whoever asks gets the outcome of the running one, unless that is a
   * read from before the connection was lost.
   */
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

/** Called when the connection is back: reads from before may just be failing, so who asks now doesn't share them. */
export function stopSharingReads(): void {
  for (const running of newest.values()) {
    if (running.document && isPlainRead(running.document)) running.outcome = undefined
  }
}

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

/** Sends one operation. */
export const call = <Text extends string, Path extends string, Found, Data = Found>(
  row: Question<Text, Path, Found, Data> & Request<Data | Missing<Path>>,
): Call<Data> =>
  request<Data>({
    newestWins: isPlainRead(row.document),
    ...row,
    send: (checkAwaited) => ask(row, checkAwaited),
  })
