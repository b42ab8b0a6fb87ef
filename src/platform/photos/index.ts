import { File, Paths } from 'expo-file-system'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import * as ImagePicker from 'expo-image-picker'
import { Asset, requestPermissionsAsync } from 'expo-media-library'
import * as MediaLibrary from 'expo-media-library/legacy'
import { Platform } from 'react-native'
import { scaledSize } from './size'
import type { Photos, PickedMedia, PickOptions } from './types'

const bare = (uri: string) => uri.replace(/^file:\/\//, '')
const address = (path: string) => (path.startsWith('/') ? `file://${path}` : path)

/**
 * QR codes come as PNG in a "data:" address, often without a background. Android's JPEG would make that as black as the
 * code.
 */
const formatFor = (uri: string) => (uri.startsWith('data:image/png') ? SaveFormat.PNG : SaveFormat.JPEG)

const TYPES: Record<NonNullable<PickOptions['mediaType']>, ImagePicker.MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  any: ['images', 'videos'],
}

const native = (options: PickOptions): ImagePicker.ImagePickerOptions => ({
  mediaTypes: TYPES[options.mediaType ?? 'photo'],
  allowsMultipleSelection: options.multiple,
  selectionLimit: options.multiple ? (options.maxFiles ?? 0) : 1,
  quality: options.quality ?? 1,
  cameraType: options.frontCamera ? ImagePicker.CameraType.front : ImagePicker.CameraType.back,
  videoMaxDuration: options.maxDuration,
  videoExportPreset: ImagePicker.VideoExportPreset[options.videoPreset ?? 'MediumQuality'],
})

async function read(asset: ImagePicker.ImagePickerAsset, options: PickOptions): Promise<PickedMedia> {
  const isVideo = asset.type === 'video'
  const mime = asset.mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg')
  let { uri, width, height } = asset
  const box = { width: options.maxWidth ?? width, height: options.maxHeight ?? height }
  const isOtherKind = options.asJpeg === true && mime !== 'image/jpeg'
  const isRewritten = !isVideo && (isOtherKind || width > box.width || height > box.height)
  if (isRewritten) {
    const quality = (options.quality ?? 1) * 100
    ;({ uri, width, height } = await photos.resize({ uri, ...box, quality, onlyScaleDown: true }))
  }
  return {
    path: bare(uri),
    mime: isRewritten ? 'image/jpeg' : mime,
    size: new File(uri).size,
    width,
    height,
    filename: asset.fileName ?? undefined,
    duration: asset.duration ?? undefined,
  }
}

async function readAll(result: ImagePicker.ImagePickerResult, options: PickOptions): Promise<PickedMedia[]> {
  if (result.canceled) throw new Error('The customer has cancelled.')
  return Promise.all(result.assets.map((asset) => read(asset, options)))
}

export const photos: Photos = {
  pick: async (options) => readAll(await ImagePicker.launchImageLibraryAsync(native(options)), options),
  openCamera: async (options) => readAll(await ImagePicker.launchCameraAsync(native(options)), options),
  resize: async ({ uri, rotation, quality, ...box }) => {
    const work = ImageManipulator.manipulate(address(uri))
    work.resize(scaledSize(await work.renderAsync(), box))
    if (rotation) work.rotate(rotation)
    const picture = await work.renderAsync()
    const saved = await picture.saveAsync({ compress: quality / 100, format: formatFor(uri) })
    return { path: bare(saved.uri), uri: saved.uri, width: saved.width, height: saved.height }
  },
  save: async (uri) => {
    // iPhones save nothing for an app that has never asked for the permission. On Android it depends on the version, so
    // there the callers ask.
    if (Platform.OS === 'ios') await requestPermissionsAsync()
    const isRemote = /^https?:/i.test(uri)
    // The photo library takes only files that are on the phone.
    const file = isRemote ? await File.downloadFileAsync(uri, Paths.cache, { idempotent: true }) : undefined
    const asset = await Asset.create(file?.uri ?? address(uri))
    return asset.getUri()
  },
  getSize: async (uri) => {
    // `Image.getSize` can't read pictures in "data:" addresses on Android.
    const { width, height } = await ImageManipulator.manipulate(address(uri)).renderAsync()
    return { width, height }
  },
  canList: true,
  list: async ({ first, after, mediaType = 'photo' }) => {
    const page = await MediaLibrary.getAssetsAsync({
      first,
      after,
      mediaType: mediaType === 'any' ? ['photo', 'video'] : mediaType,
      sortBy: 'creationTime',
    })
    return {
      end: page.endCursor,
      hasMore: page.hasNextPage,
      items: page.assets.map(({ id, uri, filename, width, height, duration, mediaType: type }) => ({
        id,
        uri,
        filename,
        width,
        height,
        duration: duration * 1000,
        mediaType: type === 'video' ? 'video' : 'photo',
      })),
    }
  },
}
