import { getActionFromState, getStateFromPath } from '@react-navigation/native'
import { isPartnerRequest, partnerRequests } from '@/features/home/partners/requests'
import { config, prefixes } from '@/features/links'
import { onSignOut } from '@/features/signIn/sessionSteps'
import { createInbox } from '@/foundation/utils/inbox'
import { links } from '@/platform/links'
import { navigationRef } from './navigationService'
import { routes } from './routes'

/** Links to screens. They wait for the customer to be signed in. */
const screenLinks = createInbox<string>()

// A link that still waits was opened by the customer who signs out. It is not for the next one.
onSignOut('links', () => screenLinks.empty())

const receive = (url: string): void => (isPartnerRequest(url) ? partnerRequests : screenLinks).put(url)

/** Opens the screen that a link names, above the tabs. Nothing happens when there is none. */
function follow(url: string): void {
  const prefix = prefixes.find((text) => url.startsWith(text))
  const state = prefix ? getStateFromPath(url.slice(prefix.length), config) : undefined
  const name = state?.routes.at(-1)?.name
  if (!state || !name || !Object.hasOwn(routes.main, name)) return
  const action = getActionFromState(state, config)
  if (action) navigationRef.dispatch(action)
}

/** Collects links for as long as the app runs. Those that come before or during the sign-in are followed after it. */
export const listenForLinks = (): (() => void) => links.subscribe(receive)

/** Follows the collected links, for as long as the navigator with their screens is there. */
export function followLinks(): () => void {
  const stop = screenLinks.open(follow)
  void links.takeInitialUrl().then((url) => {
    if (url) receive(url)
  })
  return stop
}
