import { memo } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { IMAGES } from '@/foundation/theme/images'
import { KImage, type KImageProps } from './KImage'

export const avatarSizes = { small: 34, medium: 50, large: 75, xlarge: 150 } as const

export type AvatarProps = Omit<KImageProps, 'source'> & {
  /** Edge length. Anything but a number counts as small. */
  size?: number | string
  rounded?: boolean
  source?: { uri?: string | null } | null
  /** Stands in for the default avatar. */
  placeholderImage?: string
  imageContainerStyle?: StyleProp<ViewStyle>
  overlayContainerStyle?: StyleProp<ViewStyle>
  avatarStyle?: StyleProp<ImageStyle>
}

/** A person's picture. */
export const Avatar = memo(function Avatar(props: AvatarProps) {
  const { size, rounded, source, placeholderImage, avatarStyle, placeholderStyle, ...given } = props
  const { containerStyle, imageContainerStyle, overlayContainerStyle, ...image } = given
  const edge = typeof size === 'number' ? size : avatarSizes.small
  const round = rounded ? { borderRadius: edge / 2 } : undefined
  const square = { width: edge, height: edge }
  const uri = source?.uri ?? ''

  return (
    <View style={[styles.frame, square, round, containerStyle]}>
      <KImage
        PlaceholderContent={
          <Picture
            source={placeholderImage || IMAGES.defaultAvatar}
            resizeMode="contain"
            style={[square, round]}
          />
        }
        resizeMode={placeholderImage ? 'contain' : 'cover'}
        style={[square, round, avatarStyle]}
        {...image}
        source={{ uri }}
        placeholderStyle={[placeholderStyle, uri !== '' && styles.clear]}
        containerStyle={
          containerStyle ??
          imageContainerStyle ?? [styles.fill, rounded && [round, styles.clip], overlayContainerStyle]
        }
      />
    </View>
  )
})

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.TRANSPARENT },
  fill: { width: '100%', height: '100%' },
  clip: { overflow: 'hidden' },
  clear: { backgroundColor: Colors.TRANSPARENT },
})
