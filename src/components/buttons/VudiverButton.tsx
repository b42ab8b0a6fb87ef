import { memo } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA, pressedOpacity, radius } from '@/foundation/theme/shape'

const LOOKS = {
  primary: { fill: Colors.PRIMARY, border: Colors.PRIMARY, borderWidth: undefined, caption: Colors.BLACK },
  secondary: { fill: Colors.WHITE, border: Colors.PRIMARY, borderWidth: 1, caption: Colors.PRIMARY },
  gray: {
    fill: Colors.NEUTRALS_GRAY_6,
    border: Colors.NEUTRALS_GRAY_6,
    borderWidth: 1,
    // White can't be read on this grey.
    caption: Colors.NEUTRALS_200,
  },
} as const

const lookOf = (type: string) =>
  Object.hasOwn(LOOKS, type) ? LOOKS[type as keyof typeof LOOKS] : LOOKS.primary

export type VudiverButtonProps = Omit<TouchableOpacityProps, 'style' | 'children' | 'onPress'> & {
  text?: string
  /** "primary", "secondary" or "gray"; any other looks like "primary". */
  type?: string
  onPress?: () => void
  /** The name of a packaged picture, left of the caption. */
  iconImage?: string
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  imageStyle?: StyleProp<ImageStyle>
}

export const VudiverButton = memo(function VudiverButton(props: VudiverButtonProps) {
  const {
    text,
    type = 'primary',
    onPress,
    disabled,
    iconImage,
    containerStyle,
    textStyle,
    imageStyle,
    ...rest
  } = props
  const look = lookOf(type)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={pressedOpacity.filled}
      {...rest}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[
        styles.button,
        { backgroundColor: look.fill, borderColor: look.border, borderWidth: look.borderWidth },
        containerStyle,
        disabled && styles.disabled,
      ]}
    >
      {iconImage ? (
        <Picture name={iconImage} size={24} color={Colors.PRIMARY} style={[styles.icon, imageStyle]} />
      ) : null}
      <MyText text={text} category="body.1" style={[styles.caption, { color: look.caption }, textStyle]} />
    </TouchableOpacity>
  )
})

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: HIT_AREA,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: radius.large,
  },
  icon: { marginRight: 8 },
  caption: { flexShrink: 1, fontWeight: '600', lineHeight: 20, textAlign: 'center' },
  disabled: { opacity: 0.5 },
})
