import type BottomSheet from '@gorhom/bottom-sheet'
import { useEffect, useMemo, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { StandingSheet } from '@/components/sheets/LoadedSheet'
import type { ScreenProps } from '@/features/navigation'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { StoreMap } from '../parts/StoreMap'
import { StorePanel } from '../parts/StorePanel'
import { useStoreMap } from '../parts/useStoreMap'

/** Where the sheet rests, as parts of the screen's height. */
const HEIGHTS = [0.2, 0.3, 0.5, 0.75]
/**
 * The least heights, in points. The first has room for the question about a pin with an address of three lines, the
 * second for all that is said about a store. If that was lower, the floating button for reporting faults would cover
 * the one that shows the way.
 */
const LEAST = [148, 324, 364, 404]
/** In ms. The map draws the change first; only then does the sheet move. */
const MOVES_AFTER = 350

type RoundButtonProps = {
  icon: PictureName
  label: string
  isTurned?: boolean
  side: 'left' | 'right'
  onPress: () => void
}

function RoundButton({ icon, label, isTurned, side, onPress }: RoundButtonProps) {
  const { height } = useWindowDimensions()
  return (
    <TouchableDebounce
      aria-label={label}
      hitSlop={10}
      onPress={onPress}
      style={[styles.round, { top: 0.12 * height, [side]: 18 }]}
    >
      <Picture name={icon} size={22} color={ink.strong} style={isTurned && styles.turned} />
    </TouchableDebounce>
  )
}

/** The stores that hand out a campaign's gift, around the phone or in a chosen area, and the way to them. */
export function MapCampaign({ navigation, route }: ScreenProps<'MapCampaign'>) {
  const storeMap = useStoreMap(route.params)
  const { map, showPhone } = storeMap
  const sheet = useRef<BottomSheet>(null)
  const { height } = useWindowDimensions()
  const { bottom } = useInsets()
  // With a new list the sheet would start moving anew.
  const heights = useMemo(
    () => HEIGHTS.map((part, place) => Math.max(part * height, LEAST[place] + bottom)),
    [height, bottom],
  )

  const moved = useRef(map.sheet)
  useEffect(() => {
    if (moved.current === map.sheet) return
    moved.current = map.sheet
    const timer = setTimeout(() => sheet.current?.snapToIndex(map.sheet), MOVES_AFTER)
    return () => clearTimeout(timer)
  }, [map.sheet])

  return (
    <View style={styles.screen}>
      {/* The map ends just below the sheet's upper edge: its middle is in sight, and the round corners show no gap. */}
      <View style={[StyleSheet.absoluteFill, { bottom: heights[0] - radius.large }]}>
        <StoreMap {...storeMap} />
      </View>
      <RoundButton icon="ic_right_arrow" isTurned label="Quay lại" side="left" onPress={navigation.goBack} />
      {map.usesPosition ? (
        <RoundButton icon="ic_my_location" label="Vị trí của tôi" side="right" onPress={showPhone} />
      ) : null}
      <StandingSheet ref={sheet} snapPoints={heights}>
        <StorePanel {...storeMap} />
      </StandingSheet>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  round: {
    position: 'absolute',
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: ground.card,
    ...shadow.floating,
  },
  turned: { transform: [{ rotate: '180deg' }] },
})
