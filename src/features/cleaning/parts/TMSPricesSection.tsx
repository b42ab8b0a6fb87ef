import { StyleSheet, View } from 'react-native'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { Amount } from '@/components/text/Amount'
import { Colors } from '@/foundation/theme/colors'
import { ground } from '@/foundation/theme/roles'
import { formatDisplayPoint } from '@/foundation/utils/number'
import type { OrderTotals } from '../state/records'
import { calculateFinalTotalPayment, isValidTMSPriceValue } from '../tmsPaymentRules'
import { AmountRow } from './AmountRow'

type CheckboxAllowUseVudiverPointProps = {
  usagePoint?: number | null
  checked: boolean
  onPressCheckAllowUseVudiverPoint: () => void
}

/** For customers who have points that can pay for some of it. */
const CheckboxAllowUseVudiverPoint = (props: CheckboxAllowUseVudiverPointProps) => {
  const { usagePoint, checked, onPressCheckAllowUseVudiverPoint } = props
  if (!usagePoint) return null
  return (
    <>
      <ChoiceGroup label="Điểm Zelvano" isMany>
        <ChoiceRow
          isMany
          title={`Sử dụng ${formatDisplayPoint(usagePoint, '')} điểm Zelvano`}
          isChosen={checked}
          onPress={onPressCheckAllowUseVudiverPoint}
        />
      </ChoiceGroup>
      <View style={styles.line} />
    </>
  )
}

type TMSPricesSectionProps = {
  saleOrderPromotionDiscounts: OrderTotals
  isPointOfUse: boolean
  onPressCheckAllowUseVudiverPoint: () => void
}

/** What the booking costs, and whether points pay for some of it. */
export function TMSPricesSection(props: TMSPricesSectionProps) {
  const { saleOrderPromotionDiscounts: totals, isPointOfUse, onPressCheckAllowUseVudiverPoint } = props
  const { salePriceTotal, giftVoucher, pointOfUse, totalPoint } = totals
  return (
    <Card>
      <CheckboxAllowUseVudiverPoint
        usagePoint={pointOfUse}
        checked={isPointOfUse}
        onPressCheckAllowUseVudiverPoint={onPressCheckAllowUseVudiverPoint}
      />
      <SectionTitle title="Thanh toán" />
      <AmountRow label="Tổng tiền :" value={totals.totalAmount} />
      {isValidTMSPriceValue(salePriceTotal) ? (
        <AmountRow label="Khuyến mãi :" value={-salePriceTotal} />
      ) : null}
      {isValidTMSPriceValue(giftVoucher) ? <AmountRow label="Phiếu mua hàng :" value={-giftVoucher} /> : null}
      {isPointOfUse ? <AmountRow label="Điểm sử dụng :" value={pointOfUse} isPoints /> : null}
      <View style={styles.line} />
      <AmountRow label="Tạm tính :">
        <Amount
          value={calculateFinalTotalPayment(totals, isPointOfUse)}
          unit="money"
          category="subtitle.1"
          color={Colors.SEMANTIC_ORANGE}
        />
      </AmountRow>
      {isValidTMSPriceValue(totalPoint) ? (
        <AmountRow label="Tổng điểm tạm tính :">
          <Amount value={totalPoint} unit="points" isChange />
        </AmountRow>
      ) : null}
    </Card>
  )
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: ground.line } })
