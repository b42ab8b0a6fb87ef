import { callNotice } from '@/platform/callNotice'
import type { CallNoticeScreenProps } from '@/platform/callNotice/types'
import { RingingCall } from '../parts/RingingCall'

/** On a locked phone, where the notice of the call rings. Its answer comes back as if the notice itself was pressed. */
export function NoticeCallScreen({ uuid, payload = '{}' }: CallNoticeScreenProps) {
  const call = JSON.parse(payload)
  return (
    <RingingCall
      call={call}
      onAnswer={() => callNotice.answer(uuid, call)}
      onDecline={() => callNotice.decline(uuid, call)}
    />
  )
}
