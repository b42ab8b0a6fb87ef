import { clipboard } from '@/platform/clipboard'
import { toast } from '../overlays/toast'

/** Puts a text on the clipboard, and says so at the edge of the screen where the finger isn't. */
export async function copyText(
  text: string,
  position: 'top' | 'bottom' = 'bottom',
  done = 'Đã sao chép',
): Promise<void> {
  const told = { type: 'copy', position, visibilityTime: 1000 } as const
  try {
    await clipboard.setText(text)
    toast.show({ ...told, text1: done })
  } catch {
    toast.show({ ...told, text1: 'Ui lỗi mất rồi!' })
  }
}
