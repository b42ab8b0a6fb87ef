/** Calls that ring on the call screen of the phone itself, as on iPhones. Such a call may even have started the app. */
import { dispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { tell } from '@/foundation/overlays/tell'
import { setAppSettings } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { callScreen } from '@/platform/callScreen'
import type { CallData } from '@/platform/callScreen/types'
import { answerIncomingAudioCall, declineIncomingAudioCall, noteIncomingCall } from './requests/incomingCalls'
import { endAudioCall } from './state/audioCallReducer'

const isOfCallCentre = (data: CallData) => data.TYPE_CALL === 'AUDIO_CALL'

function answer(callId: string, data: CallData): void {
  if (!isOfCallCentre(data)) return
  try {
    callScreen.removeEndCallTimer()
    dispatch(answerIncomingAudioCall(data))
  } catch (error) {
    callScreen.endCall(callId)
    const message = `Có lỗi xảy ra, vui lòng gọi lại ${(error as Error).message}`
    tell({ message })
  }
}

/** The customer has declined or ended the call on that screen. */
function end(data: CallData): void {
  if (isOfCallCentre(data) && data.USERNAME_DES) dispatch(declineIncomingAudioCall(data))
  dispatch(endAudioCall())
}

async function keepToken(voipToken: string): Promise<void> {
  setAppSettings({ update: { voipToken } })
  // Before the first subscription there is nothing to renew: the home tab will make it with this token.
  if (storage.getItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION) === null) return
  const { subscribeNotify } = await import('@/features/customer/requests/pushSubscription')
  await subscribeNotify()
}

/** Called when the app starts. What the customer has done on the call screen before that is reported right away. */
export function followSystemCalls(): void {
  callScreen.onToken((token) => void keepToken(token).catch(() => {}))
  callScreen.subscribe('didDisplayIncomingCall', (_callId, data) => {
    if (isOfCallCentre(data)) noteIncomingCall(data)
  })
  callScreen.subscribe('answerCall', answer)
  callScreen.subscribe('endCall', (_callId, data) => end(data))
}
