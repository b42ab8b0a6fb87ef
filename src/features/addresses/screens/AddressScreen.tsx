import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { NewWrapperContainer } from '@/components/containers/NewWrapperContainer'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { Tooltip } from '@/components/dialogs/Tooltip'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { getUserAddress } from '@/features/customer/requests/addresses'
import { updateAddressSelect } from '@/features/customer/state/userActions'
import { type ShipAddress, slotOfAddresses } from '@/features/customer/state/userReducer'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { getAddressDefault, useCustomer } from '@/foundation/utils/customer'
import { sleep } from '@/foundation/utils/timers'
import { AddressLine } from '../parts/AddressLine'
import { clear_select_address } from '../requests/addresses'
import { announceAddress, announceOnlyAddress, makeDefault, removeAddress } from '../requests/changes'

const HINT_SHOWN = 2000

/** The plus that adds an address. A hint explains it for a moment when the screen opens. */
function AddButton({ gender, onPress }: { gender: string; onPress: () => void }) {
  const [isExplained, setExplained] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setExplained(false), HINT_SHOWN)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Tooltip
      isPassing
      visible={isExplained}
      containerStyle={styles.hint}
      popover={<MyText text={`Thêm địa chỉ của ${gender}`} category="body.2" style={styles.hintText} />}
    >
      <TouchableDebounce accessibilityLabel="Thêm địa chỉ" onPress={onPress} style={styles.add}>
        <Picture name="ic_plus_add" size={24} color={ink.strong} />
      </TouchableDebounce>
    </Tooltip>
  )
}

/**
 * The customer's delivery addresses. A tap makes one the default. Bookings always use the default address, so this is
 * also how the customer chooses one for a booking.
 */
export function AddressScreen({ navigation, route }: ScreenProps<'AddressScreen'>) {
  const { isNavigatedFromSelectedClean: isPicking = false, quickSetAddress, fromScreen } = route.params ?? {}
  const isQuickSet = !!quickSetAddress
  const dispatch = useAppDispatch()
  const slot = slotOfAddresses(useAppSelector((state) => state.userReducer))
  const addresses = slot.data
  const { gender } = useCustomer()

  const load = useCallback(() => dispatch(getUserAddress()), [dispatch])
  const hasLoaded = useRef(false)
  useOnFocus(navigation, () => {
    if (!hasLoaded.current || addresses.length === 0) void load()
    hasLoaded.current = true
    dispatch(clear_select_address())
  })

  function leave(address?: ShipAddress) {
    if (address) announceAddress(address)
    else dispatch(announceOnlyAddress())
    navigation.goBack()
    return true
  }

  async function moveBooking(address: ShipAddress) {
    if (!(await dispatch(makeDefault(address)))) return
    await sleep(200)
    if (navigation.isFocused()) navigation.goBack()
  }
  function choose(address: ShipAddress) {
    const { shipProvinceId } = getAddressDefault().addressFullShip
    if (!isPicking || address.shipProvinceId === shipProvinceId) return void dispatch(makeDefault(address))
    askCustomer({
      title: 'Thông báo',
      message: `Thay đổi Tỉnh, Thành phố có thể làm thay đổi khuyến mãi của ${gender}. ${gender} có chắc chắn muốn thay đổi không?`,
      confirmText: 'Đồng ý đổi',
      cancelText: 'Để sau',
      onConfirmPressed: () => void moveBooking(address),
    })
  }

  function edit(address: ShipAddress) {
    if (isQuickSet) return void leave(address)
    dispatch(updateAddressSelect(address))
    navigation.navigate('DetailsAddressScreen', { isCreateNewAddress: false })
  }
  const add = () =>
    navigation.navigate('DetailsAddressScreen', {
      isCreateNewAddress: true,
      quickSetAddress: isQuickSet,
      fromScreen: isQuickSet ? fromScreen : '',
      isNavigatedFromSelectedCleanGroupScreen: isPicking,
    })
  const remove = (address: ShipAddress) =>
    askCustomer({
      message: `${gender} muốn xoá địa chỉ này?`,
      confirmText: 'Xoá',
      cancelText: 'Huỷ',
      onConfirmPressed: () => void dispatch(removeAddress(address, load)),
    })

  return (
    <NewWrapperContainer
      headerTitle="Danh sách địa chỉ"
      separate={false}
      onPressBack={() => leave()}
      RightButton={() => <AddButton gender={gender} onPress={add} />}
      isSuccess
    >
      <ListPage
        {...requestProps(slot, load)}
        messageLoading="Đang tải dữ liệu địa chỉ"
        messageEmpty={`Hiện tại ${gender} chưa có danh sách địa chỉ đã tạo`}
        data={addresses}
        keyExtractor={(_address, place) => String(place)}
        renderItem={({ item }) => (
          <Card
            hasButtons
            onPress={() => choose(item)}
            style={item.isDefault === 1 ? undefined : styles.flat}
          >
            <AddressLine
              address={item}
              onChoose={() => choose(item)}
              actions={
                isPicking
                  ? []
                  : [
                      { title: 'Sửa', onPress: () => edit(item) },
                      { title: 'Xóa', isRisky: true, onPress: () => remove(item) },
                    ]
              }
            />
          </Card>
        )}
      />
    </NewWrapperContainer>
  )
}

const styles = StyleSheet.create({
  add: {
    width: HIT_AREA,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: -8,
    marginRight: -10,
  },
  hint: { alignSelf: 'flex-end' },
  hintText: { color: ink.strong, lineHeight: 20 },
  flat: {
    borderWidth: 1,
    borderColor: ground.border,
    backgroundColor: Colors.TRANSPARENT,
    boxShadow: 'none',
  },
})
