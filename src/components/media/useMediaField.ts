import { useRef, useState } from 'react'
import { type PickedMedia, pickMultiple, pickSingleWithCamera } from '@/device/media/pickers'
import { permission } from '@/device/permission'
import { tell } from '@/foundation/overlays/tell'
import { goToSettings } from '@/foundation/utils/openSettings'
import { photos as library } from '@/platform/photos'
import type { PickOptions } from '@/platform/photos/types'

const MEGABYTE = 1_000_000
const LARGEST_FILM = 100

/** Films of other types count as photos, and may be as large as they like. */
const countsAsFilm = ({ mime }: PickedMedia) => mime === 'video/mp4'

type MediaFieldOptions = {
  /** How many the form takes. */
  photos: number
  films?: number
  /** What was picked before, where the form comes back. */
  picked?: readonly PickedMedia[]
  /** How photos are made smaller, where a form wants them other than usual. */
  fromCamera?: PickOptions
  fromLibrary?: PickOptions
}

/** A browser opens its own dialog for both buttons, which needs no permission, nor a camera. */
export async function isAllowed(getPermission: () => Promise<unknown>): Promise<boolean> {
  if (!library.canList) return true
  return getPermission().then(
    () => true,
    // The customer has allowed some photos only. The phone's dialog offers just those.
    (status) => status === permission.RESULTS.LIMITED,
  )
}

/**
 * The photos and films of a form, and how they get into it:
 *
 *   const media = useMediaField({ photos: 5, films: 1 })
 *   <MediaField title="Hình ảnh, video đính kèm" {...media.field} isBusy={isSending} />
 *
 * `media.files` stay until `media.clear()`, which belongs after the answer that they have arrived.
 */
export function useMediaField({ photos, films = 0, picked = [], ...options }: MediaFieldOptions) {
  const { fromCamera, fromLibrary } = options
  const [files, setFiles] = useState(picked)
  // The newest list, for `add`: while a film is being read, the customer may remove other files.
  const held = useRef(files)
  const limit = films > 0 ? `Tối đa ${photos} ảnh, ${films} video` : `Tối đa ${photos} ảnh`

  function hold(next: readonly PickedMedia[]): void {
    held.current = next
    setFiles(next)
  }

  /** Takes all picked files, or none. */
  function add(picked: readonly PickedMedia[]): void {
    const all = [...held.current, ...picked]
    const filmCount = all.filter(countsAsFilm).length
    const isTooLarge = ({ size = Number.POSITIVE_INFINITY }: PickedMedia) => size > LARGEST_FILM * MEGABYTE
    if (filmCount > films || all.length - filmCount > photos) tell({ message: limit, onlyConfirm: true })
    else if (picked.filter(countsAsFilm).some(isTooLarge))
      tell({ message: `Video đã vượt quá giới hạn ${LARGEST_FILM}MB`, onlyConfirm: true })
    else hold(all)
  }

  async function onTake(): Promise<void> {
    if (!(await isAllowed(permission.checkPerCamera))) {
      const message = 'Vui lòng vào cài đặt cấp quyền camera và quyền sử dụng micro.'
      return tell({ message, onConfirmPressed: goToSettings })
    }
    // A customer who cancels stays where they were.
    add((await pickSingleWithCamera(fromCamera).catch(() => undefined)) ?? [])
  }

  async function onPick(): Promise<void> {
    if (!(await isAllowed(permission.checkPermissionGallery))) {
      const message = 'Vui lòng vào cài đặt quyền truy cập thư viện ảnh.'
      return tell({ message, onConfirmPressed: goToSettings })
    }
    const most = photos + films
    const picked = pickMultiple({
      mediaType: films > 0 ? 'any' : 'photo',
      // In a browser's dialog customers choose as many as they like. One above the limit is enough to notice it.
      maxFiles: library.canList ? most : most + 1,
      ...fromLibrary,
    })
    add((await picked.catch(() => undefined)) ?? [])
  }

  return {
    files,
    clear: () => hold([]),
    /** For `MediaField`. */
    field: {
      limit,
      files,
      onTake,
      onPick,
      onRemove: ({ path }: { path: string }) => hold(held.current.filter((file) => file.path !== path)),
    },
  }
}
