import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { getItemIcon } from '@/components/chatInput/topicIcons'
import { drawScroller } from '@/components/lists/drawScroller'
import { MyText } from '@/components/text/MyText'
import type { Message, Topic } from '@/features/database/records'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor, pressedOpacity, radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

/** In points. A customer who has scrolled further than this from the newest message gets a button that leads back. */
const FAR = 300

export const TopicNote = ({ topic }: { topic: Topic }) => (
  <View style={styles.note}>
    <View style={styles.pill}>
      <Picture name={getItemIcon(topic).icon} size={14} color={ink.onBrand} />
      <MyText text={topic.tname} category="subtitle.2" style={styles.pillText} />
    </View>
    <MyText
      text="Cuộc hội thoại tư vấn. Yêu cầu của bạn đang được chuyển đến chuyên viên tư vấn"
      category="caption"
      style={styles.noteText}
    />
  </View>
)

type MessageListProps = {
  /** The newest first. */
  messages: readonly Message[]
  /** Above the oldest message. */
  head?: ReactElement | null
  draw: (message: Message, older?: Message, newer?: Message) => ReactNode
  onMore?: () => void
  /** Whether the customer has written the message. The list scrolls to each new one of these. */
  isOwn: (message: Message) => boolean
  /** Replaces the usual padding around the messages. */
  contentContainerStyle?: StyleProp<ViewStyle>
  /** What stands there while there is no message. */
  empty?: ReactNode
}

/** The newest message stands at the foot, and the list grows upwards. */
export function MessageList({ messages, head, draw, onMore, isOwn, empty, ...props }: MessageListProps) {
  const { bottom } = useInsets()
  const list = useRef<FlatList<Message>>(null)
  const [isFar, setFar] = useState(false)
  const [newest] = messages
  const written = newest && isOwn(newest) ? newest.id : undefined
  useEffect(() => {
    if (written) list.current?.scrollToOffset({ offset: 0, animated: true })
  }, [written])

  if (messages.length === 0)
    return (
      <View style={[styles.fill, styles.belowStatus]}>
        {head}
        <View style={styles.empty}>{empty}</View>
      </View>
    )
  return (
    // Screen readers read out what is added to a log.
    <View role="log" style={styles.fill}>
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => <>{draw(item, messages[index + 1], messages[index - 1])}</>}
        ListFooterComponent={head}
        onEndReached={onMore}
        onEndReachedThreshold={1}
        initialNumToRender={12}
        maxToRenderPerBatch={20}
        windowSize={9}
        renderScrollComponent={drawScroller}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setFar(nativeEvent.contentOffset.y > FAR + bottom)}
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: FAR }}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={props.contentContainerStyle ?? styles.content}
      />
      {isFar ? (
        <TouchableDebounce
          accessibilityLabel="Tin nhắn mới nhất"
          activeOpacity={pressedOpacity.filled}
          hitSlop={hitSlopFor(ROUND)}
          onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
          style={styles.down}
        >
          <Picture name="ic_doubleright" size={12} color={ink.strong} style={styles.turned} />
        </TouchableDebounce>
      ) : null}
    </View>
  )
}

const ROUND = 40
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The list is upside down: its padding at the top lies below the newest message, where the floating button needs
  // room.
  content: { paddingTop: 80 },
  belowStatus: { paddingTop: 44 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  note: { alignItems: 'center', gap: 8, paddingVertical: 16, paddingHorizontal: 48 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 32,
    paddingHorizontal: 14,
    borderRadius: radius.round,
    backgroundColor: Colors.PRIMARY,
  },
  pillText: { color: ink.onBrand },
  noteText: { color: ink.quiet, lineHeight: 18, textAlign: 'center' },
  down: {
    position: 'absolute',
    bottom: 20,
    alignSelf: 'center',
    width: ROUND,
    height: ROUND,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: SCREEN_MARGIN,
    borderRadius: ROUND / 2,
    backgroundColor: Colors.WHITE_08,
    ...shadow.floating,
  },
  turned: { transform: [{ rotate: '90deg' }] },
})
