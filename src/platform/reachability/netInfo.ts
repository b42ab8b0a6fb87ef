import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import type { Reachability, ReachabilityState } from './types'

const read = (state: NetInfoState): ReachabilityState => ({
  isConnected: state.isConnected,
  isInternetReachable: state.isInternetReachable ?? null,
  type: state.type,
  details: state.details,
})

export const reachability: Reachability = {
  configure: (probe) =>
    NetInfo.configure({
      reachabilityUrl: probe.url,
      reachabilityMethod: 'GET',
      reachabilityTest: async (response) => probe.isReachable(response.status),
      reachabilityLongTimeout: probe.longTimeout,
      reachabilityShortTimeout: probe.shortTimeout,
      reachabilityRequestTimeout: probe.requestTimeout,
      reachabilityShouldRun: () => true,
      // Phones call a network "reachable" even when its gateway lets nothing through, so only the probe is trusted.
      useNativeReachability: false,
    }),
  fetch: async () => {
    const known = await NetInfo.fetch()
    // Phones don't always tell a sleeping app that the network is back. Without asking again nothing would be sent.
    return read(known.isConnected === false ? await NetInfo.refresh() : known)
  },
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(read(state))),
}
