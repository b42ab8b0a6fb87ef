import { combineReducers, type UnknownAction } from '@reduxjs/toolkit'
import { eventsTracker } from '@/foundation/logging/tracker'
import { type RootState, slices } from './slices'

const combined = combineReducers(slices)

/** Two actions empty state that other slices own; every slice then starts from its own initial record. */
export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (action.type === 'RESET_ALL') {
    eventsTracker.reset()
    eventsTracker.setUserId('GUEST')
    return combined(undefined, action)
  }
  if (action.type === 'CLEAR_STATE' && state) return combined({ ...state, loginReducer: undefined }, action)
  return combined(state, action)
}
