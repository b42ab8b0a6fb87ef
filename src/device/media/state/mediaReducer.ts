/** A photo or video of the app's own camera that waits to be sent. */
export type MediaItem = {
  /** Place among the photos, from 1; 0 for a video. */
  index: number
  /** Link of the file; no two items share it. */
  path: string
  /** The same link for photos; videos have none. */
  uri?: string
  /** What stands for it in lists: the photo itself, or the video's copy in the phone's library. */
  thumnail: string
  width?: number
  height?: number
  filename: string
  isVideo?: true
  type: 'image/jpeg' | 'video/mp4'
}

/** A photo of the phone's library. */
export type GalleryItem = {
  node: {
    image: { uri: string }
    /** Path of its small copy, "" when there is none. */
    thumnail?: string
  }
}

/** Rows of three. */
export type GalleryPages = {
  total: GalleryItem[][]
  /** The first rows of `total`: those that are shown so far. */
  lsImgs: GalleryItem[][]
}

export type MediaState = { lsImage: MediaItem[]; lsVideo: MediaItem[]; lsThumnail: GalleryPages }

export const action = {
  SAVE_IMAGE: 'SAVE_IMAGE',
  SAVE_VIDEO: 'SAVE_VIDEO',
  RESET_IMAGE: 'RESET_IMAGE',
  RESET_VIDEO: 'RESET_VIDEO',
  RESET_MEDIA_ALL: 'RESET_MEDIA_ALL',
  SET_THUMNAILS: 'SET_THUMNAILS',
} as const

export type MediaAction =
  | { type: 'SAVE_IMAGE' | 'SAVE_VIDEO'; data: MediaItem[] }
  | { type: 'SET_THUMNAILS'; data: GalleryPages }
  | { type: 'RESET_IMAGE' | 'RESET_VIDEO' | 'RESET_MEDIA_ALL' }

export const mediaState: MediaState = { lsImage: [], lsVideo: [], lsThumnail: { total: [], lsImgs: [] } }

const isOwn = (event: { type: string }): event is MediaAction => event.type in action

export function mediaReducer(state = mediaState, event: MediaAction | { type: string }): MediaState {
  if (!isOwn(event)) return state
  switch (event.type) {
    case 'SAVE_IMAGE':
      return { ...state, lsImage: event.data }
    case 'SAVE_VIDEO':
      return { ...state, lsVideo: event.data }
    case 'RESET_IMAGE':
      return { ...state, lsImage: [] }
    case 'RESET_VIDEO':
      return { ...state, lsVideo: [] }
    case 'RESET_MEDIA_ALL':
      return { ...state, lsImage: [], lsVideo: [] }
    case 'SET_THUMNAILS':
      return { ...state, lsThumnail: event.data }
  }
}
