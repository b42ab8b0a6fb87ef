import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { KImage } from '@/components/media/KImage'
import { useStill } from '@/components/media/useStill'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'

const { scale } = Mixins
export const TILE = scale(80)
const CROSS = scale(20)
const REACH = hitSlopFor(CROSS) / 2

type Props = {
  /** The file's media type. */
  type?: string | null
  url: string
  isRemove?: boolean
  onRemove?: () => void
  onShowModalMedia?: () => void
}

export function AttchmentItem({ type, url, isRemove, onRemove, onShowModalMedia }: Props) {
  const isFilm = type?.includes('video') === true
  const still = useStill(isFilm ? url : undefined)
  return (
    <View style={styles.tile}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isFilm ? 'Xem video' : 'Xem ảnh'}
        activeOpacity={pressedOpacity.filled}
        onPress={onShowModalMedia}
        style={styles.picture}
      >
        <KImage source={{ uri: still ?? (isFilm ? '' : url) }} style={StyleSheet.absoluteFill} />
        {isFilm ? <Picture name="ic_play" size={scale(24)} /> : null}
      </TouchableOpacity>
      {isRemove ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={isFilm ? 'Xoá video' : 'Xoá ảnh'}
          hitSlop={REACH}
          onPress={onRemove}
          style={styles.remove}
        >
          <TouchRoom reach={REACH} />
          <Picture name="ic_x" size={scale(10)} color={Colors.WHITE} />
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { width: TILE, height: TILE, marginRight: scale(8) },
  picture: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(8),
    overflow: 'hidden',
    backgroundColor: Colors.BLACK,
  },
  remove: {
    position: 'absolute',
    top: scale(2),
    right: scale(2),
    width: CROSS,
    height: CROSS,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CROSS / 2,
    backgroundColor: Colors.BLACK70,
  },
})
