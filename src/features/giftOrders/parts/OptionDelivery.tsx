import { StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/features/store'
import { type DeliveryOption, ENUM_OPTION_DELIVERY } from '../state/orderPhysicGiftFormReducer'
import { Pill } from './Pill'

const { HOME, STORE } = ENUM_OPTION_DELIVERY

export const TO_HOME: DeliveryOption = { type: HOME, icon: 'ic_tabbar_home_on', text: 'Giao tận nhà' }
const TO_STORE: DeliveryOption = { type: STORE, icon: 'ic_store', text: 'Nhận tại siêu thị' }

/** Whether the gift is sent or picked up. */
export function OptionDelivery({ onChoose }: { onChoose: (option: DeliveryOption) => void }) {
  const chosen = useAppSelector((state) => state.orderPhysicGiftFormReducer.chooseOptionDelivery)
  return (
    <View role="radiogroup" aria-label="Cách nhận quà" style={styles.row}>
      {[TO_HOME, TO_STORE].map((option) => (
        <Pill
          key={option.type}
          text={option.text}
          icon={option.icon}
          isChosen={option.type === chosen?.type}
          onPress={() => onChoose(option)}
          style={styles.option}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  option: { flex: 1, minHeight: 48, paddingHorizontal: 12 },
})
