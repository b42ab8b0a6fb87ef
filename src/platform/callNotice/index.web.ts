import { openLine } from '../browser/otherPages'
import type { CallData, CallNotices } from './types'

/** Tells the other tabs of this browser when a call was answered or declined, since each of them rings. */
const otherPages = openLine('calls')

let shown: Notification | undefined

export const callNotice: CallNotices = {
  show: ({ title, body, image, endsAfter }) => {
    if (!document.hidden || !('Notification' in window) || Notification.permission !== 'granted') return false
    try {
      const notice = new Notification(title, { body, icon: image, tag: 'call', requireInteraction: true })
      notice.onclick = () => {
        window.focus()
        notice.close()
      }
      setTimeout(() => notice.close(), endsAfter)
      shown = notice
    } catch {
      // Browsers on Android let no page show notifications.
    }
    return false
  },
  hide: () => shown?.close(),
  openApp: async () => false,
  isAnswered: () => false,
  settle: (data) => otherPages?.postMessage(data),
  subscribe: ({ onSettledElsewhere }) => {
    otherPages?.addEventListener('message', ({ data }: MessageEvent<CallData>) => onSettledElsewhere(data))
  },
}
