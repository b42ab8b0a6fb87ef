import { useState } from 'react'
import { isSameValue, OptionsField, type OptionsFieldProps, type SelectOption } from './OptionsField'

export type SelectProps = OptionsFieldProps & {
  onSelect?: (option: SelectOption) => void
  /** Read when the field appears; from then on the choice follows the presses. */
  value?: string | number
}

/** One option out of a list that opens under its field. */
export function Select({ onSelect, value, ...field }: SelectProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [chosen, setChosen] = useState(() =>
    value ? field.data?.find((option) => option.value === value) : undefined,
  )
  return (
    <OptionsField
      {...field}
      chosen={chosen?.label ?? ''}
      hasChoice={!!chosen?.label}
      isOpen={isOpen}
      icon="ic_down"
      isChosen={(option) => !!chosen && isSameValue(option.value, chosen.value)}
      onToggle={() => setIsOpen(!isOpen)}
      onPressOption={(option) => {
        setChosen(option)
        onSelect?.(option)
        setIsOpen(false)
      }}
    />
  )
}

export type MultiSelectProps = OptionsFieldProps & {
  /** Gets a function that tells the chosen values, in the order of choosing. */
  onSelect?: (getValues: () => Array<SelectOption['value']>) => void
  /** Read when the field appears. */
  value?: ReadonlyArray<string | number>
}

/** Several options out of a list that stays open while the customer chooses. */
export function MultiSelect({ onSelect, value, ...field }: MultiSelectProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [chosen, setChosen] = useState(() =>
    (Array.isArray(value) ? value : []).flatMap(
      (entry) => field.data?.find((option) => isSameValue(option.value, entry)) ?? [],
    ),
  )
  const isChosen = ({ value }: SelectOption) => chosen.some((option) => option.value === value)
  return (
    <OptionsField
      {...field}
      chosen={chosen.map(({ label }) => label).join(', ')}
      hasChoice={chosen.length > 0}
      isOpen={isOpen}
      icon={isOpen ? 'ic_close' : 'ic_down'}
      isChosen={isChosen}
      onToggle={() => setIsOpen(!isOpen)}
      onPressOption={(option) => {
        const next = isChosen(option)
          ? chosen.filter(({ value }) => value !== option.value)
          : [...chosen, option]
        setChosen(next)
        onSelect?.(() => next.map(({ value }) => value))
      }}
    />
  )
}
