import { useEffect } from 'react'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useCustomer } from '@/foundation/utils/customer'
import { ItemBookingCare } from '../parts/ItemBookingCare'
import { setItemDetailOrder } from '../requests/orderDetail'
import { GetCleanSchedule } from '../requests/visits'
import { type CareHistoryItem, slotOfVisits } from '../state/historyReducer'

/** The customer's visits of the home service. */
export function HistoryCareProduct({ navigation }: ScreenProps<'HistoryCareProduct'>) {
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.historyReducer.cleanSchedule)
  const visits = slot.dataHistory[0]?.data
  const { gender } = useCustomer()
  const isAtRest = !slot.fetching && !slot.success && !slot.error

  useEffect(() => void dispatch(GetCleanSchedule()), [dispatch])
  // A new booking empties the list, while this screen shows it or lies below the booking.
  useOnFocus(navigation, () => void (isAtRest && dispatch(GetCleanSchedule())), isAtRest)

  function open(visit: CareHistoryItem): void {
    const saleorderId = visit.otherAppVoucherID || visit.erpSaleOrderID
    dispatch(setItemDetailOrder({ ...visit, saleorderId }))
    navigation.navigate('DetailCareProduct')
  }

  const load = () => dispatch(GetCleanSchedule(false, !!visits?.length))
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={'Đơn hàng Dịch vụ \nThợ Velmora'}
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ListPage
        {...requestProps(slotOfVisits(slot), load)}
        messageLoading="Đang tải lịch sử Thợ Velmora"
        messageEmpty={`${gender} chưa có đơn hàng nào được ghi nhận`}
        data={visits}
        keyExtractor={(visit, index) => visit.shipmentOrderID ?? String(index)}
        renderItem={({ item }) => <ItemBookingCare data={item} onPress={open} />}
        onMore={slot.isEnd ? undefined : () => dispatch(GetCleanSchedule(true))}
      />
    </WrapperContainerBase>
  )
}
