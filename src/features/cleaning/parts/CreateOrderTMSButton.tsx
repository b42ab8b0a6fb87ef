import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { AnimateNumber } from '@/components/text/AnimateNumber'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { formatMoney } from '@/foundation/utils/number'
import type { OrderTotals } from '../state/records'
import { calculateFinalTotalPayment } from '../tmsPaymentRules'

type CreateOrderTMSButtonProps = {
  saleOrderPromotionDiscounts?: OrderTotals | null
  isPointOfUse: boolean
  /** False while the price still belongs to an earlier choice of services. */
  isSuccessPromoFullOrder: boolean
  actionBackAddMore: () => void
  actionSetClean: () => void
}

const toMoney = (amount: number) => formatMoney(amount) ?? ''

/** The price of the booking with its buttons, for the `bottom` of a container. */
export const CreateOrderTMSButton = (props: CreateOrderTMSButtonProps) => (
  <View style={styles.bar}>
    <View style={styles.sum}>
      <MyText text="Tổng giá tiền dịch vụ:" category="body.2" style={styles.label} />
      <AnimateNumber
        value={calculateFinalTotalPayment(props.saleOrderPromotionDiscounts, props.isPointOfUse)}
        formatter={toMoney}
        category="bold.title.3"
        style={[styles.amount, !props.isSuccessPromoFullOrder && styles.outdated]}
      />
    </View>
    <ButtonRow>
      <VudiverButton
        type="secondary"
        iconImage="ic_plus_add"
        text="Đặt thêm"
        onPress={props.actionBackAddMore}
      />
      <VudiverButton
        text="Đặt lịch"
        disabled={!props.isSuccessPromoFullOrder}
        onPress={props.actionSetClean}
      />
    </ButtonRow>
  </View>
)

const styles = StyleSheet.create({
  bar: { gap: 12 },
  sum: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  amount: { color: ink.strong, fontVariant: ['tabular-nums'] },
  outdated: { opacity: 0.4 },
  label: { flex: 1, color: ink.plain, lineHeight: 20 },
})
