import type { Ref } from 'react'
import { type StyleProp, StyleSheet, type TextInput, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { CodeField, Cursor } from './CodeField'
import { CODE_LABEL, CODE_LENGTH, type CodeProps, useCodeValue } from './codeValue'
import { FieldFrame, frameStyle } from './FieldFrame'
import { errorState } from './textField'

type OtpFieldInputProps = CodeProps & {
  /** Marks the field as wrong whatever it holds. */
  isOtpTimeOut?: boolean
  newRef?: Ref<TextInput>
  /** Style of the row of cells. */
  rootStyle?: StyleProp<ViewStyle>
  cellRoot?: StyleProp<ViewStyle>
  /** Raises the cells. */
  isShadow?: boolean
}

/** Six boxed cells for a one-time code. */
export function OtpFieldInput(props: OtpFieldInputProps) {
  const { title = '', msgError = '', isOtpTimeOut, keyboardType = 'number-pad', isShadow = true } = props
  const { value, setValue, submit } = useCodeValue(props)
  const isError = !!isOtpTimeOut || (!!msgError && value.length === CODE_LENGTH)

  return (
    <FieldFrame
      title={title}
      isRequired={title !== ''}
      look={{ category: 'regular.body', style: { color: Colors.NEUTRALS_100 } }}
      labelStyle={title ? styles.label : undefined}
      isError={isError}
      msgError={msgError}
      errorGap={10}
    >
      <CodeField
        value={value}
        onChange={setValue}
        onSubmit={submit}
        label={title || CODE_LABEL}
        keyboardType={keyboardType}
        newRef={props.newRef}
        hints={{ autoComplete: 'one-time-code', ...errorState(isError, msgError) }}
        style={[styles.row, props.rootStyle]}
        cellStyle={({ isFocused }) => [
          styles.cell,
          isShadow && styles.raised,
          frameStyle(isError, isFocused),
          props.cellRoot,
        ]}
        renderCell={({ character, isFocused }) =>
          isFocused ? (
            <Cursor height={24} />
          ) : (
            <MyText text={character} category="bold.title.3" style={styles.character} />
          )
        }
      />
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  label: { height: 30 },
  row: { justifyContent: 'space-between', gap: 4 },
  cell: {
    flexShrink: 1,
    width: 50,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    backgroundColor: Colors.WHITE,
  },
  raised: { boxShadow: '0 1px 2.22px rgba(0, 0, 0, 0.22)' },
  character: { color: Colors.BLACK3 },
})
