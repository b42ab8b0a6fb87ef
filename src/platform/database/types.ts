/** What a column holds. "json" is for lists and records. */
export type ColumnType = 'text' | 'number' | 'boolean' | 'json'

export type Schema = {
  name: string
  /** What another version has stored is given up. */
  version: number
  /** The columns of each table. Besides them every row has an `id`, and there is one row for each. */
  tables: Record<string, Record<string, ColumnType>>
}

export type Row = { readonly id: string }

/**
 * Tables on the disk, encrypted with the key of the app's other stores; without that key every call fails. They are read
 * whole, since the app searches them in memory. One call has to end before the next one begins: the phone's database
 * breaks down when two run at once.
 */
export type StoredTables = {
  read(table: string): Promise<Row[]>
  /** Stores all rows or none, and ends once they lie on the disk. */
  write(table: string, rows: readonly Row[]): Promise<void>
  clear(): Promise<void>
}

/** What another page of this browser has stored, or that it has emptied all tables. Phones have one page only. */
export type OutsideWrite = { table: string; rows: readonly Row[] } | 'cleared'

export type OpenTables = (schema: Schema, onOutsideWrite: (write: OutsideWrite) => void) => StoredTables
