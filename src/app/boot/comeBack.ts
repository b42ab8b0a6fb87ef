import { getBadgeApp, setBadgeApp } from '@/device/push/badge'
import { checkAndExcuteExpireTime } from '@/device/tillCode/identifier'
import { actionCodepush } from '@/device/updates/actionCodepush'
import { checkForceUpdateVersionApp } from '@/features/account/requests/appVersion'
import { WSServiceNotify } from '@/features/customer/notificationSocket'
import { handleSubscribeNotify } from '@/features/notifications/subscription'
import { generateID } from '@/network/socket'
import { deviceInfo } from '@/platform/deviceInfo'
import { store } from '../store/store'
import { runSteps, type Step } from './runSteps'

function tellServer(): void {
  const { state, clientID } = WSServiceNotify
  if (state === 'connected')
    void WSServiceNotify.sendWS({ id: generateID(clientID), type: 'remove_background' })
  // It would connect by itself, but after up to two minutes.
  else if (state !== 'disconnected') WSServiceNotify.connect()
}

async function renewBadge(): Promise<void> {
  if (deviceInfo.os === 'ios') setBadgeApp(await getBadgeApp())
}

/**
 * The identifier, the code for the till, may be out of date: its countdown stands still while the phone sleeps. Only
 * the home tab shows it.
 */
const renewIdentifier = () =>
  store.getState().screenReducer.screen_name === 'Home' && store.dispatch(checkAndExcuteExpireTime())

/** What may have changed while the app was closed or out of sight. */
const news: Step[] = [
  { name: 'app version', run: checkForceUpdateVersionApp, goesAlong: true },
  { name: 'update over the air', run: () => store.dispatch(actionCodepush()), goesAlong: true },
  { name: 'subscription', run: handleSubscribeNotify, goesAlong: true },
]

export const lookForNews = (): Promise<void> => runSteps(news)

export const handleAppBackgroundToActive = (): Promise<void> =>
  runSteps([
    { name: 'notification socket', run: tellServer },
    { name: 'badge', run: renewBadge },
    { name: 'identifier', run: renewIdentifier },
    ...news,
  ])

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Nothing has to be done when the app goes out of sight. */
export function handleAppActiveToBackground(): void {}
