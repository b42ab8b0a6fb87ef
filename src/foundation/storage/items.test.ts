import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { asyncStore } from '@/platform/asyncStore'
import { files } from '@/platform/files'
import { secureStore } from '@/platform/secureStore'
import * as items from './items'
import { getObjectStorage, migrateFromAsyncStorage, storage } from './store'

const { getItem, setItem, deleteKeys, deleteAllKeys, getAllKeys } = items
const { ISFIRSTTIME, IS_ALLOW_NOTIFY, IS_NEED_LOGINCODE, DELTA_TIME } = CONST_STORAGE

beforeEach(() => deleteAllKeys())

test('three flags are booleans, everything else is text', () => {
  setItem(ISFIRSTTIME, 'true')
  setItem(IS_ALLOW_NOTIFY, false)
  setItem(IS_NEED_LOGINCODE, false)
  setItem(DELTA_TIME, -12)
  expect([ISFIRSTTIME, IS_ALLOW_NOTIFY, IS_NEED_LOGINCODE, DELTA_TIME].map((key) => getItem(key))).toEqual([
    true,
    false,
    'false',
    '-12',
  ])
  expect([getItem(CONST_STORAGE.IS_SEEN_WELCOME), getItem('absent')]).toEqual([null, null])
})

test('null stores nothing and keeps the old value', () => {
  expect(setItem('a', 'old')).toBe(1)
  expect(setItem('a', null)).toBe(0)
  expect(getItem('a')).toBe('old')
})

test('a failing store never throws at the caller', () => {
  const broken = () => {
    throw new Error('disk full')
  }
  setItem('a', '1')
  setItem('b', '2')
  jest.spyOn(storage, 'delete').mockImplementationOnce(broken)
  expect(deleteKeys(['a', 'b'])).toEqual(['b'])
  jest.spyOn(storage, 'set').mockImplementation(broken)
  jest.spyOn(storage, 'getString').mockImplementation(broken)
  expect([setItem('a', '2'), getItem('a'), getObjectStorage('a')]).toEqual([0, null, null])
})

test('clearing spares the keys to keep', () => {
  for (const key of ['a', 'b', 'c']) setItem(key, '1')
  deleteAllKeys(['b', 'not stored'])
  expect(getAllKeys()).toEqual(['b'])
  deleteAllKeys()
  expect(getAllKeys()).toEqual([])
})

test('what is no JSON reads as nothing', () => {
  setItem('broken', '{')
  setItem('good', '{"a":1}')
  expect(['broken', 'good', 'absent', null].map(getObjectStorage)).toEqual([null, { a: 1 }, null, null])
})

test('secure writes end in the order of their calls, and reading waits for them', async () => {
  const kept = new Map<string, string>()
  let delay = 20
  jest.spyOn(secureStore, 'set').mockImplementation(async (key, value) => {
    delay /= 4
    await new Promise((resolve) => setTimeout(resolve, delay))
    kept.set(key, value)
  })
  jest.spyOn(secureStore, 'get').mockImplementation(async (key) => kept.get(key) ?? null)
  items.setSItem('line', 'secret')
  items.setSItem('line', '')
  expect(await items.getSItem('line')).toBe('')
})

test('a secure store that never answers holds nobody up', async () => {
  jest.useFakeTimers()
  jest.spyOn(secureStore, 'set').mockReturnValue(new Promise(() => {}))
  jest.spyOn(secureStore, 'get').mockResolvedValue('secret')
  items.setSItem('line', 'secret')
  const read = items.getSItem('line')
  await jest.advanceTimersByTimeAsync(3000)
  expect([await read, await items.getSItem('line')]).toEqual([null, 'secret'])
  jest.useRealTimers()
})

test('pictures whose names would be the same are all kept', async () => {
  const disk = new Set(['/tmp/1', '/tmp/2', '/tmp/3'])
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_042)
  jest.spyOn(files, 'exists').mockImplementation(async (path) => disk.has(path))
  jest.spyOn(files, 'mkdir').mockImplementation(async (path) => void disk.add(path))
  jest.spyOn(files, 'move').mockImplementation(async (from, to) => {
    if (disk.has(to) || !disk.delete(from)) throw new Error('cannot move')
    disk.add(to)
    return to
  })
  const saved = await Promise.all(['/tmp/1', '/tmp/2', '/tmp/3'].map(items.saveImage))
  expect(saved.map((path) => path.replace(`${items.dirPicutures}/`, ''))).toEqual([
    '42.jpg',
    '42_1.jpg',
    '42_2.jpg',
  ])
  await expect(items.saveImage('/tmp/gone')).rejects.toThrow('cannot move')
})

test('a migration that breaks off keeps what it copied and is not marked as done', async () => {
  const older: Record<string, string> = { [ISFIRSTTIME]: 'true', a: '1', b: '2' }
  jest.spyOn(asyncStore, 'getAllKeys').mockResolvedValue(Object.keys(older))
  const read = jest.spyOn(asyncStore, 'getItem').mockImplementation(async (key) => {
    if (key === 'b') throw new Error('unreadable')
    return older[key]
  })
  await expect(migrateFromAsyncStorage()).rejects.toThrow('unreadable')
  expect([getItem(ISFIRSTTIME), getItem('a')]).toEqual([true, '1'])
  expect(storage.getBoolean('hasMigratedFromAsyncStorage')).toBeUndefined()

  read.mockImplementation(async (key) => older[key])
  await migrateFromAsyncStorage()
  expect([getItem('b'), storage.getBoolean('hasMigratedFromAsyncStorage')]).toEqual(['2', true])
})
