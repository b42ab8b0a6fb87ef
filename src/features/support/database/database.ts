/**
 * The chat's records. They are few enough to be searched in memory; the disk only keeps them. A changed record is a new
 * object and all others stay the same, so a list draws no row for nothing.
 */
import { getCustomer } from '@/foundation/storage/records'
import { openTables } from '@/platform/database'
import type { OutsideWrite, Row } from '@/platform/database/types'
import { type Records, schema } from './records'

type TableName = keyof Records
export type Tables = { readonly [Name in TableName]: ReadonlyMap<string, Records[Name]> }

type Field = { [Name in TableName]: keyof Records[Name] }[TableName]

/** Gives the records that are there at once, and again whenever that changes. */
export type Stream<Item> = { subscribe(listener: (items: Item[]) => void): { unsubscribe(): void } }

export type Database = {
  fetch<Result>(query: (tables: Tables) => Result): Promise<Result>
  /** Tells of records that come and go, and of those whose named fields change. */
  observe<Item extends Row>(query: (tables: Tables) => Item[], fields?: readonly Field[]): Stream<Item>
  /** `plan` runs alone, after all earlier writes, and gives records to store. Ends with their number. */
  write<Name extends TableName>(table: Name, plan: (tables: Tables) => Records[Name][]): Promise<number>
  reset(): Promise<void>
}

const TABLES = Object.keys(schema.tables) as TableName[]

export function getDatabase(): Database {
  const tables = Object.fromEntries(TABLES.map((name) => [name, new Map<string, Row>()]))
  const typed = tables as unknown as Tables
  const observers = new Set<() => void>()
  /** What a full phone did not take lasts until the app ends, and goes along with the next write. */
  const unsaved = new Map<string, readonly Row[]>()

  const tell = () => {
    for (const look of observers) look()
  }
  const put = (table: string, rows: readonly Row[]) => {
    for (const row of rows) tables[table].set(row.id, row)
  }
  const empty = () => {
    for (const name of TABLES) tables[name].clear()
    unsaved.clear()
  }
  const stored = openTables(schema, (write: OutsideWrite) => {
    if (write === 'cleared') empty()
    else put(write.table, write.rows)
    tell()
  })

  async function load(): Promise<void> {
    for (const name of TABLES) put(name, await stored.read(name))
    const { phoneNumber } = getCustomer()
    // A sign-out goes on when the disk refuses to forget.
    const isForeign = [...typed.users.values()].some(({ username }) => username !== phoneNumber)
    if (!isForeign) return
    empty()
    await stored.clear()
  }
  let loading: Promise<void> | undefined
  /** Without a disk that answers, the chat begins with what the server has. */
  const ready = () => (loading ??= load().catch(() => {}))

  let last: Promise<unknown> = Promise.resolve()
  function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = last.then(ready).then(work)
    last = result.catch(() => {})
    return result
  }

  async function store(table: string, rows: readonly Row[]): Promise<void> {
    const all = [...(unsaved.get(table) ?? []), ...rows]
    try {
      await stored.write(table, all)
      unsaved.delete(table)
    } catch {
      unsaved.set(table, all)
    }
  }

  return {
    fetch: async (query) => {
      await ready()
      return query(typed)
    },
    observe: (query, fields = []) => ({
      subscribe: (listener) => {
        const isSame = (one: Partial<Record<Field, unknown>>, other?: typeof one) =>
          one === other || ['id' as const, ...fields].every((field) => one[field] === other?.[field])
        let shown: ReturnType<typeof query> | undefined
        const look = () => {
          const found = query(typed)
          if (shown?.length === found.length && found.every((item, at) => isSame(item, shown?.[at]))) return
          shown = found
          listener(found)
        }
        let isWanted = true
        void ready().then(() => {
          if (!isWanted) return
          observers.add(look)
          look()
        })
        return {
          unsubscribe: () => {
            isWanted = false
            observers.delete(look)
          },
        }
      },
    }),
    write: (table, plan) =>
      inTurn(async () => {
        const rows = plan(typed)
        // The server often tells what is known.
        const changed = rows.filter(
          (row) => JSON.stringify(row) !== JSON.stringify(tables[table].get(row.id)),
        )
        if (changed.length > 0) {
          await store(table, changed)
          put(table, changed)
          tell()
        }
        return rows.length
      }),
    reset: () =>
      inTurn(async () => {
        empty()
        tell()
        await stored.clear()
      }),
  }
}

let own: Database | undefined

export const database = {
  /** A feature module may bring its own. */
  share: undefined as Database | undefined,
  /** Reads the disk when it is first asked for something. */
  get active(): Database {
    own ??= getDatabase()
    return this.share ?? own
  },
}
