import { useEffect, useEffectEvent, useState } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { chosenIn, type FilterSection } from '@/components/filters/choices'
import { ModalFilter } from '@/components/filters/ModalFilter'
import { ListPage } from '@/components/lists/ListPage'
import type { ScreenProps } from '@/features/navigation'
import { useAppSelector } from '@/features/store'
import { useCustomer } from '@/foundation/utils/customer'
import { ItemDetailNew } from '../parts/ItemDetailNew'
import { useOpenOrder } from '../parts/useOpenOrder'
import { ALL, useOrderList } from '../parts/useOrderList'

/** All finished orders, narrowed by state and chain. */
export function HistoryTrackOrder({ navigation }: ScreenProps<'HistoryTrackOrder'>) {
  const [filter, setFilter] = useState(ALL)
  const [applied, setApplied] = useState<FilterSection[]>()
  const [isShowFilter, setShowFilter] = useState(false)
  const loaded = useAppSelector((state) => state.trackOrderReducer.dataFilter)
  const { list, load, refresh, isLoaded, isBusy } = useOrderList(1, 'Đang tải lịch sử đơn hàng', filter)
  const open = useOpenOrder(navigation)
  const { gender } = useCustomer()

  const begin = useEffectEvent(() => {
    if (!isLoaded) void refresh()
  })
  useEffect(() => begin(), [])

  function apply(sections: FilterSection[]): void {
    const next = { isStatus: chosenIn(sections[0]), brandID: chosenIn(sections[1]) }
    setApplied(sections)
    setFilter(next)
    void load(next)
  }

  // The tab "History" shows the same list, and has no filter.
  const clear = useEffectEvent(() => {
    if (filter.isStatus !== -1 || filter.brandID !== -1) void load(ALL)
  })
  useEffect(() => navigation.addListener('beforeRemove', () => clear()), [navigation])

  const sections = applied ?? loaded
  const toggleFilter = () => setShowFilter(!isShowFilter)
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Lịch sử đơn hàng"
      separate={false}
      onPressBack={() => navigation.goBack()}
      onPressFilter={toggleFilter}
      isFetching={isBusy || sections.length === 0}
    >
      <ListPage
        {...list}
        messageEmpty="Lịch sử đơn hàng trống"
        messageEmptyDescription={`Hiện tại ${gender.toLowerCase()} chưa có lịch sử`}
        renderItem={({ item }) => <ItemDetailNew data={item} onPress={open} />}
      />
      {sections.length > 0 ? (
        <ModalFilter
          filters={sections}
          initFilterCheckEmpty={!applied}
          isShowFilter={isShowFilter}
          selectionFilter={apply}
          onPress={toggleFilter}
        />
      ) : null}
    </WrapperContainerBase>
  )
}
