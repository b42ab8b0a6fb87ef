import { sealedTexts } from '../browser/vault'
import type { SecureOptions, SecureStore } from './types'

const place = (key: string, options?: SecureOptions) => `item/${options?.service ?? ''}/${key}`

export const secureStore: SecureStore = {
  get: async (key, options) =>
    // Nothing can have been kept behind a prompt that browsers don't have.
    options?.prompt === undefined ? sealedTexts.get(place(key, options)) : null,
  set: async (key, value, options) => {
    if (options?.prompt !== undefined)
      throw new Error('This device keeps no items behind a biometric prompt.')
    await sealedTexts.set(place(key, options), value)
  },
  delete: (key, options) => sealedTexts.delete(place(key, options)),
  canProtect: async () => false,
}
