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

/** In ms. For so long after the last ring the app stays awake, to report a call that nobody has answered. */
const REPORTED_WITHIN = 5000

/**
 * Lets a call ring while the app is closed: the phone then runs this script without drawing anything, and hands it the
 * push message of the call.
 */
export function receiveInBackground(): void {
  registerNoticeScreen(NoticeCall)
  onBackgroundMessage(async (data) => {
    const { handleReceiveIncomingAudioCall } = await load()
    dispatch(handleReceiveIncomingAudioCall(data))
    const left = ringingTime(data, serverTime())
    // Android stops the script soon after this function has ended. A customer who then declined the call would not be
    // heard.
    if (left !== undefined) await sleep(left + REPORTED_WITHIN)
  })
  if (callNotice.isAnswered()) void load()
  if (callScreen.isAvailable) {
    void import('@/features/calls/systemCalls').then(({ followSystemCalls }) => followSystemCalls())
  }
}
