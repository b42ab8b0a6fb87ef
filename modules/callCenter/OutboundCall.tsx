import type { OutboundCallProps } from '@/features/calls/screens/CallCenterScreen'
import { Talk } from './Talk'

/** The call centre's call, which the customer has just answered. */
export default function OutboundCall(props: OutboundCallProps) {
  const { janusUri, profileState, incomingCallData, onEndCall } = props
  return (
    <Talk
      app={props}
      uriJanus={janusUri}
      subscriber={profileState.userProfile.subscriber}
      name={incomingCallData?.CALLER_FULLNAME}
      onEnd={onEndCall}
    />
  )
}
