import { useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import * as actionMedia from '@/device/media/actionMedia'
import type { MediaItem } from '@/device/media/state/mediaReducer'
import { type ChosenImage, nameAll, toggleImage } from './album'

type MediaDispatch = (thunk: ReturnType<typeof actionMedia.reset_media_all>) => void

/** What a message carries: photos of the album, and photos and a film of the app's own camera, which the store keeps. */
export function useChatMedia() {
  const dispatch = useDispatch() as MediaDispatch
  const { lsImage, lsVideo } = useSelector((state: actionMedia.MediaStore) => state.mediaReducer)
  const [album, setAlbum] = useState<ChosenImage[]>([])
  const ofCamera = [...lsImage, ...lsVideo].map((item) => ({ ...item, isMedia: true }))

  return {
    album,
    count: album.length + ofCamera.length,
    /** In the order of the strip. */
    shown: [...album, ...ofCamera],
    /** In the order in which they are sent. */
    sent: [...lsVideo, ...lsImage, ...album],
    choose: (images: Parameters<typeof nameAll>[0]) => setAlbum(nameAll(images)),
    toggle: (image: ChosenImage, type: string | undefined) =>
      setAlbum((chosen) => toggleImage(chosen, image, type)),
    removePhoto: (item: Pick<MediaItem, 'path'>) => dispatch(actionMedia.remove_Media_Image(item)),
    removeFilm: (item: Pick<MediaItem, 'path'>) => dispatch(actionMedia.remove_Media_Video(item)),
    dropFilm: () => dispatch(actionMedia.reset_media_video()),
    dropOfCamera: () => dispatch(actionMedia.reset_media_all()),
    clear: () => {
      setAlbum([])
      dispatch(actionMedia.reset_media_all())
    },
  }
}
