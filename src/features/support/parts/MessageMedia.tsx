import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { thumbnailOf } from '@/components/media/mediaSource'
import { useOpening } from '@/components/media/useOpening'
import { VideoThumbnail } from '@/components/media/VideoThumbnail'
import { ImagesViewer, VideoViewer } from '@/components/media/viewers'
import type { Message } from '@/features/database/records'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ground } from '@/foundation/theme/roles'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { picturesOf, rowsOf } from '../pictures'
import { fileOf } from '../socket/uploads'

const W = Mixins.width
const BORDER = 2 * StyleSheet.hairlineWidth
const SQUARE = 0.275 * W + BORDER
const WIDE = { width: 0.55 * W, height: SQUARE }
const FILM = 180

type Press = {
  /** Others' pictures don't show that they are pressed. */
  isOwn: boolean
  onLongPress?: () => void
}

/** As large as the picture itself, as far as there is room. */
function sizeWithin(width: number, height: number) {
  const factor = Math.min(1, (0.55 * W) / width, (0.8 * W) / height)
  return { width: width * factor + BORDER, height: height * factor + BORDER }
}

type MessageImageProps = Press & {
  message: Message
  /** The older and the newer message: their pictures can be turned to. */
  neighbours: readonly [Message | undefined, Message | undefined]
}

export function MessageImage({ message, neighbours: [older, newer], isOwn, onLongPress }: MessageImageProps) {
  const images = picturesOf(message)
  const before = picturesOf(older)
  const [index, setIndex] = useState(0)
  const [alone, setAlone] = useState({ width: FILM, height: FILM })
  const viewer = useOpening()
  const rows = rowsOf(images)

  return (
    <View style={[styles.grid, !isOwn && styles.indented]}>
      {rows.map((row, line) => (
        <View key={row[0].position} style={styles.row}>
          {row.map(({ link, position }) => {
            const isWide = line === 0 && row.length === 1 && images.length > 1
            const size = isWide ? WIDE : images.length > 1 ? { width: SQUARE, height: SQUARE } : alone
            return (
              <TouchableOpacity
                key={position}
                accessibilityRole="button"
                accessibilityLabel="Xem ảnh"
                activeOpacity={isOwn ? pressedOpacity.filled : 1}
                onLongPress={onLongPress}
                onPress={() => {
                  setIndex(before.length + position)
                  viewer.open()
                }}
                style={[styles.tile, size]}
              >
                <KImage
                  source={{ uri: thumbnailOf(fileOf(link)) }}
                  getSizeImage={
                    images.length === 1 ? (width, height) => setAlone(sizeWithin(width, height)) : undefined
                  }
                  PlaceholderContent={<Picture name="ic_image" size={24} color={Colors.NEUTRALS_700} />}
                  placeholderStyle={styles.empty}
                  containerStyle={styles.fill}
                />
              </TouchableOpacity>
            )
          })}
        </View>
      ))}
      {viewer.isOpen ? (
        <ImagesViewer
          visible
          index={index}
          imageUrls={[...before, ...images, ...picturesOf(newer)].map((url) => ({ url }))}
          onRequestClose={viewer.close}
          onSwipeDown={viewer.close}
        />
      ) : null}
    </View>
  )
}

export function MessageVideo({ uri, isOwn, onLongPress }: Press & { uri: string }) {
  const viewer = useOpening()
  return (
    <View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Xem video"
        activeOpacity={isOwn ? pressedOpacity.filled : 1}
        onLongPress={onLongPress}
        onPress={viewer.open}
        style={styles.film}
      >
        <VideoThumbnail uri={fileOf(uri)} />
      </TouchableOpacity>
      {viewer.isOpen ? <VideoViewer visible uri={uri} onRequestClose={viewer.close} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { gap: 2 },
  indented: { marginLeft: 10 },
  row: { flexDirection: 'row', gap: 2 },
  tile: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.small,
    borderColor: ground.border,
    backgroundColor: ground.sunken,
  },
  empty: { backgroundColor: ground.sunken },
  fill: { width: '100%', height: '100%' },
  film: { width: FILM, height: FILM, overflow: 'hidden', borderRadius: radius.small },
})
