import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import type { SentItem } from '@/components/chatInput/sentItem'
import type { PickedMedia } from '@/device/media/pickers'
import {
  getAllMessageWithTopic,
  getAllTopicInAppObserve,
  getLastMessage,
  getLastRoomWithTopic,
  getUserInfoObserve,
  unSentMessage,
} from '@/features/database/chatDatabase'
import type { Message, Topic } from '@/features/database/records'
import { useRecords } from '@/features/database/useRecords'
import { useAppSelector } from '@/features/store'
import { MSG_TYPE, WS_TYPE } from '@/foundation/constants/enum'
import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'
import { NOT_CONNECTED, ROOM_CLOSED, refusalOf } from '../chatRules'
import { WSService } from '../socket/chatSocket'
import { sendFrame } from '../socket/requests'
import { resendMessage } from '../socket/sending'
import { useChatLine } from './useChatLine'
import { useDelivery } from './useDelivery'

/** How many messages are shown at first, and how many more with each step back. */
const PAGE = 12
const refuse = (message: string) => service('showFlashMessage')('top', { message, type: 'danger' })

/** What the chat shows, all of it from the phone's own records, and what the customer can do. */
export function useSupportChat() {
  const { registered, type, id, isCancelRequest, known } = useAppSelector((state) => state.serviceReducer)
  const isConnected = registered && type === WS_TYPE.CONNECTED
  useChatLine(isConnected)
  const { isClearInput, deliver } = useDelivery()

  const topics = useRecords(useMemo(getAllTopicInAppObserve, []))
  const users = useRecords(useMemo(getUserInfoObserve, [])) ?? []
  const ownUserId = (users.find((user) => user.id === String(id)) ?? users[0])?.id

  // A new object at each choice, so that choosing the same topic again asks the server again.
  const [choice, setChoice] = useState<{ topic?: Topic }>({})
  const { topic } = choice
  const [isFirstVisit, setFirstVisit] = useState(false)
  const topicId = topic?.id ?? ''

  const rooms = useRecords(
    useMemo(() => getLastRoomWithTopic(topicId), [topicId]),
    topicId,
  )
  const room = rooms?.[0]
  const isClosed = room?.rstatus === 'CLOSED'
  /** Whether the customer wants another conversation after the closed one. */
  const [answer, setAnswer] = useState<{ room: string; isYes: boolean }>()
  const given = answer?.room === room?.id ? answer : undefined

  const [count, setCount] = useState(PAGE)
  const found = useRecords(
    useMemo(() => getAllMessageWithTopic(topicId, count), [topicId, count]),
    topicId,
  )
  // A new conversation begins with its own first message.
  const messages = found?.some(({ rid }) => rid === room?.id) ? found : []

  function choose(next: Topic) {
    setChoice({ topic: next })
    setAnswer(undefined)
    if (next.id !== topicId) setCount(PAGE)
  }

  const lookForLast = useEffectEvent(async () => {
    const [last] = (await getLastMessage()).topics
    if (last) setChoice((chosen) => (chosen.topic ? chosen : { topic: last }))
    else if (known === 'history' && !topic) setFirstVisit(true)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: again whenever the server has told more
  useEffect(() => void lookForLast(), [known])

  const needsRoom = rooms !== undefined && (!room || (isClosed && given?.isYes === true))
  // Not before the server has listed the rooms: the customer may have one that this phone doesn't know.
  const canAsk = known !== ''
  useEffect(() => {
    if (needsRoom && canAsk && choice.topic) sendFrame(WSService, 'support', choice.topic.id)
  }, [needsRoom, canAsk, choice])

  /** Gives back the files that stay in the input field. */
  function send({ _data }: SentItem<PickedMedia>): readonly PickedMedia[] {
    const { gender } = getInfoUser()
    const text = _data.content
    const isReady = isConnected && ownUserId !== undefined
    const refusal = refusalOf({ isConnected: isReady, isCancelRequest, room, text, gender })
    if (refusal || !room) {
      if (isClosed) setAnswer(undefined)
      refuse(refusal ?? ROOM_CLOSED)
      return _data.medias
    }
    return deliver(_data, { source: ownUserId, destination: room.rid })
  }

  function resend(message: Message) {
    if (room && !isClosed) return void resendMessage({ ...message, rid: room.rid })
    setAnswer(undefined)
    refuse(ROOM_CLOSED)
  }

  function withdraw(message: Message) {
    if (!isConnected) return refuse(NOT_CONNECTED)
    const frame = { id: message.id, destination: message.rid, payload: String(message._updated_at) }
    void WSService.sendWS({ ...frame, type: 'unsent' })
    // The server tells nothing of a message that it doesn't have.
    if (message.ack === MSG_TYPE.SENT || message.ack === MSG_TYPE.FAILED) void unSentMessage(message)
  }

  return {
    isConnected,
    isReady: isConnected && ownUserId !== undefined,
    canWrite: isConnected && ownUserId !== undefined && room !== undefined && !isClosed,
    isOwn: (message: Message) => users.some((user) => user.id === message.edited_by?.id),
    topics,
    topic,
    /** Whether the server may still tell of an earlier conversation. */
    isLooking: !topic && known !== 'history',
    isFirstVisit,
    endFirstVisit: () => setFirstVisit(false),
    choose,
    room,
    /** Whether the customer is to say if another conversation should begin. */
    isAsked: isClosed && !given,
    answer: (isYes: boolean) => room && setAnswer({ room: room.id, isYes }),
    messages,
    showMore: () => {
      if (found && found.length >= count) setCount(count + PAGE)
    },
    isClearInput,
    send,
    resend,
    withdraw,
  }
}
