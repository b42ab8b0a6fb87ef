import type { HotlineCallProps } from '@/features/calls/screens/HotlineCall'
import { Talk } from './Talk'

/** "18000001" of "sip:18000001@exchange". */
const numberOf = (address: string) => address.replace(/^sip:|@.*$/g, '')

/** Calls the hotline that the customer has chosen. */
export default function HotlineCallScreen(props: HotlineCallProps) {
  const { profile, numberPhoneReceiver, log, navigation } = props
  const { authuser, secret, proxy, calleeFullname, displayAvatar } = profile
  return (
    <Talk
      app={props}
      subscriber={{ username: authuser, password: secret, domain: proxy.replace('sip:', '') }}
      callee={numberOf(numberPhoneReceiver)}
      name={calleeFullname}
      picture={displayAvatar}
      log={log}
      onEnd={navigation.goBack}
    />
  )
}
