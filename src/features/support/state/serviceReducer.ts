/** How the app is connected with the chat server. */
import { change, event, sliceReducer, typesOf } from '@/features/request/events'
import { names } from '@/foundation/constants/names'

const serviceState = {
  /** The chat server has accepted this client. */
  registered: false,
  id: -1 as number | string,
  /** "CONNECTED" when messages can go out. */
  type: '',
  code: '',
  reason: '',
  isCancelRequest: false,
  /** What this connection has brought so far: the list of the customer's rooms, then what was said in them. */
  known: '' as '' | 'rooms' | 'history',
}

export const resquestRegister = event('REGISTER', (stateWS: string) => ({ stateWS }))
export const setRegistered = event('SET_REGISTERED', (payload: Partial<typeof serviceState>) => ({ payload }))
export const cancelRequest = event('CANCEL_REQUEST', (isCancelRequest: boolean) => ({ isCancelRequest }))

export const serviceReducer = sliceReducer(serviceState, (on) => {
  on(resquestRegister, (state, { stateWS }) => change(state, { type: stateWS }))
  on(setRegistered, (state, { payload }) => change(state, payload))
  on(cancelRequest, (state, { isCancelRequest }) => change(state, { isCancelRequest }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const setError = event('SET_ERROR', ({ error }: { error?: unknown }) => ({ payload: error }))
export const REGISTRATION = {
  ...typesOf({ resquestRegister, setRegistered, cancelRequest, setError }),
  ...names('RETRY_REGISTER'),
}
