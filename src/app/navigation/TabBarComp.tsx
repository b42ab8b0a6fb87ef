import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { BOTTOM_TABBAR, ENUM_TAB_EARNPOINT } from '@/foundation/constants/enum'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { readable } from '@/foundation/theme/roles'
import { pressedOpacity } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { badgeText, getNameIcon, getTitleTabBarWithIndex, getWidthHeightImageTabBarWithIndex } from './tabBar'

const SIDE = 2
const EARN_POINTS_WIDTH = 64

/** How far the earn-points button stands out of the bar. The bar's own view reaches as far, or Android would not feel the touch. */
const LIFT = 12

const AT_REST = constants.ios ? Colors.NEUTRALS_GRAY_7 : Colors.NEUTRALS_GRAY_8

function Badge({ text }: { text: string }) {
  return (
    <View style={[styles.badge, text.length === 1 ? styles.narrowBadge : styles.wideBadge]}>
      <MyText text={text} typeFont="semiBold" style={styles.badgeText} />
    </View>
  )
}

/**
 * Tells screen readers in browsers which tab is open. Phones know it from `selected`, which browsers ignore on buttons.
 */
const CURRENT = { 'aria-current': 'page' }

type ItemProps = { position: number; title: string; isFocused: boolean; badge?: string; hasDot?: boolean }

function Item({ position, title, isFocused, badge, hasDot }: ItemProps) {
  const color = isFocused ? Colors.PRIMARY : AT_REST
  return (
    <>
      <View>
        <Picture
          source={getNameIcon(position, isFocused)}
          color={color}
          style={getWidthHeightImageTabBarWithIndex()}
        />
        {badge ? <Badge text={badge} /> : null}
      </View>
      <MyText
        text={title}
        category="medium"
        numberOfLines={1}
        style={[styles.title, { color: readable(color) }]}
      />
      {hasDot ? <View testID="history-dot" style={styles.dot} /> : null}
    </>
  )
}

function EarnPoints() {
  return (
    <View style={styles.earnPoints}>
      <Picture
        source={getNameIcon(BOTTOM_TABBAR.EARNPOINT, false)}
        style={getWidthHeightImageTabBarWithIndex()}
      />
    </View>
  )
}

export type TabBarProps = BottomTabBarProps & {
  /** Notifications that the customer has not seen yet. */
  totalAllNotify: number
  /** Orders whose points wait for the customer. */
  countOrderUnVerified: number
}

export function TabBarComp({ state, descriptors, navigation, ...counts }: TabBarProps) {
  const { bottom } = useInsets()
  const focused = descriptors[state.routes[state.index].key].options as { tabBarVisible?: boolean }
  if (focused.tabBarVisible === false) return null

  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <View style={styles.ground} />
      {state.routes.map((route, position) => {
        const { options } = descriptors[route.key]
        const title = options.title ?? getTitleTabBarWithIndex(position)
        const isFocused = position === state.index
        const isEarnPoints = position === BOTTOM_TABBAR.EARNPOINT
        const badge = position === BOTTOM_TABBAR.NOTIFICATION ? badgeText(counts.totalAllNotify) : undefined

        const press = () => {
          const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
          if (isFocused || event.defaultPrevented) return
          // From here the customer wants to scan or type the code of a receipt.
          const params = isEarnPoints ? { initTab: ENUM_TAB_EARNPOINT.SCAN_CODE } : undefined
          navigation.navigate(route.name, params)
        }
        return (
          <TouchableOpacity
            key={route.key}
            accessibilityRole="button"
            accessibilityState={{ selected: isFocused }}
            {...(isFocused && CURRENT)}
            aria-label={options.tabBarAccessibilityLabel ?? (badge ? `${title}, ${badge} tin mới` : title)}
            testID={options.tabBarButtonTestID}
            activeOpacity={isEarnPoints ? pressedOpacity.filled : pressedOpacity.plain}
            onPress={press}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
            style={[styles.item, isEarnPoints ? styles.earnPointsItem : styles.plainItem]}
          >
            {isEarnPoints ? (
              <EarnPoints />
            ) : (
              <Item
                position={position}
                title={title}
                isFocused={isFocused}
                badge={badge}
                hasDot={position === BOTTOM_TABBAR.HISTORY && counts.countOrderUnVerified > 0}
              />
            )}
          </TouchableOpacity>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    marginTop: -LIFT,
    paddingHorizontal: SIDE,
    pointerEvents: 'box-none',
  },
  ground: {
    ...StyleSheet.absoluteFill,
    top: LIFT,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 -1px 2px rgba(34, 34, 34, 0.04), 0 -4px 16px rgba(34, 34, 34, 0.06)',
  },
  item: { alignItems: 'center', paddingVertical: 5 },
  plainItem: { flex: 1, marginTop: LIFT, justifyContent: 'center' },
  earnPointsItem: { width: EARN_POINTS_WIDTH, paddingTop: 0, paddingBottom: 5 + LIFT },
  title: {
    alignSelf: 'stretch',
    marginTop: 4,
    // On the smallest phones "Thông báo" would be cut.
    fontSize: constants.width < 360 ? 11 : 12,
    letterSpacing: 0,
    textAlign: 'center',
  },
  earnPoints: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Colors.PRIMARY,
    boxShadow: '0 0 0 4px #FFFFFF, 0 4px 12px 2px rgba(249, 161, 7, 0.4)',
  },
  badge: {
    position: 'absolute',
    top: -2,
    left: 12,
    height: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SEMANTIC_RED,
  },
  narrowBadge: { width: 14, borderRadius: 6 },
  wideBadge: { width: 19, borderRadius: 9 },
  badgeText: { color: Colors.WHITE, fontSize: 8, lineHeight: 12 },
  dot: {
    position: 'absolute',
    top: 2,
    right: 12,
    width: 6,
    height: 6,
    borderRadius: 6,
    backgroundColor: Colors.RED,
  },
})
