/** The open ticket together with what customer and staff have written to each other about it. */
import type { PickedMedia } from '@/device/media/pickers'
import { getAllMessageWithRoomName, getLastChannelWithID } from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import type { Attachment, Message, Room } from '@/features/database/records'
import type { AppThunk } from '@/features/slices'
import { MSG_TYPE } from '@/foundation/constants/enum'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import { scaleImage } from '@/foundation/utils/picture'
import { _UploadFile, type UploadResult } from '@/network/uploads'
import { photos } from '@/platform/photos'
import { linkOf } from './socket/outbox'
import { sendMedia } from './socket/sending'
import { THUMBNAILS } from './socket/uploads'
import { detail } from './state/suggesstionReducer'
import type { MessageEntry, TicketSection } from './state/tickets'
import { roomOf } from './ticketRules'

/** The customer as the chat server knows them. */
export type ChatClient = { clientID?: unknown }

const toMedium = (attachment: Attachment) => ({ image: linkOf(attachment) })

function toEntry(message: Message, isMe: boolean, avatar: string): MessageEntry {
  const { edited_by: sender, ack } = message
  const isTaken = ack === MSG_TYPE.SERVER
  return {
    ...sender,
    message,
    avatar: (isMe ? avatar : sender?.imagePath) ?? '',
    fullName: (isTaken ? sender?.fullname : getInfoUser().fullName) ?? '',
    contentFeedBack: message.msg,
    isDeleted: message.isDeleted,
    createDate: message._updated_at,
    id: message.rid,
    idMsg: message.id,
    listURLFeedBack: message.attachments?.map(toMedium) ?? [],
    isMe,
    statusID: 1,
    statusName: isTaken ? 'Đã nhận' : 'Đã gửi',
    color: '#f4c56e',
  }
}

type Following = { ticketID?: number; stop: () => void }

/** One ticket at a time: what is said about another one never gets into it. */
let followed: Following | undefined

/** Does nothing when another ticket is followed by now. */
export function stopFollowing(ticketID = followed?.ticketID): void {
  if (!followed || followed.ticketID !== ticketID) return
  followed.stop()
  followed = undefined
}

/** Puts the newest messages above the ticket, again whenever they change. */
export const followConversation =
  (
    [{ title, data }]: readonly TicketSection[],
    onData: (sections: TicketSection[]) => void,
    client: ChatClient | undefined,
    onRoom?: (room?: Room) => void,
  ): AppThunk =>
  (dispatch, getState) => {
    stopFollowing()
    const { ticketID } = getState().suggesstionReducer.dataDetailSuggestion.itemDetail
    const room = roomOf(ticketID)

    async function show(messages: readonly Message[]): Promise<void> {
      // The server may have given the customer another id on each phone.
      const users = await database.active.fetch((tables) => new Set(tables.users.keys()))
      const { suggesstionReducer, userReducer } = getState()
      if (followed !== following || suggesstionReducer.dataDetailSuggestion.itemDetail.ticketID !== ticketID)
        return
      const isMe = ({ ack, edited_by: sender }: Message) =>
        ack === MSG_TYPE.SENT ||
        (sender !== null && (users.has(sender.id) || sender.id === String(client?.clientID)))
      const entries = messages.map((message) =>
        toEntry(message, isMe(message), userReducer.userInfo.avatar ?? ''),
      )
      const sections = [{ title, data: [...entries, ...data] }]
      onData(sections)
      dispatch(detail.succeed(sections))
    }

    const watched = [
      getLastChannelWithID(room).subscribe(([newest]) => onRoom?.(newest)),
      getAllMessageWithRoomName(room).subscribe((messages) => void show(messages)),
    ]
    const following: Following = {
      ticketID,
      stop: () => {
        for (const each of watched) each.unsubscribe()
      },
    }
    followed = following
  }

/** Photos go out in a size that a phone shows, and without what they tell of the place where they were taken. */
async function shrink(photo: PickedMedia): Promise<{ path: string }> {
  const { uri, width, height } = photo
  try {
    const small = await photos.resize({
      uri,
      ...scaleImage({ width, height }),
      quality: 100,
      onlyScaleDown: true,
    })
    return { path: small.uri }
  } catch {
    return photo
  }
}

type Media = {
  arrImage?: readonly PickedMedia[]
  arrVideo?: readonly PickedMedia[]
  /** The customer's id at the chat server. */
  source: unknown
  /** The room. */
  destination: string
}

/** Sends photos and films while the customer waits. The chat itself lets them go on writing meanwhile. */
export const sendMediasMessage =
  ({ arrImage = [], arrVideo = [], ...place }: Media): AppThunk<Promise<void>> =>
  async () => {
    const kinds = [
      { type: 'image', files: arrImage, name: 'hình ảnh' },
      { type: 'video', files: arrVideo, name: 'video' },
    ] as const
    const given = kinds.filter(({ files }) => files.length > 0)
    if (given.length === 0) return
    const sending = given.map(async ({ type, files }) => {
      const small = type === 'image' ? await Promise.all(files.map(shrink)) : files
      return sendMedia({ type, files: small, ...place })
    })
    await withLoader(
      Promise.all(sending),
      `Đang xử lý và đăng tải ${given.map(({ name }) => name).join(' và ')}`,
    )
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Uploads photos without sending them. Gives an empty list when there are none, or when that fails. */
export async function upload_image(photos: readonly PickedMedia[]): Promise<UploadResult | []> {
  if (photos.length === 0) return []
  const small = await Promise.all(photos.map(shrink))
  const items = small.map(({ path }) => ({ path, mime: 'image/jpeg' }))
  return _UploadFile(Object.assign(items, THUMBNAILS)).catch(() => [])
}
