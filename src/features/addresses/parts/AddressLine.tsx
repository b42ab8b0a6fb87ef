import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ChoiceDot } from '@/components/check/ChoiceRow'
import { Tag } from '@/components/marks/Tag'
import { MyText } from '@/components/text/MyText'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { ink, readable, tones } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { displayFullAddress } from '@/foundation/utils/customer'

type Action = { title: string; isRisky?: boolean; onPress: () => void }

type AddressLineProps = {
  address: ShipAddress
  /** Makes the address the default. */
  onChoose: () => void
  actions: readonly Action[]
}

/** A saved address, with a mark if it is the default, and with buttons for what else can be done with it. */
export function AddressLine({ address, onChoose, actions }: AddressLineProps) {
  const isDefault = address.isDefault === 1
  const line = displayFullAddress(address)
  // For an address without a street the whole line is empty.
  const street = line && `${address.shipAddress}, `
  return (
    <View style={styles.line}>
      <TouchableOpacity
        role="radio"
        aria-checked={isDefault}
        aria-label={line}
        activeOpacity={1}
        onPress={onChoose}
        style={styles.choice}
      >
        <ChoiceDot isChosen={isDefault} />
        <MyText text={street} category="subtitle.2" addSize={1} numberOfLines={4} style={styles.street}>
          <MyText text={line.slice(street.length)} category="body.2" style={styles.area} />
        </MyText>
      </TouchableOpacity>
      {isDefault || actions.length > 0 ? (
        <View style={styles.foot}>
          <View style={styles.mark}>{isDefault ? <Tag text="Địa chỉ mặc định" tone="brand" /> : null}</View>
          {actions.map(({ title, isRisky, onPress }) => (
            <TouchableDebounce
              key={title}
              accessibilityLabel={`${title} ${line}`}
              onPress={onPress}
              style={styles.action}
            >
              <MyText text={title} category="button" style={isRisky ? styles.risky : styles.safe} />
            </TouchableDebounce>
          ))}
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { gap: 8 },
  choice: { minHeight: 22, flexDirection: 'row', gap: 12 },
  street: { flex: 1, color: ink.strong, lineHeight: 22 },
  area: { color: ink.plain, lineHeight: 22 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24, marginLeft: 32 },
  mark: { flex: 1 },
  // As high as a thumb needs, without making the card higher.
  action: {
    minWidth: HIT_AREA,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: -10,
    marginRight: -8,
  },
  safe: { color: ink.action },
  risky: { color: readable(tones.bad.color) },
})
