import { StatusBar } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import type { IncomingCall } from '../state/audioCallReducer'
import { CallButton, CallButtons, CallStage } from './CallStage'

type RingingCallProps = { call: IncomingCall; onAnswer: () => void; onDecline: () => void }

export const RingingCall = ({ call, onAnswer, onDecline }: RingingCallProps) => (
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
