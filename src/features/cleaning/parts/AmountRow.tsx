import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { IsValidateObject } from '@/foundation/utils/validate'

type AmountRowProps = {
  label: string
  /** A missing amount stays empty: "0₫" would say that it costs nothing. */
  value?: number | null
  /** Points instead of money. */
  isPoints?: boolean
  /** In place of the plain amount. */
  children?: ReactNode
}

/** A line of a bill. */
export const AmountRow = ({ label, value, isPoints, children }: AmountRowProps) => (
  <View style={styles.row}>
    <MyText text={label} category="body.2" style={styles.label} />
    {children ??
      (IsValidateObject(value) ? <Amount value={value} unit={isPoints ? 'points' : 'money'} /> : null)}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 24 },
  label: { flex: 1, color: ink.plain, lineHeight: 20 },
})
