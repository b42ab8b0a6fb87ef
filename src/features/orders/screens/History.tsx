import { ScrollView, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { ListPage } from '@/components/lists/ListPage'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import type { AppNavigation } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { ItemDetailNew } from '../parts/ItemDetailNew'
import { useOpenOrder } from '../parts/useOpenOrder'
import { useOrderList } from '../parts/useOrderList'
import { resetCheckBillState } from '../requests/bills'
import { monthOf } from '../rules'

const TILES = [
  { title: 'Lịch sử đơn hàng', icon: 'ic_bag', route: 'HistoryTrackOrder' },
  { title: 'Thanh toán\nhoá đơn', icon: 'ic_bill', route: 'HistoryFinance' },
  { title: 'Đơn hàng Dịch vụ \nThợ Velmora', icon: 'ic_aircondition', route: 'HistoryCareProduct' },
] as const

function Tiles({ navigation }: HistoryProps) {
  const dispatch = useAppDispatch()
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {TILES.map(({ title, icon, route }) => (
        <TouchableDebounce
          key={route}
          accessibilityLabel={title.replace('\n', ' ')}
          onPress={() => {
            if (route === 'HistoryFinance') dispatch(resetCheckBillState())
            navigation.navigate(route)
          }}
          style={styles.tile}
        >
          <View style={styles.icon}>
            <Picture name={icon} size={24} color={ink.onBrand} />
          </View>
          <MyText text={title} category="caption" numberOfLines={2} style={styles.title} />
        </TouchableDebounce>
      ))}
    </ScrollView>
  )
}

type HistoryProps = { navigation: Pick<AppNavigation, 'navigate' | 'goBack' | 'addListener' | 'isFocused'> }

/** The page of the tab "History" with the customer's orders, and the ways to the other histories. */
export function History({ navigation }: HistoryProps) {
  const { list, refresh } = useOrderList(1, 'Đang tải lịch sử đơn hàng')
  const open = useOpenOrder(navigation)
  const { gender } = useCustomer()
  useFocusedBackKey(navigation, () => {
    navigation.goBack()
    return true
  })

  useOnFocus(navigation, () => void refresh())

  return (
    <ListPage
      {...list}
      messageEmpty="Lịch sử trống"
      messageEmptyDescription={`Hiện tại ${gender.toLowerCase()} chưa có lịch sử`}
      ListHeaderComponent={<Tiles navigation={navigation} />}
      renderItem={({ item, index }) => {
        const month = monthOf(item)
        const isFirst = index === 0 || monthOf(list.data[index - 1]) !== month
        return (
          <View style={styles.entry}>
            {isFirst && month ? <SectionTitle title={`Tháng ${month}`} /> : null}
            <ItemDetailNew data={item} onPress={open} />
          </View>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -SCREEN_MARGIN },
  // The edge of the third tile can be seen, so that customers find out that they can scroll.
  tiles: { gap: 8, padding: SCREEN_MARGIN, paddingTop: 4 },
  tile: {
    // On the smallest phones the longest title would lose its end.
    width: Math.max(constants.width / 2 - 20, 172),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 8,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
    ...shadow.card,
  },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    backgroundColor: Colors.PRIMARY_200,
  },
  title: { flex: 1, color: ink.strong, lineHeight: 18 },
  entry: { gap: 12 },
})
