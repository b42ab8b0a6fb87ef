import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { KImage } from '@/components/media/KImage'

type PopupHeaderImageProps = {
  /** The name of a packaged picture, such as "ic_warning", or its address. */
  uri?: string
  size?: number
  containerStyle?: StyleProp<ViewStyle>
}

/** The small picture with which many popups begin. */
export const PopupHeaderImage = ({ uri = '', size = 36, containerStyle }: PopupHeaderImageProps) => (
  <View style={[styles.row, containerStyle]}>
    <KImage source={{ uri }} resizeMode="contain" style={{ width: size, height: size }} />
  </View>
)

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
})
