import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { updateDataCodeCard } from '../requests/cardCodes'
import type { OrderLine } from '../state/records'
import { ItemCodeCard } from './ItemCodeCard'

/** One line of a shop's order. A line of top-up cards or keys opens to show their codes. */
export function ItemDetailTotalNew({ data }: { data: OrderLine }) {
  const dispatch = useAppDispatch()
  const [isOpen, setOpen] = useState(false)
  const serials = data.serialNumber ?? []

  function toggle(): void {
    // Codes are worth money: none is in sight when the line opens again.
    if (isOpen) dispatch(updateDataCodeCard(serials, false))
    setOpen(!isOpen)
  }

  return (
    <Card style={styles.line}>
      {serials.length > 0 ? null : <Thumbnail uri={data.image} size={64} />}
      <View style={styles.texts}>
        <MyText text={data.productName} category="body.2" numberOfLines={2} style={styles.name} />
        <View style={styles.row}>
          <MyText
            text={`x${String(data.quantity ?? 0).replace('.', ',')}`}
            category="body.2"
            style={styles.quiet}
          />
          <Amount value={Math.round(data.salePriceERP ?? 0)} unit="money" />
        </View>
        {data.promotions?.map(({ productName, productId }) =>
          productName ? (
            <MyText
              key={productId ?? productName}
              text={`KM: ${productName}`}
              category="caption"
              numberOfLines={2}
              style={styles.quiet}
            />
          ) : null,
        )}
        {isOpen ? (
          <View style={styles.box}>
            {serials.map((serial, index) => (
              <View key={serial} style={index > 0 && styles.next}>
                <MyText
                  text={`Số seri: ${serial}`}
                  category="caption"
                  numberOfLines={2}
                  style={styles.quiet}
                />
                <ItemCodeCard line={data} serialNumber={serial} indexItem={index} />
              </View>
            ))}
          </View>
        ) : null}
        {serials.length > 0 ? (
          <TouchableDebounce aria-expanded={isOpen} debounceTime={0} onPress={toggle} style={styles.toggle}>
            <MyText text={isOpen ? 'Thu gọn' : 'Xem chi tiết'} category="body.2" style={styles.action} />
            <Picture name={isOpen ? 'ic_up' : 'ic_down'} size={16} color={ink.action} />
          </TouchableDebounce>
        ) : null}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  texts: { flex: 1, gap: 4 },
  name: { color: ink.strong, lineHeight: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  quiet: { color: ink.quiet, lineHeight: 18 },
  box: { marginTop: 8, padding: 12, borderRadius: radius.medium, backgroundColor: ground.sunken },
  next: { marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: ground.card },
  toggle: { minHeight: HIT_AREA, flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: -12 },
  action: { color: ink.action },
})
