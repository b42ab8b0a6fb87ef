/** What the containers and headers use of the navigation handle that every screen receives. */
export type ScreenNavigation = {
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void
  goBack(): void
  isFocused?(): boolean
}

type FocusListeners = {
  onFocus(): void
  onBlur(): void
  /** The screen is about to be closed. */
  onRemove?(): void
}

/** Follows a screen's focus. A screen may have it already: its code is loaded when it is first opened. */
export function followFocus(navigation: ScreenNavigation, { onFocus, onBlur, onRemove }: FocusListeners) {
  const ends = [navigation.addListener('focus', onFocus), navigation.addListener('blur', onBlur)]
  if (onRemove) ends.push(navigation.addListener('beforeRemove', onRemove))
  if (navigation.isFocused?.()) onFocus()
  return () => {
    for (const end of ends) end()
  }
}
