import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { Input } from '@/components/inputs/Input'
import { SelectField } from '@/components/inputs/SelectField'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { navigate } from '@/features/navigation'
import { useAppSelector } from '@/features/store'
import { service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { areaChoiceOf, LEVELS } from '../areaChoice'
import { sheetMotion } from './sheetMotion'
import { useAddressForm } from './useAddressForm'

type AddressFormProps = {
  /** Asks the owner to close. */
  onModalHide?: () => void
  /** Receives the saved address. */
  changeAddress?: (address: ShipAddress) => void
}

const AREAS = [
  { level: LEVELS.province, field: 'provinceName', name: 'Tỉnh/ Thành phố' },
  { level: LEVELS.district, field: 'districtName', name: 'Quận/ Huyện' },
  { level: LEVELS.ward, field: 'wardName', name: 'Phường/ Xã' },
] as const

function DetailsAddressComponent({ onModalHide, changeAddress }: AddressFormProps) {
  const { address, isSaving, save, writeStreet } = useAddressForm((saved) => {
    changeAddress?.(saved)
    onModalHide?.()
  })
  // The module that has opened the form may show a loader until the form is there.
  useEffect(() => service('hideLoader')(), [])

  return (
    <WrapperKeyboardAwareScrollView
      nameTitle="Thông tin địa chỉ"
      separate={false}
      onBackPress={() => {
        onModalHide?.()
        return true
      }}
      customBaseViewStyle={styles.page}
      contentContainerStyle={styles.fields}
      bottom={<BottomActionButton text="Chọn địa chỉ" isLoading={isSaving} onPress={save} />}
    >
      <Input
        title="Địa chỉ nhà ở (*)"
        placeholder="Nhập số nhà, tên đường..."
        value={address.shipAddress ?? ''}
        onChangeText={writeStreet}
        hideClearBtn
      />
      {AREAS.map(({ level, field, name }) => (
        <SelectField
          key={field}
          title={`${name} (*)`}
          placeholder={`Chọn ${name}`}
          value={address[field]}
          onPress={() =>
            navigate('AddressStack', { screen: 'PickerAddress', params: areaChoiceOf(level, address) })
          }
        />
      ))}
    </WrapperKeyboardAwareScrollView>
  )
}

type ModalCreateNewAddressProps = AddressFormProps & { visible: boolean; onBackButtonPress?: () => void }

/**
 * Creates a delivery address, or changes the one that is being edited. Feature modules open it. While the customer
 * picks an area it hides, because it would cover the picker, which is a screen.
 */
export function ModalCreateNewAddress(props: ModalCreateNewAddressProps) {
  const { visible, onBackButtonPress, onModalHide, changeAddress } = props
  const isPicking = useAppSelector((state) => state.screenReducer.screen_name === 'PickerAddress')
  return (
    <BaseModal
      {...sheetMotion}
      isVisible={visible && !isPicking}
      onBackButtonPress={onBackButtonPress}
      onModalHide={() => {
        if (!isPicking) onModalHide?.()
      }}
      label="Thông tin địa chỉ"
    >
      <DetailsAddressComponent onModalHide={onModalHide} changeAddress={changeAddress} />
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  fields: { gap: 12, padding: SCREEN_MARGIN },
})
