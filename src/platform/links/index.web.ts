import { expo } from '../../../app.json'
import { withoutBlanks } from './telephone'
import type { Links } from './types'

const OWN = `${expo.scheme}://`
const listeners = new Set<(url: string) => void>()

const isPage = (url: string) => /^https?:\/\//i.test(url)
const isContact = (url: string) => /^(tel|telprompt|mailto|sms):/i.test(url)

function initialUrl(): string | null {
  const { pathname, search, hash } = window.location
  const path = pathname + search + hash
  return path === '/' ? null : `${OWN}${expo.scheme}${path}`
}

/**
 * Browsers open a new page only soon after a press. When an answer took longer, the page takes the place
 * of the app.
 */
function openPage(address: string): void {
  const page = window.open(address, '_blank')
  // The new page must not reach the app.
  if (page) page.opener = null
  else window.top?.location.assign(address)
}

export const links: Links = {
  canOpen: async (url) => isPage(url) || isContact(url) || url.startsWith(OWN),
  open: async (url) => {
    const address = withoutBlanks(url)
    if (address.startsWith(OWN)) {
      // The phone hands the app's own links back to it.
      for (const listener of listeners) listener(address)
    } else if (isPage(address)) {
      openPage(address)
    } else if (isContact(address)) {
      // A frame, as around the app on wide windows, may refuse the address and go blank.
      window.top?.location.assign(address.replace(/^telprompt:/i, 'tel:'))
    } else {
      throw new Error('Nothing can open this link.')
    }
  },
  getInitialUrl: async () => initialUrl(),
  takeInitialUrl: async () => {
    const url = initialUrl()
    // On wide windows the app runs in a frame, and the page around it has the same address.
    if (url)
      for (const page of [window, window.parent]) page.history.replaceState(page.history.state, '', '/')
    return url
  },
  subscribe: (listener) => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}
