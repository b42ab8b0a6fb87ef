import type { OutboundCallProps } from '@/features/calls/screens/CallCenterScreen'
import { Talk } from './Talk'

/** The call centre's call, which the customer has just answered. */
export default function OutboundCall(props: OutboundCallProps) {
  const { MyText, startCall, janusUri, profileState, incomingCallData, onEndCall } = props
  return (
    <Talk
      MyText={MyText}
      startCall={startCall}
      uriJanus={janusUri}
      subscriber={profileState.userProfile.subscriber}
      name={incomingCallData?.CALLER_FULLNAME}
      onEnd={onEndCall}
    />
  )
}
