/** What the chat takes of what the customer has written and picked. */
import { getLengthText, MOST_BYTES } from '@/components/chatInput/length'
import type { PickedMedia } from '@/device/media/pickers'
import type { Room } from '@/features/database/records'

const MEGABYTE = 1_000_000
const LARGEST_FILM = 100

export const NOT_CONNECTED =
  'Hiện tại chưa kết nối được với hệ thống. Vui lòng thử lại hoặc chờ trong giây lát!'
export const ROOM_CLOSED = 'Vui lòng kết nối với loại dịch vụ để được hỗ trợ!'

type Facts = {
  isConnected: boolean
  isCancelRequest: boolean
  room: Pick<Room, 'rstatus'> | undefined
  text: string
  /** The customer's form of address. */
  gender: string
}

/** Why the message can't be sent, or undefined when it can. */
export function refusalOf({ isConnected, isCancelRequest, room, text, gender }: Facts): string | undefined {
  if (!isConnected) return NOT_CONNECTED
  if (isCancelRequest) return 'Bạn chưa kết nối với nhóm sản phẩm này'
  if (!room) return 'Vui lòng chọn nhóm sản phẩm để được hỗ trợ!'
  if (room.rstatus === 'CLOSED') return ROOM_CLOSED
  if (getLengthText(text) > MOST_BYTES) return `${gender} chỉ được nhập tối đa ${MOST_BYTES} ký tự`
  return undefined
}

type Sorted = {
  images: PickedMedia[]
  film?: PickedMedia
  /** Stay in the field: the customer has to choose one of them. */
  kept: PickedMedia[]
  /** What the customer hears of those that can't be sent. */
  news: string[]
}

export function sortPicks(picks: readonly PickedMedia[]): Sorted {
  const images = picks.filter(({ mime }) => mime === 'image/jpeg')
  const films = picks.filter(({ mime }) => mime === 'video/mp4')
  const news = images.length + films.length < picks.length ? ['Chỉ gửi được ảnh JPEG và video MP4'] : []
  if (films.length > 1) return { images, kept: films, news: ['Chỉ chọn tối đa 1 video', ...news] }
  const [film] = films
  if (film && (film.size ?? 0) > LARGEST_FILM * MEGABYTE)
    return { images, kept: [], news: ['Video đã vượt quá giới hạn', ...news] }
  return { images, film, kept: [], news }
}
