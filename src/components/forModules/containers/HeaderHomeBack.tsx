import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { HeaderMenu, type HeaderMenuProps } from '@/components/headers/HeaderMenu'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { useInsets } from '@/foundation/theme/useInsets'

/** How far the strip reaches up into the safe area. */
const OVERLAP = 16

type Props = Pick<HeaderMenuProps, 'nameTitle' | 'onPressBack' | 'onPressRight' | 'notSeenData'> & {
  headerHeight?: Animated.WithAnimatedValue<ViewStyle['height']>
  transform?: Animated.WithAnimatedValue<ViewStyle['transform']>
}

/** A header over the content of its screen, to be moved and folded while that scrolls. */
export function HeaderHomeBack({ headerHeight, transform, ...header }: Props) {
  const { top } = useInsets()
  return (
    <Animated.View style={styles.layer}>
      <View style={{ height: Math.max(0, top - OVERLAP) }} />
      <Animated.View style={[styles.strip, { height: headerHeight, transform }]}>
        <HeaderMenu {...header} />
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    width: '100%',
    zIndex: 1000,
    backgroundColor: Colors.NEUTRALS_GRAY_3,
  },
  strip: { width: '100%', overflow: 'hidden' },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const WIDTH_CLEAN_SCHEDULE = '95%'
export const POSITION_TOP_TITLE = Mixins.scale(96.5) + 17
export const MARGIN_TOP_CONTENT = Mixins.scale(80) + 17
