import { StyleSheet, View } from 'react-native'
import { ground } from '@/foundation/theme/roles'
import { CARD_WIDTH } from './pieces'

const HOLE = 20
const DOT = 6
const DOTS = Math.floor((CARD_WIDTH - 2 * HOLE) / 15)

/** Where a ticket can be torn: a row of holes in the colour of the page. */
export const DecorLine = () => (
  <View style={styles.line}>
    <View style={[styles.hole, { left: -HOLE / 2 }]} />
    {Array.from({ length: DOTS }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all dots are the same
      <View key={place} style={styles.dot} />
    ))}
    <View style={[styles.hole, { right: -HOLE / 2 }]} />
  </View>
)

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: HOLE,
    paddingHorizontal: HOLE,
    overflow: 'hidden',
  },
  hole: {
    position: 'absolute',
    width: HOLE,
    height: HOLE,
    borderRadius: HOLE / 2,
    backgroundColor: ground.page,
  },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: ground.page },
})
