import { StyleSheet, View } from 'react-native'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'

/** Leads to the vouchers, and says how many the customer has. */
export function TMSSelectPromotionsSection({ onPress }: { onPress: () => void }) {
  const { length } = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.listVoucherByCustomerByVudiverData.listGiftVoucher,
  )
  return (
    <Card onPress={onPress} style={styles.row}>
      <View style={styles.tile}>
        <Picture name="ic_ticket" size={20} />
      </View>
      <MyText
        text={length > 0 ? `Phiếu mua hàng (${length})` : 'Phiếu mua hàng'}
        category="regular.sub.headline"
        style={styles.text}
      />
      <Picture name="ic_right" size={16} color={ink.quiet} />
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  tile: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    backgroundColor: Colors.PRIMARY_100,
  },
  text: { flex: 1, color: ink.strong, lineHeight: 22 },
})
