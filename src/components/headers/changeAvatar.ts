import { type PickedMedia, pickSingle, pickSingleWithCamera } from '@/device/media/pickers'
import { permission } from '@/device/permission'
import { askCustomer } from '@/foundation/overlays/tell'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import { goToSettings } from '@/foundation/utils/openSettings'
import { sleep } from '@/foundation/utils/timers'
import { photos } from '@/platform/photos'

/** In ms. On iPhones a picker can't open while the alert is still leaving. */
const ALERT_LEAVES = 350

const button = {
  height: 44,
  borderWidth: 1,
  borderRadius: radius.medium,
  borderColor: Colors.SECONDARY_BLUE_400,
  backgroundColor: Colors.TRANSPARENT,
}

async function mayTakePictures(): Promise<boolean> {
  // A browser opens its own dialog for both, which needs no permission, nor a camera.
  if (!photos.canList) return true
  try {
    await permission.checkPerCamera()
    await permission.checkPermissionGallery()
    await permission.checkPermissionWriteStorage()
    return true
  } catch {
    return false
  }
}

/** Lets the customer take or choose a picture. Nothing happens when they change their mind. */
export async function changeAvatar(onPicked: (picture: PickedMedia[]) => void): Promise<void> {
  if (!(await mayTakePictures())) {
    askCustomer({
      message: 'Vui lòng vào cài đặt cấp quyền sử dụng máy ảnh và quyền truy cập thư viện ảnh',
      onConfirmPressed: goToSettings,
    })
    return
  }
  const pickWith = (pick: () => Promise<PickedMedia[] | undefined>) => async () => {
    await sleep(ALERT_LEAVES)
    const picture = await pick().catch(() => undefined)
    if (picture) onPicked(picture)
  }
  const { gender, fullName } = getInfoUser()
  const customer = [gender, fullName].filter(Boolean).join(' ')
  askCustomer({
    message: `${customer} muốn "Chụp ảnh/Tải ảnh lên". Vui lòng chọn bên dưới.`,
    confirmText: 'TẢI ẢNH LÊN',
    confirmButtonStyle: button,
    confirmButtonTextStyle: { color: Colors.SECONDARY_BLUE_400 },
    onConfirmPressed: pickWith(() => pickSingle({ mediaType: 'photo' })),
    cancelText: 'CHỤP ẢNH',
    cancelButtonStyle: { ...button, marginRight: 12 },
    cancelButtonTextStyle: { color: Colors.SECONDARY_BLUE_400 },
    onCancelPressed: pickWith(() => pickSingleWithCamera({ frontCamera: true })),
  })
}
