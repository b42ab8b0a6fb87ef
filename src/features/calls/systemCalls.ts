/** Calls that ring on the call screen of the phone itself, as on iPhones. Such a call may even have started the app. */
import { dispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { tell } from '@/foundation/overlays/tell'
import { setAppSettings } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { callScreen } from '@/platform/callScreen'
import { answerIncomingAudioCall, declineIncomingAudioCall, noteIncomingCall } from './requests/incomingCalls'
import { endAudioCall } from './state/audioCallReducer'

/** What the push said about the call on that screen, if it is one of the call centre. */
async function announced() {
  const data = await callScreen.getStoredPayload()
  return data?.TYPE_CALL === 'AUDIO_CALL' ? data : undefined
}

async function answer(callId: string): Promise<void> {
  try {
    const data = await announced()
    if (!data) return
    callScreen.removeEndCallTimer()
    dispatch(answerIncomingAudioCall(data))
  } catch (error) {
    callScreen.endCall(callId)
    const message = `Có lỗi xảy ra, vui lòng gọi lại ${(error as Error).message}`
    tell({ message })
  }
}

/** The customer has declined or ended the call on that screen. */
async function end(): Promise<void> {
  const data = await announced()
  if (data?.USERNAME_DES) dispatch(declineIncomingAudioCall(data))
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
  callScreen.subscribe('didDisplayIncomingCall', () => {
    void announced().then((data) => data && noteIncomingCall(data))
  })
  callScreen.subscribe('answerCall', (callId) => void answer(callId))
  callScreen.subscribe('endCall', () => void end().catch(() => {}))
}
