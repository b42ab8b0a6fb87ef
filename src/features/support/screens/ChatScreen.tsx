import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ChatInput } from '@/components/chatInput/ChatInput'
import { TagList } from '@/components/chatInput/TagList'
import { WrapperContainerChat } from '@/components/containers/WrapperContainerChat'
import { ActionSheet } from '@/components/sheets/ActionSheet'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { getHotlineListAndSubscribers } from '@/features/calls/requests/audioCall'
import type { Message } from '@/features/database/records'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { animations } from '@/foundation/animations'
import { Colors } from '@/foundation/theme/colors'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { AnimationView } from '@/platform/animation'
import { clipboard } from '@/platform/clipboard'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'
import { Bubble } from '../parts/Bubble'
import { MessageList, TopicNote } from '../parts/MessageList'
import { useStatusText } from '../parts/useStatusText'
import { useSupportChat } from '../parts/useSupportChat'
import { cancelRequest } from '../state/serviceReducer'

const COPY = 'Sao chép'
const WITHDRAW = 'Thu hồi'
const BACK = 'Quay lại'

const pulse: MotionStyle = {
  animationName: {
    '0%': { transform: [{ scale: 1 }] },
    '50%': { transform: [{ scale: 1.06 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: '1000ms',
  animationIterationCount: 5,
}

type Held = { message: Message; options: readonly string[] }

/** What can be done with a message that was pressed for long; nothing with the staff's photos. */
function optionsFor({ attachments, isDeleted }: Message, isOwn: boolean): string[] {
  if (isDeleted) return []
  const options = [...(attachments ? [] : [COPY]), ...(isOwn ? [WITHDRAW] : [])]
  return options.length > 0 ? [...options, BACK] : []
}

/** The question whether another conversation should follow the closed one. */
const JoinBanner = ({ topic, onAnswer }: { topic: string; onAnswer: (isYes: boolean) => void }) => (
  <Card style={styles.banner}>
    <MyText
      text={`${useCustomer().gender} cần hỗ trợ về dịch vụ "${topic}"`}
      category="regular.sub.headline"
      style={styles.question}
    />
    <View style={styles.answers}>
      <VudiverButton
        text="Bỏ qua"
        onPress={() => onAnswer(false)}
        containerStyle={[styles.answer, styles.no]}
        textStyle={styles.noText}
      />
      <VudiverButton
        text="Có"
        onPress={() => onAnswer(true)}
        containerStyle={[styles.answer, styles.yes]}
        textStyle={styles.yesText}
      />
    </View>
  </Card>
)

/** Online support: one conversation for each product group. */
export function ChatScreen({ navigation }: ScreenProps<'Chat'>) {
  const dispatch = useAppDispatch()
  const chat = useSupportChat()
  const { topic, room } = chat
  const avatar = useAppSelector(({ userReducer }) => userReducer.userInfo.avatar)
  const { gender } = useCustomer()
  const status = useStatusText(
    chat.isConnected,
    room && room.rstatus !== 'CLOSED' ? { id: room.id, topic: topic?.tname ?? '' } : undefined,
  )
  const [held, setHeld] = useState<Held>()
  const [hasTip, setHasTip] = useState(false)

  useEffect(() => {
    // Numbers in messages are called inside the app.
    void dispatch(getHotlineListAndSubscribers())
  }, [dispatch])

  // Rows are drawn again only when their message changes.
  const latest = useRef(chat)
  useEffect(() => {
    latest.current = chat
  })
  const [handlers] = useState(() => ({
    onHold: (message: Message) => {
      const options = optionsFor(message, latest.current.isOwn(message))
      if (options.length > 0) setHeld({ message, options })
    },
    onResend: (message: Message) => latest.current.resend(message),
  }))

  function act({ message, options }: Held, index: number) {
    setHeld(undefined)
    if (options[index] === COPY) void clipboard.setText(message.msg)
    if (options[index] === WITHDRAW) chat.withdraw(message)
  }

  const isWaiting = chat.isLooking || (topic !== undefined && !(room && status === ''))
  return (
    <WrapperContainerChat
      navigation={navigation}
      nameTitle="Hỗ trợ kỹ thuật trực tuyến"
      onBackPress={() => {
        navigation.navigate('Home')
        dispatch(cancelRequest(false))
      }}
    >
      <View style={styles.body}>
        <MessageList
          key={topic?.id}
          messages={chat.messages}
          head={topic?.tname ? <TopicNote topic={topic} /> : null}
          onMore={chat.showMore}
          isOwn={chat.isOwn}
          empty={isWaiting ? <AnimationView source={animations.loading3} style={styles.loading} /> : null}
          draw={(message, older, newer) => (
            <Bubble
              message={message}
              older={older}
              newer={newer}
              isOwn={chat.isOwn(message)}
              avatar={avatar}
              gender={gender}
              topicId={topic?.tid}
              {...handlers}
            />
          )}
        />
        {chat.isAsked ? <JoinBanner topic={topic?.tname ?? ''} onAnswer={chat.answer} /> : null}
        {status ? (
          <View role="status" style={styles.status}>
            <MyText text={status} category="body.2" numberOfLines={1} style={styles.statusText} />
          </View>
        ) : null}
        {chat.isReady ? (
          <View style={styles.topics}>
            {hasTip && !topic ? (
              <MotionView style={[styles.tip, isMotionReduced() ? undefined : pulse]}>
                <MyText
                  text={`Chọn nhóm hàng ${gender} cần hỗ trợ tư vấn`}
                  category="body.2"
                  numberOfLines={2}
                  style={styles.tipText}
                />
                <View style={styles.arrow} />
              </MotionView>
            ) : null}
            <TagList
              data={chat.topics}
              onPressTag={(next, isLast) => isLast || chat.choose(next)}
              // The list of topics begins anew with each connection, and has to know which one is open.
              lastTopic={{ lastTopic: topic?.id, topics: chat.topics }}
              isExpand={chat.isFirstVisit}
              onPressShowHideToolTip={() => setHasTip(chat.isFirstVisit && !hasTip)}
              onPressSetIsExpand={chat.endFirstVisit}
            />
          </View>
        ) : null}
      </View>
      <ChatInput
        placeholder="Nhập nội dung"
        keepKeyboard
        isCanAccessView={chat.canWrite}
        isClearInput={chat.isClearInput}
        sentCommentGuarantee={chat.send}
      />
      {held ? (
        <ActionSheet
          options={held.options}
          cancelIndex={held.options.length - 1}
          destructiveIndex={held.options.includes(WITHDRAW) ? held.options.indexOf(WITHDRAW) : undefined}
          onChoose={(index) => act(held, index)}
        />
      ) : null}
    </WrapperContainerChat>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  loading: { width: 24, height: 66 },
  status: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SCREEN_MARGIN,
    backgroundColor: Colors.TEA_GREEN,
  },
  statusText: { color: ink.strong },
  banner: { position: 'absolute', top: 12, left: SCREEN_MARGIN, right: SCREEN_MARGIN, ...shadow.floating },
  question: { color: ink.strong, lineHeight: 22 },
  answers: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  answer: { minWidth: 80, borderRadius: radius.medium, borderColor: Colors.SECONDARY_BLUE },
  no: { backgroundColor: Colors.WHITE },
  noText: { color: Colors.SECONDARY_BLUE },
  yes: { backgroundColor: Colors.SECONDARY_BLUE },
  yesText: { color: Colors.WHITE },
  topics: { position: 'absolute', right: SCREEN_MARGIN, bottom: 12, alignItems: 'flex-end', gap: 12 },
  tip: {
    maxWidth: 208,
    minHeight: 46,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
    ...shadow.floating,
  },
  tipText: { color: ink.strong, lineHeight: 20 },
  arrow: {
    position: 'absolute',
    right: 22,
    bottom: -5,
    width: 12,
    height: 12,
    backgroundColor: Colors.WHITE,
    transform: [{ rotate: '45deg' }],
  },
})
