import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA, pressedOpacity, radius } from '@/foundation/theme/shape'

const INK = Colors.SECONDARY_BLUE_400

type ButtonProps = { icon: PictureName; text: string; isDisabled: boolean; onPress: () => void }

const AreaButton = ({ icon, text, isDisabled, onPress }: ButtonProps) => (
  <TouchableDebounce
    activeOpacity={pressedOpacity.filled}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.button, isDisabled && styles.disabled]}
  >
    <Picture name={icon} size={24} color={INK} />
    <MyText text={text} category="button" style={styles.label} />
  </TouchableDebounce>
)

type Props = {
  onTakePhotoPress?: () => void
  onOpenGalleryPress?: () => void
  isFetching?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** The two ways to add pictures to a form. */
export const VudiverMediaPickerArea = ({ isFetching = false, containerStyle, ...press }: Props) => (
  <View style={[styles.row, containerStyle]}>
    <AreaButton
      icon="ic_camera"
      text="chụp ảnh"
      isDisabled={isFetching}
      onPress={() => press.onTakePhotoPress?.()}
    />
    <AreaButton
      icon="ic_photo"
      text="tải ảnh lên"
      isDisabled={isFetching}
      onPress={() => press.onOpenGalleryPress?.()}
    />
  </View>
)

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', gap: 8, marginTop: 16 },
  button: {
    flex: 1,
    minHeight: HIT_AREA,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: INK,
  },
  label: { flexShrink: 1, color: INK, textAlign: 'center', textTransform: 'uppercase' },
  disabled: { opacity: 0.5 },
})
