/**
 * The records of the chat and of calls. They are few enough to be searched in memory; the disk only keeps them. A
 * changed record is a new object and all others stay the same, so that a list draws only the rows that have changed.
 *
 * They belong to the customer who is signed in. Whoever signs in next finds none of them, also when a sign-out could
 * not delete them.
 */
import { getAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { openTables } from '@/platform/database'
import type { Row } from '@/platform/database/types'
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
  /**
   * `plan` runs alone, after all earlier writes, and gives records to store. Ends with their number: 0 when the customer
   * has signed out meanwhile.
   */
  write<Name extends TableName>(table: Name, plan: (tables: Tables) => Records[Name][]): Promise<number>
  reset(): Promise<void>
}

const TABLES = Object.keys(schema.tables) as TableName[]

/** Names the customer whose records lie on the disk. A sign-out deletes it like all other items. */
const OWNER = 'CHAT_DATABASE_OWNER'

function signedIn(): string | undefined {
  const { key, access_token } = getAccessApp()
  return access_token ? key : undefined
}

/** Runs one thing after the other, also after one that has failed. */
function createQueue() {
  let last: Promise<unknown> = Promise.resolve()
  return <Result>(work: () => Promise<Result>): Promise<Result> => {
    const result = last.then(work)
    last = result.catch(() => {})
    return result
  }
}

export function getDatabase(): Database {
  const tables = Object.fromEntries(TABLES.map((name) => [name, new Map<string, Row>()]))
  const typed = tables as unknown as Tables
  const observers = new Set<() => void>()
  /**
   * Ids of records that a full phone has not stored. They are stored with the next write, or lost when the app ends.
   */
  const unsaved = Object.fromEntries(TABLES.map((name) => [name, new Set<string>()]))
  /** Whose records are in memory. */
  let customer: string | undefined
  let loading: Promise<void> | undefined
  const inTurn = createQueue()
  const onDisk = createQueue()

  const tell = () => {
    for (const look of observers) look()
  }
  const put = (table: string, rows: readonly Row[]) => {
    for (const row of rows) tables[table].set(row.id, row)
  }
  const empty = () => {
    for (const name of TABLES) {
      tables[name].clear()
      unsaved[name].clear()
    }
  }

  const stored = openTables(schema, (write) => {
    // Before the first load there is nothing to do: the load will read this too.
    void loading?.then(() => {
      if (signedIn() !== customer) return
      if (write === 'cleared') empty()
      else put(write.table, write.rows)
      tell()
    })
  })

  /** Takes the disk for this customer: what lies there of anybody else is deleted first. */
  async function claim(owner: string): Promise<void> {
    if (storage.getItem(OWNER) === owner) return
    await stored.clear()
    storage.setItem(OWNER, owner)
  }

  async function load(owner: string): Promise<void> {
    await claim(owner)
    const found = new Map<TableName, Row[]>()
    for (const name of TABLES) found.set(name, await stored.read(name))
    if (owner !== customer) return
    for (const [name, rows] of found) put(name, rows)
    tell()
  }

  /** Ends when the memory holds what the disk has of the customer who is signed in now. */
  function ready(): Promise<void> {
    const now = signedIn()
    if (loading && now === customer) return loading
    customer = now
    empty()
    tell()
    // Without a disk that answers, the chat begins with what the server has.
    loading = now ? onDisk(() => load(now)).catch(() => {}) : Promise.resolve()
    return loading
  }

  async function store(owner: string, table: string, rows: readonly Row[]): Promise<void> {
    const missed = [...unsaved[table]].flatMap((id) => tables[table].get(id) ?? [])
    const all = new Map([...missed, ...rows].map((row) => [row.id, row]))
    try {
      await onDisk(async () => {
        await claim(owner)
        await stored.write(table, [...all.values()])
      })
      unsaved[table].clear()
    } catch {
      for (const id of all.keys()) unsaved[table].add(id)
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
    write: (table, plan) => {
      const author = signedIn()
      return inTurn(async () => {
        await ready()
        if (author !== customer) return 0
        const rows = plan(typed)
        // The server often sends again what is known already.
        const changed = rows.filter(
          (row) => JSON.stringify(row) !== JSON.stringify(tables[table].get(row.id)),
        )
        if (changed.length === 0) return rows.length
        if (author) await store(author, table, changed)
        if (author !== customer) return 0
        put(table, changed)
        tell()
        return rows.length
      })
    },
    reset: () =>
      inTurn(async () => {
        await ready()
        storage.deleteKeys([OWNER])
        empty()
        tell()
        await onDisk(stored.clear)
      }),
  }
}

let own: Database | undefined

export const database = {
  /** A feature module may bring its own. */
  share: undefined as Database | undefined,
  get active(): Database {
    own ??= getDatabase()
    return this.share ?? own
  },
  /**
   * Reads the disk ahead of the first question. There is one database, however often this is called: who watches it goes
   * on hearing of every change.
   */
  setActiveDB(): void {
    own ??= getDatabase()
    void own.fetch(() => {})
  },
}
