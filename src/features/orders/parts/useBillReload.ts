import type { ScreenNavigation } from '@/components/containers/navigation'
import { useOnFocus } from '@/components/containers/useOnFocus'
import type { Outcome } from '@/features/call'
import { toast } from '@/foundation/overlays/toast'

/** The reason of a failure usually ends with the wish to try again, which must not read as to pay again. */
const STALE = 'Chưa cập nhật được trạng thái hóa đơn. Vui lòng kéo xuống để tải lại.'

/**
 * Loads bills whenever the customer comes to the screen, which may be from paying one, and gives the way to load them
 * again. What `isInSight` stays there when that fails, but it may be out of date: the customer has to hear of it.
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
