/** What the connectivity library reported last. */
export type NetworkState = {
  isConnected?: boolean | null
  isInternetReachable?: boolean | null
  type?: string
  details?: unknown
}

export const networkAction = { NETWORK_CHANGE: 'NETWORK_CHANGE' } as const

type NetworkAction = { type: typeof networkAction.NETWORK_CHANGE; stateNetwork: NetworkState }

/** The app counts as online until the first report. */
const networkState: NetworkState = { isConnected: true, isInternetReachable: true, type: 'wifi', details: {} }

export function networkReducer(
  state: NetworkState = networkState,
  action: NetworkAction | { type: string },
): NetworkState {
  return action.type === networkAction.NETWORK_CHANGE ? { ...(action as NetworkAction).stateNetwork } : state
}

export const changeNetwork =
  (stateNetwork: NetworkState) =>
  (dispatch: (action: NetworkAction) => unknown): void => {
    dispatch({ type: networkAction.NETWORK_CHANGE, stateNetwork })
  }
