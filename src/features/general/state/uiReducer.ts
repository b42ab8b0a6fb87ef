import { change, event, sliceReducer } from '@/features/request/events'

export const setDraggingAction = event('SET_DRAGGING', (payload: boolean) => ({ payload }))

/** The home screen holds still while the floating report button is dragged over it. */
export const uiReducer = sliceReducer({ isDragging: false }, (on) => {
  on(setDraggingAction, (state, { payload }) => change(state, { isDragging: payload === true }))
})
