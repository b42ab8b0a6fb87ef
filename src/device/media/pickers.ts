/** Picks photos and videos from the phone's library or takes them with its camera. All fail when the customer cancels. */
import { photos } from '@/platform/photos'
import type { PickedMedia as PickedFile, PickOptions } from '@/platform/photos/types'

export type PickedMedia = {
  /** The local file as a link. */
  uri: string
  /** The same as `uri`. */
  path: string
  width: number
  height: number
  mime: string
  /** Bytes; only when several files were picked. */
  size?: number
}

/** Two options have other names in feature modules. Both names work. */
type Options = PickOptions & {
  useFrontCamera?: boolean
  compressVideoPreset?: PickOptions['videoPreset']
}

/** A caller's options win over the picker's own. */
const over = (
  own: PickOptions,
  { useFrontCamera, compressVideoPreset, ...options }: Options,
): PickOptions => ({
  ...own,
  ...(useFrontCamera === undefined ? {} : { frontCamera: useFrontCamera }),
  ...(compressVideoPreset ? { videoPreset: compressVideoPreset } : {}),
  ...options,
})

const SMALL = { maxWidth: 1000, maxHeight: 1000, quality: 1 } satisfies PickOptions
const FROM_LIBRARY = {
  mediaType: 'any',
  asJpeg: true,
  videoPreset: 'MediumQuality',
  ...SMALL,
} satisfies PickOptions

/** What has no type counts as a picture. */
export const isImage = ({ mime }: { mime?: string | null }): boolean =>
  !mime?.toLowerCase().includes('video/')

function describe({ path, width = 0, height = 0, mime }: PickedFile): PickedMedia {
  const link = path.startsWith('/') ? `file://${path}` : path
  return { uri: link, path: link, width, height, mime }
}

/** Callers of the single pickers want a picture, and get nothing when it is a video. */
const onlyImage = ([file]: PickedFile[]): PickedMedia[] | undefined =>
  file && isImage(file) ? [describe(file)] : undefined

export async function pickSingleWithCamera(options: Options = {}): Promise<PickedMedia[] | undefined> {
  return onlyImage(await photos.openCamera(over({ mediaType: 'photo', ...SMALL }, options)))
}

export async function pickMultiple(options: Options = {}): Promise<PickedMedia[] | undefined> {
  const files = await photos.pick({ ...over(FROM_LIBRARY, options), multiple: true })
  return files.length > 0 ? files.map((file) => ({ ...describe(file), size: file.size })) : undefined
}

export async function pickSingle(options: Options = {}): Promise<PickedMedia[] | undefined> {
  return onlyImage(await photos.pick({ ...over(FROM_LIBRARY, options), multiple: false }))
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export async function recordVideoLimitTime(options: Options = {}): Promise<PickedMedia[] | undefined> {
  const files = await photos.openCamera(over({ mediaType: 'video', maxDuration: 60, ...SMALL }, options))
  return files.length > 0 ? files.map(describe) : undefined
}
