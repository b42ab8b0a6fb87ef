import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import type { CleanDeviceGroup, ServiceChange } from '../catalogue'
import type { MainProduct } from '../promotions'
import { TMSProductCardItemTypeEnum, TMSProductCardTypeEnum } from '../tmsConstants'
import { TMSProductCardV2 } from './TMSProductCardV2'

type ProductCleanGroupProps = {
  data: CleanDeviceGroup
  lstMainProducts?: readonly MainProduct[]
  actionCalculator: (change: ServiceChange) => void
}

/** The services for one kind of device. While one of them is chosen, the card stays open. */
export function ProductCleanGroup(props: ProductCleanGroupProps) {
  const { data, lstMainProducts, actionCalculator } = props
  const { mainGroupName, listProductPromo: services } = data
  const [isOpened, setOpened] = useState(false)
  const isOpen = isOpened || services.some(({ checked }) => checked)
  const rows = services.flatMap((_, index) => (index % 2 ? [] : [services.slice(index, index + 2)]))
  return (
    <Card>
      <TouchableDebounce
        aria-expanded={isOpen}
        debounceTime={0}
        onPress={() => setOpened(!isOpened)}
        style={styles.head}
      >
        <MyText text={mainGroupName} category="h6" style={styles.name} />
        <Picture name={isOpen ? 'ic_up' : 'ic_down'} size={24} color={ink.quiet} />
      </TouchableDebounce>
      {isOpen
        ? rows.map((row) => (
            <View key={row[0].productPromoID} style={styles.row}>
              {row.map((service) => (
                <View key={service.productPromoID} style={styles.cell}>
                  <TMSProductCardV2
                    data={service}
                    cardType={TMSProductCardTypeEnum.Vertical}
                    typeItem={TMSProductCardItemTypeEnum.Selecting}
                    lstMainProducts={lstMainProducts}
                    actionCalculator={(change) => {
                      // Otherwise the card would close as soon as its last service is unticked.
                      setOpened(true)
                      actionCalculator(change)
                    }}
                  />
                </View>
              ))}
              {row.length < 2 ? <View style={styles.cell} /> : null}
            </View>
          ))
        : null}
    </Card>
  )
}

const styles = StyleSheet.create({
  // As high as a thumb needs, without moving the card's edges.
  head: { minHeight: 44, marginVertical: -8, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, color: ink.strong, lineHeight: 26 },
  row: { flexDirection: 'row', gap: 8 },
  cell: { flex: 1 },
})
