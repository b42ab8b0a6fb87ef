import { type ReactNode, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { BottomBar } from '@/components/buttons/BottomBar'
import { type BaseViewWithLoadingProps, bodyStateOf } from '@/components/states/BaseViewWithLoading'
import { useInsets } from '@/foundation/theme/useInsets'

export type BottomPlaceProps = {
  /**
   * A `BottomActionButton`, or two buttons in a `ButtonRow`. They stay at the bottom of the screen, and what scrolls
   * ends above them. A failure, or an empty page with a button of its own, shows without them.
   */
  bottom?: ReactNode
}

type Props = { state: BottomPlaceProps & BaseViewWithLoadingProps; children: ReactNode }

/** The body of a container, and the buttons below it. */
export function BottomPlace({ state: { bottom, ...state }, children }: Props) {
  const insets = useInsets()
  const body = bodyStateOf(state)
  const isShown = !!bottom && (body === 'content' || (body === 'empty' && state.hideButtonRetry === true))
  // The bar keeps clear of the home indicator already.
  const inBody = useMemo(() => (isShown ? { ...insets, bottom: 0 } : insets), [isShown, insets])
  return (
    <>
      <SafeAreaInsetsContext.Provider value={inBody}>{children}</SafeAreaInsetsContext.Provider>
      {isShown ? <BottomBar style={styles.bar}>{bottom}</BottomBar> : null}
    </>
  )
}

const styles = StyleSheet.create({ bar: { paddingTop: 12 } })
