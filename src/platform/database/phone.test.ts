import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite'

jest.mock('expo-sqlite', () => ({ openDatabaseAsync: jest.fn(), deleteDatabaseAsync: jest.fn() }))

/** A phone's database. `answers` gives the first row for each question. */
function open(answers: Record<string, () => unknown>, value?: string) {
  const told: string[] = []
  const connection = {
    execAsync: async (text: string) => void told.push(text),
    runAsync: async (text: string) => void told.push(text),
    getFirstAsync: async (text: string) => answers[text]?.(),
    closeAsync: async () => {},
  }
  jest.mocked(openDatabaseAsync).mockResolvedValue(connection as never)
  let port: unknown
  jest.isolateModules(() => {
    const { storageKey } = jest.requireActual('../kvStore/storageKey')
    storageKey.value = value
    port = jest.requireActual('./index.ts')
  })
  const { openTables } = port as typeof import('./index')
  return { told, tables: openTables({ name: 'chat', version: 1, tables: { messages: {} } }, () => {}) }
}

const hasCipher = { 'PRAGMA cipher_version': () => ({ cipher_version: '4' }) }

test.each([
  ['a phone that gives no key', hasCipher, undefined],
  ['a build without a cipher', {}, 'key'],
])('%s writes nothing to its disk', async (_, answers, key) => {
  const { tables, told } = open(answers, key)
  await expect(tables.write('messages', [{ id: 'm' }])).rejects.toThrow()
  expect(told.filter((text) => !text.startsWith('PRAGMA key'))).toEqual([])
})

test('a file that came from another phone is replaced by a new one', async () => {
  let isForeign = true
  jest.mocked(deleteDatabaseAsync).mockImplementation(async () => {
    isForeign = false
  })
  const version = () => {
    if (isForeign) throw new Error('Error code 26: file is not a database')
    return { user_version: 0 }
  }
  const { tables, told } = open({ ...hasCipher, 'PRAGMA user_version': version }, 'key')
  await tables.write('messages', [{ id: 'm' }])
  expect(told[0]).toBe(`PRAGMA key = "x'6b6579'"`)
  expect(told.at(-1)).toContain('INSERT')
})
