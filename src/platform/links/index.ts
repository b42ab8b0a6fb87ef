import { Linking } from 'react-native'
import { withoutBlanks } from './telephone'
import type { Links } from './types'

export const links: Links = {
  canOpen: (url) => Linking.canOpenURL(withoutBlanks(url)),
  open: async (url) => {
    await Linking.openURL(withoutBlanks(url))
  },
  getInitialUrl: () => Linking.getInitialURL(),
  subscribe: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
}
