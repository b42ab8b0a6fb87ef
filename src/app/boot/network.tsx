import { stopSharingReads } from '@/features/request/call'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { service } from '@/foundation/services'
import { changeNetwork } from '@/foundation/store/networkReducer'
import { isEqual } from '@/foundation/utils/validate'
import { reachability } from '@/platform/reachability'
import type { ReachabilityState } from '@/platform/reachability/types'
import { settings } from '@/platform/settings'
import { store } from '../store/store'

/** The status with which the test address answers. A hotspot that first asks for a login answers with another one. */
const EMPTY_ANSWER = 204

export function configureReachability(): void {
  reachability.configure({
    url: settings.REACHABILITY_URL,
    isReachable: (status) => status === EMPTY_ANSWER,
    longTimeout: 60_000,
    shortTimeout: 5_000,
    requestTimeout: 10_000,
  })
}

const ICONS: Record<string, { name: PictureName; color: string }> = {
  'wifi-off': { name: 'ic_wifi_off', color: '#fff' },
  wifi: { name: 'ic_wifi', color: '#54A055' },
}

export function renderFlashMessageIcon(icon: string) {
  return Object.hasOwn(ICONS, icon) ? <Picture {...ICONS[icon]} size={21} /> : null
}

function say(message: string, icon: string): void {
  service('showFlashMessage')('bottom', {
    message,
    icon,
    duration: 2500,
    style: { backgroundColor: '#3E4041' },
    renderFlashMessageIcon,
  })
}

/** Tells the customer when the connection goes and comes back. The first report only says how it is at the start. */
export function createNetworkHandler() {
  let last: ReachabilityState | undefined
  let wasConnected: boolean | undefined

  return function handlerNetwork(state: ReachabilityState): void {
    if (isEqual(last, state)) return
    last = { ...state }
    store.dispatch(changeNetwork(state))

    // Phones report "not known yet" in between. Then the last known state still holds.
    const isConnected = state.isConnected ?? wasConnected
    if (wasConnected === true && isConnected === false) say('Bạn đang offline.', 'wifi-off')
    if (wasConnected === false && isConnected === true) {
      stopSharingReads()
      say('Đã khôi phục kết nối internet.', 'wifi')
    }
    wasConnected = isConnected
  }
}
