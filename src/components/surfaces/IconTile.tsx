import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius } from '@/foundation/theme/shape'

type IconSquareProps = {
  icon: PictureSource
  /** Colour of the square behind the icon. */
  color: string
  tint?: string
  size?: number
  iconSize?: number
  /** Marks that lie over the corners. */
  children?: ReactNode
}

export const IconSquare = (props: IconSquareProps) => {
  const { icon, color, tint, size = SQUARE, iconSize = ICON, children } = props
  return (
    <View style={[styles.square, { width: size, height: size, backgroundColor: color }]}>
      <KImage
        source={icon}
        resizeMode="contain"
        style={[{ width: iconSize, height: iconSize }, tint ? { tintColor: tint } : null]}
      />
      {children}
    </View>
  )
}

type IconTileProps = {
  /** May have line breaks. */
  title: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
  debounceTime?: number
} & (Omit<IconSquareProps, 'children'> | { square: ReactNode })

/** A service in a grid of others. */
export const IconTile = ({ title, onPress, style, debounceTime, ...look }: IconTileProps) => (
  <TouchableDebounce
    activeOpacity={1}
    debounceTime={debounceTime}
    accessibilityLabel={title.replace(/\s+/g, ' ')}
    onPress={onPress}
    style={[styles.tile, style]}
  >
    {'square' in look ? look.square : <IconSquare {...look} />}
    <MyText text={title} category="caption" addSize={1} numberOfLines={3} style={styles.title} />
  </TouchableDebounce>
)

const SQUARE = Mixins.scale(56)
const ICON = Mixins.scale(24)

const styles = StyleSheet.create({
  tile: { alignItems: 'center' },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
  },
  title: {
    marginTop: Mixins.scale(8),
    color: Colors.NEUTRALS_GRAY_81,
    textAlign: 'center',
    lineHeight: 18,
  },
})
