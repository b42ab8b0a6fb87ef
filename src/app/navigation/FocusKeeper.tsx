import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { followFocus, type ScreenNavigation } from '@/components/containers/navigation'
import { focus } from '@/platform/focus'

type Props = { navigation: ScreenNavigation; children: ReactNode }

/**
 * Stands around each screen, for customers who use a keyboard or a screen reader: the focus begins at the title, and is
 * where it was when they come back.
 */
function FocusKeeper({ navigation, children }: Props) {
  const view = useRef<View>(null)
  useEffect(() => {
    let giveBack = () => {}
    return followFocus(navigation, {
      onBlur: () => {
        giveBack = focus.leave(view.current)
      },
      onFocus: () => giveBack(),
    })
  }, [navigation])
  useEffect(() => focus.arrive(view.current), [])
  return (
    <View ref={view} style={styles.screen}>
      {children}
    </View>
  )
}

/** The `screenLayout` of a navigator. */
export const keepingFocus = (props: Props) => <FocusKeeper {...props} />

const styles = StyleSheet.create({ screen: { flex: 1 } })
