import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { BottomBar } from '@/components/buttons/BottomBar'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { ListPage } from '@/components/lists/ListPage'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { ElementResult } from '@/components/states/ElementResult'
import { requestProps } from '@/components/states/requestProps'
import { getUserAddress } from '@/features/customer/requests/addresses'
import { type ShipAddress, slotOfAddresses } from '@/features/customer/state/userReducer'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ground } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import { keyboard } from '@/platform/keyboard'
import { AddressLine } from '../parts/AddressLine'
import { announceOnlyAddress, makeDefault, openAddressForm, removeAddress } from '../requests/changes'

type SavedAddressSheetProps = {
  /** That of the screen below the sheet. */
  navigation: ScreenNavigation
  /** Called when the sheet has closed. */
  closeModalAddress: () => void
  /** Receives false when another address was made the default. */
  setDisabledButton?: (isDisabled: false) => void
}

/** The saved addresses over a screen that shows the default one. Choosing another closes the sheet. */
export function SavedAddressSheet(props: SavedAddressSheetProps) {
  const { navigation, closeModalAddress, setDisabledButton } = props
  const dispatch = useAppDispatch()
  const slot = slotOfAddresses(useAppSelector((state) => state.userReducer))
  const addresses = slot.data
  const sheet = useRef<BottomSheetModal>(null)
  const { gender } = useCustomer()
  const load = () => dispatch(getUserAddress())
  useOnFocus(navigation, () => {
    if (addresses.length === 0) void load()
  })

  useEffect(() => keyboard.dismiss(), [])

  async function choose(address: ShipAddress) {
    if (await dispatch(makeDefault(address))) setDisabledButton?.(false)
    sheet.current?.close()
    void load()
  }

  return (
    <PickerSheet
      sheet={sheet}
      title="Địa chỉ đã lưu"
      snapPointsList={['60%']}
      onBackKey={() => dispatch(announceOnlyAddress())}
      onClosed={closeModalAddress}
    >
      <ListPage
        {...requestProps(slot, load)}
        data={addresses}
        keyExtractor={(_address, place) => String(place)}
        contentContainerStyle={styles.list}
        renderEmptyView={() => (
          <ElementResult
            props={{
              nameImage: 'ic_empty',
              styleImageIcon: styles.picture,
              content: `Hiện tại ${gender} chưa có địa chỉ đã lưu.`,
              descriptionEmpty: `${gender} thêm địa chỉ mới nhé!`,
              hideButtonRetry: true,
            }}
          />
        )}
        renderItem={({ item, index }) => (
          <View style={styles.row}>
            {/* Begins where the texts begin, to the right of the dots. */}
            {index > 0 ? <View style={styles.line} /> : null}
            <AddressLine
              address={item}
              onChoose={() => void choose(item)}
              actions={[
                { title: 'Xoá', isRisky: true, onPress: () => void dispatch(removeAddress(item, load)) },
                { title: 'Sửa', onPress: () => dispatch(openAddressForm(item)) },
              ]}
            />
          </View>
        )}
      />
      <BottomBar>
        <BottomActionButton text="Thêm địa chỉ mới" onPress={() => dispatch(openAddressForm())} />
      </BottomBar>
    </PickerSheet>
  )
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  row: { gap: 16 },
  line: { height: 1, marginLeft: 32, backgroundColor: ground.line },
  picture: { width: 124, height: 124 },
})
