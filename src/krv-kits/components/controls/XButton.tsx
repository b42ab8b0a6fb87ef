import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { pressedOpacity } from '@/foundation/theme/shape'
import { Image } from '../media/Image'
import { MyText } from '../text/MyText'
import { TouchArea } from './TouchArea'

const ICON = 'rgba(89,89,89,1)'

export type XButtonProps = {
  title?: string
  onPress?: () => void
  disabled?: boolean
  /** Takes no presses, and shows a spinner in place of the icon. */
  loading?: boolean
  loadingColor?: string
  /** An address, or the name of a picture that the app brings along. */
  icon?: string
  iconStyle?: StyleProp<ViewStyle>
  iconPosition?: 'left' | 'right' | (string & {})
  buttonStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** The filled button. */
export function XButton(props: XButtonProps) {
  const { title, icon, iconPosition, loading = false, disabled = false } = props
  const isOff = disabled || loading
  const isRight = iconPosition === 'right'
  const place = [styles.icon, !isRight && styles.first]
  return (
    <TouchArea
      disabled={isOff}
      aria-busy={loading}
      pressedOpacity={pressedOpacity.filled}
      onPress={props.onPress}
      style={[styles.button, isRight && styles.reversed, isOff && styles.off, props.buttonStyle]}
    >
      {loading ? (
        <View style={place}>
          <ActivityIndicator size="small" color={props.loadingColor ?? ICON} />
        </View>
      ) : icon ? (
        <View style={[place, props.iconStyle]}>
          <Image source={icon} resizeMode="cover" style={styles.picture} />
        </View>
      ) : null}
      {title ? <MyText text={title} style={[styles.title, props.textStyle]} /> : null}
    </TouchArea>
  )
}

const styles = StyleSheet.create({
  button: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: 'rgba(255,198,45,1)',
  },
  reversed: { flexDirection: 'row-reverse' },
  off: { opacity: 0.5 },
  icon: { width: 24, height: 24, justifyContent: 'center' },
  first: { marginLeft: 4 },
  picture: { width: 24, height: 24, tintColor: ICON },
  title: { marginLeft: 4, color: 'rgba(2, 61, 128, 1)' },
})
