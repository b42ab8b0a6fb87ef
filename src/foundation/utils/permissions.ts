/** Runtime permissions, and the system alerts that explain a refusal. */
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'
import type { PermissionName, PermissionStatus } from '@/platform/permissions/types'
import { push } from '@/platform/push'
import { systemAlert } from '@/platform/systemAlert'
import type { SystemAlertButton } from '@/platform/systemAlert/types'

/** Without `buttons` the system draws its own "OK": a dialog without any button could never be closed. */
export function showAlertNotifi(message = '', buttons: SystemAlertButton[] = [], cancelable = false): void {
  systemAlert.alert('Thông báo', message, buttons.length > 0 ? buttons : undefined, { cancelable })
}

export function setShowAlert(message: string): void {
  showAlertNotifi(message, [{ text: 'OK' }])
}

const GO_TO_SETTINGS = 'Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục'

const REFUSALS: Partial<Record<PermissionStatus, string>> = {
  unavailable: 'Không thể chụp ảnh vì thiết bị không hỗ trợ',
  blocked: GO_TO_SETTINGS,
  denied: 'Không thể thực hiện được chức năng vì không được cấp quyền',
}

function answer(status: PermissionStatus, onGrant?: () => void): void {
  const refusal = REFUSALS[status]
  if (status === 'granted') onGrant?.()
  else if (refusal) setShowAlert(refusal)
}

/** Asks for the permission and runs `onGrant` once it is there. */
export function requestPermission(onGrant: (() => void) | undefined, name: PermissionName): void {
  permissions.request(name).then(
    (status) => answer(status, onGrant),
    () => setShowAlert(GO_TO_SETTINGS),
  )
}

/** Asks only when the customer has not decided yet. */
export function checkPermission(onGrant: (() => void) | undefined, name: PermissionName): void {
  permissions.check(name).then(
    (status) => (status === 'denied' ? requestPermission(onGrant, name) : answer(status, onGrant)),
    () => setShowAlert(GO_TO_SETTINGS),
  )
}

/** Rejects with the names of those that were not granted. */
export async function multiRequestPermission(names: readonly PermissionName[]): Promise<void> {
  const statuses = await permissions.requestMultiple(names)
  const refused = names.filter((name) => statuses[name] !== 'granted')
  if (refused.length > 0) throw refused
}

function imagePermissions(): PermissionName[] {
  // Newer Android versions save pictures without asking and would never grant this one.
  const asksToSave = deviceInfo.os === 'android' && deviceInfo.apiLevel <= 29
  return asksToSave ? ['photos', 'camera', 'writeStorage'] : ['photos', 'camera']
}

/** What taking and picking photos needs. Rejects with the names of those that are missing. */
export async function multiCheckPermissionImage(): Promise<void> {
  const names = imagePermissions()
  const statuses = await permissions.checkMultiple(names)
  const undecided = names.filter((name) => statuses[name] === 'denied')
  const refused = names.filter((name) => statuses[name] !== 'denied' && statuses[name] !== 'granted')
  const request = undecided.length > 0 ? multiRequestPermission(undecided) : undefined
  if (refused.length > 0) {
    // The customer still decides on the others, so that only the refused ones are left for the settings.
    request?.catch(() => {})
    throw refused
  }
  await request
}

/** Whether notifications may be shown, quietly or not. */
export async function requestUserPermission(): Promise<boolean> {
  return (await push.requestPermission()) !== 'denied'
}
