import { useSyncExternalStore } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { useLoaded } from '@/foundation/utils/useLoaded'
import { appState } from '@/platform/appState'
import type { VideoPlayerProps } from '@/platform/video/types'
import { playerSource } from './mediaSource'

const load = () => import('@/platform/video')
const isInFront = () => appState.current() === 'active'

type FilmProps = Pick<VideoPlayerProps, 'fit' | 'hasFullScreen'> & { link: string }

/** Plays a film in the place of its parent. A customer who leaves the app finds it at its beginning again. */
export function Film({ link, ...props }: FilmProps) {
  const isPlaying = useSyncExternalStore(appState.subscribe, isInFront)
  const { value: video, hasFailed } = useLoaded(load)
  if (!isPlaying || !link || hasFailed) return null
  if (!video) {
    return (
      <View style={styles.place}>
        <ActivityIndicator color={Colors.WHITE} />
      </View>
    )
  }
  return <video.VideoPlayer {...props} uri={playerSource(link)} />
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
