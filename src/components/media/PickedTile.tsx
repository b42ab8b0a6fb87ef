import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { isImage } from '@/device/media/pickers'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { pressedOpacity } from '@/foundation/theme/shape'
import { MediaPicture } from './MediaPicture'

export const LIST_WIDTH = Mixins.width - 21
/** Stands on both sides of each tile. */
export const TILE_GAP = 5.5
/** Six tiles fill the list. */
const TILE_WIDTH = (LIST_WIDTH - 6 * 2 * TILE_GAP) / 6
const REACH = 10

/** A file that was picked for a form. */
export type PickedFile = { uri?: string; path: string; mime?: string | null }

/** Every file that is no picture counts as a film, whatever its type. */
export const isFilmFile = (file: PickedFile) => !isImage(file)

type Props = {
  file: PickedFile
  onPress?: () => void
  /** Without it the tile is lower, and its file can't be removed. */
  onRemove?: () => void
}

export function PickedTile({ file, onPress, onRemove }: Props) {
  const isFilm = isFilmFile(file)
  return (
    <View style={[styles.tile, onRemove ? styles.withRoom : styles.low]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isFilm ? 'Xem video' : 'Xem ảnh'}
        activeOpacity={pressedOpacity.filled}
        disabled={!onPress}
        onPress={onPress}
      >
        <MediaPicture
          link={(isFilm && file.uri) || file.path}
          isFilm={isFilm}
          style={[styles.picture, onRemove ? styles.square : styles.wide]}
        />
      </TouchableOpacity>
      {onRemove ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={isFilm ? 'Xoá video' : 'Xoá ảnh'}
          activeOpacity={1}
          hitSlop={REACH}
          onPress={onRemove}
          style={styles.remove}
        >
          <TouchRoom reach={REACH} />
          <Picture name="ic_close_circle" size={6} color={Colors.WHITE} />
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { width: TILE_WIDTH, marginHorizontal: TILE_GAP },
  withRoom: { height: TILE_WIDTH + 4, paddingTop: 6 },
  low: { height: 48 },
  picture: { borderWidth: 0.5, borderRadius: 6, borderColor: Colors.NEUTRALS_GRAY_7 },
  square: { width: TILE_WIDTH - 3, height: TILE_WIDTH - 3 },
  wide: { width: TILE_WIDTH, height: 48 },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Colors.COLOR_333333,
  },
})
