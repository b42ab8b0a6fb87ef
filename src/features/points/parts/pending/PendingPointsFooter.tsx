import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { BaseCheckBox } from '@/components/check/BaseCheckBox'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { ButtonAgreePoint, ButtonRejectPoint } from './DecisionButtons'

type EarnPointCheckBoxProps = { checked: boolean; onPress: () => void }

const EarnPointCheckBox = ({ checked, onPress }: EarnPointCheckBoxProps) => (
  <BaseCheckBox
    propsCheckbox={{ value: checked, onValueChange: onPress, nameIcon: 'ic_checked_white' }}
    styleCheckBox={{ size: 20, borderRadius: 5, color: Colors.SECONDARY_BLUE }}
    propContent={{ content: 'Chọn tất cả', style: styles.label, styleText: styles.text }}
  />
)

type PendingPointsFooterProps = {
  /** How many entries the buttons act on. */
  chosen: number
  isAllChosen: boolean
  /** Points of the whole list. */
  total: number
  disabled: boolean
  onToggleAll: () => void
  onReject: () => void
  onAccept: () => void
}

/** Decides about all that is chosen. */
export const PendingPointsFooter = (props: PendingPointsFooterProps) => {
  const { chosen, isAllChosen, total, disabled, onToggleAll, onReject, onAccept } = props
  const isDisabled = disabled || chosen === 0
  return (
    <View style={styles.footer}>
      <View style={styles.row}>
        <EarnPointCheckBox checked={isAllChosen} onPress={onToggleAll} />
        {isAllChosen ? <MyText text={`(${chosen})`} category="subtitle.2" style={styles.count} /> : null}
      </View>
      <View style={styles.line} />
      <View style={styles.row}>
        <MyText text="Tổng điểm chờ về:" category="body.2" style={[styles.text, styles.total]} />
        <MyText
          text={isAllChosen ? formatDisplayPoint(total, '') : '0'}
          category="h6"
          style={styles.points}
        />
      </View>
      <ButtonRow>
        <ButtonRejectPoint text="TỪ CHỐI" disabled={isDisabled} onPress={onReject} />
        <ButtonAgreePoint text="ĐỒNG Ý" disabled={isDisabled} onPress={onAccept} />
      </ButtonRow>
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { paddingLeft: 8 },
  text: { color: ink.plain },
  count: { color: readable(Colors.SEMANTIC_RED) },
  line: { height: 1, backgroundColor: ground.border },
  total: { flex: 1 },
  points: { color: readable(Colors.SEMANTIC_ORANGE) },
})
