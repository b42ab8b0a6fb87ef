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
  // Where the code was there before, the navigator announces the focus that the screen has found by itself.
  let isFocused = false
  function focus(): void {
    if (isFocused) return
    isFocused = true
    onFocus()
  }
  function blur(): void {
    isFocused = false
    onBlur()
  }
  const ends = [navigation.addListener('focus', focus), navigation.addListener('blur', blur)]
  if (onRemove) ends.push(navigation.addListener('beforeRemove', onRemove))
  if (navigation.isFocused?.()) focus()
  return () => {
    for (const end of ends) end()
  }
}
