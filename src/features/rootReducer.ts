import { combineReducers, type UnknownAction } from '@reduxjs/toolkit'
import { eventsTracker } from '@/foundation/logging/tracker'
import { type RootState, slices } from './slices'

const combined = combineReducers(slices)

/** Three actions reach into several slices. A slice that they leave undefined begins again with its initial record. */
export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (action.type === 'RESET_ALL') {
    eventsTracker.reset()
    eventsTracker.setUserId('GUEST')
    return combined(undefined, action)
  }
  if (action.type === 'CLEAR_STATE' && state) return combined({ ...state, loginReducer: undefined }, action)
  if (action.type === 'FORGET_ANSWERS' && state) return { ...state, ...(action.slices as Partial<RootState>) }
  return combined(state, action)
}
