import type { ComponentType, ReactNode } from 'react'
import { View } from 'react-native'
import type { AppTextProps } from '@/foundation/services'
import type { graphqlBase } from '@/network/graphqlBase'
import { Card } from '../parts/Card'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import hotlines from './hotlines.graphql'
import subscriberOf from './subscriber.graphql'

type Hotline = { phone: string; name: string; thumbnail: string | null }
type Subscriber = { name: string; password: string }

/** The app's sheet of hotlines gives these. */
type Props = {
  MyText: ComponentType<AppTextProps>
  graphqlBase: typeof graphqlBase
  /** The name that the call centre knows the app by. */
  APPNAME: string
  API_REQUEST_GRAPHQL_CDP: string
  /** What the customer calls about, like "GIFT". */
  hotlineListName?: string
  onPressItem: (hotline: Hotline, subscriber: Subscriber) => void
  renderLoading: () => ReactNode
}

const LISTS: Record<string, string> = {
  CLEAN_SCHEDULE: 'listPhoneNumberCleanSchedule',
  TRACK_ORDER: 'listPhoneNumberTrackOrder',
  ORDER_DETAILS: 'listPhoneNumberTrackOrder',
  FEEDBACK_COMPLAINT: 'listPhoneNumberFeedBackComplaint',
  GUARANTEE: 'listPhoneNumberGuarantee',
  GIFT: 'listPhoneNumberGift',
}

async function load(props: Props) {
  const context = { uri: props.API_REQUEST_GRAPHQL_CDP }
  const [numbers, caller] = await Promise.all([
    props.graphqlBase<{
      getPhoneHotLineCallCenter: { careResponseData: Record<string, Hotline[] | null> }
    }>('query', hotlines, {}, context),
    props.graphqlBase<{ getSubscriberCallcenter: { subscriberCallcenter: Subscriber } }>(
      'query',
      subscriberOf,
      { device: props.APPNAME },
      context,
    ),
  ])
  const list = LISTS[props.hotlineListName ?? ''] ?? 'listPhoneNumberChat'
  return {
    found: numbers.getPhoneHotLineCallCenter.careResponseData[list] ?? [],
    subscriber: caller.getSubscriberCallcenter.subscriberCallcenter,
  }
}

/** The numbers that can be called free of charge inside the app. */
export default function HotlineList(props: Props) {
  const { MyText, onPressItem, renderLoading } = props
  const { data, state } = useAnswer(() => load(props))
  if (state.isLoading) return renderLoading()
  return (
    <View style={{ gap: 12, padding: 16 }}>
      {data?.found.map((hotline) => (
        <Card key={hotline.phone} onPress={() => onPressItem(hotline, data.subscriber)}>
          <MyText text={hotline.name} category="subtitle.1" style={texts.title} />
          <MyText text={hotline.phone} category="body.2" style={texts.quiet} />
        </Card>
      ))}
      {state.isError ? (
        <Card onPress={state.actionRetry}>
          <MyText text="Chưa tải được danh sách. Chạm để thử lại." category="body.2" style={texts.failure} />
        </Card>
      ) : null}
    </View>
  )
}
