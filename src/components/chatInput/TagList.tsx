import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { CHOSEN } from '@/components/buttons/chosen'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ink } from '@/foundation/theme/roles'
import { pressedOpacity, radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { getItemIcon } from './topicIcons'

type Tag = { id: string; tname?: string | null }

export type TagListProps<Topic extends Tag> = {
  data?: readonly Topic[] | null
  /** `isLast`: the customer hasn't pressed it. It is the topic of the last conversation, chosen for them. */
  onPressTag: (topic: Topic, isLast: boolean) => void
  /** The topic of the last conversation. It is chosen by itself once it is known, unless the customer was quicker. */
  lastTopic?: { lastTopic?: string; topics?: readonly Topic[] }
  /** The list unfolds when this becomes true. */
  isExpand?: boolean
  /** Called whenever the list folds or unfolds. */
  onPressShowHideToolTip?: () => void
  onPressSetIsExpand?: () => void
}

const { ADD, CLOSE } = themeImages.ICON_SUPPORT
const BUTTON = 56
/** How far the button stands above the bottom of the screen. */
const PLACE = 102
/** In ms. */
const TURN = 100
const APART = 30

/** Comes up from below, a little after the row under it. */
function Row<Topic extends Tag>({
  topic,
  isChosen,
  delay,
  onPress,
}: {
  topic: Topic
  isChosen: boolean
  delay: number
  onPress: () => void
}) {
  const [presence] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0))
  useEffect(() => {
    Animated.timing(presence, { toValue: 1, duration: 2 * TURN, delay, useNativeDriver }).start()
  }, [presence, delay])
  const { icon, backgroundColor } = getItemIcon(topic)
  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [16, 0] })
  return (
    <Animated.View style={{ opacity: presence, transform: [{ translateY }] }}>
      <TouchableDebounce
        {...(isChosen && CHOSEN)}
        activeOpacity={pressedOpacity.filled}
        onPress={onPress}
        style={[styles.row, isChosen && styles.chosen]}
      >
        <MyText
          text={topic.tname}
          category="regular.sub.headline"
          numberOfLines={2}
          style={[styles.name, isChosen && styles.chosenName]}
        />
        <View style={[styles.badge, { backgroundColor }]}>
          <Picture name={icon} size={26} />
        </View>
      </TouchableDebounce>
    </Animated.View>
  )
}

/** A round button that unfolds into what customers can ask about. */
export function TagList<Topic extends Tag>(props: TagListProps<Topic>) {
  const { data, lastTopic, isExpand = false, onPressTag } = props
  const { bottom } = useInsets()
  const [isOpen, setOpen] = useState(false)
  const [chosen, setChosen] = useState<string>()
  const [turn] = useState(() => new Animated.Value(0))
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  function toggle() {
    props.onPressShowHideToolTip?.()
    turn.setValue(isOpen ? 0.5 : 0)
    Animated.timing(turn, { toValue: isOpen ? 1 : 0.5, duration: TURN, useNativeDriver }).start()
    clearTimeout(timer.current)
    timer.current = setTimeout(setOpen, TURN, !isOpen)
  }
  function choose(topic: Topic) {
    toggle()
    setChosen(topic.id)
    props.onPressSetIsExpand?.()
    onPressTag(topic, false)
  }

  const takeLast = useEffectEvent((id: string | undefined) => {
    const topic = id && lastTopic?.topics?.find((each) => each.id === id)
    if (chosen !== undefined || !topic) return
    setChosen(topic.id)
    onPressTag(topic, true)
  })
  const last = lastTopic?.lastTopic
  useEffect(() => takeLast(last), [last])
  useEffect(() => {
    if (isExpand) setOpen(true)
  }, [isExpand])

  if (!data?.length) return null
  const folded = turn.interpolate({ inputRange: [0, 0.5, 1], outputRange: ['0deg', '45deg', '0deg'] })
  const unfolded = turn.interpolate({ inputRange: [0, 0.5, 1], outputRange: ['0deg', '0deg', '-45deg'] })
  return (
    <>
      <TouchableDebounce
        accessibilityLabel="Chọn nhóm hàng cần hỗ trợ"
        aria-expanded={isOpen}
        activeOpacity={pressedOpacity.filled}
        hitSlop={20}
        onPress={toggle}
        style={styles.button}
      >
        <Animated.View style={{ transform: [{ rotate: folded }] }}>
          <Picture source={ADD} size={26} color={ink.onBrand} />
        </Animated.View>
      </TouchableDebounce>
      <BaseModal
        isVisible={isOpen}
        label="Chọn nhóm hàng cần hỗ trợ"
        animationIn="fadeIn"
        animationOut="fadeOut"
        backdropColor={Colors.BLACK_08}
        backdropOpacity={1}
        onBackdropPress={toggle}
        onBackButtonPress={toggle}
      >
        <View style={[styles.unfolded, { paddingBottom: PLACE + bottom }]}>
          <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
            {data.map((topic, index) => (
              <Row
                key={topic.id}
                topic={topic}
                isChosen={topic.id === chosen}
                delay={(data.length - 1 - index) * APART}
                onPress={() => choose(topic)}
              />
            ))}
          </ScrollView>
          <TouchableDebounce
            accessibilityLabel="Đóng"
            activeOpacity={pressedOpacity.filled}
            onPress={toggle}
            style={[styles.button, styles.close]}
          >
            <Animated.View style={{ transform: [{ rotate: unfolded }] }}>
              <Picture source={CLOSE} size={26} color={Colors.WHITE} />
            </Animated.View>
          </TouchableDebounce>
        </View>
      </BaseModal>
    </>
  )
}

const BADGE = 48
const styles = StyleSheet.create({
  button: {
    width: BUTTON,
    height: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON / 2,
    backgroundColor: Colors.PRIMARY,
    ...shadow.floating,
  },
  close: { backgroundColor: Colors.SEMANTIC_RED },
  unfolded: {
    flex: 1,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    gap: 16,
    paddingTop: 56,
    paddingRight: SCREEN_MARGIN,
    pointerEvents: 'box-none',
  },
  list: { flexGrow: 0 },
  rows: { alignItems: 'flex-end', gap: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    width: 264,
    minHeight: BADGE,
    borderRadius: radius.large,
  },
  chosen: {
    borderTopRightRadius: BADGE / 2,
    borderBottomRightRadius: BADGE / 2,
    backgroundColor: Colors.SECONDARY_BLUE,
  },
  name: { flex: 1, paddingLeft: 12, color: Colors.WHITE, lineHeight: 22, textAlign: 'right' },
  chosenName: { fontWeight: '600' },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
  },
})
