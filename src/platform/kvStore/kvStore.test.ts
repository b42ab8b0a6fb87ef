// The browser's object database outlives the page, so its stand-in outlives the modules.
const mockDatabase = new Map<string, unknown>()
jest.mock('../browser/database', () => ({
  vaultDatabase: {
    get: async (key: string) => mockDatabase.get(key),
    putIfAbsent: async (key: string, value: unknown) => {
      if (mockDatabase.has(key)) return false
      mockDatabase.set(key, value)
      return true
    },
  },
}))

/** What a newly loaded page sees. */
async function load() {
  jest.resetModules()
  const page = require('./index.web') as typeof import('./index.web')
  await page.openKvStore()
  return page.kvStore
}

beforeEach(() => {
  localStorage.clear()
  mockDatabase.clear()
})

test('a write is there after a reload that follows at once, and never in the clear', async () => {
  const store = await load()
  store.set('ACCESS_APP', '{"access_token":"sẽ-bí-mật"}')
  store.set('ISFIRSTTIME', false)
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/access_token|false/)

  const later = await load()
  expect(later.getString('ACCESS_APP')).toBe('{"access_token":"sẽ-bí-mật"}')
  expect(later.getBoolean('ISFIRSTTIME')).toBe(false)
  expect(later.getString('ISFIRSTTIME')).toBeUndefined()
  expect(later.getAllKeys().sort()).toEqual(['ACCESS_APP', 'ISFIRSTTIME'])
  later.delete('ACCESS_APP')
  expect((await load()).getAllKeys()).toEqual(['ISFIRSTTIME'])
})

test('what another page writes is read at once', async () => {
  const one = await load()
  one.set('USER', 'Lan')
  const other = await load()
  other.set('USER', 'Mai')
  expect(one.getString('USER')).toBe('Mai')
})

test('a damaged item counts as absent, and nothing is left when the browser has lost the key', async () => {
  const store = await load()
  store.set('USER', 'Lan')
  const [place = ''] = Object.keys(localStorage)
  const whole = localStorage.getItem(place) ?? ''
  localStorage.setItem(place, whole.slice(0, -8) + (whole.at(-8) === 'A' ? 'B' : 'A') + whole.slice(-7))
  expect(store.getString('USER')).toBeUndefined()

  mockDatabase.clear()
  expect((await load()).getAllKeys()).toEqual([])
})
