import { scaledSize } from './size'
import type { Photos, PickedMedia, PickOptions } from './types'

const ACCEPT = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' }

function chooseFiles(options: PickOptions, capture?: 'user' | 'environment'): Promise<File[]> {
  return new Promise((resolve, reject) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = ACCEPT[options.mediaType ?? 'photo']
    input.multiple = options.multiple === true
    // Phones open their camera for this, other devices their file dialog.
    if (capture) input.setAttribute('capture', capture)
    input.hidden = true
    const end = () => {
      input.remove()
      if (input.files?.length) resolve([...input.files].slice(0, options.multiple ? options.maxFiles : 1))
      else reject(new Error('The customer has cancelled.'))
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    // Some browsers drop the dialog's answer when its field is not part of the page.
    document.body.append(input)
    input.click()
  })
}

function loadImage(uri: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image()
    image.crossOrigin = 'anonymous'
    image.onload = () => resolve(image)
    image.onerror = () => reject(new Error('The picture cannot be read.'))
    image.src = uri
  })
}

/** Some phones read nothing of a video before it plays. */
const LONGEST_WAIT = 5000

function readVideo(uri: string): Promise<Pick<PickedMedia, 'width' | 'height' | 'duration'>> {
  return new Promise((resolve) => {
    setTimeout(resolve, LONGEST_WAIT, {})
    const video = document.createElement('video')
    video.preload = 'metadata'
    video.onloadedmetadata = () =>
      resolve({
        width: video.videoWidth,
        height: video.videoHeight,
        duration: Math.round(video.duration * 1000),
      })
    // Formats that the browser cannot play can be sent all the same.
    video.onerror = () => resolve({})
    video.src = uri
  })
}

async function read(file: File, options: PickOptions): Promise<PickedMedia> {
  const uri = URL.createObjectURL(file)
  const media = { path: uri, mime: file.type, size: file.size, filename: file.name }
  if (file.type.startsWith('video/')) return { ...media, ...(await readVideo(uri)) }
  const size = await photos.getSize(uri)
  const box = { width: options.maxWidth ?? size.width, height: options.maxHeight ?? size.height }
  const isOtherKind = options.asJpeg === true && file.type !== 'image/jpeg'
  if (!isOtherKind && size.width <= box.width && size.height <= box.height) return { ...media, ...size }
  const quality = (options.quality ?? 1) * 100
  const { path, width, height } = await photos.resize({ uri, ...box, quality, onlyScaleDown: true })
  URL.revokeObjectURL(uri)
  const { size: bytes } = await (await fetch(path)).blob()
  return { ...media, path, mime: 'image/jpeg', size: bytes, width, height }
}

const readAll = (files: File[], options: PickOptions) => Promise.all(files.map((file) => read(file, options)))

export const photos: Photos = {
  pick: async (options) => readAll(await chooseFiles(options), options),
  openCamera: async (options) =>
    readAll(await chooseFiles(options, options.frontCamera ? 'user' : 'environment'), options),
  resize: async ({ uri, quality, rotation = 0, ...box }) => {
    const image = await loadImage(uri)
    const { width, height } = scaledSize({ width: image.naturalWidth, height: image.naturalHeight }, box)
    const isOnItsSide = rotation % 180 !== 0
    const canvas = document.createElement('canvas')
    canvas.width = isOnItsSide ? height : width
    canvas.height = isOnItsSide ? width : height
    const context = canvas.getContext('2d')
    if (!context) throw new Error('The picture cannot be drawn.')
    // JPEG knows no transparency: a QR code on clear ground would come out black on black.
    context.fillStyle = 'white'
    context.fillRect(0, 0, canvas.width, canvas.height)
    context.translate(canvas.width / 2, canvas.height / 2)
    context.rotate((rotation * Math.PI) / 180)
    context.drawImage(image, -width / 2, -height / 2, width, height)
    const blob = await new Promise<Blob | null>((resolve) =>
      canvas.toBlob(resolve, 'image/jpeg', quality / 100),
    )
    if (!blob) throw new Error('The picture cannot be written.')
    const address = URL.createObjectURL(blob)
    return { path: address, uri: address, width: canvas.width, height: canvas.height }
  },
  save: async (uri) => {
    const response = await fetch(uri)
    if (!response.ok) throw new Error('The file cannot be read.')
    const blob = await response.blob()
    const address = /^https?:/.test(uri) ? URL.createObjectURL(blob) : uri
    const link = document.createElement('a')
    link.href = address
    link.download = /^https?:/.test(uri)
      ? (new URL(uri).pathname.split('/').pop() ?? '')
      : `${Date.now()}.${blob.type.startsWith('video/') ? 'mp4' : 'jpg'}`
    link.click()
    return address
  },
  getSize: async (uri) => {
    const image = await loadImage(uri)
    return { width: image.naturalWidth, height: image.naturalHeight }
  },
  canList: false,
  list: async () => ({ items: [], end: '', hasMore: false }),
}
