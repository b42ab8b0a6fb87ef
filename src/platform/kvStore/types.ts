/** The fast store: synchronous, written when the call returns, encrypted. */
export type KeyValueStore = {
  getString(key: string): string | undefined
  getBoolean(key: string): boolean | undefined
  set(key: string, value: string | boolean): void
  delete(key: string): void
  getAllKeys(): string[]
}

/** Must have ended before anything reads the store: the entry file waits for it. */
export type OpenKeyValueStore = () => Promise<void>

/** Tells when another page of the same browser has written to the store; phones have no such pages. */
export type OnOutsideWrite = (listener: () => void) => () => void
