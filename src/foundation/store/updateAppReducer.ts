/** Whether the prompt to install a new app version is open. */
export const updateAppAction = { IS_SHOW_UPDATE_APP: 'IS_SHOW_UPDATE_APP' } as const

export type UpdateAppState = { showModalUpdate: boolean; appVersion?: number; appUrl?: string }

type UpdateAppAction = { type: typeof updateAppAction.IS_SHOW_UPDATE_APP } & UpdateAppState
type Dispatch = (action: UpdateAppAction) => unknown

const initialState: UpdateAppState = { showModalUpdate: false, appVersion: 0, appUrl: '' }

export function updateAppReducer(
  state: UpdateAppState = initialState,
  action: UpdateAppAction | { type: string },
): UpdateAppState {
  if (action.type !== updateAppAction.IS_SHOW_UPDATE_APP) return state
  const { showModalUpdate, appVersion, appUrl } = action as UpdateAppAction
  return { ...state, showModalUpdate, appVersion, appUrl }
}

export const actionShowModal = (showModalUpdate: boolean) => (dispatch: Dispatch) => {
  dispatch({ type: updateAppAction.IS_SHOW_UPDATE_APP, showModalUpdate })
}

export const actionCloseModal = () => actionShowModal(false)
