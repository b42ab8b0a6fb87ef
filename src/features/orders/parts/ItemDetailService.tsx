import { StyleSheet, View } from 'react-native'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'

type ItemDetailServiceProps = {
  name?: string | null
  quantity?: number | null
  unitPrice?: number | null
  /** A promotion that comes with another service. */
  isPromotion?: boolean
}

/** A service, a promotion or a material of a visit. */
export function ItemDetailService(props: ItemDetailServiceProps) {
  const { name, quantity, unitPrice, isPromotion } = props
  const amount = (unitPrice ?? 0) * (quantity ?? 0)
  const isPriced = typeof unitPrice === 'number' && typeof quantity === 'number'
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        {isPromotion ? <Picture name="ic_christmas_gift" size={16} color={Colors.PRIMARY} /> : null}
        <MyText text={name ?? ''} category="body.2" numberOfLines={2} style={styles.name} />
      </View>
      {isPromotion ? null : (
        <View style={styles.row}>
          <MyText text={`x${quantity ?? 0}`} category="body.2" style={styles.quantity} />
          {isPriced && amount === 0 ? (
            <MyText text="Miễn phí" category="subtitle.2" style={styles.free} />
          ) : (
            <Amount value={amount} unit="money" />
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  item: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, color: ink.strong, lineHeight: 20 },
  quantity: { flex: 1, color: ink.quiet },
  free: { color: readable(Colors.SEMANTIC_RED) },
})
