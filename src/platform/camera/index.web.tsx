import type { BarcodeDetector } from 'barcode-detector/ponyfill'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { drawPicture, lightTorch, startRecording } from './capture.web'
import { showCamera } from './stream.web'
import type { CameraView as CameraViewContract, CodeScanner as CodeScannerContract } from './types'
import { whenThere } from './whenThere'

const PAUSE_BETWEEN_LOOKS = 200
const PHOTO_SIZE = { width: 1920, height: 1080 }
/** Small, since films are sent over the phone network. */
const FILM_SIZE = { width: 854, height: 480 }

const formats = { formats: ['qr_code' as const] }

/** Many phones' browsers read codes themselves; our own reader is large. */
async function loadReader(): Promise<BarcodeDetector> {
  const { BarcodeDetector: Own } = globalThis as { BarcodeDetector?: typeof BarcodeDetector }
  if (Own && (await Own.getSupportedFormats()).includes('qr_code')) return new Own(formats)
  const { BarcodeDetector: Reader, prepareZXingModule } = await import('barcode-detector/ponyfill')
  // The app serves the decoder itself: else it would come from a public address.
  const overrides = { locateFile: (file: string) => `/${file}` }
  await prepareZXingModule({ overrides, fireImmediately: true })
  return new Reader(formats)
}

let reader: Promise<BarcodeDetector> | undefined

function openReader(): Promise<BarcodeDetector> {
  reader ??= loadReader().catch((failure) => {
    reader = undefined
    throw failure
  })
  return reader
}

/** Looks for codes in the picture until it is told to stop. */
function look(video: HTMLVideoElement, tell: { read(text: string): void; fail(): void }): () => void {
  let isOpen = true
  async function run(): Promise<void> {
    const codes = await openReader()
    while (isOpen) {
      // A picture that can't be read is followed by the next one.
      const [found] = await codes.detect(video).catch(() => [])
      if (isOpen && found?.rawValue) tell.read(found.rawValue)
      await new Promise((resolve) => setTimeout(resolve, PAUSE_BETWEEN_LOOKS))
    }
  }
  run().catch(() => isOpen && tell.fail())
  return () => {
    isOpen = false
  }
}

const Viewfinder = ({ ref, style }: { ref: Ref<HTMLVideoElement>; style?: StyleProp<ViewStyle> }) => (
  <View style={style ?? StyleSheet.absoluteFill}>
    <video ref={ref} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
  </View>
)

export const CodeScanner: CodeScannerContract = ({ style, ...handlers }) => {
  const video = useRef<HTMLVideoElement>(null)
  const newest = useRef(handlers)
  useEffect(() => {
    newest.current = handlers
  })

  useEffect(() => {
    const picture = video.current
    if (!picture) return
    const ends: (() => void)[] = []
    const close = () => {
      for (const end of ends) end()
    }
    const fail = () => {
      close()
      newest.current.onFail?.()
    }
    const ready = () => {
      newest.current.onReady?.()
      ends.push(look(picture, { read: (text) => newest.current.onRead(text), fail }))
    }
    ends.push(showCamera(picture, { width: 1280, height: 720 }, { ready, fail }))
    return close
  }, [])

  return <Viewfinder ref={video} style={style} />
}

export const CameraView: CameraViewContract = ({ ref, isFront, flash, isFilming, style, ...handlers }) => {
  const video = useRef<HTMLVideoElement>(null)
  const [stream, setStream] = useState<MediaStream>()
  const newest = useRef({ ...handlers, stream, flash })
  useEffect(() => {
    newest.current = { ...handlers, stream, flash }
  })

  useEffect(() => {
    if (!video.current) return
    const close = showCamera(
      video.current,
      { isFront, hasSound: isFilming, ...(isFilming ? FILM_SIZE : PHOTO_SIZE) },
      {
        ready: (opened) => {
          setStream(opened)
          newest.current.onReady?.()
        },
        fail: () => newest.current.onFail?.(),
      },
    )
    return () => {
      close()
      setStream(undefined)
    }
  }, [isFront, isFilming])

  useEffect(() => {
    if (stream && flash === 'torch') return lightTorch(stream)
  }, [stream, flash])

  useImperativeHandle(ref, () => {
    const whenOpen = () => whenThere(() => newest.current.stream)
    let recording: Promise<ReturnType<typeof startRecording>> | undefined
    return {
      takePicture: async (quality) => {
        const opened = await whenOpen()
        if (!video.current) throw new Error('The camera has gone.')
        const endFlash = newest.current.flash === 'on' ? lightTorch(opened) : undefined
        try {
          return await drawPicture(video.current, quality)
        } finally {
          endFlash?.()
        }
      },
      record: async () => {
        recording = whenOpen().then(startRecording)
        return (await recording).film
      },
      stopRecording: () => void recording?.then(({ stop }) => stop()).catch(() => {}),
    }
  }, [])

  return <Viewfinder ref={video} style={style} />
}
