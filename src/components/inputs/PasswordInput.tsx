import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { useKeyboardShown } from '@/components/containers/useKeyboard'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { Typography } from '@/foundation/theme/typography'
import { keyboard } from '@/platform/keyboard'
import { BareField } from './BareField'
import { FieldFrame, frameStyle } from './FieldFrame'
import { PressIcon } from './PressIcon'
import { RuleHint } from './RuleHint'
import { errorState, fieldStyles, plainEntry } from './textField'

const HINT_TIME = 5000

export type PasswordInputProps = TextInputProps & {
  title?: string
  /** A text that isn't empty marks the field as wrong and stands below it. */
  msgError?: string
  /** Shows the eye, which shows and hides the text. The lock at the left always does so too. */
  isShowPass?: boolean
  /** Offers the password rule beside the label. */
  fromSplash?: boolean
  /** Style of the label's row. */
  titleStyle?: StyleProp<ViewStyle>
  /** Style of the lock and the eye. */
  styleIconShowPass?: StyleProp<ViewStyle>
  isRequired?: boolean
  newRef?: Ref<TextInput>
}

/** The app's one field for passwords. The caller owns the text and knows the rules. */
export function PasswordInput({
  title = 'Mật khẩu',
  msgError,
  isShowPass,
  fromSplash,
  titleStyle,
  styleIconShowPass,
  isRequired,
  newRef,
  onFocus,
  onBlur,
  style,
  ...field
}: PasswordInputProps) {
  const input = useRef<TextInput>(null)
  useImperativeHandle(newRef, () => input.current as TextInput)
  const isKeyboardShown = useKeyboardShown()
  const [isHidden, setHidden] = useState(true)
  const [isFocused, setFocused] = useState(false)
  const [isHintShown, setHintShown] = useState(false)
  const isError = !!msgError

  useEffect(() => {
    if (!isHintShown) return
    const timer = setTimeout(() => setHintShown(false), HINT_TIME)
    return () => clearTimeout(timer)
  }, [isHintShown])

  const toggle = () => setHidden((wasHidden) => !wasHidden)
  const toggleLabel = isHidden ? 'Hiện ký tự' : 'Ẩn ký tự'
  // Over an open keyboard the hint would have no room.
  const pressInfo = () => (isKeyboardShown ? keyboard.dismiss() : setHintShown((wasShown) => !wasShown))

  return (
    <FieldFrame
      title={title}
      isRequired={isRequired}
      look={{ category: 'regular.body', style: { color: Colors.NEUTRALS_200 } }}
      labelStyle={[styles.label, titleStyle]}
      aside={
        fromSplash ? (
          <View style={styles.info}>
            <PressIcon
              name="ic_info_circle"
              size={20}
              color={Colors.NEUTRALS_100}
              label="Xem quy tắc"
              onPress={pressInfo}
            />
            <RuleHint isShown={isHintShown} onClose={() => setHintShown(false)} />
          </View>
        ) : null
      }
      isError={isError}
      msgError={msgError}
      errorStyle={styles.error}
    >
      <View
        style={[styles.box, frameStyle(isError, isFocused)]}
        onStartShouldSetResponder={() => !isFocused}
        onResponderRelease={() => input.current?.focus()}
      >
        <View style={[styles.icon, styleIconShowPass]}>
          <PressIcon
            name="ic_light_lock"
            size={20}
            color={Colors.NEUTRALS_200}
            // One of the two is enough for a screen reader.
            label={isShowPass ? undefined : toggleLabel}
            onPress={toggle}
          />
        </View>
        <BareField
          {...plainEntry}
          {...errorState(isError, msgError)}
          accessibilityLabel={title}
          placeholder="Nhập mật khẩu"
          contextMenuHidden
          secureTextEntry={isHidden}
          {...field}
          ref={input}
          onFocus={(event) => {
            setFocused(true)
            if (onFocus) onFocus(event)
            else setHintShown(false)
          }}
          onBlur={(event) => {
            setFocused(false)
            onBlur?.(event)
          }}
          style={[fieldStyles.bare, styles.field, style ?? styles.text]}
        />
        {isShowPass ? (
          <View style={[styles.icon, styleIconShowPass]}>
            <PressIcon
              name={isHidden ? 'ic_eye_off' : 'ic_eye_on'}
              size={20}
              color={Colors.NEUTRALS_600}
              label={toggleLabel}
              onPress={toggle}
            />
          </View>
        ) : null}
      </View>
    </FieldFrame>
  )
}

const { lineHeight: _none, ...callout } = Typography.REGULAR_CALLOUT

const styles = StyleSheet.create({
  label: { marginVertical: 8 },
  info: { marginLeft: 6 },
  error: { width: '90%' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    borderRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
  icon: { marginHorizontal: 12 },
  field: { flex: 1, height: '100%' },
  text: { ...callout, color: Colors.NEUTRALS_200, width: '100%', textAlign: 'left' },
})
