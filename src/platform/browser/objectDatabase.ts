import { inTime } from '../inTime'

/** In ms. Some browsers that were just started never answer. */
const LONGEST_WAIT = 5000

/** Set while a request waits longer than that: the next ones would wait in vain too, so they fail at once. */
let isSilent = false

type Design = {
  name: string
  version: number
  /** Tables by name. A new version begins with empty tables: those of the version before are deleted. */
  tables: Record<string, IDBObjectStoreParameters | undefined>
}

function open({ name, version, tables }: Design): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(name, version)
    request.onupgradeneeded = () => {
      for (const old of request.result.objectStoreNames) request.result.deleteObjectStore(old)
      for (const [table, options] of Object.entries(tables)) request.result.createObjectStore(table, options)
    }
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

/**
 * Opens the database each time: some browsers close it while the page is out of sight, and tell nobody. `work` gives the
 * request whose result is wanted.
 */
async function transact<T>(
  design: Design,
  mode: IDBTransactionMode,
  work: (transaction: IDBTransaction) => IDBRequest<T>,
): Promise<T> {
  const database = await open(design)
  try {
    return await new Promise<T>((resolve, reject) => {
      const transaction = database.transaction(Object.keys(design.tables), mode)
      const request = work(transaction)
      transaction.oncomplete = () => resolve(request.result)
      transaction.onabort = () => reject(transaction.error ?? request.error)
    })
  } finally {
    database.close()
  }
}

/** Runs requests of the browser's object database in one transaction, and ends once the result lies on the disk. */
export async function runInObjectDatabase<T>(...args: Parameters<typeof transact<T>>): Promise<T> {
  if (isSilent) throw new Error('The database does not answer.')
  const timer = setTimeout(() => {
    isSilent = true
  }, LONGEST_WAIT)
  const result = transact(...args).finally(() => {
    clearTimeout(timer)
    isSilent = false
  })
  return inTime(result, LONGEST_WAIT)
}
