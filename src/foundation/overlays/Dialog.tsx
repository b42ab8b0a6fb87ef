import { type ReactNode, useEffect, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { focus } from '@/platform/focus'
import { useCover } from './layers'

type DialogProps = {
  /** False while the dialog fades out: the screen below has the focus again by then. */
  isOpen?: boolean
  /** What a screen reader calls it. */
  label?: string
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** What stands over the screen until the customer has dealt with it. Keys and screen readers reach nothing below it. */
export function Dialog({ isOpen = true, label, style, children }: DialogProps) {
  const view = useRef<View>(null)
  const below = useCover(isOpen)
  useEffect(() => (isOpen ? focus.enter(view.current) : undefined), [isOpen])
  return (
    <View
      ref={view}
      role="dialog"
      aria-modal={isOpen}
      aria-label={label}
      accessibilityViewIsModal={isOpen}
      tabIndex={-1}
      {...below}
      style={[styles.dialog, style]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ dialog: { outlineStyle: 'solid', outlineWidth: 0 } })
