/** The older asynchronous store, kept for records of earlier app versions and for feature modules. */
export type AsyncStore = {
  getAllKeys(): Promise<readonly string[]>
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}
