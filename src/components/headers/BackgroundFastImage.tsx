import type { ReactNode } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Picture, type PictureProps } from '@/foundation/pictures/Picture'

type Props = Omit<PictureProps, 'style' | 'size'> & {
  style?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
  children?: ReactNode
}

/** A view with a picture behind its children. A picture that has been loaded once is kept on the phone. */
export function BackgroundFastImage({ style, imageStyle, children, ...picture }: Props) {
  const { width, height } = StyleSheet.flatten(style) ?? {}
  const size = { width, height } as ImageStyle
  return (
    <View style={style}>
      <Picture priority="high" {...picture} style={[styles.picture, size, imageStyle]} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ picture: { ...StyleSheet.absoluteFill, overflow: 'hidden' } })
