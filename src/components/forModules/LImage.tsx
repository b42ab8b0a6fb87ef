import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { KImage, type KImageProps } from '@/components/media/KImage'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'

type Props = Omit<KImageProps, 'containerStyle' | 'PlaceholderContent' | 'placeholderStyle'> & {
  loadingWrapperStyle?: StyleProp<ViewStyle>
}

/** A picture with the app's placeholder until it has loaded. */
export const LImage = ({ style, loadingWrapperStyle, ...image }: Props) => (
  <KImage
    {...image}
    containerStyle={style as StyleProp<ViewStyle>}
    placeholderStyle={[styles.cover, loadingWrapperStyle]}
    PlaceholderContent={
      <Picture
        source={themeImages.IMAGE_PLACE_HOLDER}
        resizeMode="contain"
        style={styles.fill as ImageStyle}
      />
    }
  />
)

const styles = StyleSheet.create({
  cover: { backgroundColor: Colors.WHITE },
  fill: { width: '100%', height: '100%' },
})
