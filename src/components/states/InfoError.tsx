import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'

const HEIGHT = Mixins.scale(40)
const REACH = hitSlopFor(HEIGHT)

type InfoErrorProps = { title?: string; actionRetry?: () => void }

/** A small block that says what failed, with a way to try again. */
export function InfoError({ title, actionRetry }: InfoErrorProps) {
  return (
    <View style={styles.block}>
      <MyText text={title} typeFont="bold" numberOfLines={3} style={styles.title} />
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={pressedOpacity.filled}
        hitSlop={REACH}
        onPress={() => actionRetry?.()}
        style={styles.button}
      >
        <TouchRoom reach={REACH} />
        <MyText text="Thử lại" typeFont="bold" addSize={2} style={styles.label} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: Mixins.scale(10) },
  title: { textAlign: 'center' },
  button: {
    width: '50%',
    height: HEIGHT,
    marginTop: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: Colors.PRIMARY,
  },
  label: { color: Colors.JACKSONS_PURPLE },
})
