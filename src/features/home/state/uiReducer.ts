type UiState = { isDragging: boolean }

export const setDraggingAction = (payload: boolean) => ({ type: 'SET_DRAGGING', payload })

/** The home screen holds still while the floating report button is dragged over it. */
export function uiReducer(
  state: UiState = { isDragging: false },
  action: { type: string; payload?: boolean },
): UiState {
  return action.type === 'SET_DRAGGING' ? { ...state, isDragging: action.payload === true } : state
}
