import type { AlbumImage } from '@/components/media/CameraRollPicker'
import { getFileNameImageToUpload } from '@/foundation/utils/picture'

/** A photo of the album that was chosen for a message. */
export type ChosenImage = AlbumImage & { filename: string; type?: string; index?: number }

/** Photos of one message must not share a name: the later would replace the earlier on the server. */
const nameFor = (place: number) => getFileNameImageToUpload(`VUDIVER_IMAGE_${Date.now() + place}`)

export const nameAll = (images: readonly AlbumImage[]): ChosenImage[] =>
  images.map((image, place) => ({ ...image, type: 'image', filename: nameFor(place) }))

/** Takes a photo out of the chosen ones, or puts it at their end. */
export function toggleImage(
  chosen: readonly ChosenImage[],
  image: AlbumImage,
  type: string | undefined,
): ChosenImage[] {
  const rest = chosen.filter(({ uri }) => uri !== image.uri)
  if (rest.length < chosen.length) return rest.map((kept, index) => ({ ...kept, index }))
  const index = chosen.length
  return [...chosen, { ...image, index, type, filename: nameFor(index) }]
}

type Draft = {
  text: string
  /** All photos and films of the message. */
  mediaCount: number
  albumCount: number
  isAlbumOpen: boolean
  /** True: a message carries either media or a text. False: it carries a text, and media if there are any. */
  isEither: boolean
}

/** Why a message can't be sent yet; nothing when it can. Blanks count as text. */
export function missingIn({
  text,
  mediaCount,
  albumCount,
  isAlbumOpen,
  isEither,
}: Draft): string | undefined {
  if (isEither && mediaCount > 0) {
    return isAlbumOpen && albumCount === 0 ? 'Vui lòng chọn hình ảnh để gửi' : undefined
  }
  return text === '' ? 'Vui lòng nhập nội dung' : undefined
}
