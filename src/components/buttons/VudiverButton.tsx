import { memo } from 'react'
import {
  ActivityIndicator,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA, pressedOpacity, radius } from '@/foundation/theme/shape'

// The letters and icons are dark on all three: neither white on this grey nor yellow on white can be read.
const LOOKS = {
  primary: { fill: Colors.PRIMARY, border: Colors.PRIMARY, borderWidth: 1, ink: Colors.BLACK },
  secondary: { fill: Colors.WHITE, border: Colors.PRIMARY, borderWidth: 1, ink: Colors.YELLOW_50 },
  gray: {
    fill: Colors.NEUTRALS_GRAY_6,
    border: Colors.NEUTRALS_GRAY_6,
    borderWidth: 1,
    ink: Colors.NEUTRALS_200,
  },
} as const

const lookOf = (type: string) =>
  Object.hasOwn(LOOKS, type) ? LOOKS[type as keyof typeof LOOKS] : LOOKS.primary

export type VudiverButtonProps = Omit<TouchableOpacityProps, 'style' | 'children' | 'onPress'> & {
  text?: string
  /** "primary", "secondary" or "gray"; any other looks like "primary". */
  type?: string
  onPress?: () => void
  /** Shows a spinner in place of the caption, and takes no second press. */
  isLoading?: boolean
  /** The name of a packaged picture, left of the caption. */
  iconImage?: PictureName
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  imageStyle?: StyleProp<ImageStyle>
}

export const VudiverButton = memo(function VudiverButton(props: VudiverButtonProps) {
  const { text, type = 'primary', onPress, disabled, isLoading, iconImage, ...others } = props
  const { containerStyle, textStyle, imageStyle, ...rest } = others
  const look = lookOf(type)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      aria-busy={isLoading}
      activeOpacity={pressedOpacity.filled}
      {...rest}
      disabled={disabled || isLoading}
      onPress={() => onPress?.()}
      style={[
        styles.button,
        { backgroundColor: look.fill, borderColor: look.border, borderWidth: look.borderWidth },
        disabled && styles.disabled,
        containerStyle,
      ]}
    >
      {isLoading ? (
        <ActivityIndicator size="small" color={look.ink} />
      ) : (
        <>
          {iconImage ? (
            <Picture name={iconImage} size={24} color={look.ink} style={[styles.icon, imageStyle]} />
          ) : null}
          <MyText text={text} category="body.1" style={[styles.caption, { color: look.ink }, textStyle]} />
        </>
      )}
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
  // Keeps the button as high as one without an icon.
  icon: { marginRight: 8, marginVertical: -2 },
  caption: { flexShrink: 1, fontWeight: '600', lineHeight: 20, textAlign: 'center' },
  disabled: { opacity: 0.5 },
})
