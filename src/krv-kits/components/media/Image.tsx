import type { ImageStyle, StyleProp } from 'react-native'
import { Picture, type PictureProps, type PictureSource } from '@/foundation/pictures/Picture'

export type ImageProps = {
  /** An address, or the name of a picture that the app brings along, as text or as `uri`. */
  source?: PictureSource | null
  resizeMode?: PictureProps['resizeMode']
  style?: StyleProp<ImageStyle>
  accessibilityLabel?: string
} & Pick<PictureProps, 'priority' | 'onLoad' | 'onError' | 'testID'>

/** A picture. Those from an address are kept on the phone. */
export const Image = ({ accessibilityLabel, ...picture }: ImageProps) => (
  <Picture {...picture} label={accessibilityLabel} />
)
