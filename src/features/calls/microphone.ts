import { permission } from '@/device/permission'
import { askCustomer } from '@/foundation/overlays/tell'
import { goToSettings } from '@/foundation/utils/openSettings'

/** Asks for permission to use the microphone, if need be. Customers who refuse are told where to allow it. */
export async function canSpeak(): Promise<boolean> {
  try {
    await permission.checkPermissionRecord()
    return true
  } catch {
    askCustomer({
      message: 'Vui lòng cấp quyền Microphone để thực hiện chức năng này',
      confirmText: 'Đi tới cài đặt',
      onConfirmPressed: goToSettings,
    })
    return false
  }
}
