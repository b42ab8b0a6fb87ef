export type SecureOptions = {
  /** Name of the group of items, so that two features may use the same key. */
  service?: string
  /** Reading shows the phone's biometric prompt with this text and rejects when it is cancelled. */
  prompt?: string
}

/** The phone's secure storage. A browser has none: there, items are encrypted with a key that can't be exported. */
export type SecureStore = {
  get(key: string, options?: SecureOptions): Promise<string | null>
  set(key: string, value: string, options?: SecureOptions): Promise<void>
  delete(key: string, options?: SecureOptions): Promise<void>
  /** Whether items behind a biometric prompt can be kept here. */
  canProtect(): Promise<boolean>
}
