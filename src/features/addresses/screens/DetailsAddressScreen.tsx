import { useEffect, useRef, useState } from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { ChoiceRow } from '@/components/check/ChoiceRow'
import { followFocus } from '@/components/containers/navigation'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { Input } from '@/components/inputs/Input'
import { SelectField } from '@/components/inputs/SelectField'
import { get_userInfo, loadCustomer } from '@/features/customer/requests/customer'
import { updateAddressSelect } from '@/features/customer/state/userActions'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import type { ScreenProps } from '@/features/navigation'
import { isOutcomeOpen } from '@/features/request/call'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { emojiRegex } from '@/foundation/constants/patterns'
import { translate } from '@/foundation/i18n/i18n'
import { tell } from '@/foundation/overlays/tell'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import { sleep } from '@/foundation/utils/timers'
import { useBusy } from '@/foundation/utils/useBusy'
import { type CustomError, STATUS_CODE_NETWORK, STATUS_CODE_NETWORK_408 } from '@/network/errors'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { keyboard } from '@/platform/keyboard'
import { areaChoiceOf, LEVELS } from '../areaChoice'
import { useAreaNames } from '../parts/useAddressForm'
import { updateAddressIntoGraphQL } from '../requests/addresses'

const AREAS = [
  {
    level: LEVELS.province,
    id: 'shipProvinceId',
    name: 'provinceName',
    title: 'Tỉnh / Thành phố',
    problem: 'Vui lòng chọn Tỉnh/ Thành phố',
  },
  {
    level: LEVELS.district,
    id: 'shipDistrictId',
    name: 'districtName',
    title: 'Quận / Huyện',
    problem: 'Vui lòng chọn Quận/ Huyện',
  },
  {
    level: LEVELS.ward,
    id: 'shipWardId',
    name: 'wardName',
    title: 'Phường / Xã',
    problem: 'Vui lòng chọn Phường/ Xã',
  },
] as const

/** Which fields are still empty, from top to bottom. The street counts as empty until an area is chosen. */
const missingIn = (address: ShipAddress | null, street: string) => [
  ...AREAS.map(({ id }) => (address?.[id] || -1) === -1),
  !address || !street.trim(),
]

const textOf = ({ code }: CustomError) =>
  code === STATUS_CODE_NETWORK || code === STATUS_CODE_NETWORK_408
    ? translate('fetchAPI.no_connected')
    : TXT_ERROR_SYSTEM(getInfoUser().gender)

/** Adds a delivery address, or changes the one that the store holds as `addressSelect`. */
export function DetailsAddressScreen({ navigation, route }: ScreenProps<'DetailsAddressScreen'>) {
  const { isCreateNewAddress, isNavigatedFromSelectedCleanGroupScreen } = route.params ?? {}
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const selected = useAppSelector((state) => state.userReducer.addressSelect)
  // The state may still hold the address that was edited before. Saved with its id, a new one would overwrite it.
  const isLeftOver = !!isCreateNewAddress && !!selected?.shipAddressId
  const edited = isLeftOver ? null : selected
  const isFirst = useAppSelector((state) => state.userReducer.userInfo.address?.length === 0)
  const names = useAreaNames(edited ?? {})
  const [street, setStreet] = useState(edited?.shipAddress ?? '')
  const [isTicked, setTicked] = useState(isFirst)
  const isDefault = edited?.isDefault === 1
  const [isChecked, setChecked] = useState(false)
  const { isBusy, run } = useBusy()
  const scroll = useRef<ScrollView>(null)
  const tops = useRef<number[]>([])

  useEffect(
    () => followFocus(navigation, { onFocus: () => {}, onBlur: () => void dispatch(get_userInfo()) }),
    [navigation, dispatch],
  )

  useEffect(() => {
    if (isLeftOver) dispatch(updateAddressSelect())
  }, [isLeftOver, dispatch])

  const missing = isChecked || edited ? missingIn(edited, street) : []

  async function save() {
    const address = { ...edited, shipAddress: street, ...(isTicked && { isDefault: 1 }) }
    const { data, error } = await dispatch(updateAddressIntoGraphQL(address))
    if (error) tell({ onlyConfirm: true, message: isOutcomeOpen(error) ? error.errorReason : textOf(error) })
    if (!data) return
    // A load that already runs may bring the record from before the change: wait for it, then load again.
    if (store.getState().userReducer.isUpdating) await dispatch(loadCustomer())
    await dispatch(get_userInfo())
    await sleep(150)
    if (navigation.isFocused()) navigation.goBack()
  }
  function submit() {
    keyboard.dismiss()
    setChecked(true)
    const first = missingIn(edited, street).indexOf(true)
    if (first < 0) run(save)
    else scroll.current?.scrollTo({ y: tops.current[first], animated: true })
  }

  const note = (row: number) => (event: { nativeEvent: { layout: { y: number } } }) => {
    tops.current[row] = event.nativeEvent.layout.y
  }
  return (
    <WrapperKeyboardAwareScrollView
      nameTitle={isCreateNewAddress ? 'Thêm địa chỉ' : 'Cập nhật địa chỉ'}
      separate={false}
      innerRef={scroll}
      onBackPress={() => {
        navigation.goBack()
        return true
      }}
      customBaseViewStyle={styles.page}
      bottom={<BottomActionButton text="Lưu lại" isLoading={isBusy} onPress={submit} />}
    >
      <View style={styles.fields}>
        {AREAS.map(({ level, name, title, problem }, row) => (
          <View key={name} onLayout={note(row)}>
            <SelectField
              title={title}
              placeholder={`Chọn ${title}`}
              value={names[name]}
              msgError={missing[row] ? problem : undefined}
              onPress={() =>
                navigation.navigate('PickerAddress', areaChoiceOf(level, { ...edited, ...names }))
              }
            />
          </View>
        ))}
        <View onLayout={note(AREAS.length)}>
          <Input
            title="Số nhà, tên đường"
            placeholder="Nhập số nhà, tên đường..."
            value={street}
            onChangeText={(text) => setStreet(text.replace(emojiRegex, ''))}
            onPressClearAllText={() => setStreet('')}
            returnKeyType="done"
            onSubmitEditing={submit}
            msgError={missing[AREAS.length] ? 'Vui lòng nhập số nhà, tên đường...' : undefined}
          />
        </View>
        {isFirst || isNavigatedFromSelectedCleanGroupScreen ? null : (
          <ChoiceRow
            isMany
            title="Đặt làm địa chỉ mặc định"
            isChosen={isTicked || isDefault}
            isDisabled={isDefault}
            onPress={() => setTicked(!isTicked)}
          />
        )}
      </View>
    </WrapperKeyboardAwareScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  fields: { gap: 12, padding: SCREEN_MARGIN },
})
