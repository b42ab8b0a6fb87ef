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
}

export type ResizeOptions = {
  uri: string
  width: number
  height: number
  /** 0 to 100. */
  quality: number
  rotation?: number
  keepMetadata?: boolean
  onlyScaleDown?: boolean
}

export type Photos = {
  /** An empty list when the customer cancels. */
  pick(options: PickOptions): Promise<PickedMedia[]>
  openCamera(options: PickOptions): Promise<PickedMedia[]>
  resize(options: ResizeOptions): Promise<{ path: string; uri: string; width: number; height: number }>
  /** Saves a file or an address to the photo library (a download in the browser). */
  save(uri: string): Promise<string>
  getSize(uri: string): Promise<{ width: number; height: number }>
}
