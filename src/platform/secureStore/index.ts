import * as Store from 'expo-secure-store'
import type { SecureOptions, SecureStore } from './types'

/** The phone takes letters, digits, ".", "-" and "_" in keys; any other letter is written as its number. */
const safeKey = (key: string) => key.replace(/[^\w.-]/g, (letter) => `_${letter.charCodeAt(0)}_`)

const native = ({ service, prompt }: SecureOptions = {}): Store.SecureStoreOptions => ({
  keychainService: service,
  ...(prompt !== undefined && { requireAuthentication: true, authenticationPrompt: prompt }),
})

export const secureStore: SecureStore = {
  get: (key, options) => Store.getItemAsync(safeKey(key), native(options)),
  set: (key, value, options) => Store.setItemAsync(safeKey(key), value, native(options)),
  delete: (key, options) => Store.deleteItemAsync(safeKey(key), native(options)),
  canProtect: async () => Store.canUseBiometricAuthentication(),
}
