import { vaultDatabase } from '../browser/database'
import { type Sealed, seal, unseal } from '../browser/vault'
import type { SecureOptions, SecureStore } from './types'

const place = (key: string, options?: SecureOptions) => `item/${options?.service ?? ''}/${key}`

export const secureStore: SecureStore = {
  get: async (key, options) => {
    // Nothing can have been kept behind a prompt that browsers don't have.
    if (options?.prompt !== undefined) return null
    const sealed = (await vaultDatabase.get(place(key, options))) as Sealed | undefined
    return sealed ? new TextDecoder().decode(await unseal(sealed)) : null
  },
  set: async (key, value, options) => {
    if (options?.prompt !== undefined)
      throw new Error('This device keeps no items behind a biometric prompt.')
    await vaultDatabase.put(place(key, options), await seal(new TextEncoder().encode(value)))
  },
  delete: async (key, options) => {
    await vaultDatabase.delete(place(key, options))
  },
  canProtect: async () => false,
}
