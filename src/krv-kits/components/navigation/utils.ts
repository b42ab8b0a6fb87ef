import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { deviceInfo } from '@/platform/deviceInfo'
import type { HeaderOptions, KitNavigation, ScreenRequest } from './Navigator'

const HEADER_HEIGHTS = { ios: 44, android: 56, web: 64 }

export const getDefaultHeaderHeight = (): number => HEADER_HEIGHTS[deviceInfo.os]

export type KitRoute = { key: string; name: string; params?: ScreenRequest }

type Way = Pick<HeaderOptions, 'onPressLeftHeader'> & { navigation: KitNavigation; route: KitRoute }

/** Goes back in the kit's stack, or else in the screen around it. Where nothing is left, "dismiss" tells the host. */
export function goBackSafe({ navigation, route, onPressLeftHeader }: Way): unknown {
  function goBack(): void {
    const host = route.params?.navigation
    if (navigation.getState().routes.length > 1 && navigation.canGoBack()) navigation.goBack()
    else if (host?.canGoBack()) host.goBack()
    else ActionStoreEmitter.emit('dismiss', { requestId: `navigationBackPress#${Date.now()}` })
  }
  if (typeof onPressLeftHeader === 'function') return onPressLeftHeader({ goBack })
  goBack()
  return undefined
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const PADDING_IMAGE_BACKGROUND = 58
