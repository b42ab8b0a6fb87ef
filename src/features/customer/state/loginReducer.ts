import { change, event, sliceReducer, typesOf } from '@/features/request/events'
import { authen } from './authenReducer'
import { AT_REST, begin, end } from './requestPhase'

/** A sign-in with a number and a password. */
export const grant = {
  start: event('START_GET_TOKEN'),
  stop: event(
    'STOP_GET_TOKEN',
    (isNewAccount: boolean = false, isSuccess: boolean = true, msgError: string = '') => ({
      isSuccess,
      msgError,
      isNewAccount,
    }),
  ),
}
export const refresh = {
  start: event('START_REFRESH_TOKEN'),
  stop: event('STOP_REFRESH_TOKEN', (error: boolean) => ({ error })),
  update: event('UPDATE_REFRESH_TOKEN', (isFetching: boolean = false) => ({ isFetching })),
}
/** Answered by the root reducer. */
export const clearState = event('CLEAR_STATE')

/** The first four fields tell of the last sign-in with a number and a password. */
export const loginState = {
  ...AT_REST,
  isRefreshingToken: false,
  errorRefreshingToken: false,
  /** The last sign-in came back without a device token. */
  isNewAccount: false,
}

export const loginReducer = sliceReducer(loginState, (on) => {
  on(grant.start, (state) => {
    begin(state)
    change(state, { isNewAccount: false })
  })
  on(grant.stop, (state, { isNewAccount = false, ...outcome }) => {
    end(state, outcome)
    change(state, { isNewAccount })
  })
  on(refresh.start, (state) => change(state, { isRefreshingToken: true }))
  on(refresh.stop, (state, { error = false }) =>
    change(state, { isRefreshingToken: false, errorRefreshingToken: error }),
  )
  on(refresh.update, (state, { isFetching = false }) => change(state, { isRefreshingToken: isFetching }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** The slice of the sign-in flags answers `RESTORE_TOKEN`. */
export const loginAction = typesOf(grant, refresh, { clearState, restoreToken: authen.token })
