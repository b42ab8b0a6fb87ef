import type { CallData, CallNotices } from './types'

/** Between the pages of this browser: each of them rings. Older browsers have none. */
const otherPages = 'BroadcastChannel' in window ? new BroadcastChannel('calls') : undefined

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
      // Android's browsers refuse it to pages.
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
