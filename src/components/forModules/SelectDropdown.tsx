import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef } from 'react'
import { View } from 'react-native'
import { SelectField } from '@/components/inputs/SelectField'
import { BottomSheetWithHeader } from '@/components/sheets/BottomSheetWithHeader'
import { Row } from '@/components/surfaces/Row'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'

type SelectDropdownProps = {
  title: string
  data: readonly string[]
  value?: string
  placeholder?: string
  onSelect: (item: string, index: number) => void
}

/** A field that opens its few choices in a sheet. */
export function SelectDropdown(props: SelectDropdownProps) {
  const { title, data, value, placeholder = 'Chọn', onSelect } = props
  const sheet = useRef<BottomSheetModal>(null)
  return (
    <>
      <SelectField
        title={title}
        value={value}
        placeholder={placeholder}
        onPress={() => sheet.current?.present()}
      />
      <BottomSheetWithHeader ref={sheet} title={title}>
        <View>
          {data.map((item, index) => (
            <Row
              key={item}
              title={item}
              right={item === value && <Picture name="ic_checked" size={20} color={Colors.SEMANTIC_GREEN} />}
              onPress={() => {
                sheet.current?.close()
                onSelect(item, index)
              }}
            />
          ))}
        </View>
      </BottomSheetWithHeader>
    </>
  )
}
