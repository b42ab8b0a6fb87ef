import { change, event, sliceReducer } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'
import type { CustomError } from '@/network/errors'

/** The app of a partner. Links belong to the phone: everybody who signs in on it sees the same. */
export type SuggestedApp = {
  id: string
  branchId?: number
  thumnailBranch?: string | null
  partnerAppName?: string | null
}
export type VerifiedApp = SuggestedApp & {
  brandDescription?: string | null
  createTime?: string | null
  expireTime?: string | null
  isExpireTime?: boolean | null
}

type Failure = { code: number; msg: string }

const slot = <Data>(data: Data) => ({
  fetching: false,
  success: false,
  data,
  error: false,
  descriptionError: {} as Partial<Failure>,
})

export const OBJ_STATE_VERIFY = { listVerifiedApp: [] as VerifiedApp[] }
export const OBJ_STATE_SUGGEST_VERIFY = { listSuggestionApp: [] as SuggestedApp[] }

const linkAccountState = {
  listVerifiedApp: slot(OBJ_STATE_VERIFY),
  listSuggestionApp: slot(OBJ_STATE_SUGGEST_VERIFY),
}

export const slotOfLinkedApps = ({
  data: { listVerifiedApp },
  descriptionError: { msg = '', code = -1 },
  ...slot
}: typeof linkAccountState.listVerifiedApp): RequestSlot<VerifiedApp[]> => ({
  ...slot,
  data: listVerifiedApp,
  errorReason: msg,
  errorCode: code,
})

const failureOf = ({ code, errorReason }: CustomError) => ({ error: { code, msg: errorReason } as Failure })

export const verified = {
  start: event('START_FETCHING_GET_VERIFY'),
  restart: event('START_REFETCHING_GET_VERIFY'),
  succeed: event('SUCCESS_GET_VERIFY', (found: Partial<typeof OBJ_STATE_VERIFY>) => ({
    data: { ...OBJ_STATE_VERIFY, ...found },
  })),
  fail: event('ERROR_GET_VERIFY', failureOf),
}
export const suggested = {
  start: event('START_FETCHING_GET_SUGGEST_VERIFY'),
  restart: event('START_REFETCHING_GET_SUGGEST_VERIFY'),
  succeed: event('SUCCESS_GET_SUGGEST_VERIFY', (found: Partial<typeof OBJ_STATE_SUGGEST_VERIFY>) => ({
    data: { ...OBJ_STATE_SUGGEST_VERIFY, ...found },
  })),
  fail: event('ERROR_GET_SUGGEST_VERIFY', failureOf),
}

type Slot<Data> = ReturnType<typeof slot<Data>>

const begin = (state: Slot<unknown>) =>
  change(state, { fetching: true, success: false, error: false, descriptionError: {} })
const succeed = <Data>(state: Slot<Data>, { data }: { data: Data }) =>
  change(state, { fetching: false, success: true, error: false, data })
/** The list of an earlier load is gone then too. */
const fail = <Data>(state: Slot<Data>, { error }: { error: Failure }, rest: Slot<Data>) =>
  change(state, { ...rest, error: true, descriptionError: error })

export const linkAccountReducer = sliceReducer(linkAccountState, (on, follow) => {
  const start = <Data>(state: Slot<Data>, _action: unknown, rest: Slot<Data>) => {
    change(state, rest)
    begin(state)
  }
  follow((state) => state.listVerifiedApp).follows(verified, { start, succeed, fail })
  follow((state) => state.listSuggestionApp).follows(suggested, { start, succeed, fail })
  on(verified.restart, (state) => begin(state.listVerifiedApp))
  on(suggested.restart, (state) => begin(state.listSuggestionApp))
})
