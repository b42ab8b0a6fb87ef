import { useEffect, useState } from 'react'
import type { SentItem } from '@/components/chatInput/sentItem'
import type { PickedMedia } from '@/device/media/pickers'
import { checkSendSignalFirstMessage } from '@/features/database/chatDatabase'
import { tell } from '@/foundation/overlays/tell'
import { serverTime } from '@/foundation/utils/serverTime'
import { generateID } from '@/network/socket'
import { sortPicks } from '../chatRules'
import { WSService } from '../socket/chatSocket'
import { sendMedia, sendMessage } from '../socket/sending'

type Place = {
  /** The customer's id at the chat server. */
  source: string | undefined
  /** The room. */
  destination: string
}

async function write(payload: string, place: Place): Promise<void> {
  const isFirst = checkSendSignalFirstMessage({ rid: place.destination, edited_by: WSService.clientID })
  const createdtime = serverTime()
  const sending = sendMessage({ id: generateID(place.source, createdtime), payload, createdtime, ...place })
  if (await isFirst) {
    const frame = { id: generateID(WSService.clientID), type: 'first_msg', destination: place.destination }
    void WSService.sendWS(frame)
  }
  await sending
}

/** Sends what the customer has written and picked into a room. */
export function useDelivery() {
  const [isClearInput, setClearInput] = useState(false)
  // The input has emptied itself by now, and must do so again after the next message, however soon that comes.
  useEffect(() => {
    if (isClearInput) setClearInput(false)
  }, [isClearInput])

  /** Gives back the files that stay in the input field. */
  function deliver(
    { content, medias }: SentItem<PickedMedia>['_data'],
    place: Place,
  ): readonly PickedMedia[] {
    const { images, film, kept, news } = sortPicks(medias)
    if (images.length > 0) void sendMedia({ type: 'image', files: images, ...place })
    if (film) void sendMedia({ type: 'video', files: [film], ...place })
    if (news.length > 0) tell({ message: news.join('\n'), onlyConfirm: true })
    const payload = content.trim()
    if (payload) {
      setClearInput(true)
      void write(payload, place)
    }
    return kept
  }
  return { isClearInput, deliver }
}
