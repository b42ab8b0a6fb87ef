import { type Ref, useImperativeHandle, useState } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { SEX } from '@/foundation/constants/enum'
import { translate } from '@/foundation/i18n'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'

export type RadioOption<Value = unknown> = { title: string; isSelected: boolean; value: Value }

export type RadioHandle = { updateRadios(radios: readonly RadioOption[]): void }

export type RadioProps = {
  ref?: Ref<RadioHandle>
  /** The list at the start; later ones are not taken over. */
  radios?: readonly RadioOption[]
  /** Selects the option with this value whenever it changes after the first drawing. */
  initValue?: unknown
  /** Hears of every press, with the whole list. */
  onChangeSelect?: (radios: RadioOption[]) => void
  styleContainer?: StyleProp<ViewStyle>
  styleText?: StyleProp<TextStyle>
}

const defaultRadios = (isDefault: boolean): RadioOption[] => [
  { title: translate('male'), value: SEX.MALE, isSelected: isDefault },
  { title: translate('female'), value: SEX.FEMALE, isSelected: false },
]

/** Options of which one can be chosen, and the press that chooses it. */
export function useRadios({ ref, radios: given, initValue, onChangeSelect }: RadioProps, isDefault = false) {
  const [radios, setRadios] = useState<readonly RadioOption[]>(() => given ?? defaultRadios(isDefault))
  const updateRadios = (list: readonly RadioOption[]) => setRadios(list.map((radio) => ({ ...radio })))

  useImperativeHandle(ref, () => ({ updateRadios }))
  useDidUpdateEffect(() => {
    updateRadios(radios.map((radio) => ({ ...radio, isSelected: radio.value === initValue })))
  }, [initValue])

  function choose(chosen: number) {
    const next = radios.map((radio, index) => ({ ...radio, isSelected: index === chosen }))
    setRadios(next)
    onChangeSelect?.(next)
  }
  return { radios, choose }
}
