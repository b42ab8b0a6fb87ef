import { useCallback, useEffect } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { NewWrapperContainer } from '@/components/containers/NewWrapperContainer'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { ListPage } from '@/components/lists/ListPage'
import { MyText } from '@/components/text/MyText'
import { loadCustomer } from '@/features/customer/requests/customer'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { displayFullAddress, genderSerialize } from '@/foundation/utils/customer'
import { clear_select_address } from '../requests/addresses'
import { sheetMotion } from './sheetMotion'

type AddressListProps = {
  /** Asks the owner to close. */
  onModalHide?: () => void
  /**
   * Receives the address that the customer taps. When they go back without a choice, it is their only address, or an
   * empty record if they have several or none.
   */
  changeAddress?: (address: ShipAddress) => void
  createNewAddress?: () => void
}

type RowProps = { address: ShipAddress; isDefault: boolean; onPress: () => void }

const AddressRow = ({ address, isDefault, onPress }: RowProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={1} onPress={onPress} style={styles.row}>
    <MyText text={displayFullAddress(address)} category="body.2" numberOfLines={4} style={styles.text} />
    {isDefault ? <MyText text="Địa chỉ mặc định" addSize={-4} numberOfLines={1} style={styles.mark} /> : null}
  </TouchableOpacity>
)

function AddressComponent({ onModalHide, changeAddress, createNewAddress }: AddressListProps) {
  const dispatch = useAppDispatch()
  const { address: addresses = [], gender } = useAppSelector((state) => state.userReducer.userInfo)
  const first = addresses.findIndex(({ isDefault }) => isDefault === 1)

  const load = useCallback(
    async () => ((await dispatch(loadCustomer())) ? undefined : { error: {} }),
    [dispatch],
  )
  useEffect(() => {
    void load()
    dispatch(clear_select_address())
  }, [load, dispatch])

  function choose(address: ShipAddress) {
    changeAddress?.(address)
    onModalHide?.()
  }
  return (
    <NewWrapperContainer
      headerTitle="Địa chỉ"
      separate={false}
      onPressBack={() => {
        choose(addresses.length === 1 ? { ...addresses[0] } : {})
        return true
      }}
      isSuccess
      customBaseViewStyle={styles.page}
      bottom={<BottomActionButton text="Thêm địa chỉ mới" onPress={createNewAddress} />}
    >
      <ListPage
        data={addresses}
        isSuccess
        messageEmpty={`Hiện tại ${genderSerialize(gender)} chưa có danh sách địa chỉ đã tạo`}
        hideButtonRetry
        actionRetry={load}
        keyExtractor={({ shipAddressId }, place) => shipAddressId || String(place)}
        renderItem={({ item, index }) => (
          <AddressRow address={item} isDefault={index === first} onPress={() => choose(item)} />
        )}
        contentContainerStyle={addresses.length > 0 && styles.rows}
      />
    </NewWrapperContainer>
  )
}

type ModalAddressProps = AddressListProps & { visible: boolean; onBackButtonPress?: () => void }

/** The customer's delivery addresses, to choose one. Feature modules open it. */
export const ModalAddress = ({ visible, onBackButtonPress, ...list }: ModalAddressProps) => (
  <BaseModal
    {...sheetMotion}
    isVisible={visible}
    onBackButtonPress={onBackButtonPress}
    onModalHide={list.onModalHide}
    label="Địa chỉ"
  >
    <AddressComponent {...list} />
  </BaseModal>
)

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  rows: { gap: 0, paddingTop: 0, paddingHorizontal: 0 },
  row: {
    minHeight: HIT_AREA,
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: SCREEN_MARGIN,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  text: { color: ink.strong, lineHeight: 20 },
  mark: { color: Colors.RED_300 },
})
