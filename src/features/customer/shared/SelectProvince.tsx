import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SearchField } from '@/components/inputs/SearchField'
import { ListPage } from '@/components/lists/ListPage'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { InfoError } from '@/components/states/InfoError'
import { requestProps } from '@/components/states/requestProps'
import { Row } from '@/components/surfaces/Row'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ground } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getProvince } from '../requests/areas'
import { type Province, slotOfAreas } from '../state/addressReducer'

type SelectProvinceProps = {
  setModalProvince: (isShown: false) => void
  setChosenProvince: (province: Province) => void
  /** Shown when no provinces could be loaded. */
  messageMissing?: string
}

const NONE = 'Không có danh sách tỉnh thành'

const Line = () => <View style={styles.line} />

type ProvinceListProps = { messageMissing: string; onChoose: (province: Province) => void }

function ProvinceList({ messageMissing, onChoose }: ProvinceListProps) {
  const dispatch = useAppDispatch()
  const slot = slotOfAreas(useAppSelector((state) => state.addressReducer.provinceState))
  const [text, setText] = useState('')
  const sought = text.normalize('NFC').toLowerCase()
  const found = slot.data.filter(({ provinceName }) =>
    provinceName.normalize('NFC').toLowerCase().includes(sought),
  )
  return (
    <>
      <View style={styles.search}>
        <SearchField
          value={text}
          onChangeText={setText}
          placeholder="Tìm kiếm Tỉnh/ Thành phố"
          spellCheck={false}
          autoCorrect={false}
        />
      </View>
      <ListPage
        {...requestProps(slot)}
        data={found}
        hideButtonRetry
        messageEmpty={slot.data.length > 0 ? NONE : messageMissing}
        renderErrorView={() => (
          <InfoError title={messageMissing} actionRetry={() => void dispatch(getProvince())} />
        )}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ provinceID }) => String(provinceID)}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={Line}
        renderItem={({ item }) => (
          <Row title={item.provinceName} right={<View />} onPress={() => onChoose(item)} />
        )}
      />
    </>
  )
}

/** The sheet in which customers choose the province where they live. */
export function SelectProvince({
  setModalProvince,
  setChosenProvince,
  messageMissing = NONE,
}: SelectProvinceProps) {
  const sheet = useRef<BottomSheetModal>(null)
  return (
    <PickerSheet
      sheet={sheet}
      title="Chọn Tỉnh/Thành sinh sống"
      snapPointsList={['60%', '80%']}
      onClosed={() => setModalProvince(false)}
    >
      <ProvinceList
        messageMissing={messageMissing}
        onChoose={(province) => {
          setChosenProvince(province)
          sheet.current?.close()
        }}
      />
    </PickerSheet>
  )
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: SCREEN_MARGIN, paddingTop: 12 },
  list: { gap: 0 },
  line: { height: 1, backgroundColor: ground.line },
})
