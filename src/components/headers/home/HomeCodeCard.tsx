import { memo } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Barcode } from '@/components/codes/Barcode'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { useTillCode } from './useTillCode'

/** What the customer holds to the cashier's scanner, or reads out. */
export const HomeCodeCard = memo(function HomeCodeCard() {
  const till = useTillCode()
  if (!till) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator color={Colors.PRIMARY} accessibilityLabel="Đang lấy mã" />
      </View>
    )
  }
  return (
    <View style={styles.card}>
      <MyText text="Đưa mã cho nhân viên để tích, sử dụng điểm" category="body.2" style={styles.hint} />
      <Barcode
        value={till.barcode}
        height={Mixins.scale(64)}
        maxWidth={Mixins.width - 64}
        style={styles.bars}
      />
      <MyText text={till.code} category="subtitle.2" style={styles.code} testID="till-code" />
    </View>
  )
})

const styles = StyleSheet.create({
  waiting: { height: Mixins.scale(54), alignItems: 'center', justifyContent: 'center' },
  card: { alignItems: 'center', paddingTop: 12, paddingBottom: 8 },
  // Small enough for the smallest phones: the end of the line says what else the code is for.
  hint: { color: Colors.NEUTRALS_200, fontSize: Math.min(14, Mixins.width / 25), textAlign: 'center' },
  bars: { marginTop: 10, marginBottom: 6, backgroundColor: Colors.NEUTRALS_GRAY_2 },
  code: {
    color: Colors.NEUTRALS_100,
    fontSize: 22,
    lineHeight: 28,
    fontWeight: '600',
    letterSpacing: 8,
    // The last letter's share of the spacing would push the code off the middle.
    marginRight: -8,
    fontVariant: ['tabular-nums'],
  },
})
