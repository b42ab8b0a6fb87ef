import type { ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { BackKeyBinding } from '@/components/containers/useFocusedBackKey'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture, type PictureName, type PictureSource } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'

type Frames = NonNullable<MotionStyle['animationName']>

const scaled = (scale: number) => ({ transform: [{ scale }] })
const RING: Frames = {
  '0%': scaled(1),
  '33.3%': scaled(1.5),
  '50%': scaled(1.5),
  '66.7%': scaled(1),
  '100%': scaled(1),
}
const LOGO: Frames = {
  '0%': scaled(1),
  '33.3%': scaled(0.8),
  '50%': scaled(0.8),
  '66.7%': scaled(1.2),
  '100%': scaled(1),
}

const raised = (translateY: number) => ({ transform: [{ translateY }] })
/** The second button hops half a second after the first. */
const HOPS: Record<'first' | 'second', Frames> = {
  first: { '0%': raised(0), '10.5%': raised(-12), '21%': raised(0), '100%': raised(0) },
  second: {
    '0%': raised(0),
    '26.3%': raised(0),
    '36.8%': raised(-12),
    '47.3%': raised(0),
    '100%': raised(0),
  },
}

const endless = (animationName: Frames, animationDuration: string): MotionStyle | undefined =>
  isMotionReduced() ? undefined : { animationName, animationDuration, animationIterationCount: 'infinite' }

export type CallButtonProps = {
  text: string
  icon: PictureName
  /** Makes the button large. Without a colour it is small and grey, and white while it is on. */
  color?: string
  isOn?: boolean
  /** Turns the handset of the icon, as if it was put down. */
  isTurned?: boolean
  hops?: keyof typeof HOPS
  onPress: () => void
}

export function CallButton({ text, icon, color, isOn, isTurned, hops, onPress }: CallButtonProps) {
  const fill = color ?? (isOn ? Colors.WHITE : 'rgba(255, 255, 255, 0.14)')
  return (
    <MotionView style={hops && endless(HOPS[hops], '1900ms')}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-pressed={isOn}
        activeOpacity={pressedOpacity.filled}
        onPress={onPress}
        style={styles.choice}
      >
        <View style={[styles.round, color ? styles.large : undefined, { backgroundColor: fill }]}>
          <View style={isTurned && styles.turned}>
            <Picture name={icon} size={28} color={isOn ? STAGE : Colors.WHITE} />
          </View>
        </View>
        <MyText text={text} category="body.1" numberOfLines={1} style={styles.text} />
      </TouchableOpacity>
    </MotionView>
  )
}

export type CallStageProps = {
  /** Above the name: what is going on, or to whom the other side belongs. */
  label?: string
  name?: string
  /** Below the name, such as how long the call has lasted. */
  note?: string
  /** The picture of the other side. Without one, the app's logo stands there. */
  picture?: PictureSource | null
  /** False makes room for more buttons. */
  hasPicture?: boolean
  isRinging?: boolean
  /** The buttons. */
  children: ReactNode
}

/** Makes the back key do nothing. It must not hang up, nor go back on the screens that the call covers. */
const keepKey = () => true

/** What customers see of a call, from the first ring to the last word: only the buttons change. */
export function CallStage({
  label,
  name,
  note,
  picture,
  hasPicture = true,
  isRinging,
  children,
}: CallStageProps) {
  const { top, bottom } = useInsets()
  return (
    <View style={[styles.page, { paddingTop: top + air, paddingBottom: bottom + air - 8 }]}>
      <BackKeyBinding onBack={keepKey} />
      <View style={styles.names}>
        <MyText text={label} category="body.1" numberOfLines={1} style={styles.quiet} />
        <MyText text={name} category="bold.title.1" numberOfLines={2} style={styles.name} />
        <MyText text={note} category="regular.title.3" aria-live="polite" style={styles.note} />
      </View>
      {hasPicture ? (
        <View style={styles.middle}>
          {isRinging ? <MotionView style={[styles.ring, endless(RING, '3000ms')]} /> : null}
          <MotionView style={[styles.logo, isRinging && endless(LOGO, '3000ms')]}>
            <Picture source={picture || 'ic_logo_introduce'} size={96} resizeMode="contain" />
          </MotionView>
        </View>
      ) : null}
      {children}
    </View>
  )
}

type CallButtonsProps = {
  /** So far apart that nobody taps the wrong one. */
  areApart?: boolean
  children: ReactNode
}

/** Buttons side by side. */
export const CallButtons = ({ areApart, children }: CallButtonsProps) => (
  <View style={[styles.row, areApart && styles.apart]}>{children}</View>
)

/** Space above and below. On low phones the number keys need most of it. */
const air = constants.height < 720 ? 32 : 72

const STAGE = '#1f1f29'
const QUIET = '#C9CBD6'
const CIRCLE = 152

const styles = StyleSheet.create({
  page: { flex: 1, gap: 24, backgroundColor: STAGE },
  names: { alignItems: 'center', gap: 8, minHeight: 116, paddingHorizontal: 24 },
  quiet: { color: QUIET, lineHeight: 22 },
  name: { color: Colors.WHITE, lineHeight: 38, textAlign: 'center' },
  note: { color: QUIET, lineHeight: 28, fontVariant: ['tabular-nums'], textAlign: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    width: 160,
    height: 160,
    borderRadius: radius.round,
    borderWidth: 3,
    borderColor: '#3B75A9',
    backgroundColor: 'rgba(59, 117, 169, 0.16)',
    // The size of the ring for customers who have turned animations off.
    transform: [{ scale: 1.33 }],
  },
  logo: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.WHITE,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingHorizontal: 8 },
  apart: { justifyContent: 'space-between', paddingHorizontal: 32 },
  choice: { width: 112, alignItems: 'center', gap: 8 },
  round: {
    width: 64,
    height: 64,
    // As much space as a large button takes, so that the texts below stand in one line.
    margin: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  large: { width: 68, height: 68, margin: 0 },
  turned: { transform: [{ rotate: '135deg' }] },
  text: { color: Colors.WHITE, lineHeight: 22 },
})
