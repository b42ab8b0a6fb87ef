import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite'
import { storageKey } from '../kvStore/storageKey'
import type { ColumnType, OpenTables, Row, Schema } from './types'

const SQL_TYPES: Record<ColumnType, string> = {
  text: 'TEXT',
  number: 'REAL',
  boolean: 'INTEGER',
  json: 'TEXT',
}

/** A column as part of a JSON text. SQLite itself knows neither booleans nor lists. */
const asJson = (name: string, type: ColumnType) =>
  ({
    text: `"${name}"`,
    number: `"${name}"`,
    boolean: `json(iif("${name}", 'true', 'false'))`,
    json: `json("${name}")`,
  })[type]

/** Whole tables go to and fro as one JSON text: a call for each row would take a phone many times as long. */
function statementsOf(table: string, columns: Record<string, ColumnType>) {
  const all = Object.entries({ id: 'text' as const, ...columns })
  const names = all.map(([name]) => `"${name}"`).join()
  const definitions = all.map(([name, type]) => `"${name}" ${SQL_TYPES[type]}`).join()
  const fields = all.map(([name, type]) => `'${name}', ${asJson(name, type)}`).join()
  const values = all.map(([name]) => `json_extract(value, '$.${name}')`).join()
  return {
    create: `DROP TABLE IF EXISTS "${table}"; CREATE TABLE "${table}" (${definitions}, PRIMARY KEY ("id"));`,
    read: `SELECT json_group_array(json_object(${fields})) AS rows FROM "${table}"`,
    write: `INSERT OR REPLACE INTO "${table}" (${names}) SELECT ${values} FROM json_each(?)`,
    clear: `DELETE FROM "${table}";`,
  }
}

const hexOf = (text: string) =>
  Array.from(text, (letter) => letter.charCodeAt(0).toString(16).padStart(2, '0')).join('')

/**
 * Hands over the key as it is. From a password the phone would have to compute a key at each start, which takes up to a
 * second.
 */
async function unlock(database: SQLiteDatabase, key: string): Promise<number | undefined> {
  await database.execAsync(`PRAGMA key = "x'${hexOf(key)}'"`)
  // A build without encryption accepts the key all the same. "expo-sqlite" in app.json turns encryption on.
  if (!(await database.getFirstAsync('PRAGMA cipher_version'))) throw new Error('No cipher in this build.')
  return (await database.getFirstAsync<{ user_version: number }>('PRAGMA user_version'))?.user_version
}

async function open({ name, version }: Schema, create: string): Promise<SQLiteDatabase> {
  const key = storageKey.value
  if (!key) throw new Error('The phone gives no key.')
  let database = await openDatabaseAsync(name)
  let stored: number | undefined
  try {
    stored = await unlock(database, key)
  } catch (error) {
    await database.closeAsync()
    // A backup brings the file to a new phone, but not its key.
    if (!String(error).includes('not a database')) throw error
    await deleteDatabaseAsync(name)
    database = await openDatabaseAsync(name)
    stored = await unlock(database, key)
  }
  if (stored !== version)
    await database.execAsync(`BEGIN; ${create} PRAGMA user_version = ${version}; COMMIT;`)
  return database
}

export const openTables: OpenTables = (schema) => {
  const statements = new Map(
    Object.entries(schema.tables).map(([table, columns]) => [table, statementsOf(table, columns)]),
  )
  const all = (kind: 'create' | 'clear') => [...statements.values()].map((each) => each[kind]).join(' ')
  let database: SQLiteDatabase | undefined
  const opened = async () => (database ??= await open(schema, all('create')))

  return {
    read: async (table) => {
      const found = await (await opened()).getFirstAsync<{ rows: string }>(statements.get(table)?.read ?? '')
      return JSON.parse(found?.rows ?? '[]') as Row[]
    },
    write: async (table, rows) => {
      await (await opened()).runAsync(statements.get(table)?.write ?? '', JSON.stringify(rows))
    },
    clear: async () => (await opened()).execAsync(`BEGIN; ${all('clear')} COMMIT;`),
  }
}
