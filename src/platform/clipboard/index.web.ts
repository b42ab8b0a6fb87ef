import type { Clipboard } from './types'

export const clipboard: Clipboard = {
  // Pages without https have no clipboard.
  setText: async (text) => navigator.clipboard.writeText(text),
  getText: async () => navigator.clipboard.readText(),
}
