/** The customer's decision about points that wait for it: accept them, or turn them down. */
import { change, event, sliceReducer, typesOf } from '@/features/request/events'

export const pendingPointState = { fetching: false, success: false, error: false, data: {} as unknown }

export const decision = {
  start: event('START_ACPT_REJT_MULITPLE_POINT'),
  stop: event('STOP_ACPT_REJT_MULITPLE_POINT', (data: Partial<typeof pendingPointState>) => ({ data })),
}

export const actionPendingPoint = typesOf(decision)

export const pendingPointReducer = sliceReducer(pendingPointState, (on) => {
  on(decision.start, (state) => change(state, { fetching: true, success: false, error: false }))
  on(decision.stop, (state, { data: { success = false, error = false, data } }) =>
    change(state, { fetching: false, success, error, data }),
  )
})
