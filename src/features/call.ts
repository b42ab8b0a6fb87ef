/**
 * One call to the back-end as a row: what is sent, where the data lies in the answer, and what the store is told.
 *
 *   export const getRewardProgramLimit = (inputRequest: LimitRequest) =>
 *     call({
 *       document: queries.getRewardProgramLimit,
 *       variables: { inputRequest },
 *       at: 'listRewardProgramLimitResponse',
 *       events: limits,
 *     })
 *
 *   const { data, error } = await dispatch(getRewardProgramLimit({ rewardProgramIds: 12 }))
 */
import type { Action } from '@reduxjs/toolkit'
import { getInfoUser } from '@/foundation/utils/customer'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import { isMutation, isPlainRead } from '@/network/client/operations'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { hasReadableText, TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import type { GraphqlDocument, PathIn, VariablesOf } from '@/network/graphql/documentTypes'
import { type GraphqlContext, graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import type { AppThunk, RootState } from './slices'

type Told = Action | AppThunk<unknown> | (Action | AppThunk<unknown>)[]

type Envelope = { isError?: boolean | null; message?: string | null; messageDetail?: string | null }

/** What a "?" in the path lets through. */
type Missing<Path extends string> = Path extends `${string}?${string}` ? undefined : never

type Row<Text extends string, Path extends string, Found, Data> = GraphqlContext & {
  document: GraphqlDocument<Text>
  /**
   * The record with the data. It has to be there, and the server may not report a failure; where "?" follows, as in
   * `careResponseData?.record`, what is missing makes a success without data.
   */
  at?: PathIn<Text, Path, unknown extends Found ? Data : Found>
  /** Turns the record, or without `at` whatever the server answered, into the data; or throws a `CustomError`. */
  read?: (found: Found | Missing<Path>) => Data
  /** What the store is told. Calls that start with the same event fill one slot, where the newest wins. */
  events?: {
    reset?: () => Action
    start?: () => Told
    succeed?: (data: Data | Missing<Path>) => Told
    fail?: (failure: CustomError) => Told
  }
  /** Names the slot of calls that start alike but fill different ones, or the reverse. */
  slot?: string
  /** While it holds, the call is not made again: whoever asks gets the outcome of the running one. */
  isBusy?: (state: RootState) => boolean
  /** What the call is about. A running call about something else is no reason to wait. */
  key?: unknown
  /** Leaves out the reset, so that rows stay during a refresh, unless they are about something else. */
  keepsData?: boolean
  /** The failure that an answer without data stands for. */
  refused?: (envelope: Envelope) => CustomError
  /** The text for the customer. */
  text?: (failure: CustomError) => string
} & (keyof VariablesOf<Text> extends never ? { variables?: object } : { variables: VariablesOf<Text> })

/** For the one who asks. Neither of the two after a sign-out, or when a newer call has taken the slot. */
export type Outcome<Data> = { data?: Data; error?: CustomError }
export type Call<Data> = AppThunk<Promise<Outcome<Data>>>

const generalText = () => TXT_ERROR_SYSTEM(getInfoUser().gender)

/** The usual `text`: the server's, or that of a network failure, else the general one. */
const ownText = (failure: CustomError) => (hasReadableText(failure) ? failure.errorReason : generalText())

/** A `text` that keeps the server's from the customer: a network failure has its own, others this one. */
export const networkTextOr =
  (otherwise?: string) =>
  (failure: CustomError): string =>
    checkErrorNetwork(failure) ? failure.errorReason : (otherwise ?? generalText())

const refusal = ({ message }: Envelope) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', message || 'Vì một vài sự cố, vui lòng thử lại')

type Fields = Envelope & { [Field in string]?: unknown }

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

type Running = { key: unknown; session: number; outcome?: Promise<Outcome<unknown>> }
/** By slot. */
const newest = new Map<string | undefined, Running>()

/** For a screen that closes: the slot takes no answer of a query that still runs. */
export const abandon = (slot: string): void => void newest.delete(slot)

export const call =
  <Text extends string, Path extends string, Found, Data = Found>(
    row: Row<Text, Path, Found, Data>,
  ): Call<Data> =>
  (dispatch, getState) => {
    const { document, variables, at, read, refused, text = ownText, events = {}, ...rules } = row
    const { slot: named, isBusy, key, keepsData, ...context } = rules
    const tell = (told: Told = []) => {
      for (const action of [told].flat()) dispatch(action as Action)
    }

    const start = events.start?.()
    const [first] = [start].flat()
    const slot = named ?? (first && 'type' in first ? first.type : undefined)
    const session = currentSession()
    const last = newest.get(slot)
    const isSame = last?.session === session && last.key === key
    if (isSame && last.outcome && isBusy?.(getState())) return last.outcome as Promise<Outcome<Data>>

    const thisCall: Running = { key, session }
    if (slot) newest.set(slot, thisCall)
    // What a call did at the server has to be told, whatever was asked for since.
    const isAwaited = () =>
      session === currentSession() && (!slot || newest.get(slot) === thisCall || !isPlainRead(document))

    async function send(): Promise<Outcome<Data>> {
      try {
        const kind = isMutation(document) ? 'mutation' : 'query'
        const answer = await graphqlBase(kind, document, variables, context)
        if (!isAwaited()) return {}
        const found = at === undefined ? Object.values(answer)[0] : recordAt(answer, at, refused)
        const data = read ? read(found as Found) : (found as Data)
        tell(events.succeed?.(data))
        return { data }
      } catch (failure) {
        if (!isAwaited()) return {}
        const { code, error, errorReason } = failure as Partial<CustomError>
        const known = setCustomError(code, error, errorReason)
        const told = { ...known, errorReason: text(known) }
        tell(events.fail?.(told))
        return { error: told }
      } finally {
        thisCall.outcome = undefined
      }
    }

    if (events.reset && !(keepsData && isSame)) tell(events.reset())
    tell(start)
    const outcome = send()
    thisCall.outcome = outcome
    return outcome
  }
