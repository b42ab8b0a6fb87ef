import { useState } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { Mixins } from '@/foundation/theme/mixins'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { KImage } from './KImage'
import { useOpening } from './useOpening'
import { VideoThumbnail } from './VideoThumbnail'
import { isFilmLink, MediasViewerOnline, type OnlineMedium } from './viewers'

type Props = {
  listMedia?: readonly OnlineMedium[] | null
  itemsPerRow?: number
  gap?: number
  /** How far the page around it keeps from the sides of the screen. */
  margin?: number
  itemStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** Films first, then pictures, as the back-end keeps them for an order or a ticket. */
export function ListMediaOnline({
  listMedia,
  itemsPerRow = 3,
  gap = 8,
  margin = SCREEN_MARGIN,
  ...props
}: Props) {
  const [chosen, choose] = useState<string | null>()
  const preview = useOpening()
  const given = Array.isArray(listMedia) ? listMedia : []
  const media = [
    ...given.filter(({ image }) => isFilmLink(image)),
    ...given.filter(({ image }) => !isFilmLink(image)),
  ]
  const side = margin - gap / 2
  const edge = (Mixins.width - gap * itemsPerRow - side * 2) / itemsPerRow

  return (
    <View style={[styles.frame, { marginHorizontal: -margin }, props.containerStyle]}>
      <View style={[styles.grid, { marginHorizontal: side }]}>
        {media.map(({ image }, index) => (
          <TouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand there twice
            key={`${image}${index}`}
            accessibilityRole="button"
            accessibilityLabel={isFilmLink(image) ? 'Xem video' : 'Xem ảnh'}
            activeOpacity={pressedOpacity.filled}
            onPress={() => {
              choose(image)
              preview.open()
            }}
            style={[props.itemStyle, styles.tile, { width: edge, height: edge, marginHorizontal: gap / 2 }]}
          >
            {isFilmLink(image) ? (
              <VideoThumbnail uri={image} />
            ) : (
              <KImage source={{ uri: image ?? '' }} style={styles.fill} />
            )}
          </TouchableOpacity>
        ))}
      </View>
      <MediasViewerOnline
        visible={preview.isOpen}
        onRequestClose={preview.close}
        imageUrls={media}
        selectedMediaItem={chosen}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: Mixins.width },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 16 },
  tile: { marginBottom: 16, borderRadius: radius.large, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
})
