import { useRef, useState } from 'react'
import { ScrollView, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { ground, ink, tones } from '@/foundation/theme/roles'
import { radius, shadow } from '@/foundation/theme/shape'
import { searchKey } from '@/foundation/utils/text'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { FloatingLayer, useAnchor } from './FloatingLayer'
import { fieldLook } from './fieldLook'
import type { SelectOption } from './OptionsField'
import { TouchArea } from './TouchArea'

type Value = SelectOption['value']

type FieldProps = {
  data: readonly SelectOption[]
  /** Shown while nothing is chosen. */
  placeholder?: string
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

type ListProps = FieldProps & {
  chosen: readonly Value[]
  onPressOption?: (option: SelectOption) => void
  closesOnPick: boolean
  hasSearch?: boolean
}

const LONGEST_LIST = 280
const GAP = 4

/** A field whose list floats beside it, where there is more room. Its owner keeps the choice. */
function FloatingField(props: ListProps) {
  const { data, chosen, placeholder = 'Chọn', disabled = false, hasSearch = false } = props
  const field = useRef<View>(null)
  const { anchor, measure } = useAnchor(field)
  const [isOpen, setIsOpen] = useState(false)
  const [search, setSearch] = useState('')
  const text = data
    .filter(({ value }) => chosen.includes(value))
    .map(({ label }) => label)
    .join(', ')
  const isAbove = anchor.pageY > Mixins.height / 2
  const found = data.filter(({ label }) => searchKey(label).includes(searchKey(search)))

  function toggle() {
    setSearch('')
    setIsOpen(!isOpen)
    if (!isOpen) measure()
  }
  return (
    <>
      <View ref={field} collapsable={false} style={props.style}>
        <TouchArea
          aria-expanded={isOpen}
          aria-label={text ? `${placeholder}, ${text}` : placeholder}
          disabled={disabled}
          onPress={toggle}
          style={[styles.field, disabled && styles.disabled]}
        >
          <MyText text={text || placeholder} numberOfLines={1} style={[styles.text, !text && styles.quiet]} />
          <Picture name="ic_down" size={16} color={ink.quiet} />
        </TouchArea>
      </View>
      {isOpen && anchor.width > 0 ? (
        <FloatingLayer label={placeholder} onClose={toggle}>
          <View
            style={[
              styles.list,
              { left: anchor.pageX, width: anchor.width },
              isAbove
                ? { bottom: Mixins.height - anchor.pageY + GAP }
                : { top: anchor.pageY + anchor.height + GAP },
            ]}
          >
            {hasSearch ? (
              <TextInput
                style={styles.search}
                aria-label="Tìm kiếm"
                placeholder="Tìm kiếm"
                placeholderTextColor={ink.quiet}
                value={search}
                onChangeText={setSearch}
              />
            ) : null}
            <ScrollView keyboardShouldPersistTaps="handled">
              {found.map((option) => {
                const isChosen = chosen.includes(option.value)
                return (
                  <TouchArea
                    key={option.value}
                    role="checkbox"
                    aria-checked={isChosen}
                    style={[styles.item, isChosen && styles.chosen]}
                    onPress={() => {
                      props.onPressOption?.(option)
                      if (props.closesOnPick) toggle()
                    }}
                  >
                    <MyText text={option.label} style={styles.text} />
                    {isChosen ? <Picture name="ic_checked" size={16} color={ink.onBrand} /> : null}
                  </TouchArea>
                )
              })}
              {found.length === 0 ? <MyText text="Dữ liệu trống" style={styles.empty} /> : null}
            </ScrollView>
          </View>
        </FloatingLayer>
      ) : null}
    </>
  )
}

export type DropdownProps = FieldProps & {
  value?: Value | null
  onSelect?: (option: SelectOption) => void
}

/** One option out of a short list. */
export const Dropdown = ({ value, onSelect, ...field }: DropdownProps) => (
  <FloatingField {...field} chosen={value == null ? [] : [value]} onPressOption={onSelect} closesOnPick />
)

/** One option out of a long list, which can be searched. */
export const DropdownComponent = ({ value, onSelect, ...field }: DropdownProps) => (
  <FloatingField
    {...field}
    chosen={value == null ? [] : [value]}
    onPressOption={onSelect}
    closesOnPick
    hasSearch
  />
)

export type MultiSelectComponentProps = FieldProps & {
  value?: readonly Value[]
  onSelect?: (values: Value[]) => void
}

/** Several options out of a list that can be searched and stays open. */
export const MultiSelectComponent = ({ value = [], onSelect, ...field }: MultiSelectComponentProps) => (
  <FloatingField
    {...field}
    chosen={value}
    closesOnPick={false}
    hasSearch
    onPressOption={(option) =>
      onSelect?.(
        value.includes(option.value)
          ? value.filter((other) => other !== option.value)
          : [...value, option.value],
      )
    }
  />
)

const styles = StyleSheet.create({
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: ground.border,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
  },
  disabled: { opacity: 0.5 },
  text: { flex: 1, lineHeight: 20, color: ink.strong },
  quiet: { color: ink.quiet },
  list: {
    position: 'absolute',
    maxHeight: LONGEST_LIST,
    paddingVertical: 4,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
    ...shadow.floating,
  },
  search: {
    ...fieldLook,
    height: 44,
    marginHorizontal: 8,
    marginVertical: 4,
    paddingHorizontal: 12,
    borderRadius: radius.small,
    backgroundColor: ground.sunken,
  },
  item: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  chosen: { backgroundColor: tones.brand.fill },
  empty: { padding: 16, textAlign: 'center', color: ink.quiet },
})
