import { useEvent } from 'expo'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { createVideoPlayer, type VideoPlayer as NativePlayer, useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { inTime } from '../inTime'
import { LONGEST_WAIT, momentWithin } from './moment'
import type { MakeStill, VideoPlayer as VideoPlayerContract } from './types'

const address = (uri: string) => (uri.startsWith('/') ? `file://${uri}` : uri)

export const VideoPlayer: VideoPlayerContract = ({
  uri,
  fit = 'contain',
  hasFullScreen = false,
  ...props
}) => {
  const player = useVideoPlayer(address(uri), (film) => film.play())
  const { status } = useEvent(player, 'statusChange', { status: player.status })
  const fail = useRef(props.onFail)
  useEffect(() => {
    fail.current = props.onFail
  })
  useEffect(() => {
    if (status === 'error') fail.current?.()
  }, [status])
  return (
    <VideoView
      player={player}
      contentFit={fit}
      fullscreenOptions={{ enable: hasFullScreen }}
      buttonOptions={{
        showSeekForward: false,
        showSeekBackward: false,
        showNext: false,
        showPrevious: false,
      }}
      style={props.style ?? StyleSheet.absoluteFill}
    />
  )
}

/** Waits until the film is loaded so far that its length is known. */
function whenReadable(player: NativePlayer): Promise<void> {
  return new Promise((resolve, reject) => {
    const look = (status: NativePlayer['status']) => {
      if (status === 'readyToPlay') resolve()
      if (status === 'error') reject(new Error('The film cannot be read.'))
    }
    player.addListener('statusChange', ({ status }) => look(status))
    look(player.status)
  })
}

export const makeStill: MakeStill = async (uri, { time }) => {
  const player = createVideoPlayer({ uri: address(uri) })
  try {
    await inTime(whenReadable(player), LONGEST_WAIT)
    const moment = momentWithin(player.duration, time)
    const [still] = await player.generateThumbnailsAsync(moment, { maxWidth: 720, maxHeight: 720 })
    const picture = await ImageManipulator.manipulate(still).renderAsync()
    return (await picture.saveAsync({ compress: 0.8, format: SaveFormat.JPEG })).uri
  } finally {
    player.release()
  }
}
