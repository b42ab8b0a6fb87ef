import type { ScreenNavigation } from '@/components/containers/navigation'

/** A navigation handle for tests, whose screen has focus until told otherwise. */
export function fakeNavigation() {
  const listeners = new Set<{ event: string; run: () => void }>()
  let isFocused = true
  const emit = (event: 'focus' | 'blur' | 'beforeRemove') => {
    if (event !== 'beforeRemove') isFocused = event === 'focus'
    for (const listener of [...listeners]) if (listener.event === event) listener.run()
  }
  return {
    goBack: jest.fn(),
    isFocused: () => isFocused,
    addListener: (event, run) => {
      const listener = { event, run }
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    emit,
    listeners,
  } satisfies ScreenNavigation & Record<string, unknown>
}
