/** Paths, names and sizes of pictures and videos. */
import { deviceInfo } from '@/platform/deviceInfo'
import { files } from '@/platform/files'
import { photos } from '@/platform/photos'
import type { PickedMedia, PickOptions } from '@/platform/photos/types'

const asFile = (path: string) => `file://${path.replace(/^file:\/\//, '')}`

/** Items of the iOS photo library are no files: they are copied to one at full size. */
export async function getPathImageIOS(uri: string): Promise<string> {
  if (!uri.includes('ph://')) return uri
  const name = Math.random().toString(36).slice(2, 9)
  return files.copyAsset(uri, `${files.temporaryPath}/${name}.jpg`)
}

/** What an image view can show: the address of an uploaded file, or the local file. */
export function getPathMedia(uri: string, path?: string): string {
  if (deviceInfo.os !== 'android' || !path || uri?.includes('https://')) return uri
  return asFile(path)
}

export function convertLocalIdentifierToAssetLibrary(localId: string, extension: string): string {
  return `assets-library://asset/asset.${extension}?id=${localId.split('/')[0]}&ext=${extension}`
}

/** A copy that is small enough for a list; the picture itself when it can't be made. */
export async function _reSizeImage(uri: string): Promise<string> {
  try {
    const { path } = await photos.resize({ uri, width: 720, height: 1080, quality: 80 })
    return deviceInfo.os === 'android' ? asFile(path) : path
  } catch {
    return uri
  }
}

const LONGEST_SIDE = 2048

/**
 * Writes the size to upload into the record. A square always gets the longest side: the resizer that
 * takes it only scales down.
 */
export function scaleImage<T extends { width: number; height: number }>(picture: T): T {
  const { width, height } = picture
  const longest = Math.max(width, height)
  const limit = Math.min(longest, LONGEST_SIDE)
  picture.width = width === height ? LONGEST_SIDE : (width * limit) / longest
  picture.height = width === height ? LONGEST_SIDE : (height * limit) / longest
  return picture
}

export function MultipleImage(options: PickOptions = {}): Promise<PickedMedia[]> {
  return photos.pick({ multiple: true, ...options })
}

/** Videos are uploaded as they are; feature modules call this before they do. */
export async function compressVideo<T>(item: T): Promise<T> {
  return item
}

export function getFileNameImageToUpload(name = `VUDIVER_IMAGE_${Date.now()}`, extension = 'jpg'): string {
  return `${name}.${extension}`
}
