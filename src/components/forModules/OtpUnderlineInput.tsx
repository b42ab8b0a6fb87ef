import { memo, type Ref } from 'react'
import { Pressable, StyleSheet, type TextInput, View } from 'react-native'
import { CodeField, Cursor } from '@/components/inputs/CodeField'
import { CODE_LABEL, CODE_LENGTH, type CodeProps, useCodeValue } from '@/components/inputs/codeValue'
import { FieldFrame, frameStyle } from '@/components/inputs/FieldFrame'
import { PressIcon } from '@/components/inputs/PressIcon'
import { errorState } from '@/components/inputs/textField'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

type OtpUnderlineInputProps = CodeProps & {
  newRef?: Ref<TextInput>
  /** Called for a press beside the cells; meant for focusing the field. */
  onPressOutsideInput?: () => void
  /** Called after the clear button has emptied the cells. */
  onPressClearAll?: () => void
}

/** Six underlined cells in one frame for a one-time code. */
export const OtpUnderlineInput = memo(function OtpUnderlineInput(props: OtpUnderlineInputProps) {
  const { title = '', msgError = '', keyboardType = 'number-pad' } = props
  const { value, setValue, submit } = useCodeValue(props, true)
  const isError = !!msgError && value.length === CODE_LENGTH

  function clear() {
    setValue('')
    props.onPressClearAll?.()
  }

  return (
    <FieldFrame
      title={title}
      isRequired
      look={{ category: 'regular.body', style: { color: Colors.NEUTRALS_100 } }}
      labelStyle={styles.label}
      isError={isError}
      msgError={msgError}
      errorGap={4}
    >
      <View style={[styles.frame, frameStyle(isError, false)]}>
        <CodeField
          value={value}
          onChange={setValue}
          onSubmit={submit}
          label={title || CODE_LABEL}
          keyboardType={keyboardType}
          newRef={props.newRef}
          hints={{ textContentType: 'oneTimeCode', ...errorState(isError, msgError) }}
          style={styles.row}
          cellStyle={({ character, isFocused }) => [
            styles.cell,
            character || isFocused ? styles.active : undefined,
          ]}
          renderCell={({ character, isFocused }) =>
            isFocused ? (
              <Cursor height={18} />
            ) : (
              <MyText text={character} category="bold.body" style={styles.character} />
            )
          }
        />
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={styles.beside}
          onPress={props.onPressOutsideInput}
        />
        {isError ? (
          <PressIcon
            name="ic_clear"
            size={18}
            color={Colors.RED_500}
            label="Xoá mã"
            isTabStop={false}
            onPress={clear}
          />
        ) : null}
      </View>
    </FieldFrame>
  )
})

const styles = StyleSheet.create({
  label: { height: 30 },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 43,
    paddingHorizontal: 12,
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
  },
  row: { alignSelf: 'stretch', alignItems: 'center', gap: 2 },
  cell: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.NEUTRALS_GRAY_D2D8DF,
  },
  active: { borderBottomWidth: 2, borderBottomColor: Colors.SECONDARY_BLUE_400 },
  beside: { flex: 1, alignSelf: 'stretch' },
  character: { color: Colors.NEUTRALS_100 },
})
