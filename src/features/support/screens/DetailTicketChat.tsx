import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerChat } from '@/components/containers/WrapperContainerChat'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { requestProps } from '@/components/states/requestProps'
import { WSServiceNotify } from '@/features/customer/notificationSocket'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { WS_TYPE } from '@/foundation/constants/enum'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import type { ChatSocketFrame } from '@/network/socket'
import { stopFollowing } from '../conversation'
import { Bubble } from '../parts/Bubble'
import { ItemDetail } from '../parts/ItemDetail'
import { MessageList } from '../parts/MessageList'
import { TicketInput } from '../parts/TicketInput'
import { ticketActions } from '../requests/ticketActions'
import { ticketChatActions } from '../requests/ticketChatActions'
import { resendMessage } from '../socket/sending'
import { slotOfTicket } from '../state/suggesstionReducer'
import { roomOf } from '../ticketRules'

const nothing = () => {}

type TicketScreenProps = {
  navigation: ScreenNavigation
  ticketID: number
  /** The actions of the service that keeps the ticket. */
  actions: typeof ticketChatActions | typeof ticketActions
}

/** A ticket, and below it what customer and staff write to each other about it. */
function TicketScreen({ navigation, ticketID, actions }: TicketScreenProps) {
  const dispatch = useAppDispatch()
  const opened = useAppSelector((state) => state.suggesstionReducer.dataDetailSuggestion)
  const { itemDetail } = opened
  const slot = slotOfTicket(opened)
  const groups = useAppSelector((state) => state.suggesstionReducer.listPartnerIDData.listPartner)
  const { gender } = useCustomer()
  const load = useCallback(async () => {
    await dispatch(actions.query())
    await dispatch(actions.getListPartnerID())
  }, [dispatch, actions])

  // A notice may have opened another ticket over this one.
  const isOpen = itemDetail.ticketID === ticketID
  useOnFocus(
    navigation,
    () => {
      if (!isOpen) dispatch(actions.selectTicketSuggestion({ ticketID }))
      else if (!slot.success) void load()
    },
    itemDetail,
  )
  useEffect(() => () => stopFollowing(ticketID), [ticketID])

  const entries = isOpen ? slot.data : []
  const messages = entries.filter((entry) => 'message' in entry)
  const ticket = entries.find((entry) => 'ticketID' in entry)
  const own = new Set(messages.flatMap(({ isMe, idMsg }) => (isMe ? idMsg : [])))
  const detail = ticket ? <ItemDetail data={ticket} groups={groups} /> : null
  // What the customer is writing stays while another ticket lies over this one.
  const [hasChat, setHasChat] = useState(false)
  if (ticket?.channelID && !hasChat) setHasChat(true)

  // With their first message the staff begin a conversation. The ticket tells of it only when it is loaded again.
  const hear = useEffectEvent(({ type, destination }: ChatSocketFrame) => {
    if (isOpen && !hasChat && type === WS_TYPE.TEXT && destination === roomOf(ticketID)) void load()
  })
  useEffect(() => {
    const listen = (frame: unknown) => hear(frame as ChatSocketFrame)
    WSServiceNotify._internalEvent.on('onMessage', listen)
    return () => WSServiceNotify._internalEvent.off('onMessage', listen)
  }, [])

  return (
    <WrapperContainerChat
      navigation={navigation}
      nameTitle="Nội dung chi tiết hỗ trợ kỹ thuật"
      onBackPress={() => navigation.goBack()}
    >
      <BaseViewWithLoading
        {...(isOpen ? requestProps(slot, load) : { isLoading: true })}
        messageLoading="Đang tải chi tiết hỗ trợ kỹ thuật"
      >
        {messages.length > 0 ? (
          <MessageList
            messages={messages.map(({ message }) => message)}
            head={<View style={styles.head}>{detail}</View>}
            isOwn={({ id }) => own.has(id)}
            contentContainerStyle={styles.conversation}
            draw={(message, older, newer) => (
              <Bubble
                message={message}
                older={older}
                newer={newer}
                isOwn={own.has(message.id)}
                avatar={ticket?.avatar}
                gender={gender}
                onHold={nothing}
                onResend={resendMessage}
              />
            )}
          />
        ) : (
          <ScrollPage onPull={load}>{detail}</ScrollPage>
        )}
      </BaseViewWithLoading>
      {hasChat ? <TicketInput ticketID={ticketID} /> : null}
    </WrapperContainerChat>
  )
}

type Props = ScreenProps<'DetailTicketChat' | 'DetailTicketSuggestion'>

function OpenedTicket({ navigation, route, actions }: Props & Pick<TicketScreenProps, 'actions'>) {
  const { itemDetail } = useAppSelector((state) => state.suggesstionReducer.dataDetailSuggestion)
  // Feature modules select a ticket, and open the screen without naming it.
  const [selected] = useState(itemDetail.ticketID)
  const ticketID = route.params?.ticketID ?? selected ?? 0
  return <TicketScreen key={ticketID} navigation={navigation} actions={actions} ticketID={ticketID} />
}

/** A request for technical help. */
export const DetailTicketChat = (props: Props) => <OpenedTicket {...props} actions={ticketChatActions} />
/** The ticket that the notice of a new message leads to. */
export const DetailTicketSuggestion = (props: Props) => <OpenedTicket {...props} actions={ticketActions} />

const styles = StyleSheet.create({
  // The list is upside down: its end is the top of the screen, where a short conversation begins.
  conversation: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 12 },
  head: { paddingTop: 12, paddingBottom: 16, paddingHorizontal: SCREEN_MARGIN },
})
