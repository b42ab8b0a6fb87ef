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

test('what a full browser does not take lasts as long as the page, or until another page stores a newer value', async () => {
  const store = await load()
  store.set('USER', 'Lan')
  const full = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError')
  })
  store.set('USER', 'Mai')
  store.set('ACCESS_APP', 'token')
  expect([store.getString('USER'), store.getString('ACCESS_APP')]).toEqual(['Mai', 'token'])
  expect(store.getAllKeys().sort()).toEqual(['ACCESS_APP', 'USER'])
  full.mockRestore()
  const other = await load()
  expect(other.getString('USER')).toBe('Lan')
  other.set('USER', 'An')
  expect(store.getString('USER')).toBe('An')
})

test.each(['key', 'storage-key'])('a damaged "%s" makes place for a new one, which lasts', async (name) => {
  const store = await load()
  store.set('USER', 'Lan')
  mockDatabase.set(name, { iv: new Uint8Array(12), data: new ArrayBuffer(48) })
  const next = await load()
  expect(next.getAllKeys()).toEqual([])
  next.set('USER', 'Mai')
  expect((await load()).getString('USER')).toBe('Mai')
})

test('the app starts again in a browser that keeps keys but no items', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  await load()
  jest.spyOn(window, 'localStorage', 'get').mockReturnValue(null as unknown as Storage)
  const store = await load()
  store.set('USER', 'Lan')
  expect([store.getString('USER'), store.getAllKeys()]).toEqual(['Lan', ['USER']])
})

test('the app starts although the browser never answers', async () => {
  jest.useFakeTimers()
  jest.unmock('../browser/database')
  jest.spyOn(console, 'warn').mockImplementation()
  Object.assign(window, { indexedDB: { open: () => ({}) } })
  const opening = load()
  await jest.advanceTimersByTimeAsync(5000)
  const store = await opening
  store.set('USER', 'Lan')
  expect([store.getString('USER'), localStorage.length]).toEqual(['Lan', 0])
  Reflect.deleteProperty(window, 'indexedDB')
  jest.useRealTimers()
})
