import { useEffect, useEffectEvent } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import type { ScreenProps } from '@/features/navigation'
import { useCustomer } from '@/foundation/utils/customer'
import { ItemDetailNew } from '../parts/ItemDetailNew'
import { useOpenOrder } from '../parts/useOpenOrder'
import { useOrderList } from '../parts/useOrderList'

/** The orders that are still on their way. */
export function TrackOrder({ navigation }: ScreenProps<'TrackOrder'>) {
  const { list, refresh, isLoaded } = useOrderList(0, 'Đang tải danh sách đơn hàng')
  const open = useOpenOrder(navigation, true)
  const { gender } = useCustomer()

  const begin = useEffectEvent(() => {
    if (!isLoaded) void refresh()
  })
  useEffect(() => begin(), [])

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Theo dõi đơn hàng"
      separate={false}
      onPressBack={() => navigation.navigate('Home')}
    >
      <ListPage
        {...list}
        messageEmpty={`Hiện tại ${gender.toLowerCase()} chưa có danh sách đơn hàng`}
        renderItem={({ item }) => <ItemDetailNew data={item} isTrack onPress={open} />}
      />
    </WrapperContainerBase>
  )
}
