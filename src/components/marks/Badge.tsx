import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'

type BadgeProps = {
  count: number
  /** For its position on the icon that it belongs to. */
  style?: StyleProp<ViewStyle>
}

/** How many things wait. Nothing at 0. */
export const Badge = ({ count, style }: BadgeProps) =>
  count > 0 ? (
    <View style={[styles.badge, style]}>
      <MyText text={count > 99 ? '99+' : count} category="overline" style={styles.count} />
    </View>
  ) : null

const styles = StyleSheet.create({
  // The white ring separates the badge from the icon under it.
  badge: {
    minWidth: 28,
    height: 28,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 14,
    borderColor: Colors.WHITE,
    backgroundColor: Colors.SEMANTIC_RED,
  },
  count: { color: Colors.WHITE, fontWeight: '600' },
})
