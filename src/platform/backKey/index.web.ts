import type { BackKey } from './types'

const handlers: { run: () => boolean }[] = []

/** Modals hear the key at the document when it is let go, and stop it there; what arrives here is nobody's yet. */
function press(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return
  // A handler may remove itself or others while it runs.
  for (const handler of [...handlers].reverse()) {
    if (handlers.includes(handler) && handler.run()) return
  }
}

export const backKey: BackKey = {
  subscribe: (run) => {
    if (handlers.length === 0) window.addEventListener('keyup', press)
    const handler = { run }
    handlers.push(handler)
    return () => {
      const at = handlers.indexOf(handler)
      if (at >= 0) handlers.splice(at, 1)
      if (handlers.length === 0) window.removeEventListener('keyup', press)
    }
  },
}
