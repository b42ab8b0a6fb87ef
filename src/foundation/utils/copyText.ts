import { clipboard } from '@/platform/clipboard'
import { toast } from '../overlays/toast'

type News = { position?: 'top' | 'bottom'; done?: string; visibilityTime?: number }

/** Puts a text on the clipboard, and says so at the edge of the screen where the finger isn't. */
export async function copyText(text: string, news: News = {}): Promise<void> {
  const { position = 'bottom', done = 'Đã sao chép', visibilityTime = 1000 } = news
  const told = { type: 'copy', position, visibilityTime } as const
  try {
    await clipboard.setText(text)
    toast.show({ ...told, text1: done })
  } catch {
    toast.show({ ...told, text1: 'Ui lỗi mất rồi!' })
  }
}
