import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import { loadCustomer } from '@/features/customer/requests/customer'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { getAddressDefault, getInfoUser, useCustomer } from '@/foundation/utils/customer'
import { isEmptyObject } from '@/foundation/utils/validate'
import type { CleanDeviceGroup, ServiceChange } from '../catalogue'
import { HeaderCareCustom, TMSVoucherNewUser } from '../parts/catalogueHead'
import { ProductCleanGroup } from '../parts/ProductCleanGroup'
import { PopupErrorGetPromotionByIDStep1 } from '../parts/promotionPopups'
import { changeItemCleanSchedule, GetDataCleanSheduleInitV2, resetSetClean } from '../requests/catalogue'
import { saves, visitTimes } from '../state/bookingEvents'
import { slotOfServices } from '../state/cleanSchedule'
import { isAddressUsable } from '../tmsHelpers'

const NONE: CleanDeviceGroup[] = []
const hasAddress = () => !isEmptyObject(getAddressDefault().addressFullShip)

/** The first step of a booking: what is to be cleaned. */
export function CleanSchedule({ navigation }: ScreenProps<'CleanSchedule'>) {
  const dispatch = useAppDispatch()
  const { DataSchedule, cleanSchedulePromotionData } = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState,
  )
  const slot = slotOfServices(DataSchedule)
  const { getDataPromotionProductTMSData: promotions } = cleanSchedulePromotionData
  // A failure from the last time that this screen was open isn't shown again.
  const [readFailure, setReadFailure] = useState<typeof promotions>(promotions)
  /** The list that stays in sight while the customer refreshes it. */
  const [kept, setKept] = useState(NONE)
  const loaded = slot.data
  const groups = loaded.length > 0 ? loaded : kept
  const isChosen = groups.some(({ listProductPromo }) => listProductPromo.some(({ checked }) => checked))

  // Each province has its own services and prices. The address may change on any of the next screens.
  const province = useCustomer().addressFullShip.shipProvinceId

  function askForAddress(): void {
    const { gender, fullName = '' } = getInfoUser()
    tell({
      message: `${gender} ${fullName} vui lòng tạo địa chỉ`,
      confirmText: 'Tạo địa chỉ',
      onConfirmPressed: () =>
        navigation.navigate('AddressStack', {
          screen: 'AddressStackScreen',
          params: { screen: 'DetailsAddressScreen', params: { isCreateNewAddress: true } },
        }),
    })
  }

  async function load() {
    if (!hasAddress()) {
      // The customer may have entered an address on another phone.
      const isKnown = await dispatch(loadCustomer())
      // Then the effect below already loads the services of its province.
      if (hasAddress()) return
      if (isKnown && navigation.isFocused()) askForAddress()
    }
    return dispatch(GetDataCleanSheduleInitV2())
  }

  async function refresh() {
    setKept(groups)
    const outcome = await load()
    setKept(NONE)
    return outcome
  }

  useEffect(() => {
    dispatch(saves.preview({}))
    dispatch(resetSetClean())
  }, [dispatch])

  const start = useEffectEvent(() => void load())
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each province
  useEffect(() => start(), [province])

  function change(service: ServiceChange): void {
    // While the list is being refreshed, the old one is in sight, but nothing can be chosen.
    if (loaded.length > 0) dispatch(changeItemCleanSchedule(service))
  }

  function goOn(): void {
    // No visit times belong to an address that no technician could find.
    if (!isAddressUsable(getAddressDefault().addressFullShip)) dispatch(visitTimes.succeed({}))
    navigation.navigate('SelectedClean')
  }

  function goHome(): void {
    setReadFailure(promotions)
    navigation.navigate('Home')
  }

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Đặt lịch vệ sinh thiết bị"
      separate={false}
      onPressBack={() => navigation.goBack()}
      bottom={
        isChosen ? (
          <BottomActionButton text="Tiếp tục" disabled={slot.fetching || promotions.isError} onPress={goOn} />
        ) : undefined
      }
    >
      <ListPage
        {...requestProps({ ...slot, data: groups }, refresh)}
        messageLoading="Đang tải dịch vụ vệ sinh"
        messageEmpty="Hiện nay chưa triển khai dịch vụ ở khu vực này."
        data={groups}
        keyExtractor={({ mainGroupID }) => String(mainGroupID)}
        ListHeaderComponent={
          <View style={styles.head}>
            <HeaderCareCustom />
            <TMSVoucherNewUser />
          </View>
        }
        renderItem={({ item }) => (
          <ProductCleanGroup
            data={item}
            lstMainProducts={promotions.data.tmsResponseDataPromotions?.lstMainProducts}
            actionCalculator={change}
          />
        )}
      />
      <PopupErrorGetPromotionByIDStep1
        isVisible={promotions.isError && promotions !== readFailure}
        title="Rất tiếc đã gặp sự cố khi lấy khuyến mãi"
        touchHideModal={goHome}
        actionCloseButton={goHome}
        actionRetryButton={() => {
          setReadFailure(promotions)
          void refresh()
        }}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({ head: { gap: 12 } })
