import { useMemo } from 'react'
import { ChatInput } from '@/components/chatInput/ChatInput'
import type { SentItem } from '@/components/chatInput/sentItem'
import type { PickedMedia } from '@/device/media/pickers'
import { getLastChannelWithID } from '@/features/database/chatDatabase'
import { useRecords } from '@/features/database/useRecords'
import { useAppSelector } from '@/features/store'
import { WS_TYPE } from '@/foundation/constants/enum'
import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'
import { refusalOf } from '../chatRules'
import { roomOf } from '../ticketRules'
import { useChatLine } from './useChatLine'
import { useDelivery } from './useDelivery'

/** What the customer writes about a ticket. It rests without a connection, and once the staff has ended the conversation. */
export function TicketInput({ ticketID }: { ticketID: number }) {
  const { registered, type, id } = useAppSelector((state) => state.serviceReducer)
  const isConnected = registered && type === WS_TYPE.CONNECTED
  useChatLine(isConnected)
  const { isClearInput, deliver } = useDelivery()
  const rid = roomOf(ticketID)
  const [room] =
    useRecords(
      useMemo(() => getLastChannelWithID(rid), [rid]),
      rid,
    ) ?? []

  const isClosed = room?.rstatus === 'CLOSED'
  const canWrite = isConnected && room !== undefined && !isClosed

  function send({ _data }: SentItem<PickedMedia>): readonly PickedMedia[] {
    const { gender } = getInfoUser()
    const refusal = refusalOf({ isConnected, isCancelRequest: false, room, text: _data.content, gender })
    if (!refusal) return deliver(_data, { source: String(id), destination: rid })
    service('showFlashMessage')('top', { message: refusal, type: 'danger' })
    return _data.medias
  }

  const reason = isClosed ? 'Cuộc hội thoại đã kết thúc' : 'Đang kết nối'
  return (
    <ChatInput
      placeholder={canWrite ? 'Nhập nội dung' : reason}
      keepKeyboard
      isCanAccessView={canWrite}
      isClearInput={isClearInput}
      sentCommentGuarantee={send}
    />
  )
}
