import type { FlashMode } from '@/platform/camera/types'
import { deviceInfo } from '@/platform/deviceInfo'

/** The mode that the camera is set to. Films need a light that stays on. */
export function flashFor(isWanted: boolean, isFilming: boolean): FlashMode {
  if (isWanted) return isFilming ? 'torch' : 'on'
  return isFilming && deviceInfo.os === 'android' ? 'auto' : 'off'
}

export const isLit = (mode: FlashMode) => mode === 'on' || mode === 'torch'
