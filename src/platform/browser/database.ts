import { inTime } from '../inTime'

/** Some browsers never answer after their own start. */
const LONGEST_WAIT = 5000

/** Set while a request waits longer than that: the next ones would wait in vain too, so they fail at once. */
let isSilent = false

/** One table of the browser's object database: it can hold keys that no script can read. */
function open(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('app-vault', 1)
    request.onupgradeneeded = () => request.result.createObjectStore('items')
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

/** Runs one request in a transaction of its own and ends once the result lies on the disk. */
async function transact<T>(
  mode: IDBTransactionMode,
  work: (items: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const database = await open()
  try {
    return await new Promise<T>((resolve, reject) => {
      const transaction = database.transaction('items', mode)
      const request = work(transaction.objectStore('items'))
      transaction.oncomplete = () => resolve(request.result)
      transaction.onabort = () => reject(transaction.error ?? request.error)
    })
  } finally {
    database.close()
  }
}

async function run<T>(mode: IDBTransactionMode, work: (items: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  if (isSilent) throw new Error('The database does not answer.')
  const timer = setTimeout(() => {
    isSilent = true
  }, LONGEST_WAIT)
  const result = transact(mode, work).finally(() => {
    clearTimeout(timer)
    isSilent = false
  })
  return inTime(result, LONGEST_WAIT)
}

type VaultDatabase = {
  keys(): Promise<string[]>
  get(key: string): Promise<unknown>
  put(key: string, value: unknown): Promise<void>
  delete(key: string): Promise<void>
  /** Keeps an item that is there, so that two pages which start together share one. Tells whether it stored this one. */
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
