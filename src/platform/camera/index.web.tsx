import type { BarcodeDetector } from 'barcode-detector/ponyfill'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CodeScanner as Contract } from './types'

const PAUSE_BETWEEN_LOOKS = 200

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

/** Shows the camera's picture in `video` and looks for codes there. Gives the function that ends it. */
function scan(video: HTMLVideoElement, tell: { read(text: string): void; ready(): void; fail(): void }) {
  let isOpen = true
  let stream: MediaStream | undefined

  function close(): void {
    isOpen = false
    for (const track of stream?.getTracks() ?? []) {
      track.removeEventListener('ended', fail)
      track.stop()
    }
    video.srcObject = null
  }
  function fail(): void {
    if (!isOpen) return
    close()
    tell.fail()
  }

  async function run(): Promise<void> {
    stream = await navigator.mediaDevices.getUserMedia({
      video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
    })
    // The customer was faster than the camera, which would stay on.
    if (!isOpen) return close()
    const [track] = stream.getVideoTracks()
    track.addEventListener('ended', fail)
    // Who holds something to the camera above a screen expects a mirror.
    if (track.getSettings().facingMode !== 'environment') video.style.transform = 'scaleX(-1)'
    video.srcObject = stream
    await video.play()
    if (isOpen) tell.ready()

    const codes = await openReader()
    while (isOpen) {
      // A picture that can't be read is followed by the next one.
      const [found] = await codes.detect(video).catch(() => [])
      if (isOpen && found?.rawValue) tell.read(found.rawValue)
      await new Promise((resolve) => setTimeout(resolve, PAUSE_BETWEEN_LOOKS))
    }
  }
  run().catch(fail)
  return close
}

export const CodeScanner: Contract = ({ style, ...handlers }) => {
  const video = useRef<HTMLVideoElement>(null)
  const newest = useRef(handlers)
  useEffect(() => {
    newest.current = handlers
  })

  useEffect(() => {
    if (!video.current) return
    return scan(video.current, {
      read: (text) => newest.current.onRead(text),
      ready: () => newest.current.onReady?.(),
      fail: () => newest.current.onFail?.(),
    })
  }, [])

  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  )
}
