/** Route names of the screen that is shown now and of the one before it. */
export type ScreenState = { screen_name: string; prev_screen_name: string }

export const screenAction = { CHANGE_SCREEN: 'CHANGE_SCREEN' } as const

type ScreenAction = { type: typeof screenAction.CHANGE_SCREEN } & ScreenState

const screenState: ScreenState = { screen_name: '', prev_screen_name: '' }

export function screenReducer(
  state: ScreenState = screenState,
  action: ScreenAction | { type: string },
): ScreenState {
  if (action.type !== screenAction.CHANGE_SCREEN) return state
  const { screen_name, prev_screen_name } = action as ScreenAction
  return { ...state, screen_name, prev_screen_name }
}

export const changeScreen =
  (screen_name: string, prev_screen_name: string) =>
  (dispatch: (action: ScreenAction) => unknown): void => {
    dispatch({ type: screenAction.CHANGE_SCREEN, screen_name, prev_screen_name })
  }
