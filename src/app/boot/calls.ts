import { dispatch } from '@/features/store'
import { callNotice } from '@/platform/callNotice'
import { registerNoticeScreen } from '@/platform/callNotice/screen'
import { callScreen } from '@/platform/callScreen'
import { onBackgroundMessage } from '@/platform/push/background'
import { NoticeCall } from '../ui/NoticeCall'

const load = () => import('@/features/calls/requests/incomingCalls')

/** Else a phone in the pocket would never ring: the system starts a process that draws nothing, and has a message for it. */
export function receiveInBackground(): void {
  registerNoticeScreen(NoticeCall)
  onBackgroundMessage(async (data) => {
    const { receiveIncomingCall } = await load()
    dispatch(receiveIncomingCall(data))
  })
  if (callNotice.isAnswered()) void load()
  if (callScreen.isAvailable) {
    void import('@/features/calls/systemCalls').then(({ followSystemCalls }) => followSystemCalls())
  }
}
