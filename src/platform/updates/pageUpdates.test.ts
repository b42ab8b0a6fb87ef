import { createHash, sign } from 'node:crypto'
import { http } from '../http'
import { type SyncOptions, SyncStatus } from './types'

jest.mock('../http', () => ({ http: jest.fn() }))

const hashOf = (text: string) => createHash('sha256').update(text).digest('hex')
const signed = (text: string) => {
  const key = Buffer.from(process.env.MODULE_PRIVATE_KEY ?? '', 'base64')
  return sign(null, Buffer.from(text), { key, format: 'der', type: 'pkcs8' }).toString('base64')
}

const APP = 'start()'
const LIST = JSON.stringify({ label: 'v2', files: { '/app-2.js': hashOf(APP) } })
const SOUND = { list: LIST, hash: hashOf(LIST), signature: signed(LIST), app: APP, status: 200 }

function publish(change: Partial<typeof SOUND> = {}): void {
  const { list, hash, signature, app, status } = { ...SOUND, ...change }
  const offer = { is_available: true, label: 'v2', package_hash: hash, package_size: 9, signature }
  const found = { update_info: { ...offer, download_url: 'http://localhost/package' } }
  const none = { update_info: { is_available: false } }
  jest.mocked(http).mockImplementation(async ({ url }) => {
    if (url.endsWith('update_check?label=v2')) return { status: 200, headers: {}, text: JSON.stringify(none) }
    if (url.includes('/update_check?')) return { status: 200, headers: {}, text: JSON.stringify(found) }
    return { status, headers: {}, text: url.endsWith('/package') ? list : app }
  })
}

/** Loads the page anew; `script` is what it starts with. */
async function openPage(script: string) {
  document.head.innerHTML = `<script type="none" src="/${script}"></script>`
  let page: typeof import('./pageUpdates') | undefined
  await jest.isolateModulesAsync(async () => {
    jest.doMock('../http', () => ({ http }))
    page = await import('./pageUpdates')
  })
  return page as typeof import('./pageUpdates')
}

async function sync(page: Awaited<ReturnType<typeof openPage>>): Promise<number | undefined> {
  const onStatus = jest.fn<void, [number]>()
  const rollbackRetryOptions = { delayInHours: 8, maxRetryAttempts: 3 }
  const options: SyncOptions = {
    minimumBackgroundDuration: 5,
    rollbackRetryOptions,
    onStatus,
    onProgress: () => {},
  }
  await page.sync(options)
  return onStatus.mock.lastCall?.[0]
}

beforeEach(() => localStorage.clear())

test('an update waits for the next start, and runs from then on', async () => {
  publish()
  const page = await openPage('app-1.js')
  expect(await Promise.all([sync(page), sync(page)])).toEqual([
    SyncStatus.UPDATE_INSTALLED,
    SyncStatus.SYNC_IN_PROGRESS,
  ])
  expect(await page.getUpdateMetadata('pending')).toMatchObject({ label: 'v2', isPending: true })
  expect(await page.checkForUpdate()).toBeNull()

  const next = await openPage('app-2.js')
  expect(await next.getUpdateMetadata('pending')).toBeNull()
  expect(await next.getUpdateMetadata('latest')).toMatchObject({ label: 'v2', isPending: false })
})

const CHANGED = LIST.replace('app-2', 'evil')

test.each([
  ['is missing', { status: 404 }],
  ['was changed on its way', { list: `${LIST} ` }],
  ['was changed together with its hash', { list: CHANGED, hash: hashOf(CHANGED) }],
  ['has no signature', { signature: undefined }],
  ['names a script that is another one', { app: 'steal()' }],
])('an update that %s is not installed', async (_case, change) => {
  publish(change)
  const page = await openPage('app-1.js')
  expect(await sync(page)).toBe(SyncStatus.UNKNOWN_ERROR)
  expect(await page.getUpdateMetadata('latest')).toBeNull()
  publish()
  expect(await sync(page)).toBe(SyncStatus.UPDATE_INSTALLED)
})

test('an update that the next page does not start with is left alone for eight hours', async () => {
  publish()
  await sync(await openPage('app-1.js'))
  const page = await openPage('app-1.js')
  expect(await page.checkForUpdate()).toMatchObject({ label: 'v2', failedInstall: true })
  expect(await sync(page)).toBe(SyncStatus.UP_TO_DATE)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 8 * 3_600_000)
  expect(await sync(page)).toBe(SyncStatus.UPDATE_INSTALLED)
})
