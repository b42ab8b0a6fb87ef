export type PickedMedia = {
  path: string
  mime: string
  size: number
  width?: number
  height?: number
  filename?: string
  /** Milliseconds; videos only. */
  duration?: number
}

export type PickOptions = {
  mediaType?: 'photo' | 'video' | 'any'
  multiple?: boolean
  maxFiles?: number
  /** 0 to 1. */
  quality?: number
  /** Pictures are scaled down to fit into this box. */
  maxWidth?: number
  maxHeight?: number
  frontCamera?: boolean
  /** Pictures of other kinds, such as an iPhone's HEIC, are written anew as JPEG. */
  asJpeg?: boolean
  /** Seconds that a recording may last. */
  maxDuration?: number
  /** How strongly iPhones compress a video; medium when absent. */
  videoPreset?: 'LowQuality' | 'MediumQuality' | 'HighestQuality'
}

export type ResizeOptions = {
  uri: string
  width: number
  height: number
  /** 0 to 100. */
  quality: number
  rotation?: number
  onlyScaleDown?: boolean
  /** "contain" (as if absent) fits the picture into the box; "cover" fills the box, one side may be longer. */
  mode?: 'contain' | 'cover'
}

export type LibraryItem = {
  id: string
  uri: string
  mediaType: 'photo' | 'video'
  filename: string
  width: number
  height: number
  /** Milliseconds; 0 for photos. */
  duration: number
}

export type Photos = {
  /** Both fail when the customer cancels. */
  pick(options: PickOptions): Promise<PickedMedia[]>
  openCamera(options: PickOptions): Promise<PickedMedia[]>
  /**
   * Writes the picture anew, as JPEG (phones keep a PNG that is given as text): where and when it was taken doesn't
   * go along.
   */
  resize(options: ResizeOptions): Promise<{ path: string; uri: string; width: number; height: number }>
  /** Saves a file or an address to the photo library (a download in the browser) and gives the item's address. */
  save(uri: string): Promise<string>
  getSize(uri: string): Promise<{ width: number; height: number }>
  /** Whether the app may look through the library. Browsers show it only in their own dialog, which `pick` opens. */
  canList: boolean
  /** The newest items of the library, a page at a time. */
  list(options: {
    first: number
    after?: string
    mediaType?: 'photo' | 'video' | 'any'
  }): Promise<{ items: LibraryItem[]; end: string; hasMore: boolean }>
}
