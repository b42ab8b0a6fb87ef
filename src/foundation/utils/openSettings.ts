import { permissions } from '@/platform/permissions'
import { toast } from '../overlays/toast'

/** Opens the app's page of the phone's settings. No page can open the browser's: then the customer reads where to look. */
export async function openSettings(): Promise<void> {
  if (await permissions.openSettings()) return
  toast.show({ type: 'copy', text1: 'Vui lòng thay đổi quyền trong cài đặt của trình duyệt.' })
}

/** For buttons: a phone that refuses leaves nothing to do. */
export const goToSettings = (): void => void openSettings().catch(() => {})
