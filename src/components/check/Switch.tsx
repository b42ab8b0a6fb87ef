import { ActivityIndicator, Pressable, StyleSheet } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor, radius } from '@/foundation/theme/shape'
import { MotionView } from '@/platform/motion'

type SwitchProps = {
  value: boolean
  onValueChange: (value: boolean) => void
  /** Shows a spinner in the thumb, and keeps the switch from being pressed. */
  isLoading?: boolean
  /** What it switches, for screen readers. */
  label: string
}

const HEIGHT = 28

/** Takes effect at once. For a choice that a button saves, take a check box. */
export const Switch = ({ value, onValueChange, isLoading = false, label }: SwitchProps) => (
  <Pressable
    role="switch"
    aria-checked={value}
    aria-busy={isLoading}
    aria-label={label}
    disabled={isLoading}
    hitSlop={hitSlopFor(HEIGHT)}
    onPress={() => onValueChange(!value)}
    style={[styles.track, value && styles.on]}
  >
    <TouchRoom reach={hitSlopFor(HEIGHT)} />
    <MotionView style={[styles.thumb, !isMotionReduced() && glide, { left: value ? 22 : 2 }]}>
      {isLoading ? (
        <ActivityIndicator size={16} color={ink.quiet} />
      ) : value ? (
        <Picture name="icon_check" size={14} color={ink.onBrand} />
      ) : null}
    </MotionView>
  </Pressable>
)

const glide = { transitionProperty: 'left', transitionDuration: '160ms' } as const

const styles = StyleSheet.create({
  track: { width: 48, height: HEIGHT, borderRadius: radius.round, backgroundColor: Colors.NEUTRALS_GRAY_7 },
  on: { backgroundColor: Colors.PRIMARY },
  thumb: {
    position: 'absolute',
    top: 2,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: Colors.WHITE,
  },
})
