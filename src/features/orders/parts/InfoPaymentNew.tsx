import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { type EarnedPoints, earnedPoints, paidLines, totalsOf } from '../payment'
import { moment } from '../rules'
import type { PointGroups, SaleOrderDetail } from '../state/records'

type InfoPaymentNewProps = {
  data: SaleOrderDetail
  points: PointGroups
  isTMS?: boolean
  isCancel: boolean
  /** Opened from the history of points: always in full. */
  isCallCRM?: boolean
}

type MoneyProps = { label: string; value?: number | null; color?: string }

const Money = ({ label, value, color = Colors.SEMANTIC_ORANGE }: MoneyProps) => (
  <Fact label={label}>
    <Amount value={value ?? 0} unit="money" color={color} />
  </Fact>
)

const Rule = () => <View style={styles.rule} />

function Points({ points, isOpen }: { points: EarnedPoints; isOpen: boolean }) {
  return (
    <>
      <Rule />
      {points.total > 0 ? (
        <Fact label={points.title}>
          <Amount value={points.total} unit="points" category="subtitle.1" color={Colors.SEMANTIC_GREEN} />
        </Fact>
      ) : null}
      {points.dueAt ? <Fact label="Thời gian dự kiến tích điểm: " value={moment(points.dueAt)} /> : null}
      {isOpen
        ? points.items.map(({ transactionTitle, status, points: amount, processTime }) => {
            const isPending = status === 'PENDING'
            return (
              <Fact
                key={`${transactionTitle}${status}${processTime}${amount}`}
                label={`${transactionTitle}${isPending ? '(tạm tính)' : ''}:`}
              >
                <Amount
                  value={amount}
                  unit="points"
                  isChange={!isPending}
                  color={isPending ? ink.quiet : undefined}
                />
              </Fact>
            )
          })
        : null}
    </>
  )
}

/** What the order costs, how it was paid, what is due and what it earns: in full, or the sums alone. */
export function InfoPaymentNew(props: InfoPaymentNewProps) {
  const { data, points, isTMS = false, isCancel, isCallCRM } = props
  const [isOpen, setOpen] = useState(true)
  const { goods, total, shipping, paid, due, isRounded } = totalsOf(data, isTMS)
  const isFull = isOpen && !isCancel
  const earned = isCancel ? undefined : earnedPoints(data, points, isTMS)
  const paidBy = paidLines(data.cashPaymentInfo)
  const hasDue = !isCancel && due !== undefined && due !== null

  return (
    <Card>
      <MyText text="Thanh toán" category="h6" accessibilityRole="header" style={styles.title} />
      {isFull ? (
        <>
          {goods !== undefined && goods !== null ? (
            <Money label="Tổng tiền hàng: " value={goods} color={ink.strong} />
          ) : null}
          {shipping ? (
            <Money label="Phí giao hàng và lắp đặt (nếu có): " value={shipping} color={ink.strong} />
          ) : null}
          {paidBy.length > 0 ? <Rule /> : null}
          {paidBy.map(({ label, amount, unit }) => (
            <Fact key={label + amount} label={label}>
              <Amount value={amount} unit={unit} color={unit === 'points' ? Colors.RED_400 : ink.plain} />
            </Fact>
          ))}
          {hasDue ? <Rule /> : null}
        </>
      ) : (
        <>
          <Money label="Tổng đơn hàng: " value={total} />
          {!isCancel && paid !== undefined && paid !== null ? (
            <Money label={`Đã thanh toán${isRounded ? ' (Đã làm tròn)' : ''}:`} value={paid} />
          ) : null}
        </>
      )}
      {hasDue ? <Money label="Cần thanh toán: " value={due} /> : null}
      {earned ? <Points points={earned} isOpen={isFull} /> : null}
      {isCancel || isCallCRM ? null : (
        <TouchableDebounce
          aria-expanded={isOpen}
          debounceTime={0}
          onPress={() => setOpen(!isOpen)}
          style={styles.toggle}
        >
          <MyText text={isOpen ? 'Rút gọn' : 'Xem thêm'} category="body.2" style={styles.action} />
          <Picture name={isOpen ? 'ic_up' : 'ic_down'} size={16} color={ink.action} />
        </TouchableDebounce>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  title: { color: ink.strong, lineHeight: 26 },
  rule: { height: 1, backgroundColor: ground.line },
  toggle: {
    minHeight: HIT_AREA,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginVertical: -12,
  },
  action: { color: ink.action, textDecorationLine: 'underline' },
})
