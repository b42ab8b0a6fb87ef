import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'

/** How the back-end answers a question about the customer's settings. */
export type PointsSetting = {
  isError?: boolean | null
  message?: string | null
  byCustomer: {
    isAllowConfig?: boolean | null
    messenger?: string | null
    configOption: { isAccepPoint: boolean }
  }
}

export const accountState = {
  /** Points earned at the till are added without asking the customer. */
  autoAcceptPoint: { byCustomer: { configOption: { isAccepPoint: false } } } as PointsSetting,
  isLoading: true,
  deleteAccount: { isLoading: false, isSuccess: undefined as boolean | undefined, errorReason: '' },
}

type Deletion = Omit<typeof accountState.deleteAccount, 'isLoading'>

const UNDECIDED: Deletion = { isSuccess: undefined, errorReason: '' }

export const setting = {
  start: event('START_LOADING'),
  store: event('GET_AUTO_ACCEPT_POINT', carrying<PointsSetting>),
  stop: event('STOP_LOADING'),
}
export const deletion = {
  start: event('START_DELETE_ACC'),
  /** Without an outcome the request has failed, or the deletion is forgotten. */
  stop: event('STOP_DELETE_ACC', (outcome: Deletion = UNDECIDED) => ({ data: outcome })),
}

export const accountReducer = sliceReducer(accountState, (on) => {
  on(setting.start, (state) => change(state, { isLoading: true }))
  on(setting.store, (state, { data }) => change(state, { autoAcceptPoint: data }))
  on(setting.stop, (state) => change(state, { isLoading: false }))
  on(deletion.start, (state) => change(state.deleteAccount, { isLoading: true, ...UNDECIDED }))
  on(deletion.stop, (state, { data }) => change(state.deleteAccount, { isLoading: false, ...data }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const accountActions = typesOf(setting, deletion)
