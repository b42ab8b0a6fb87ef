import { Component, type ReactNode, useEffect, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { parseUrlParamsString } from '@/foundation/utils/url'
import { links } from '@/platform/links'
import { groups } from './groups'

function Tab({ name, isOpen, onPress }: { name: string; isOpen: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="tab"
      aria-selected={isOpen}
      onPress={onPress}
      style={({ pressed }) => [styles.tab, isOpen && styles.openTab, pressed && styles.pressed]}
    >
      <MyText text={name} typeFont="medium" style={isOpen ? styles.openName : styles.name} />
    </Pressable>
  )
}

/** Keeps a broken example from taking down the whole page. */
class Fence extends Component<{ children: ReactNode }, { error?: Error }> {
  override state: { error?: Error } = {}
  static getDerivedStateFromError = (error: Error) => ({ error })
  override render() {
    const { error } = this.state
    return error ? <MyText text={String(error)} style={styles.error} testID="broken" /> : this.props.children
  }
}

function Case({ name, isWide, children }: { name: string; isWide?: boolean; children: ReactNode }) {
  return (
    <View style={styles.case} testID={name}>
      <MyText text={name} category="caption" style={styles.caption} />
      <View style={isWide ? undefined : styles.inset}>
        <Fence>{children}</Fence>
      </View>
    </View>
  )
}

/** The components of the app side by side, by group. Only development builds have this page. */
export function GalleryScreen() {
  const { top, bottom } = useInsets()
  const [open, setOpen] = useState(groups[0])
  // "/gallery?group=buttons" opens that group.
  useEffect(() => {
    void links.getInitialUrl().then((link) => {
      const asked = groups.find(({ name }) => name === parseUrlParamsString(link)?.group)
      if (asked) setOpen(asked)
    })
  }, [])
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View role="tablist" style={styles.tabs}>
        {groups.map((group) => (
          <Tab key={group.name} name={group.name} isOpen={group === open} onPress={() => setOpen(group)} />
        ))}
      </View>
      <ScrollView
        key={open?.name}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom + 2 * SCREEN_MARGIN }}
      >
        {open?.examples.map(({ name, Example, isWide }) => (
          <Case key={name} name={name} isWide={isWide}>
            <Example />
          </Case>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.NEUTRALS_GRAY_3 },
  tabs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: SCREEN_MARGIN,
    paddingVertical: 12,
  },
  tab: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: radius.round,
    backgroundColor: Colors.WHITE,
  },
  openTab: { backgroundColor: Colors.NEUTRALS_100 },
  pressed: { opacity: 0.6 },
  name: { color: Colors.NEUTRALS_200 },
  openName: { color: Colors.WHITE },
  case: { paddingTop: 16 },
  caption: { marginHorizontal: SCREEN_MARGIN, marginBottom: 8, color: Colors.NEUTRALS_500 },
  error: { color: Colors.SEMANTIC_RED },
  inset: { paddingHorizontal: SCREEN_MARGIN },
})
