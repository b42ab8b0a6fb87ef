import { Pressable, StyleSheet, View } from 'react-native'
import type { HotlineListProps } from '@/features/calls/parts/HotlineSelection'
import type { Hotline } from '@/features/calls/state/audioCallReducer'
import { ground, ink } from '@/foundation/theme/roles'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import hotlines from './hotlines.graphql'
import subscriberOf from './subscriber.graphql'

type Subscriber = { name: string; password: string }

const LISTS: Record<string, string> = {
  CLEAN_SCHEDULE: 'listPhoneNumberCleanSchedule',
  TRACK_ORDER: 'listPhoneNumberTrackOrder',
  ORDER_DETAILS: 'listPhoneNumberTrackOrder',
  FEEDBACK_COMPLAINT: 'listPhoneNumberFeedBackComplaint',
  GUARANTEE: 'listPhoneNumberGuarantee',
  GIFT: 'listPhoneNumberGift',
}

async function load(props: HotlineListProps) {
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
export default function HotlineList(props: HotlineListProps) {
  const { MyText, Picture, ElementResult, iconSource, onPressItem, renderLoading } = props
  const { data, state } = useAnswer(() => load(props))
  if (state.isLoading) return renderLoading()
  if (!data) {
    const failure = {
      nameImage: 'ic_fail',
      content: 'Gián đoạn khi tải dữ liệu',
      descriptionEmpty: state.messageError,
      nameButton: 'Tải lại trang',
      actionButton: state.actionRetry,
    } as const
    return <ElementResult props={failure} />
  }
  return data.found.map((hotline) => (
    <Pressable
      key={hotline.phone}
      role="button"
      onPress={() => onPressItem(hotline, data.subscriber)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <Picture source={hotline.thumbnail || iconSource} size={24} resizeMode="contain" />
      </View>
      <View style={styles.texts}>
        <MyText text={hotline.name} category="regular.sub.headline" style={texts.title} />
        <MyText text={hotline.phone} category="caption" style={texts.quiet} />
      </View>
      <Picture name="ic_phone" size={24} color={ink.action} />
    </Pressable>
  ))
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  pressed: { backgroundColor: ground.sunken },
  picture: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
})
