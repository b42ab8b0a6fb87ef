import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius } from '@/foundation/theme/shape'

type IconTileProps = {
  /** May have line breaks. */
  title: string
  icon: PictureSource
  /** Of the square behind the icon. */
  color: string
  tint?: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** A service in a grid of others. */
export const IconTile = ({ title, icon, color, tint, onPress, style }: IconTileProps) => (
  <TouchableDebounce
    activeOpacity={1}
    accessibilityLabel={title.replace(/\s+/g, ' ')}
    onPress={onPress}
    style={[styles.tile, style]}
  >
    <View style={[styles.square, { backgroundColor: color }]}>
      <KImage source={icon} resizeMode="contain" style={[styles.icon, tint ? { tintColor: tint } : null]} />
    </View>
    <MyText text={title} category="caption" addSize={1} numberOfLines={3} style={styles.title} />
  </TouchableDebounce>
)

const SQUARE = Mixins.scale(56)
const ICON = Mixins.scale(24)

const styles = StyleSheet.create({
  tile: { alignItems: 'center' },
  square: {
    width: SQUARE,
    height: SQUARE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
  },
  icon: { width: ICON, height: ICON },
  title: {
    marginTop: Mixins.scale(8),
    marginBottom: Mixins.scale(12),
    color: Colors.NEUTRALS_GRAY_81,
    textAlign: 'center',
    lineHeight: 18,
  },
})
