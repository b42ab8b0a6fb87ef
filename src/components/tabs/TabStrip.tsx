import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { MotionView } from '@/platform/motion'

type TabStripProps = {
  titles: readonly string[]
  /** The shown tab's position. */
  index: number
  onChange: (index: number) => void
}

type Place = { x: number; width: number }

const glide = { transitionProperty: ['left', 'width'], transitionDuration: '160ms' }

/** Points that a letter of a title takes at most, on average. */
const LETTER = 8.2

const fitSideBySide = (titles: readonly string[]) =>
  Math.max(...titles.map((title) => title.length)) * LETTER <=
  (constants.width - 2 * SCREEN_MARGIN) / titles.length

/** The tabs under a header: equally wide, or as wide as their titles in a strip that scrolls, where those are long. */
export function TabStrip({ titles, index, onChange }: TabStripProps) {
  const isScrolling = !fitSideBySide(titles)
  const strip = useRef<ScrollView>(null)
  const [places, setPlaces] = useState<Readonly<Record<number, Place>>>({})
  const shown = places[index]
  // Brings the shown tab to the left, and leaves the end of the tab before it in sight.
  const offset = Math.max(0, (shown?.x ?? 0) - 3 * SCREEN_MARGIN)
  useEffect(() => strip.current?.scrollTo({ x: offset, animated: !isMotionReduced() }), [offset])

  const tabs = titles.map((title, position) => {
    const isShown = position === index
    return (
      <TouchableDebounce
        key={title}
        accessibilityRole="tab"
        aria-selected={isShown}
        debounceTime={0}
        onPress={() => onChange(position)}
        onLayout={({ nativeEvent }) => {
          const { x, width } = nativeEvent.layout
          setPlaces((known) => ({ ...known, [position]: { x, width } }))
        }}
        style={[styles.tab, isScrolling ? undefined : styles.equalTab]}
      >
        <MyText
          text={title}
          category={isShown ? 'bold.sub.headline' : 'regular.sub.headline'}
          numberOfLines={2}
          style={[styles.title, isShown && styles.shownTitle]}
        />
      </TouchableDebounce>
    )
  })
  const underline = shown ? (
    <MotionView
      style={[
        styles.underline,
        !isMotionReduced() && glide,
        { left: shown.x + shown.width * 0.05, width: shown.width * 0.9 },
      ]}
    />
  ) : null
  return (
    <View role="tablist" style={styles.strip}>
      {isScrolling ? (
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {tabs}
          {underline}
        </ScrollView>
      ) : (
        <View style={styles.row}>
          {tabs}
          {underline}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderBottomColor: ground.line, backgroundColor: ground.card },
  row: { flexDirection: 'row', paddingHorizontal: SCREEN_MARGIN },
  tab: { minHeight: HIT_AREA, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  equalTab: { flex: 1, paddingHorizontal: 0 },
  title: { color: ink.quiet, textAlign: 'center' },
  shownTitle: { color: ink.strong },
  underline: {
    position: 'absolute',
    bottom: 0,
    height: 1.5,
    backgroundColor: Colors.PRIMARY,
  },
})
