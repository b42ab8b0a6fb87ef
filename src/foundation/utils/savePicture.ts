import { tell } from '@/foundation/overlays/tell'
import { toast } from '@/foundation/overlays/toast'
import { permissions } from '@/platform/permissions'
import type { PermissionName } from '@/platform/permissions/types'
import { photos } from '@/platform/photos'
import { goToSettings } from './openSettings'

async function demandPermission(name: PermissionName): Promise<void> {
  const status = await permissions.request(name)
  // Where this permission doesn't exist, saving needs none.
  if (status !== 'granted' && status !== 'unavailable') throw new Error(status)
}

/** Asks for what saving a picture needs, and points to the system settings when it is refused. */
export async function checkPermissionStorageAndGallery(): Promise<void> {
  try {
    await demandPermission('photos')
    await demandPermission('writeStorage')
  } catch {
    tell({
      message: 'Vui lòng vào cài đặt cấp quyền thư viện ảnh',
      onConfirmPressed: goToSettings,
    })
  }
}

/** Saves a PNG picture given as base64 text to the photo library. Only success is reported. */
export async function downloadBase64Image(base64?: string): Promise<void> {
  if (!base64) return
  await checkPermissionStorageAndGallery()
  try {
    const uri = `data:image/png;base64,${base64}`
    const picture = await photos.resize({ uri, width: 264, height: 264, quality: 100 })
    if (!(await photos.save(picture.uri))) return
    toast.show({ type: 'copy', text1: 'Tải thành công', position: 'top', visibilityTime: 1000 })
  } catch {
    // The customer sees that no message came and can press again.
  }
}
