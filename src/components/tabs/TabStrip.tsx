import { ScrollView, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'

type TabStripProps = {
  titles: readonly string[]
  /** The shown tab's position. */
  index: number
  onChange: (index: number) => void
  /** For more tabs than fit: each as wide as its title, and the strip scrolls. */
  isScrolling?: boolean
}

/** The tabs under a header. */
export function TabStrip({ titles, index, onChange, isScrolling }: TabStripProps) {
  const tabs = titles.map((title, position) => {
    const isShown = position === index
    return (
      <TouchableDebounce
        key={title}
        accessibilityRole="tab"
        aria-selected={isShown}
        debounceTime={0}
        onPress={() => onChange(position)}
        style={[styles.tab, !isScrolling && styles.equalTab]}
      >
        <MyText
          text={title}
          category={isShown ? 'bold.sub.headline' : 'regular.sub.headline'}
          numberOfLines={1}
          style={isShown ? styles.shownTitle : styles.title}
        />
        {isShown ? <View style={styles.underline} /> : null}
      </TouchableDebounce>
    )
  })
  return (
    <View role="tablist" style={styles.strip}>
      {isScrolling ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {tabs}
        </ScrollView>
      ) : (
        <View style={styles.row}>{tabs}</View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderBottomColor: ground.line, backgroundColor: ground.card },
  row: { flexDirection: 'row', paddingHorizontal: SCREEN_MARGIN },
  tab: { height: HIT_AREA, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  equalTab: { flex: 1, paddingHorizontal: 4 },
  title: { color: ink.quiet },
  shownTitle: { color: ink.strong },
  underline: {
    position: 'absolute',
    bottom: 0,
    width: '90%',
    height: 1.5,
    backgroundColor: Colors.PRIMARY,
  },
})
