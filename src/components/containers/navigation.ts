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

/** Follows a screen's focus. The screen may have had it before this runs, while its code was still loading. */
export function followFocus(navigation: ScreenNavigation, { onFocus, onBlur, onRemove }: FocusListeners) {
  // If the code was loaded before, the first focus is reported twice: by `isFocused` and by the navigator's event.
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
