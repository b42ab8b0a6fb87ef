import { runInObjectDatabase } from './objectDatabase'

/** One table of the browser's object database: it can hold keys that no script can read. */
const VAULT = { name: 'app-vault', version: 1, tables: { items: undefined } }

const run = <T>(mode: IDBTransactionMode, work: (items: IDBObjectStore) => IDBRequest<T>): Promise<T> =>
  runInObjectDatabase(VAULT, mode, (transaction) => work(transaction.objectStore('items')))

type VaultDatabase = {
  keys(): Promise<string[]>
  get(key: string): Promise<unknown>
  put(key: string, value: unknown): Promise<void>
  delete(key: string): Promise<void>
  /**
   * Leaves an existing item as it is, so that two pages which start together share one. Tells whether it stored this
   * one.
   */
  putIfAbsent(key: string, value: unknown): Promise<boolean>
}

const onDisk: VaultDatabase = {
  keys: async () => (await run('readonly', (items) => items.getAllKeys())).map(String),
  get: (key) => run('readonly', (items) => items.get(key)),
  put: async (key, value) => {
    await run('readwrite', (items) => items.put(value, key))
  },
  delete: (key) => run('readwrite', (items) => items.delete(key)),
  putIfAbsent: async (key, value) => {
    try {
      await run('readwrite', (items) => items.add(value, key))
      return true
    } catch (error) {
      if (error instanceof DOMException && error.name === 'ConstraintError') return false
      throw error
    }
  },
}

const items = new Map<string, unknown>()
const inMemory: VaultDatabase = {
  keys: async () => [...items.keys()],
  get: async (key) => items.get(key),
  put: async (key, value) => void items.set(key, value),
  delete: async (key) => void items.delete(key),
  putIfAbsent: async (key, value) => {
    if (items.has(key)) return false
    items.set(key, value)
    return true
  },
}

/** Where there is no such database, items live as long as the page. */
export const vaultDatabase = typeof indexedDB === 'undefined' ? inMemory : onDisk
