import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { NewWrapperContainer } from '@/components/containers/NewWrapperContainer'
import type { Ward } from '@/features/customer/state/addressReducer'
import { updateAddressSelect } from '@/features/customer/state/userActions'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppStore } from '@/features/store'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { Colors } from '@/foundation/theme/colors'
import { type AreaChoice, areaChoiceOf, LEVELS } from '../areaChoice'
import { AreaList, type ChosenAreas, narrow } from '../shared/AreaList'

const LISTS = ['province', 'district', 'ward'] as const

/** Leaves out the levels that aren't chosen: they have -1 and an empty name. */
const chosenIn = (preset: AreaChoice['addressDetailPickup']): ChosenAreas =>
  Object.fromEntries(Object.entries(preset).filter(([, value]) => value && value !== -1))

/** Lets the customer choose province, district and ward, and puts them into the address that is being edited. */
export function PickerAddress({ navigation, route }: ScreenProps<'PickerAddress'>) {
  const { typePicker, addressDetailPickup } = route.params ?? areaChoiceOf(LEVELS.province, {})
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const [level, setLevel] = useState<number>(typePicker)
  const [chosen, setChosen] = useState(() => chosenIn(addressDetailPickup))

  function finish({ wardID, wardName }: Ward) {
    const { provinceID, provinceName, districtID, districtName } = chosen
    dispatch(
      updateAddressSelect({
        ...store.getState().userReducer.addressSelect,
        shipProvinceId: provinceID,
        provinceName,
        shipDistrictId: districtID,
        districtName,
        shipWardId: wardID,
        wardName,
      }),
    )
    ActionStoreEmitter.emit('EMIT_CHANGE_ADDRESS_DEFAULT')
    navigation.goBack()
  }

  return (
    <NewWrapperContainer
      headerTitle="Xác định khu vực"
      separate={false}
      onPressBack={() => {
        navigation.goBack()
        return true
      }}
      isSuccess
      customBaseViewStyle={styles.page}
    >
      <AreaList
        level={LISTS[level]}
        chosen={chosen}
        onChoose={(area) => {
          if ('wardID' in area) return finish(area)
          setChosen(narrow(chosen, area))
          setLevel(level + 1)
        }}
      />
    </NewWrapperContainer>
  )
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.WHITE } })
