import { Linking } from 'react-native'
import { withoutBlanks } from './telephone'
import type { Links } from './types'

let isTaken = false

export const links: Links = {
  canOpen: (url) => Linking.canOpenURL(withoutBlanks(url)),
  open: async (url) => {
    await Linking.openURL(withoutBlanks(url))
  },
  getInitialUrl: () => Linking.getInitialURL(),
  takeInitialUrl: async () => {
    if (isTaken) return null
    isTaken = true
    return Linking.getInitialURL()
  },
  subscribe: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
}
