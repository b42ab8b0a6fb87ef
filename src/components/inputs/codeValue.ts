import { useEffect, useState } from 'react'
import type { KeyboardTypeOptions } from 'react-native'
import { usePrevious } from '@/foundation/utils/usePrevious'
import { keyboard } from '@/platform/keyboard'
import { findCode } from '@/platform/smsCode/digits'

export const CODE_LENGTH = 6
/** What a screen reader calls a code field without a title. */
export const CODE_LABEL = 'Mã xác thực'

export type CodeProps = {
  title?: string
  /** What the field starts with. Later on a code of six characters given here fills the cells. */
  valueOTP?: string | null
  /** Called with the value as it is typed, but not for a code that arrives whole. */
  onChange?: (value: string) => void
  /** Called with each complete code. */
  onFulfill?: (value: string) => void
  msgError?: string
  /** Empties the cells. */
  isClearAllText?: boolean
  keyboardType?: KeyboardTypeOptions
}

const isWhole = (text?: string) => text?.length === CODE_LENGTH

/** The code in what the field holds after typing or pasting: blanks, or a whole message around it, are dropped. */
export function readCode(current: string, entered: string, keyboardType: KeyboardTypeOptions): string {
  const isNumeric = /^num/.test(keyboardType)
  const characters = entered.replace(isNumeric ? /\D/g : /\s/g, '')
  if (characters.length <= CODE_LENGTH) return characters
  // What is pasted lands after the characters that are there already.
  const added = entered.startsWith(current) ? entered.slice(current.length) : entered
  return (isNumeric && findCode(added)) || characters.slice(0, CODE_LENGTH)
}

type CodeValue = {
  value: string
  setValue(value: string): void
  /** For the keyboard's return key. */
  submit(): void
}

/** The text in the cells. With `clearsAlways` each change empties them while `isClearAllText` is true. */
export function useCodeValue(props: CodeProps, clearsAlways = false): CodeValue {
  const { onChange, onFulfill, isClearAllText = false } = props
  const valueOTP = props.valueOTP ?? ''
  const [value, setValue] = useState(valueOTP)
  const previous = usePrevious(value)
  const previousOTP = usePrevious(valueOTP)
  const isTypedToEnd = isWhole(value) && previous?.length === CODE_LENGTH - 1

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller hears of changes, not of drawings
  useEffect(() => {
    if (valueOTP !== previousOTP && isWhole(valueOTP)) {
      setValue(valueOTP)
      return
    }
    if (isWhole(value) && value !== previous) {
      onFulfill?.(value)
      if (!isTypedToEnd) return
    }
    onChange?.(value)
    if (clearsAlways && isClearAllText) setValue('')
  }, [valueOTP, value])

  useEffect(() => {
    if (isClearAllText && !clearsAlways) setValue('')
  }, [isClearAllText, clearsAlways])

  return {
    value,
    setValue,
    submit: () => {
      keyboard.dismiss()
      if (isTypedToEnd) onFulfill?.(value)
    },
  }
}
