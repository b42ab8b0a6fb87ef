import { Children, type ReactNode, useEffect, useRef } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native'
import { constants } from '@/foundation/constants/app'
import { hiddenIf } from '@/foundation/overlays/layers'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { focus } from '@/platform/focus'

type PagesProps = {
  /** The shown page's position. */
  index: number
  /** The customer has swiped to another page. */
  onChange: (index: number) => void
  /** The customer can't swipe. Pages turn by `index` alone. */
  isLocked?: boolean
  /** Width of a page; that of the screen when absent. */
  width?: number
  /** One child for each page; all are mounted at once. */
  children: ReactNode
}

/** Keeps the focus out of pages that aren't shown: the tabulator key would scroll to their fields and buttons. */
function Page({ isShown, width, children }: { isShown: boolean; width: number; children: ReactNode }) {
  const view = useRef<View>(null)
  useEffect(() => focus.bar(view.current, !isShown), [isShown])
  return (
    <View ref={view} {...hiddenIf(!isShown)} style={[styles.page, { width }]}>
      {children}
    </View>
  )
}

/** The pages under a tab strip, side by side. */
export function Pages({ index, onChange, isLocked, width = constants.width, children }: PagesProps) {
  const scroller = useRef<ScrollView>(null)
  const shown = useRef(index)
  /** True on the way to a page that a tab has asked for: the pages between don't count as shown. */
  const isTurning = useRef(false)

  useEffect(() => {
    if (shown.current === index) return
    shown.current = index
    isTurning.current = true
    scroller.current?.scrollTo({ x: index * width, animated: !isMotionReduced() })
  }, [index, width])

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Browsers scroll a hidden view back to its start, as when another screen covers this one.
    if (nativeEvent.layoutMeasurement.width === 0) return
    const position = nativeEvent.contentOffset.x / width
    const page = Math.round(position)
    if (Math.abs(position - page) > 0.01) return
    if (page === shown.current) isTurning.current = false
    if (isTurning.current || page === shown.current) return
    shown.current = page
    onChange(page)
  }

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      scrollEnabled={!isLocked}
      showsHorizontalScrollIndicator={false}
      // The height of the parent, so that each list scrolls inside its page.
      contentContainerStyle={styles.pages}
      scrollEventThrottle={16}
      onLayout={() => scroller.current?.scrollTo({ x: shown.current * width, animated: false })}
      onScrollBeginDrag={() => {
        isTurning.current = false
      }}
      onScroll={follow}
    >
      {Children.map(children, (page, position) => (
        <Page isShown={position === index} width={width}>
          {page}
        </Page>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  pages: { height: '100%' },
  page: { height: '100%' },
})
