import { createHash } from 'node:crypto'
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createServer } from '../../../backend/server'
import { deviceInfo } from '../deviceInfo'
import { http } from '../http'
import { SyncStatus } from './types'

jest.mock('../http', () => ({ http: jest.fn() }))

// The back-end's framework needs `setImmediate`, which pages don't have.
globalThis.setImmediate ??= ((run: () => void) => setTimeout(run, 0)) as unknown as typeof setImmediate

type Change = (text: string) => string

/** The local back-end with a new build, and an update that offers it. `changes` happen on the way, by path. */
async function publish(scenario = 'new-update', changes: Record<string, Change> = {}): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'build-'))
  process.env.WEB_DIR = folder
  writeFileSync(join(folder, 'index.html'), '<script src="/new.js" defer></script>')
  writeFileSync(join(folder, 'new.js'), 'start()')
  const server = createServer()
  await server.inject({ method: 'POST', url: `/dev/scenario/${scenario}` })
  jest.mocked(http).mockImplementation(async ({ url }) => {
    const { statusCode, body } = await server.inject(url)
    const [, change] = Object.entries(changes).find(([path]) => url.includes(path)) ?? []
    return { status: statusCode, headers: {}, text: change ? change(body) : body }
  })
}

/** Loads the page anew; `script` is what it starts with. */
async function openPage(script: string): Promise<typeof import('./pageUpdates')> {
  document.head.innerHTML = `<script type="none" src="/${script}"></script>`
  jest.resetModules()
  jest.doMock('../http', () => ({ http }))
  return import('./pageUpdates')
}

/** The last status that is told. */
async function sync(page: typeof import('./pageUpdates')): Promise<number> {
  let last = -1
  await page.sync({
    minimumBackgroundDuration: 5,
    rollbackRetryOptions: { delayInHours: 8, maxRetryAttempts: 3 },
    onProgress: () => {},
    onStatus: (status) => {
      last = status
    },
  })
  return last
}

beforeEach(() => localStorage.clear())

test('an update waits for the next start, and runs from then on', async () => {
  await publish()
  const page = await openPage('old.js')
  expect(await Promise.all([sync(page), sync(page)])).toEqual([
    SyncStatus.UPDATE_INSTALLED,
    SyncStatus.SYNC_IN_PROGRESS,
  ])
  const { appVersion } = deviceInfo
  expect(await page.getUpdateMetadata('pending')).toMatchObject({ label: 'v2', appVersion, isPending: true })
  expect(await page.checkForUpdate()).toBeNull()

  const next = await openPage('new.js')
  expect(await next.getUpdateMetadata('pending')).toBeNull()
  expect(await next.getUpdateMetadata('latest')).toMatchObject({ label: 'v2', isPending: false })
})

const toOther: Change = (list) => list.replace('new.js', 'bad.js')
const withoutSignature: Change = (answer) => answer.replace('"signature"', '"none"')
const withHashOf =
  (change: Change): Change =>
  (answer) => {
    const { update_info } = JSON.parse(answer)
    const hash = createHash('sha256').update(change('')).digest('hex')
    return JSON.stringify({ update_info: { ...update_info, package_hash: hash } })
  }
const LIST = '{"files":{}}'

test.each([
  ['is missing', 'missing-update', {}],
  ['was changed on its way', 'changed-update', {}],
  ['names another script', 'new-update', { '/packages/': toOther }],
  [
    'was replaced together with its hash',
    'new-update',
    { update_check: withHashOf(() => LIST), '/packages/': () => LIST },
  ],
  ['has no signature', 'new-update', { update_check: withoutSignature }],
  ['comes with a script that is not its own', 'new-update', { 'new.js': () => 'steal()' }],
])('an update that %s is not installed', async (_case, scenario, changes) => {
  await publish(scenario, changes as Record<string, Change>)
  const page = await openPage('old.js')
  expect(await sync(page)).toBe(SyncStatus.UNKNOWN_ERROR)
  expect(await page.getUpdateMetadata('latest')).toBeNull()
  await publish()
  expect(await sync(page)).toBe(SyncStatus.UPDATE_INSTALLED)
})

test('an update that the next page does not start with is left alone for eight hours', async () => {
  await publish()
  await sync(await openPage('old.js'))
  const page = await openPage('old.js')
  expect(await page.checkForUpdate()).toMatchObject({ label: 'v2', failedInstall: true })
  expect(await sync(page)).toBe(SyncStatus.UP_TO_DATE)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 8 * 3_600_000)
  expect(await sync(page)).toBe(SyncStatus.UPDATE_INSTALLED)
})
