import { sign } from 'node:crypto'
import type { AsyncStore } from '@/platform/asyncStore/types'
import { http } from '@/platform/http'
import { createScriptManager } from './scriptManager'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
// Pages of the test environment can't run scripts in the browser's way, so they run in the phone's way here.
jest.mock('@/platform/scripts', () => jest.requireActual('@/platform/scripts/index.ts'))

const key = {
  key: Buffer.from(process.env.MODULE_PRIVATE_KEY ?? '', 'base64'),
  format: 'der',
  type: 'pkcs8',
} as const
const signed = (name: string, text: string) =>
  sign(null, Buffer.from(`Shop/${name}\n${text}`), key).toString('base64')

const HOST = 'https://modules.example'
const SHOP = `exports.default = { './Main': () => loadScript('PAGE'), './Broken': () => loadScript('lost') }`
const PAGE = (title: string) => `exports.title = '${title}'`

type Release = { scripts: Record<string, string>; signatures: Record<string, string> }

/** A module whose container asks for one page. What is `sent` may differ from what was signed. */
const release = (title: string, sent: Partial<Record<'Shop' | 'page', string>> = {}): Release => {
  const scripts: Record<string, string> = { Shop: SHOP.replace('PAGE', title), [title]: PAGE(title) }
  const signatures = Object.fromEntries(Object.entries(scripts).map(([id, text]) => [id, signed(id, text)]))
  return {
    signatures,
    scripts: { ...scripts, ...(sent.Shop && { Shop: sent.Shop }), ...(sent.page && { [title]: sent.page }) },
  }
}

function openPhone() {
  const items = new Map<string, string>()
  const store: AsyncStore = {
    getAllKeys: async () => [...items.keys()],
    getItem: async (key) => items.get(key) ?? null,
    setItem: async (key, value) => void items.set(key, value),
    removeItem: async (key) => void items.delete(key),
  }

  /** The app after a start, while this is the newest release. */
  function start({ signatures, scripts }: Release, host = HOST) {
    jest.mocked(http).mockImplementation(async ({ url }) => {
      const text = scripts[url.split(/[/?]/).at(-2) ?? '']
      return { status: text === undefined ? 404 : 200, headers: {}, text: text ?? '' }
    })
    const manager = createScriptManager()
    manager.setStorage(store)
    manager.setResolver(async (id) => ({
      url: `${host}/${id}`,
      query: {},
      cache: true,
      timeout: 1000,
      signature: signatures[id],
    }))
    let failures = 0
    manager.on('error', () => {
      failures += 1
    })
    const load = (entry = './Main') => manager.importModule('Shop', entry) as Promise<{ title: string }>
    /** Loads the module, whose view can be drawn. */
    async function open() {
      const opened = await load()
      await manager.prove('Shop')
      return opened
    }
    return { manager, load, open, failures: () => failures }
  }
  return { items, start }
}

const evil = 'globalThis.wasRun = true'

const one = release('one')

test.each<{ with: string; published: Release; host?: string }>([
  { with: 'a changed container', published: release('one', { Shop: `${SHOP};${evil}` }) },
  { with: 'a changed page', published: release('one', { page: `${PAGE('one')};${evil}` }) },
  { with: 'half a page', published: release('one', { page: PAGE('one').slice(0, 9) }) },
  { with: 'no signatures', published: { ...one, signatures: {} } },
  {
    with: 'the signature of another script',
    published: { ...one, signatures: { Shop: signed('one', PAGE('one')) } },
  },
  { with: 'an open connection', published: one, host: 'http://modules.example' },
  {
    with: 'an address that only looks like this machine',
    published: one,
    host: 'http://localhost:80@modules.example',
  },
])('a module does not run with $with', async ({ published, host }) => {
  const { open, failures } = openPhone().start(published, host)
  await expect(open()).rejects.toThrow()
  expect([failures(), 'wasRun' in globalThis]).toEqual([1, false])
})

test.each([
  ['its container was changed', release('two', { Shop: evil })],
  ['its page was changed', release('two', { page: evil })],
  ['half of its page came', release('two', { page: PAGE('two').slice(0, 9) })],
])('the last good release runs as a whole when the newest is bad: %s', async (_name, bad) => {
  const phone = openPhone()
  await phone.start(release('one')).open()
  const { open, failures } = phone.start(bad)
  expect((await open()).title).toBe('one')
  expect([failures(), 'wasRun' in globalThis]).toEqual([0, false])
  // The next start finds a sound release. The phone deletes the old one then.
  expect((await phone.start(release('two')).open()).title).toBe('two')
  expect([...phone.items.keys()]).toHaveLength(3)
})

test('a release whose view cannot be drawn gives way to the last good one, from which there is no way further back', async () => {
  const phone = openPhone()
  await phone.start(release('one')).open()
  const { manager, load } = phone.start(release('two'))
  expect((await load()).title).toBe('two')
  expect(await manager.goBackToLast('Shop')).toBe(true)
  expect((await load()).title).toBe('one')
  expect(await manager.goBackToLast('Shop')).toBe(false)
})

test('scripts that were changed on the phone are loaded anew', async () => {
  const phone = openPhone()
  await phone.start(release('one')).open()
  for (const [key, text] of phone.items) if (text.includes('exports')) phone.items.set(key, evil)
  expect((await phone.start(release('one')).open()).title).toBe('one')
  expect('wasRun' in globalThis).toBe(false)
})

test('a module that is open asks for nothing again, until its scripts are dropped', async () => {
  const { manager, open } = openPhone().start(release('one'))
  await open()
  await open()
  expect(http).toHaveBeenCalledTimes(2)
  await manager.invalidateScripts(['Shop'])
  await open()
  expect(http).toHaveBeenCalledTimes(4)
})
