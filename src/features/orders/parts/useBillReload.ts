import type { ScreenNavigation } from '@/components/containers/navigation'
import { useOnFocus } from '@/components/containers/useOnFocus'
import type { Outcome } from '@/features/request/call'
import { toast } from '@/foundation/overlays/toast'

/** Shown in place of the failure's own text. That usually asks to try again, which could be read as to pay again. */
const STALE = 'Chưa cập nhật được trạng thái hoá đơn. Vui lòng kéo xuống để tải lại.'

/**
 * Loads bills whenever the customer comes to the screen, perhaps after paying one, and gives the function that loads
 * them again. When loading fails, bills that are in sight stay there but may be out of date, so the customer is told.
 */
export function useBillReload(
  navigation: ScreenNavigation,
  load: () => Promise<Outcome<unknown>>,
  isInSight: boolean,
  subject?: unknown,
): () => Promise<void> {
  async function reload(): Promise<void> {
    const { error } = await load()
    if (error && isInSight) toast.show({ type: 'error', text1: STALE })
  }
  useOnFocus(navigation, () => void reload(), subject)
  return reload
}
