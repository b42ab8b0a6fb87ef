import { dispatch } from '@/features/store'
import { registerNoticeScreen } from '@/platform/callNotice/screen'
import { callScreen } from '@/platform/callScreen'
import { onBackgroundMessage } from '@/platform/push/background'
import { NoticeCall } from '../ui/NoticeCall'

/** Else a phone in the pocket would never ring: the system starts a process that draws nothing, and has a message for it. */
export function receiveInBackground(): void {
  registerNoticeScreen(NoticeCall)
  onBackgroundMessage(async (data) => {
    const { receiveIncomingCall } = await import('@/features/calls/requests/incomingCalls')
    dispatch(receiveIncomingCall(data))
  })
  if (callScreen.isAvailable) {
    void import('@/features/calls/systemCalls').then(({ followSystemCalls }) => followSystemCalls())
  }
}
