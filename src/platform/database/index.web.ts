import { openRecord, sealRecord } from '../browser/encryptedStorage'
import { runInObjectDatabase } from '../browser/objectDatabase'
import { openLine } from '../browser/otherPages'
import type { OpenTables, OutsideWrite, Row } from './types'

type SealedRow = { id: string; sealed: Uint8Array }

const onDisk: OpenTables = ({ name, version, tables }, onOutsideWrite) => {
  const names = Object.keys(tables)
  const design = {
    name,
    version,
    tables: Object.fromEntries(names.map((table) => [table, { keyPath: 'id' }])),
  }
  const otherPages = openLine(name)
  if (otherPages) otherPages.onmessage = ({ data }: MessageEvent<OutsideWrite>) => onOutsideWrite(data)
  const tell = (write: OutsideWrite) => otherPages?.postMessage(write)

  return {
    read: async (table) => {
      const rows = await runInObjectDatabase<SealedRow[]>(design, 'readonly', (transaction) =>
        transaction.objectStore(table).getAll(),
      )
      return rows.flatMap(({ sealed }) => (openRecord(sealed) as Row | undefined) ?? [])
    },
    write: async (table, rows) => {
      const sealed = rows.map((row): SealedRow => ({ id: row.id, sealed: sealRecord(row) }))
      await runInObjectDatabase(design, 'readwrite', (transaction) => {
        const requests = sealed.map((row) => transaction.objectStore(table).put(row))
        return requests[0]
      })
      tell({ table, rows })
    },
    clear: async () => {
      await runInObjectDatabase(design, 'readwrite', (transaction) => {
        const requests = names.map((table) => transaction.objectStore(table).clear())
        return requests[0]
      })
      tell('cleared')
    },
  }
}

/** For browsers without an object database: nothing outlives the page. */
const nowhere: OpenTables = () => ({ read: async () => [], write: async () => {}, clear: async () => {} })

export const openTables = typeof indexedDB === 'undefined' ? nowhere : onDisk
