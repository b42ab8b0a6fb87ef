import { AT_REST, begin, end, ending } from '@/features/customer/state/requestPhase'
import { event, sliceReducer, typesOf } from '@/features/request/events'

/** In this slice "code" is the password of the account. */
export const creation = { start: event('START_CREATE_CODE'), stop: event('STOP_CREATE_CODE', ending) }
export const replacement = { start: event('START_CHANGE_CODE'), stop: event('STOP_CHANGE_CODE', ending) }

export const codeState = { createCode: AT_REST, changeCode: AT_REST }

export const codeReducer = sliceReducer(codeState, (on) => {
  on(creation.start, ({ createCode }) => begin(createCode))
  on(creation.stop, ({ createCode }, action) => end(createCode, action))
  on(replacement.start, ({ changeCode }) => begin(changeCode))
  on(replacement.stop, ({ changeCode }, action) => end(changeCode, action))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const codeAction = typesOf(creation, replacement)
