import { type ImageStyle, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { hitSlopFor } from '@/foundation/theme/shape'
import { TouchRoom } from './TouchRoom'

export type CloseButtonProps = {
  onClosePressed?: () => void
  style?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ImageStyle>
  /** For screen readers, where more than one cross is in sight. */
  label?: string
}

const SIZE = 24
const REACH = hitSlopFor(SIZE)

/** A dark disc with a white cross over the top right corner of a popup or card. */
export function CloseButton({ onClosePressed, style, iconStyle, label = 'Đóng' }: CloseButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={REACH}
      onPress={() => onClosePressed?.()}
      style={[styles.area, styles.disc, style]}
    >
      <TouchRoom reach={REACH} />
      <Picture name="ic_close_circle" resizeMode="stretch" style={[styles.cross, iconStyle]} />
    </TouchableOpacity>
  )
}

/** A plain dark cross, wherever the caller puts it. */
export function CloseButtonNew({ onClosePressed, style, iconStyle, label = 'Đóng' }: CloseButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => onClosePressed?.()}
      style={[styles.area, styles.wide, style]}
    >
      <Picture name="ic_close" style={[styles.plainCross, iconStyle]} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  area: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  // Browsers know no `hitSlop`. There the padding takes the touches, and the negative margin keeps the neighbours in
  // place.
  wide: { width: SIZE + 2 * REACH, height: SIZE + 2 * REACH, margin: -REACH },
  disc: {
    position: 'absolute',
    top: -10,
    right: 10,
    zIndex: 1,
    borderRadius: SIZE / 2,
    backgroundColor: Colors.BLACK3,
  },
  cross: { width: 10, height: 8, tintColor: Colors.WHITE },
  plainCross: { width: 12, height: 12, tintColor: 'rgba(17, 24, 39, 1)' },
})
