import { getBadgeApp, setBadgeApp } from '@/device/push/badge'
import { checkAndExcuteExpireTime } from '@/device/tillCode/identifier'
import { WSServiceNotify } from '@/features/notifications/socket'
import { handleSubscribeNotify } from '@/features/notifications/subscription'
import { generateID } from '@/network/socket'
import { deviceInfo } from '@/platform/deviceInfo'
import { store } from '../store/store'
import { runSteps } from './runSteps'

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

/** Only the home tab shows the identifier, and countdowns stand still while the phone sleeps. */
const renewIdentifier = () =>
  store.getState().screenReducer.screen_name === 'Home' && store.dispatch(checkAndExcuteExpireTime())

/** The customer comes back to the app. Much may have changed while they were away. */
export const handleAppBackgroundToActive = (): Promise<void> =>
  runSteps([
    { name: 'notification socket', run: tellServer },
    { name: 'badge', run: renewBadge },
    { name: 'identifier', run: renewIdentifier },
    { name: 'subscription', run: handleSubscribeNotify, goesAlong: true },
  ])
