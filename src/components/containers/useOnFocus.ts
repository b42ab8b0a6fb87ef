import { useEffect, useEffectEvent } from 'react'
import { followFocus, type ScreenNavigation } from './navigation'

/** Runs whenever the customer comes to the screen, and when `subject` changes while they look at it. */
export function useOnFocus(navigation: ScreenNavigation, onFocus: () => void, subject?: unknown): void {
  const look = useEffectEvent(onFocus)
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each subject
  useEffect(() => followFocus(navigation, { onFocus: () => look(), onBlur: () => {} }), [navigation, subject])
}
