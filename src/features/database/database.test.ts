import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import type { OpenTables, Row } from '@/platform/database/types'
import { openTestApp } from '@/testing/testApp'
import { type Database, getDatabase, database as holder } from './database'
import type { Message, Room } from './records'

/** A disk that outlives the app. */
const mockDisk = { rows: {} as Record<string, Map<string, Row>>, isFull: false, writes: 0 }
let mockTellOutside: Parameters<OpenTables>[1]
jest.mock('@/platform/database', () => ({
  openTables: ((_schema, onOutsideWrite) => {
    mockTellOutside = onOutsideWrite
    return {
      read: async (table) => [...(mockDisk.rows[table]?.values() ?? [])],
      write: async (table, rows) => {
        if (mockDisk.isFull) throw new Error('full')
        mockDisk.writes += 1
        mockDisk.rows[table] ??= new Map()
        for (const row of rows) mockDisk.rows[table].set(row.id, row)
      },
      clear: async () => {
        if (mockDisk.isFull) throw new Error('broken')
        mockDisk.rows = {}
      },
    }
  }) as OpenTables,
}))

const room = (id: string, time = 1): Room => ({
  id,
  rid: id,
  rname: '',
  rstatus: 'ACTIVE',
  ravatar: '',
  _updated_at: time,
  tid: 'T',
})
const names = ({ rooms }: { rooms: ReadonlyMap<string, Room> }) => [...rooms.keys()]
const signInAs = (key: string) => setAccessApp({ update: { key, access_token: 'token' } })

beforeEach(() => {
  openTestApp()
  Object.assign(mockDisk, { rows: {}, isFull: false, writes: 0 })
  signInAs('0901')
})

test('writes run one after the other, and each sees what those before it have stored', async () => {
  const database = getDatabase()
  const add = (id: string) => database.write('rooms', ({ rooms }) => [room(id, rooms.size)])
  await Promise.all([add('a'), add('b'), add('c')])
  expect(await database.fetch(({ rooms }) => [...rooms.values()].map((one) => one._updated_at))).toEqual([
    0, 1, 2,
  ])
  expect(await getDatabase().fetch(names)).toEqual(['a', 'b', 'c'])
})

test('a write that fails stores nothing, and the next one goes on', async () => {
  const database = getDatabase()
  const failed = database.write('rooms', () => {
    throw new Error('broken')
  })
  await expect(failed).rejects.toThrow('broken')
  expect(await database.write('rooms', () => [room('a')])).toBe(1)
})

test('who watches hears of records that come, and of changes in the fields that they asked for', async () => {
  const database = getDatabase()
  const heard: Room[][] = []
  const watching = database
    .observe(({ rooms }) => [...rooms.values()], ['rstatus'])
    .subscribe((rooms) => heard.push(rooms))
  await database.write('rooms', () => [room('a'), room('b')])
  await database.write('rooms', () => [{ ...room('a'), rname: 'Máy giặt' }])
  await database.write('rooms', () => [room('b')])
  expect(heard.map((rooms) => rooms.length)).toEqual([0, 2])
  await database.write('rooms', () => [{ ...room('b'), rstatus: 'CLOSED' }])
  expect(heard).toHaveLength(3)
  // Rows of a list are drawn anew only when they have changed.
  expect(heard[2][1]).not.toBe(heard[1][1])
  watching.unsubscribe()
  await database.write('rooms', () => [room('c')])
  expect(heard).toHaveLength(3)
  expect(mockDisk.writes).toBe(4)
})

test('on a full phone the chat goes on, and what it missed is stored as soon as there is room', async () => {
  const database = getDatabase()
  mockDisk.isFull = true
  await database.write('rooms', () => [room('a')])
  expect(await database.fetch(names)).toEqual(['a'])
  expect(await getDatabase().fetch(names)).toEqual([])
  mockDisk.isFull = false
  await database.write('rooms', () => [room('b')])
  expect(await getDatabase().fetch(names)).toEqual(['a', 'b'])
})

test('another page of the browser brings its records, and takes all away when the customer signs out', async () => {
  const database = getDatabase()
  await database.fetch(names)
  mockTellOutside({ table: 'rooms', rows: [room('a')] })
  expect(await database.fetch(names)).toEqual(['a'])
  mockTellOutside('cleared')
  expect(await database.fetch(names)).toEqual([])
})

describe('the next customer finds nothing', () => {
  const signOut = () => {
    setAccessApp({ keyRemove: ['access_token'] })
    storage.deleteAllKeys(['ACCESS_APP'])
  }
  const count = (database: Database) => database.fetch(({ messages }) => messages.size)
  let database: Database
  beforeEach(async () => {
    database = getDatabase()
    await database.write('messages', () => [{ id: 'm', msg: 'Mật khẩu wifi là 1234' } as Message])
    expect(await count(getDatabase())).toBe(1)
  })

  test('although the disk refused to forget', async () => {
    signOut()
    mockDisk.isFull = true
    await expect(database.reset()).rejects.toThrow('broken')
    signInAs('0902')
    expect(await count(database)).toBe(0)
    await database.write('rooms', () => [room('own')])
    expect(mockDisk.rows.messages.size).toBe(1)
    mockDisk.isFull = false
    await database.write('rooms', () => [room('other')])
    expect(Object.entries(mockDisk.rows).map(([name, rows]) => [name, ...rows.keys()])).toEqual([
      ['rooms', 'own', 'other'],
    ])
  })

  test('although the app ended before it could forget', async () => {
    signInAs('0902')
    expect(await count(getDatabase())).toBe(0)
    expect(mockDisk.rows).toEqual({})
  })

  test('although somebody still watches, and a message of the last one comes late', async () => {
    const heard: number[] = []
    database.observe(({ messages }) => [...messages.values()]).subscribe(({ length }) => heard.push(length))
    await count(database)
    const late = database.write('messages', () => [{ id: 'late' } as Message])
    signInAs('0902')
    expect([await late, await count(database)]).toEqual([0, 0])
    expect(heard).toEqual([1, 0])
    expect(mockDisk.rows.messages).toBeUndefined()
  })
})

test('opening the database once more changes nothing for those who watch it', async () => {
  holder.setActiveDB()
  const heard: string[][] = []
  const rooms = holder.active.observe(({ rooms }) => [...rooms.values()])
  const watching = rooms.subscribe((found) => heard.push(found.map(({ id }) => id)))
  await holder.active.fetch(names)
  holder.setActiveDB()
  await holder.active.write('rooms', () => [room('a')])
  expect(heard).toEqual([[], ['a']])
  watching.unsubscribe()
})
