import { useEffect, useState } from 'react'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { service } from '@/foundation/services'
import { getItem } from '@/foundation/storage/items'
import { appState } from '@/platform/appState'
import type { AppStateStatus } from '@/platform/appState/types'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'
import type { PermissionName } from '@/platform/permissions/types'
import { photos } from '@/platform/photos'

/**
 * Runs the first call of a burst at once and the last one `wait` ms after it was made; those between are dropped.
 * `stop` cancels the call that waits.
 */
export function throttle<Args extends unknown[]>(
  run: (...args: Args) => unknown,
  wait = 250,
  context?: unknown,
) {
  let lastRun: number | undefined
  let waiting: ReturnType<typeof setTimeout> | undefined

  const throttled = (...args: Args): void => {
    const now = Date.now()
    // Also before a run at once, or an older call could follow a newer one.
    clearTimeout(waiting)
    if (lastRun !== undefined && now < lastRun + wait) {
      waiting = setTimeout(() => {
        lastRun = now
        run.apply(context, args)
      }, wait)
    } else {
      lastRun = now
      run.apply(context, args)
    }
  }
  return Object.assign(throttled, { stop: () => clearTimeout(waiting) })
}

async function demandPermission(name: PermissionName): Promise<void> {
  const status = await permissions.request(name)
  // Access to chosen photos is enough for saving, and a device without the permission doesn't need it.
  if (status === 'denied' || status === 'blocked') throw new Error(status)
}

/** Asks for what saving a picture needs, and points to the system settings when it is refused. */
export async function checkPermissionStorageAndGallery(): Promise<void> {
  try {
    await demandPermission('photos')
    await demandPermission('writeStorage')
  } catch {
    service('alert')({
      show: true,
      type: 'info',
      message: 'Vui lòng vào cài đặt cấp quyền thư viện ảnh',
      onConfirmPressed: () => void permissions.openSettings(),
      onCancelPressed: () => {},
    })
  }
}

const TOAST_TIME = 1000

/** Saves a PNG picture given as base64 text to the photo library. Only success is reported. */
export async function downloadBase64Image(base64?: string): Promise<void> {
  if (!base64) return
  await checkPermissionStorageAndGallery()
  try {
    const uri = `data:image/png;base64,${base64}`
    const picture = await photos.resize({
      uri,
      width: 264,
      height: 264,
      quality: 100,
      rotation: 0,
      keepMetadata: false,
    })
    if (!(await photos.save(picture.uri))) return
    const toast = service('toast')
    toast.show({ type: 'copy', text1: 'Tải thành công', position: 'top' })
    setTimeout(toast.hide, TOAST_TIME)
  } catch {
    // The customer sees that no message came and can press again.
  }
}

/** Older Android versions and browsers don't ask at the start. */
function askForNotifications(): void {
  const asks = deviceInfo.os === 'ios' || (deviceInfo.os === 'android' && deviceInfo.apiLevel >= 33)
  if (asks) permissions.request('notifications').catch(() => {})
}

/**
 * The states that the app went through since the component appeared, the current one last. A first run asks for
 * notifications; who knows better than the stored flag whether this is one says so.
 */
export function useAppState(isFirstRun = !getItem(CONST_STORAGE.ISFIRSTTIME)): AppStateStatus[] {
  const [states, setStates] = useState(() => [appState.current()])
  const current = states[states.length - 1]

  useEffect(() => appState.subscribe((state) => setStates((list) => [...list, state])), [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new state asks again
  useEffect(() => {
    if (isFirstRun) askForNotifications()
  }, [current])

  return states
}
