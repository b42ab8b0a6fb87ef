import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { SelectRows } from '@/components/inputs/SelectRows'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { AREA_NAMES, type AreaLevel, type ChosenAreas } from '@/features/addresses/shared/AreaList'
import { AreaSheet } from '@/features/addresses/shared/AreaSheet'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import { keyboard } from '@/platform/keyboard'
import type { StoreInventory } from '../state/orderPhysicGiftFormReducer'
import { Retry } from './Retry'
import type { useListStore } from './useOffers'

type ListStoreProps = {
  area: ChosenAreas
  onChangeArea: (area: ChosenAreas) => void
  stores: ReturnType<typeof useListStore>
  chosen?: StoreInventory
  onChoose: (store: StoreInventory) => void
}

/** Where the gift is picked up: an area, then one of its stores. */
export function ListStore({ area, onChangeArea, stores, chosen, onChoose }: ListStoreProps) {
  const [opened, setOpened] = useState<AreaLevel>()
  const { gender, shortName } = useCustomer()
  const row = (level: AreaLevel, value: string | undefined, isDisabled = false) => ({
    name: AREA_NAMES[level],
    placeholder: `Chọn ${AREA_NAMES[level]}`,
    value,
    isDisabled,
    onPress: () => {
      keyboard.dismiss()
      setOpened(level)
    },
  })
  const isEmpty = !stores.loading && !stores.data?.length
  const hasDistrict = area.districtID !== undefined
  return (
    <Card>
      <SectionTitle title="Siêu thị nhận hàng" />
      <SelectRows
        rows={[
          row('province', area.provinceName),
          row('district', area.districtName, area.provinceID === undefined),
          row('ward', area.wardName, !hasDistrict),
        ]}
      />
      <MyText
        text={`(*) ${gender} ${shortName} vui lòng tới siêu thị nhận hàng trong vòng 7 ngày. Sau 7 ngày đơn hàng quà tặng của ${gender.toLowerCase()} sẽ tự động hủy!`}
        category="caption"
        style={styles.warning}
      />
      {hasDistrict ? (
        <View style={styles.found}>
          <MyText
            text="Kết quả tìm kiếm"
            category="subtitle.1"
            accessibilityRole="header"
            style={styles.title}
          />
          {stores.loading ? <ActivityIndicator color={Colors.PRIMARY} /> : null}
          {isEmpty ? (
            <MyText
              text={
                stores.error
                  ? 'Có lỗi xảy ra, vui lòng thử lại'
                  : 'Không có cửa hàng nào ở địa chỉ mà bạn chọn'
              }
              category="body.2"
              style={styles.none}
            />
          ) : null}
          {isEmpty && stores.error ? <Retry onPress={stores.reload} /> : null}
          <ChoiceGroup label="Siêu thị nhận hàng">
            {stores.data?.map((store) => (
              <ChoiceRow
                key={store.storeID}
                title={store.storeName}
                note={store.storeAddress}
                isChosen={store.storeID === chosen?.storeID}
                onPress={() => onChoose(store)}
              />
            ))}
          </ChoiceGroup>
        </View>
      ) : null}
      {opened ? (
        <AreaSheet
          key={opened}
          level={opened}
          chosen={area}
          onChoose={onChangeArea}
          onClosed={() => setOpened(undefined)}
        />
      ) : null}
    </Card>
  )
}

const styles = StyleSheet.create({
  warning: { color: Colors.RED_300, lineHeight: 18 },
  found: { gap: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: ground.line },
  title: { color: ink.strong, lineHeight: 22 },
  none: { color: ink.quiet, lineHeight: 20, textAlign: 'center' },
})
