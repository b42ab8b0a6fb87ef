import type { NotifyHotlineCallProps } from '@/features/calls/screens/NotifyHotlineCall'
import { useAnswer } from '../parts/useAnswer'
import subscriberOf from './subscriber.graphql'
import { Talk } from './Talk'

type Answer = { getSubscriberCallcenter: { subscriberCallcenter: { name: string; password: string } } }

/** Calls the number that a notification or a link names. */
export default function NotifyHotlineCall(props: NotifyHotlineCallProps) {
  const { WrapperContainerBase, MyText, startCall, graphqlBase, navigation, phoneNumber, name } = props
  const { data, state } = useAnswer(async () => {
    const context = { uri: props.API_REQUEST_GRAPHQL_CDP }
    const answer = await graphqlBase<Answer>('query', subscriberOf, { device: props.APPNAME }, context)
    return answer.getSubscriberCallcenter.subscriberCallcenter
  })
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={name}
      separate={false}
      onPressBack={navigation.goBack}
      {...state}
    >
      <Talk
        MyText={MyText}
        startCall={startCall}
        subscriber={{ username: data?.name, password: data?.password }}
        callee={phoneNumber}
        name={phoneNumber}
        onEnd={navigation.goBack}
      />
    </WrapperContainerBase>
  )
}
