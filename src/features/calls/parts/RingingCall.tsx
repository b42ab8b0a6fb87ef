import { useEffect } from 'react'
import { StatusBar } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { asyncStore } from '@/platform/asyncStore'
import { backgroundTimer } from '@/platform/backgroundTimer'
import type { IncomingCall } from '../state/audioCallReducer'
import { CallButton, CallButtons, CallStage } from './CallStage'

type RingingCallProps = { call: IncomingCall; onAnswer: () => void; onDecline: () => void }

/** Nothing in the app writes this note of a call in the background. Once the call is in sight, it has to go. */
const forgetNote = () =>
  void backgroundTimer.setTimeout(() => {
    asyncStore.removeItem('BACKGROUND_INCOMINGCALL').catch(() => {})
  }, 1000)

export function RingingCall({ call, onAnswer, onDecline }: RingingCallProps) {
  useEffect(forgetNote, [])
  return (
    <CallStage label="Cuộc gọi đến" name={call.CALLER_FULLNAME} isRinging>
      <StatusBar barStyle="light-content" />
      <CallButtons areApart>
        <CallButton
          text="Từ chối"
          icon="ic_phone"
          color={Colors.SEMANTIC_RED}
          isTurned
          hops="second"
          onPress={onDecline}
        />
        <CallButton
          text="Chấp nhận"
          icon="ic_phone"
          color={Colors.SEMANTIC_GREEN}
          hops="first"
          onPress={onAnswer}
        />
      </CallButtons>
    </CallStage>
  )
}
