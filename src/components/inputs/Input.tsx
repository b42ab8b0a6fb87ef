import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'
import { useFirstPress } from '@/foundation/utils/useFirstPress'
import { BareField } from './BareField'
import { FieldFrame, frameStyle } from './FieldFrame'
import { PressIcon } from './PressIcon'
import { errorState, fieldStyles, plainEntry } from './textField'

export type InputProps = TextInputProps & {
  title?: string
  /** The caller empties the text; nothing else does. */
  onPressClearAllText?: () => void
  /** A text that isn't empty marks the field as wrong and stands below it. */
  msgError?: string
  isRequired?: boolean
  /** Shows a pencil while the field has no focus. */
  isEdit?: boolean
  marginTop?: number
  hideClearBtn?: boolean
  /** Shows the clear button without focus too. */
  alwaysShowClear?: boolean
  /** Greys the box, for fields that can't be changed now. */
  canEdit?: boolean
  newRef?: Ref<TextInput>
}

/** The labelled field of the app's forms. The caller owns the text. */
export function Input({
  title = 'Nhập số điện thoại',
  onPressClearAllText,
  msgError,
  isRequired,
  isEdit,
  marginTop = 0,
  hideClearBtn,
  alwaysShowClear,
  canEdit,
  newRef,
  value,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ...field
}: InputProps) {
  const isFilled = !!value
  const isError = !!msgError
  const input = useRef<TextInput>(null)
  useImperativeHandle(newRef, () => input.current as TextInput)

  const [isFocused, setFocused] = useState(false)
  const [showClear, setShowClear] = useState(isFilled && !!onPressClearAllText)
  useDidUpdateEffect(() => {
    if (!isFilled) setShowClear(false)
  }, [isFilled])

  const focus = () => {
    if (field.editable !== false) input.current?.focus()
  }
  // The clear button takes the pencil's place at once, where the second tap of a quick thumb would empty the field.
  const runFirst = useFirstPress()

  return (
    <FieldFrame
      title={title}
      isRequired={isRequired}
      look={{ category: 'regular.sub.headline', style: { color: Colors.NEUTRALS_400 } }}
      starLook={{ category: 'body.2', style: { color: Colors.SEMANTIC_RED } }}
      labelStyle={[styles.label, { marginTop }]}
      isError={isError}
      msgError={msgError}
      errorLines={2}
    >
      <View
        style={[
          styles.box,
          field.multiline && styles.twoLines,
          frameStyle(isError, isFocused),
          canEdit ? styles.greyed : undefined,
        ]}
        onStartShouldSetResponder={() => !isFocused}
        onResponderRelease={focus}
      >
        <BareField
          {...plainEntry}
          scrollEnabled={field.multiline}
          {...errorState(isError, msgError)}
          accessibilityLabel={title || field.placeholder}
          {...field}
          ref={input}
          value={value}
          onChangeText={onChangeText}
          onFocus={(event) => {
            setFocused(true)
            onFocus?.(event)
          }}
          onBlur={(event) => {
            setFocused(false)
            setShowClear(false)
            onBlur?.(event)
          }}
          style={[
            fieldStyles.bare,
            styles.field,
            field.multiline && styles.lines,
            style ?? (field.multiline ? fieldStyles.lines : fieldStyles.text),
          ]}
        />
        {!hideClearBtn && isFilled && (showClear || alwaysShowClear || isFocused) ? (
          <View style={styles.end}>
            <PressIcon
              name="ic_clear"
              size={18}
              color={isError ? Colors.RED_500 : Colors.NEUTRALS_800}
              label="Xoá nội dung"
              isTabStop={false}
              // The button also shows without a handler; then the change itself is reported.
              onPress={() => runFirst(onPressClearAllText ?? (() => onChangeText?.('')))}
            />
          </View>
        ) : null}
        {isEdit && !isFocused && !isError ? (
          <View style={[styles.end, styles.patch, canEdit ? styles.greyed : undefined]}>
            <PressIcon
              name="ic_edit_input_new"
              size={16}
              color={Colors.BLUE_400}
              label="Chỉnh sửa"
              onPress={(event) =>
                runFirst(() => {
                  focus()
                  field.onPressIn?.(event)
                })
              }
            />
          </View>
        ) : null}
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  /** 30 high with one line. */
  label: { minHeight: 30, paddingVertical: 6 },
  box: { height: 56, borderRadius: radius.medium, backgroundColor: Colors.WHITE },
  twoLines: { height: 68 },
  greyed: { backgroundColor: Colors.NEUTRALS_950 },
  field: { flex: 1, width: '100%', paddingLeft: 16, paddingRight: 44, borderRadius: radius.medium },
  lines: { paddingVertical: 10, textAlignVertical: 'top' },
  end: { position: 'absolute', top: 0, bottom: 0, right: 16, justifyContent: 'center' },
  /** Hides the text, and the clear button, under the pencil. */
  patch: { top: 8, bottom: 8, right: 12, paddingHorizontal: 4, backgroundColor: Colors.WHITE },
})
