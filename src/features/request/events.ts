/**
 * What calls tell the store, and how a slice follows them. Call and slice know nothing of each other but these events:
 *
 *   export const limit = phases('GET_REWARD_PROGRAM_LIMIT', carrying<RewardProgramLimit[]>)
 *
 *   export const rewardProgramReducer = sliceReducer(rewardProgramState, (on, slot) => {
 *     slot((state) => state.getRewardProgramLimit).follows(limit, asRequest)
 *     on(units.start, (state) => change(state.GetRewardUnitDescription, { fetching: true }))
 *   })
 */
import { type Action, type ActionReducerMapBuilder, createReducer } from '@reduxjs/toolkit'
import { event } from '@/foundation/store/event'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR } from '@/network/errors'
import type { DescribedSlot, RequestSlot } from './requestSlot'

export { event }

/** For creators that are known as thunks: dispatching what they make gives nothing back. */
export const asThunk =
  <Args extends unknown[]>(create: (...args: Args) => Action) =>
  (...args: Args) =>
  (dispatch: (action: Action) => unknown): void => {
    dispatch(create(...args))
  }

/** The usual fields of the events `succeed` and `fail`. */
export const carrying = <Data>(data: Data) => ({ data })
export const errorOf = ({ errorReason, code }: CustomError) => ({ error: { errorReason, code } })

/** How some slices keep a failure: with the server's own key for a refusal, else with the app's code. */
export const reasonOf = ({ code, error, errorReason }: CustomError) => ({
  type: code === STATUS_CODE_SUCCESS_WITH_ERROR ? error : code,
  message: errorReason,
})

/** The four events of a call with the usual names; others are written out with `event`. */
export const phases = <
  const Name extends string,
  Args extends unknown[],
  Result extends object,
  Reason extends unknown[] = [failure: CustomError],
  Failure extends object = ReturnType<typeof errorOf>,
>(
  name: Name,
  result: (...args: Args) => Result,
  failure = errorOf as unknown as (...args: Reason) => Failure,
) => ({
  start: event(`START_${name}`),
  succeed: event(`SUCCESS_${name}`, result),
  fail: event(`ERROR_${name}`, failure),
  reset: event(`RESET_${name}`),
})

type Creator = { (...args: never[]): Action<string>; type: string }

type Family = Readonly<Record<string, Creator>>
type TypeIn<Events> = Events extends Family ? Events[keyof Events]['type'] : never

/** The table of action types that a feature exports: each value equals its key. */
export function typesOf<Families extends Family[]>(...families: Families) {
  const types = families.flatMap((family) => Object.values(family).map(({ type }) => [type, type]))
  return Object.fromEntries(types) as { readonly [Type in TypeIn<Families[number]>]: Type }
}

type Phases = { start: Creator; succeed: Creator; fail: Creator; reset?: Creator }

/** What each event of a call does to a slot. `rest` is the slot as it was before the first call. */
type Steps<Slot, Events extends Phases> = {
  [Phase in 'start' | 'succeed' | 'fail']: (slot: Slot, action: ReturnType<Events[Phase]>, rest: Slot) => void
}

export type On<State> = <Event extends Creator>(
  event: Event,
  write: (state: State, action: ReturnType<Event>) => void,
) => void

export type Follow<State> = <Slot extends object>(
  slotOf: (state: State) => Slot,
) => { follows: <Events extends Phases>(events: Events, steps: Steps<Slot, Events>) => void }

/** A reducer from a table of events and what each writes into the state. */
export const sliceReducer = <State extends object>(
  initial: State,
  describe: (on: On<State>, slot: Follow<State>) => void,
) =>
  createReducer(initial, (builder: ActionReducerMapBuilder<State>) => {
    const on: On<State> = (event, write) => {
      builder.addCase(event.type, (state, action) => {
        write(state as State, action as never)
      })
    }
    describe(on, (slotOf) => ({
      follows({ reset, ...events }, steps) {
        for (const phase of ['start', 'succeed', 'fail'] as const) {
          on(events[phase], (state, action) => steps[phase](slotOf(state), action as never, slotOf(initial)))
        }
        if (!reset) return
        on(reset, (state) => {
          const [slot, rest] = [slotOf(state), slotOf(initial)]
          for (const field of Object.keys(slot)) if (!(field in rest)) Reflect.deleteProperty(slot, field)
          change(slot, rest)
        })
      },
    }))
  })

/** Writes fields into a slot, and only fields that it has. */
export const change = <Slot extends object>(slot: Slot, fields: NoInfer<Partial<Slot>>): void => {
  Object.assign(slot, fields)
}

/** The steps of a slot that `requestSlot` made. */
export const asRequest = {
  start: (slot: RequestSlot<unknown, unknown>) => {
    change(slot, { fetching: true, success: false, error: false, errorReason: '' })
  },
  succeed: <Data>(slot: RequestSlot<Data, unknown>, { data }: { data: Data }) => {
    change(slot, { fetching: false, success: true, error: false, data })
  },
  fail: (slot: RequestSlot<unknown, unknown>, { error }: ReturnType<typeof errorOf>) => {
    const { errorReason, code: errorCode } = error
    change(slot, { fetching: false, success: false, error: true, errorReason, errorCode })
  },
}

export const describedErrorOf = ({ errorReason, code }: CustomError) => ({
  error: { descriptionError: errorReason, errorCode: code },
})

/** The steps of a slot that `describedSlot` made, for calls that fail with `describedErrorOf`. */
export const asDescribed = {
  start: (slot: DescribedSlot<unknown>) => {
    change(slot, { fetching: true, success: false, error: false, descriptionError: '' })
  },
  succeed: <Data>(slot: DescribedSlot<Data>, { data }: { data: Data }) => {
    change(slot, { fetching: false, success: true, error: false, data })
  },
  fail: (slot: DescribedSlot<unknown>, { error }: ReturnType<typeof describedErrorOf>) => {
    change(slot, { fetching: false, success: false, error: true, ...error })
  },
}
