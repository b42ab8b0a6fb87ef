import { Children, type ReactNode } from 'react'
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native'
import { MyText } from '@/components/text/MyText'
import type { TypeFont } from '@/components/text/styles'
import { Colors } from '@/foundation/theme/colors'
import { Typography } from '@/foundation/theme/typography'

type Press = Pick<
  TouchableOpacityProps,
  'onLongPress' | 'onPressIn' | 'onPressOut' | 'delayLongPress' | 'delayPressIn' | 'delayPressOut'
>

export type ButtonProps = Press & {
  /** Texts and numbers become labels. */
  children?: ReactNode
  onPress?: () => void
  activeOpacity?: number | null
  isDisabled?: boolean
  /** Shows a spinner in place of the content. */
  isLoading?: boolean
  activityIndicatorColor?: string
  style?: StyleProp<ViewStyle>
  /** Null: half transparent. Without it a disabled button keeps its look. */
  disabledStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  textTypeFont?: TypeFont | null
  textAddSize?: number | null
  testID?: string
  accessibilityLabel?: string
}

export function Button(props: ButtonProps) {
  const { children, isDisabled, isLoading, style, disabledStyle, textStyle, activityIndicatorColor } = props
  // While the spinner replaces the text, a screen reader still says the text.
  const ownText = isLoading && typeof children === 'string' ? children : undefined
  const identity = { testID: props.testID, accessibilityLabel: props.accessibilityLabel || ownText }

  const content =
    isLoading === true ? (
      <ActivityIndicator size="small" color={activityIndicatorColor || Colors.SECONDARY_BLUE_400} />
    ) : (
      Children.map(children, (child) =>
        typeof child === 'string' || typeof child === 'number' ? (
          <MyText
            text={child}
            typeFont={props.textTypeFont ?? 'medium'}
            addSize={props.textAddSize ?? 4}
            style={[styles.label, textStyle]}
          />
        ) : (
          child
        ),
      )
    )

  if (isDisabled === true || isLoading === true) {
    return (
      <View
        {...identity}
        accessible
        accessibilityRole="button"
        aria-disabled
        aria-busy={isLoading === true}
        style={[styles.shape, style, disabledStyle === null ? styles.dimmed : disabledStyle]}
      >
        {content}
      </View>
    )
  }
  return (
    <View style={[styles.shape, style]}>
      <TouchableOpacity
        {...identity}
        accessibilityRole="button"
        activeOpacity={props.activeOpacity ?? 0.5}
        onPress={() => props.onPress?.()}
        onLongPress={props.onLongPress}
        onPressIn={props.onPressIn}
        onPressOut={props.onPressOut}
        delayLongPress={props.delayLongPress}
        delayPressIn={props.delayPressIn}
        delayPressOut={props.delayPressOut}
        style={styles.touchable}
      >
        {content}
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  shape: {
    flexDirection: 'row',
    height: 56,
    borderRadius: 30,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  touchable: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: {
    backgroundColor: Colors.TRANSPARENT,
    color: Colors.LUCKY_POINT,
    fontFamily: Typography.FONT_FAMILY_BOLD,
    textAlign: 'center',
  },
  dimmed: { opacity: 0.5 },
})
