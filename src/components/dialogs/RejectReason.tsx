import { StyleSheet, View } from 'react-native'
import { BaseCheckBox } from '@/components/check/BaseCheckBox'
import { Input } from '@/components/inputs/Input'
import { fieldStyles } from '@/components/inputs/textField'
import { ink } from '@/foundation/theme/roles'

const NOT_BOUGHT = 'Tôi không mua đơn này'

export type Reason = { text: string; isTicked: boolean }
export const NO_REASON: Reason = { text: '', isTicked: false }

type RejectReasonProps = { reason: Reason; onChange: (reason: Reason) => void }

/** The one reason that is ready to tick, and room for another. */
export const RejectReason = ({ reason, onChange }: RejectReasonProps) => (
  <View style={styles.fields}>
    <BaseCheckBox
      propsCheckbox={{
        value: reason.isTicked,
        contentCycle: true,
        onValueChange: () =>
          onChange({ isTicked: !reason.isTicked, text: reason.isTicked ? '' : NOT_BOUGHT }),
      }}
      propContent={{
        content: 'Tôi không mua đơn hàng này',
        style: styles.label,
        styleText: { color: ink.plain },
      }}
    />
    <Input
      title="Lý do"
      multiline
      value={reason.text}
      onChangeText={(text) => onChange({ ...reason, text })}
      placeholder="Nhập lý do (nếu có)"
      style={[fieldStyles.lines, styles.field]}
    />
  </View>
)

const styles = StyleSheet.create({
  fields: { gap: 12 },
  label: { paddingLeft: 8 },
  field: { height: 80, paddingTop: 12, textAlignVertical: 'top' },
})
