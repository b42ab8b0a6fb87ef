import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { inTime } from '../inTime'
import { LONGEST_WAIT, momentWithin } from './moment'
import type { MakeStill, VideoPlayer as VideoPlayerContract } from './types'

/** Stops the download, which would go on after the film has left the page. */
function unload(video: HTMLVideoElement): void {
  video.pause()
  video.removeAttribute('src')
  video.load()
}

export const VideoPlayer: VideoPlayerContract = ({ uri, fit = 'contain', hasFullScreen, onFail, style }) => {
  const view = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    const video = view.current
    return () => {
      if (video) unload(video)
    }
  }, [])
  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      {/* biome-ignore lint/a11y/useMediaCaption: customers film these themselves */}
      <video
        ref={view}
        src={uri}
        autoPlay
        controls
        controlsList={`nodownload noremoteplayback ${hasFullScreen ? '' : 'nofullscreen'}`}
        disablePictureInPicture
        playsInline
        onError={onFail}
        style={{ width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  )
}

const until = (video: HTMLVideoElement, event: string) =>
  new Promise<void>((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true })
    video.addEventListener('error', () => reject(new Error('The film cannot be read.')), { once: true })
  })

async function draw(video: HTMLVideoElement, uri: string, time: number): Promise<string> {
  const loaded = until(video, 'loadeddata')
  video.src = uri
  await loaded
  const moment = momentWithin(video.duration, time)
  if (moment > 0) {
    const found = until(video, 'seeked')
    video.currentTime = moment
    await found
  }
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  canvas.getContext('2d')?.drawImage(video, 0, 0)
  const still = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8))
  if (!still) throw new Error('The picture cannot be written.')
  return URL.createObjectURL(still)
}

export const makeStill: MakeStill = async (uri, { time }) => {
  const video = document.createElement('video')
  video.muted = true
  video.preload = 'auto'
  video.crossOrigin = 'anonymous'
  try {
    return await inTime(draw(video, uri, time), LONGEST_WAIT)
  } finally {
    unload(video)
  }
}
