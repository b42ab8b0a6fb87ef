import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { renderHook } from '@testing-library/react'
import { NotifierService } from '@/device/push/notifier'
import { useCover } from '@/foundation/overlays/layers'
import { provideServices } from '@/foundation/services'
import { getLocalPackageCodePush, setLocalPackageCodePush } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { updates } from '@/platform/updates'
import { type SyncOptions, SyncStatus, type UpdatePackage } from '@/platform/updates/types'
import { actionCodepush, actionCodepushWithLoading } from './actionCodepush'
import { appSettingReducer } from './state/appSettingReducer'

jest.mock('@/device/push/notifier')
jest.mock('@/platform/updates')

const UPDATE: UpdatePackage = {
  label: 'v5',
  appVersion: '1.0.0',
  description: '',
  isMandatory: false,
  isPending: false,
  failedInstall: false,
  packageHash: 'ab',
  packageSize: 9,
}
const { DOWNLOADING_PACKAGE, INSTALLING_UPDATE, UPDATE_INSTALLED, UNKNOWN_ERROR, SYNC_IN_PROGRESS } =
  SyncStatus

const ui = { alert: jest.fn(), showLoader: jest.fn(), hideLoader: jest.fn() }
const notify = jest.mocked(NotifierService.localNotification)
const { checkForUpdate: check, getUpdateMetadata: metadata, restartApp: restart, sync } = jest.mocked(updates)

const openApp = () => configureStore({ reducer: combineReducers({ appSettingReducer }) })
const settled = (app: ReturnType<typeof openApp>) => app.getState().appSettingReducer.codepushData

/** What the update service says, one after the other, 20 ms apart. */
const report =
  (...statuses: number[]) =>
  async ({ onStatus }: SyncOptions) => {
    for (const status of statuses) {
      onStatus(status)
      await new Promise((resolve) => setTimeout(resolve, 20))
    }
  }

beforeEach(() => {
  jest.useFakeTimers()
  storage.deleteAllKeys()
  provideServices(ui)
  notify.mockResolvedValue()
  check.mockResolvedValue(null)
  metadata.mockResolvedValue(null)
})

afterEach(() => jest.useRealTimers())

test.each([
  [269_999, 'Home', 0],
  [270_000, 'Home', 1],
  [270_000, 'Profile', 0],
])('an update that has waited for %d ms restarts the app on "%s" %d times', async (waited, name, times) => {
  provideServices({ getCurrentRoute: () => ({ name }) })
  metadata.mockResolvedValue({ ...UPDATE, isPending: true })
  await setLocalPackageCodePush({ update: { lastUpdated: Date.now() - waited } })
  await openApp().dispatch(actionCodepush())
  await jest.advanceTimersByTimeAsync(200)
  expect(restart).toHaveBeenCalledTimes(times)
  expect(getLocalPackageCodePush()).toMatchObject({ label: 'v5', isPending: true, isFirstTime: false })
})

test('an update waits until a call or a dialog over the home tab is over', async () => {
  provideServices({ getCurrentRoute: () => ({ name: 'Home' }) })
  metadata.mockResolvedValue({ ...UPDATE, isPending: true })
  const call = renderHook(() => useCover(true))
  const comeBack = async () => {
    await openApp().dispatch(actionCodepush())
    await jest.advanceTimersByTimeAsync(200)
  }
  await comeBack()
  expect(restart).not.toHaveBeenCalled()
  call.unmount()
  await comeBack()
  expect(restart).toHaveBeenCalledTimes(1)
})

test('the app installs what it finds without a word to the customer; testers hear of it', async () => {
  check.mockResolvedValue(UPDATE)
  sync.mockImplementation(report(DOWNLOADING_PACKAGE, INSTALLING_UPDATE, UPDATE_INSTALLED))
  const app = openApp()
  await app.dispatch(actionCodepush())
  await jest.advanceTimersByTimeAsync(100)
  expect(notify.mock.calls.map(([{ message }]) => message)).toEqual([
    'DOWNLOADING_PACKAGE 1.0.0.v5',
    'INSTALLING_UPDATE 1.0.0.v5',
  ])
  expect(getLocalPackageCodePush()).toMatchObject({ syncStatus: UPDATE_INSTALLED, isFirstTime: false })
  expect(getLocalPackageCodePush().lastUpdated).toBeGreaterThan(0)
  expect([ui.showLoader.mock.calls, ui.alert.mock.calls, settled(app).isSync]).toEqual([[], [], false])
})

async function lookForUpdate(app = openApp()) {
  const asked = app.dispatch(actionCodepushWithLoading())
  await jest.advanceTimersByTimeAsync(60_000)
  await asked
  return app
}

describe('the customer who asks', () => {
  test('and has the newest version is told so', async () => {
    await lookForUpdate()
    expect(ui.showLoader).toHaveBeenCalledWith('Đang kiểm tra phiên bản của ứng dụng.')
    expect(ui.hideLoader).toHaveBeenCalledTimes(1)
    expect(ui.alert.mock.lastCall?.[0]).toMatchObject({
      title: 'Ứng dụng đang ở phiên bản mới nhất',
      confirmText: 'ĐỒNG Ý',
    })
  })

  test('gets the update at the next start, and no further check until then', async () => {
    check.mockResolvedValue(UPDATE)
    sync.mockImplementation(report(DOWNLOADING_PACKAGE, INSTALLING_UPDATE, UPDATE_INSTALLED))
    const app = await lookForUpdate()
    expect(settled(app)).toEqual({ isSync: true, isMandatory: true })
    expect(getLocalPackageCodePush()).toMatchObject({ label: 'v5', packageHash: 'ab' })
    await lookForUpdate(app)
    await app.dispatch(actionCodepush())
    expect([check.mock.calls.length, ui.showLoader.mock.calls.length]).toEqual([1, 1])
    expect(restart).not.toHaveBeenCalled()
  })

  test('while an update waits sees no alert, and the app does not restart', async () => {
    metadata.mockResolvedValue({ ...UPDATE, isPending: true })
    const app = await lookForUpdate()
    expect([settled(app).isSync, ui.alert.mock.calls, restart.mock.calls]).toEqual([true, [], []])
  })

  test.each([
    ['the check fails', 1, () => check.mockRejectedValue(new Error('offline'))],
    ['the check is never answered', 1, () => check.mockReturnValue(new Promise(() => {}))],
    ['the update is not sound', 1, () => sync.mockImplementation(report(DOWNLOADING_PACKAGE, UNKNOWN_ERROR))],
    ['another download runs', 0, () => sync.mockImplementation(report(SYNC_IN_PROGRESS))],
    ['the download stands still', 0, () => sync.mockReturnValue(new Promise(() => {}))],
  ])('loses the loader when %s, and is told of %d failures', async (_case, told, happens) => {
    check.mockResolvedValue(UPDATE)
    happens()
    const app = await lookForUpdate()
    expect(ui.hideLoader).toHaveBeenCalledTimes(1)
    expect(ui.alert.mock.calls).toEqual(
      Array(told).fill([expect.objectContaining({ title: 'Đã có lỗi xảy ra' })]),
    )
    expect(settled(app).isSync).toBe(false)
  })
})
