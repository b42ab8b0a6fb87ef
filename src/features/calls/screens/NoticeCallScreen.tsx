import { useAppDispatch } from '@/features/store'
import { callNotice } from '@/platform/callNotice'
import type { CallNoticeScreenProps } from '@/platform/callNotice/types'
import { RingingCall } from '../parts/RingingCall'
import { answerIncomingAudioCall, declineIncomingAudioCall } from '../requests/incomingCalls'

/** A ringing call on a locked Android phone. The notice of the call opens this screen over the lock screen. */
export function NoticeCallScreen({ payload = '{}' }: CallNoticeScreenProps) {
  const dispatch = useAppDispatch()
  const call = JSON.parse(payload)

  async function answer(): Promise<void> {
    if (!(await callNotice.openApp())) return
    dispatch(answerIncomingAudioCall(call))
    callNotice.hide()
  }
  function decline(): void {
    dispatch(declineIncomingAudioCall(call))
    callNotice.hide()
  }
  return <RingingCall call={call} onAnswer={() => void answer()} onDecline={decline} />
}
