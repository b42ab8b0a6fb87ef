const mockKeys = new Map<string, unknown>()
jest.mock('../browser/database', () => ({
  vaultDatabase: {
    get: async (key: string) => mockKeys.get(key),
    putIfAbsent: async (key: string, value: unknown) => !mockKeys.has(key) && !!mockKeys.set(key, value),
  },
}))

/** The browser's disk: it outlives the page. */
const mockDisk = new Map<string, object>()
const mockTable = {
  put: (row: { id: string }) => ({ result: mockDisk.set(row.id, row) }),
  getAll: () => ({ result: [...mockDisk.values()] }),
}
jest.mock('../browser/objectDatabase', () => ({
  runInObjectDatabase: async (_design: unknown, _mode: unknown, work: (transaction: object) => object) =>
    (work({ objectStore: () => mockTable }) as { result: unknown }).result,
}))

/** What a newly loaded page has. */
async function load(hasKey = true) {
  jest.resetModules()
  Object.assign(globalThis, {
    indexedDB: {},
    BroadcastChannel: class {
      postMessage() {}
    },
  })
  if (hasKey) await require('../kvStore/index.web').openKvStore()
  const { openTables } = require('./index.web') as typeof import('./index.web')
  return openTables({ name: 'chat', version: 1, tables: { messages: {} } }, () => {})
}
afterAll(() => Reflect.deleteProperty(globalThis, 'indexedDB'))

test('rows are there after a reload, never in the clear, and gone with their key', async () => {
  const row = { id: 'm', msg: 'Mật khẩu wifi là 1234' }
  await (await load()).write('messages', [row])
  const [stored] = mockDisk.values() as unknown as [{ sealed: Uint8Array }]
  expect(Object.keys(stored)).toEqual(['id', 'sealed'])
  expect(Buffer.from(stored.sealed).includes('wifi')).toBe(false)
  expect(await (await load()).read('messages')).toEqual([row])
  mockKeys.clear()
  expect(await (await load()).read('messages')).toEqual([])
})

test('a browser that keeps no keys writes nothing to its disk', async () => {
  mockDisk.clear()
  await expect((await load(false)).write('messages', [{ id: 'm' }])).rejects.toThrow()
  expect(mockDisk.size).toBe(0)
})
