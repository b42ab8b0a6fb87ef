import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { downloadModule } from '@/components/modules/downloadModule'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useCover } from '@/foundation/overlays/layers'
import { toast } from '@/foundation/overlays/toast'
import { keyboard } from '@/platform/keyboard'
import { sound } from '@/platform/sound'
import { vibration } from '@/platform/vibration'
import { RingingCall } from '../parts/RingingCall'
import { answerIncomingAudioCall, declineIncomingAudioCall } from '../requests/incomingCalls'
import { callModule } from '../rules'

/** Loads what an answered call needs while the phone still rings. After the answer, both sides would have to wait. */
function prepareCall(): void {
  const { namePlugin, container } = callModule
  void Promise.allSettled([import('./CallCenterScreen'), downloadModule(namePlugin, container)])
}

/** Rings and vibrates. Gives the function that stops both. */
function ringAloud(): () => void {
  // The keyboard would cover the buttons.
  keyboard.dismiss()
  const ends = [sound.loop('incoming_call'), vibration.repeat({ pause: 1000, vibrate: 1000 })]
  return () => {
    for (const end of ends) end()
  }
}

/** Lies over the app while the call centre rings. */
export function IncomingCallScreen() {
  const dispatch = useAppDispatch()
  const call = useAppSelector((state) => state.audioCallReducer.ringingCall)
  const cover = useCover(call !== null)
  useEffect(prepareCall, [])
  useEffect(ringAloud, [])
  if (!call) return null

  function decline(): void {
    if (call) dispatch(declineIncomingAudioCall(call))
    toast.show({ type: 'copy', text1: 'Từ chối cuộc gọi' })
  }
  return (
    <View {...cover} role="dialog" aria-modal style={StyleSheet.absoluteFill}>
      <RingingCall call={call} onAnswer={() => dispatch(answerIncomingAudioCall(call))} onDecline={decline} />
    </View>
  )
}
