import NetInfo from '@react-native-community/netinfo'

export { reachability } from './netInfo'

// The library follows the browser's connection object, which often keeps silent when the network goes or returns.
for (const event of ['online', 'offline']) {
  window.addEventListener(event, () => {
    NetInfo.refresh().catch(() => {})
  })
}
