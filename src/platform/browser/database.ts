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
async function run<T>(mode: IDBTransactionMode, work: (items: IDBObjectStore) => IDBRequest<T>): Promise<T> {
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

export const vaultDatabase = {
  get: (key: string): Promise<unknown> => run('readonly', (items) => items.get(key)),
  put: (key: string, value: unknown) => run('readwrite', (items) => items.put(value, key)),
  delete: (key: string) => run('readwrite', (items) => items.delete(key)),
  /** Keeps what is there, so that two pages which start together end up with the same item. */
  putIfAbsent: async (key: string, value: unknown): Promise<void> => {
    try {
      await run('readwrite', (items) => items.add(value, key))
    } catch (error) {
      if (!(error instanceof DOMException && error.name === 'ConstraintError')) throw error
    }
  },
}
