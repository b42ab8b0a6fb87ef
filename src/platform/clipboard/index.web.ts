import type { Clipboard } from './types'

export const clipboard: Clipboard = {
  // `async`, because pages without https have no clipboard: the error becomes a rejection.
  setText: async (text) => navigator.clipboard.writeText(text),
  getText: async () => navigator.clipboard.readText(),
}
