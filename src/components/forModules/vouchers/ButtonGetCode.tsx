import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import type { Decision } from '@/components/vouchers/offer'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor, pressedOpacity, radius } from '@/foundation/theme/shape'

type ButtonGetCodeProps = {
  title?: string
  /** The customer has it already. */
  isGet?: boolean
  isConfirm?: Decision
  /** Seconds left to claim it. */
  isExpired?: number
  onPress?: () => void
}

const HEIGHT = 24
const REACH = hitSlopFor(HEIGHT)

/** Claims an offer, or says why it can't be claimed. */
export function ButtonGetCode(props: ButtonGetCodeProps) {
  const { title = 'Nhận quà', isGet, isConfirm, isExpired, onPress } = props
  if (isExpired !== undefined && isExpired <= 0) {
    return (
      <View style={[styles.pill, styles.over]}>
        <MyText text="Hết hạn nhận quà" category="caption" style={styles.overText} />
      </View>
    )
  }
  if (isGet) {
    return (
      <View style={[styles.pill, styles.taken]}>
        <KImage source={themeImages.ICON_SUCCESS} style={styles.tick} />
        <MyText text={title} category="caption" style={styles.takenText} />
      </View>
    )
  }
  if (isConfirm?.data === '0') {
    return (
      <View style={[styles.pill, styles.over]}>
        <MyText text={title} category="caption" style={styles.overText} />
      </View>
    )
  }
  return (
    <TouchableDebounce
      activeOpacity={pressedOpacity.filled}
      hitSlop={REACH}
      onPress={onPress}
      style={[styles.pill, styles.open]}
    >
      <TouchRoom reach={REACH} />
      <MyText text={title} category="caption" style={styles.openText} />
    </TouchableDebounce>
  )
}

const styles = StyleSheet.create({
  pill: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: radius.round,
  },
  over: { backgroundColor: Colors.NEUTRALS_GRAY_6 },
  overText: { color: Colors.NEUTRALS_200 },
  taken: { borderWidth: 1, borderColor: Colors.SEMANTIC_GREEN },
  takenText: { color: Colors.SEMANTIC_GREEN_400 },
  tick: { width: 16, height: 16 },
  open: { backgroundColor: Colors.PRIMARY },
  openText: { color: ink.onBrand, fontWeight: '600' },
})
