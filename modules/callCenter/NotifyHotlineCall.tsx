import { FAILED } from '@/features/calls/rules'
import type { NotifyHotlineCallProps } from '@/features/calls/screens/NotifyHotlineCall'
import { useAnswer } from '../parts/useAnswer'
import subscriberOf from './subscriber.graphql'
import { Talk } from './Talk'

type Answer = { getSubscriberCallcenter: { subscriberCallcenter: { name: string; password: string } | null } }

/** Calls the number that a notification or a link names. */
export default function NotifyHotlineCall(props: NotifyHotlineCallProps) {
  const { WrapperContainerBase, graphqlBase, navigation, phoneNumber, log } = props
  const { data, state } = useAnswer(async () => {
    const context = { uri: props.API_REQUEST_GRAPHQL_CDP }
    const answer = await graphqlBase<Answer>('query', subscriberOf, { device: props.APPNAME }, context)
    const { subscriberCallcenter } = answer.getSubscriberCallcenter
    // A customer without an account at the call centre can't call from here.
    if (!subscriberCallcenter) throw { errorReason: FAILED }
    return subscriberCallcenter
  })
  if (!data) {
    return (
      <WrapperContainerBase
        navigation={navigation}
        nameTitle="Gọi tổng đài"
        separate={false}
        onPressBack={navigation.goBack}
        {...state}
      />
    )
  }
  return (
    <Talk
      app={props}
      subscriber={{ username: data.name, password: data.password }}
      callee={phoneNumber}
      name={phoneNumber}
      log={log}
      onEnd={navigation.goBack}
    />
  )
}
