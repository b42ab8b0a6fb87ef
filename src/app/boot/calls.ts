import { ringingTime } from '@/features/calls/rules'
import { dispatch } from '@/features/store'
import { serverTime } from '@/foundation/utils/serverTime'
import { sleep } from '@/foundation/utils/timers'
import { callNotice } from '@/platform/callNotice'
import { registerNoticeScreen } from '@/platform/callNotice/screen'
import { callScreen } from '@/platform/callScreen'
import { onBackgroundMessage } from '@/platform/push/background'
import { NoticeCall } from '../ui/NoticeCall'

const load = () => import('@/features/calls/requests/incomingCalls')

/** In ms, after the last ring: a call that nobody has taken is still reported. */
const REPORTED_WITHIN = 5000

/** Else a phone in the pocket would never ring: the system starts a process that draws nothing, and has a message for it. */
export function receiveInBackground(): void {
  registerNoticeScreen(NoticeCall)
  onBackgroundMessage(async (data) => {
    const { handleReceiveIncomingAudioCall } = await load()
    dispatch(handleReceiveIncomingAudioCall(data))
    const left = ringingTime(data, serverTime())
    // Soon after the end of this, Android closes the script. Nobody would hear then that the customer declines.
    if (left !== undefined) await sleep(left + REPORTED_WITHIN)
  })
  if (callNotice.isAnswered()) void load()
  if (callScreen.isAvailable) {
    void import('@/features/calls/systemCalls').then(({ followSystemCalls }) => followSystemCalls())
  }
}
