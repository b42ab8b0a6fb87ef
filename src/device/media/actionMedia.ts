/**
 * The store's actions for photos and videos: those that the camera and the chat input have taken, and the phone's photo
 * library in pages. Feature modules use this module as a whole.
 */
import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem, setItem } from '@/foundation/storage/items'
import { files } from '@/platform/files'
import { photos } from '@/platform/photos'
import type { GalleryItem, GalleryPages, MediaAction, MediaItem, MediaState } from './state/mediaReducer'

export type MediaStore = { mediaReducer: MediaState }
type Thunk<Result = void> = (
  dispatch: ThunkDispatch<MediaStore, undefined, UnknownAction>,
  getState: () => MediaStore,
) => Result

const telling =
  (event: MediaAction): Thunk =>
  (dispatch) => {
    dispatch(event)
  }

export const sv_media_img = (data: MediaItem[]) => telling({ type: 'SAVE_IMAGE', data })
export const sv_media_video = (data: MediaItem[]) => telling({ type: 'SAVE_VIDEO', data })
export const reset_media_img = () => telling({ type: 'RESET_IMAGE' })
export const reset_media_video = () => telling({ type: 'RESET_VIDEO' })
export const reset_media_all = () => telling({ type: 'RESET_MEDIA_ALL' })

const without = (list: MediaItem[], { path }: Pick<MediaItem, 'path'>) =>
  list.filter((item) => item.path !== path)

function deleteFile(path: string): void {
  files.delete(path).catch(() => {})
}

export const remove_Media_Image =
  (item: Pick<MediaItem, 'path'>): Thunk =>
  (dispatch, getState) => {
    dispatch(sv_media_img(without(getState().mediaReducer.lsImage, item)))
    deleteFile(item.path)
  }

export const remove_Media_Video =
  (item: Pick<MediaItem, 'path'>): Thunk =>
  (dispatch, getState) => {
    dispatch(sv_media_video(without(getState().mediaReducer.lsVideo, item)))
    deleteFile(item.path)
  }

const ROW = 3
const FIRST_ROWS = 10
const MORE_ROWS = 5

const { THUMNAILS } = CONST_STORAGE

const uriOf = ({ node }: GalleryItem) => node.image.uri

function readCache(): GalleryItem[] | undefined {
  const stored = getItem(THUMNAILS)
  return stored ? JSON.parse(stored) : undefined
}

const writeCache = (items: GalleryItem[]) => setItem(THUMNAILS, JSON.stringify(items))

export async function _checkExistCac(item: GalleryItem): Promise<GalleryItem & { exist: boolean }> {
  const { thumnail } = item.node
  const exist = thumnail ? await files.exists(thumnail).catch(() => false) : false
  return { ...item, exist }
}

export async function _reSizeImage({ node, index }: GalleryItem & { index: number }) {
  const { uri } = node.image
  try {
    const { path } = await photos.resize({ uri, width: 300, height: 300, quality: 25 })
    return { path, index }
  } catch {
    return { path: uri, index }
  }
}

/** The photo library, with the small copies that were made before and still exist. */
export const getThumnailGallery =
  (first = 10_000): Thunk<Promise<GalleryItem[]>> =>
  async (dispatch) => {
    const cached = await Promise.all((readCache() ?? []).map(_checkExistCac))
    const known = new Map<string, string>()
    for (const item of cached) {
      if (item.exist && !known.has(uriOf(item))) known.set(uriOf(item), item.node.thumnail ?? '')
    }
    const { items } = await photos.list({ first, mediaType: 'photo' })
    const gallery = items.map((image) => ({ node: { image, thumnail: known.get(image.uri) ?? '' } }))
    void dispatch(saveThumnailImage(gallery))
    return gallery
  }

function toPages(items: GalleryItem[]): GalleryPages {
  const total = Array.from({ length: Math.ceil(items.length / ROW) }, (_, row) =>
    items.slice(row * ROW, (row + 1) * ROW),
  )
  return { total, lsImgs: total.slice(0, FIRST_ROWS) }
}

const show = (data: GalleryPages) => telling({ type: 'SET_THUMNAILS', data })

/** The pages stay as they were when the library can't be read. */
export const createThumnailImage = (): Thunk<Promise<void>> => async (dispatch) => {
  try {
    dispatch(show(toPages(await dispatch(getThumnailGallery()))))
  } catch {}
}

export const loadMoreThumnail = (): Thunk => (dispatch, getState) => {
  const { total, lsImgs } = getState().mediaReducer.lsThumnail
  dispatch(show({ total, lsImgs: total.slice(0, lsImgs.length + MORE_ROWS) }))
}

/** Resolves while the pages are still empty; the new ones come when the library has answered. */
export const refreshGalerry = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch(show({ total: [], lsImgs: [] }))
  void dispatch(createThumnailImage())
}

/** Shows the library as it was when it was last read. */
export const getThumnailImage = (): Thunk<Promise<void>> => async (dispatch) => {
  try {
    const cached = readCache()
    if (cached) dispatch(show(toPages(cached)))
  } catch {}
}

export const saveThumnailImage =
  (list: GalleryItem[]): Thunk<Promise<void>> =>
  async () => {
    writeCache(list)
  }

/** Remembers where the small copy of a photo lies. */
export const saveThumnail =
  ({ uri, thumnail }: { uri: string; thumnail: string }): Thunk =>
  () => {
    try {
      const cached = readCache()
      const item = cached?.find((entry) => uriOf(entry) === uri)
      if (!cached || !item) return
      item.node.thumnail = thumnail
      writeCache(cached)
    } catch {}
  }
