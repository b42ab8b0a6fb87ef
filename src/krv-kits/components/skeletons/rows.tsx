import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { ground } from '@/foundation/theme/roles'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { type SkeletonProps, XSquareLoading } from './XSkeleton'

type BlockProps = SkeletonProps & { shape: ViewStyle }

const Block = ({ shape, style, duration }: BlockProps) => (
  <XSquareLoading duration={duration} style={[styles.block, shape, style]} />
)

/** Stands in for a product in a list. */
export const XProduct = (look: SkeletonProps) => (
  <View style={styles.product}>
    <Block {...look} shape={{ width: THIRD, height: THIRD, borderRadius: 30 }} />
    <View style={styles.productTexts}>
      <Block {...look} shape={{ ...bar(Mixins.width - THIRD - 50), ...styles.productBar }} />
      <Block {...look} shape={{ ...bar(100), ...styles.productBar }} />
      <View style={styles.row}>
        <Block {...look} shape={{ ...bar(90), ...styles.productBar }} />
        <Block {...look} shape={{ ...bar(50), ...styles.productBar }} />
      </View>
    </View>
  </View>
)

/** Stands in for a ticket in a list. */
export function XTickets(look: SkeletonProps) {
  const { width } = useWindowDimensions()
  const body = { ...bar('40%'), ...styles.ticketBar }
  const small = { ...bar(50), ...styles.ticketBar }
  return (
    <View style={[styles.ticket, { width: 0.95 * width }]}>
      <Block {...look} shape={{ width: '100%', height: 20, borderRadius: 30 }} />
      <Block {...look} shape={{ ...styles.ticketBar, width: '70%', height: 16 }} />
      <Block {...look} shape={body} />
      <View style={styles.row}>
        <Block {...look} shape={body} />
        <MyText text="-" />
        <Block {...look} shape={body} />
      </View>
      <View style={styles.row}>
        <Block {...look} shape={body} />
      </View>
      <View style={styles.foot}>
        <View style={styles.row}>
          <Block {...look} shape={small} />
          <Block {...look} shape={small} />
        </View>
        <Block {...look} shape={small} />
      </View>
    </View>
  )
}

const THIRD = Mixins.width / 3
const bar = (width: ViewStyle['width']): ViewStyle => ({ width, height: 22 })

const styles = StyleSheet.create({
  block: { backgroundColor: 'rgba(191, 191, 191, 1)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  product: {
    flexDirection: 'row',
    paddingHorizontal: 12,
    borderBottomWidth: 0.5,
    borderBottomColor: ground.border,
  },
  productTexts: { justifyContent: 'space-between' },
  productBar: { marginTop: 6, marginHorizontal: 12, borderRadius: 30 },
  ticket: {
    marginBottom: 12,
    padding: 12,
    borderWidth: 0.5,
    borderColor: ground.border,
    borderRadius: 16,
  },
  ticketBar: { marginTop: 6, borderRadius: 24 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
