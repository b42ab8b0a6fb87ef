import { act, renderHook } from '@testing-library/react'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { provideServices } from '@/foundation/services'
import { deleteAllKeys, setItem } from '@/foundation/storage/items'
import { appState } from '@/platform/appState'
import type { AppStateStatus } from '@/platform/appState/types'
import { deviceInfo } from '@/platform/deviceInfo'
import type { DeviceInfo } from '@/platform/deviceInfo/types'
import { permissions } from '@/platform/permissions'
import type { PermissionStatus } from '@/platform/permissions/types'
import { photos } from '@/platform/photos'
import { downloadBase64Image, throttle, useAppState } from './shared'
import { actionCloseModal, actionShowModal, updateAppReducer } from './updateApp'

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

describe('throttle', () => {
  /** Calls at the given times; gives what ran and when. */
  function runs(times: number[], stopAt?: number): string[] {
    const start = Date.now()
    const log: string[] = []
    const throttled = throttle((call: number) => log.push(`${call} at ${Date.now() - start}`))
    for (const time of times) {
      jest.advanceTimersByTime(start + time - Date.now())
      throttled(time)
      if (time === stopAt) throttled.stop()
    }
    jest.runAllTimers()
    return log
  }

  test.each([
    ['the first call and the last of a burst run', [0, 100, 200], undefined, ['0 at 0', '200 at 450']],
    ['a stopped call does not run', [0, 100, 200], 200, ['0 at 0']],
    ['an older call never follows a newer one', [0, 200, 260], undefined, ['0 at 0', '260 at 260']],
  ])('%s', (_name, times, stopAt, expected) => {
    expect(runs(times, stopAt)).toEqual(expected)
  })
})

describe('saving a picture', () => {
  const alert = jest.fn()
  const toast = { show: jest.fn(), hide: jest.fn() }
  let save: jest.SpyInstance

  beforeEach(() => {
    for (const mock of [alert, toast.show, toast.hide]) mock.mockReset()
    provideServices({ alert, toast })
    jest.spyOn(photos, 'resize').mockImplementation(async ({ uri, width, height }) => {
      return { path: uri, uri, width, height }
    })
    save = jest.spyOn(photos, 'save').mockResolvedValue('saved')
  })

  const answer = (status: PermissionStatus) =>
    jest.spyOn(permissions, 'request').mockImplementation(async () => status)

  test('tells of success for a second', async () => {
    answer('granted')
    await downloadBase64Image('QUJD')
    expect(save).toHaveBeenCalledWith('data:image/png;base64,QUJD')
    expect(toast.show).toHaveBeenCalledWith(expect.objectContaining({ text1: 'Tải thành công' }))
    jest.advanceTimersByTime(999)
    expect(toast.hide).not.toHaveBeenCalled()
    jest.advanceTimersByTime(1)
    expect(toast.hide).toHaveBeenCalled()
  })

  test('without permission points to the settings and tries all the same', async () => {
    answer('blocked')
    save.mockRejectedValue(new Error('not allowed'))
    await downloadBase64Image('QUJD')
    expect(alert).toHaveBeenCalledWith(
      expect.objectContaining({ message: 'Vui lòng vào cài đặt cấp quyền thư viện ảnh' }),
    )
    expect(save).toHaveBeenCalled()
    expect(toast.show).not.toHaveBeenCalled()
  })

  test('does nothing without a picture', async () => {
    const request = answer('granted')
    await downloadBase64Image('')
    expect(request).not.toHaveBeenCalled()
    expect(save).not.toHaveBeenCalled()
  })
})

describe('the states of the app', () => {
  function watch(os: DeviceInfo['os'], apiLevel = 0) {
    let change: (state: AppStateStatus) => void = () => {}
    const end = jest.fn()
    jest.spyOn(appState, 'current').mockReturnValue('active')
    jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
      change = listener
      return end
    })
    jest.replaceProperty(deviceInfo, 'os', os)
    jest.replaceProperty(deviceInfo, 'apiLevel', apiLevel)
    const request = jest.spyOn(permissions, 'request').mockResolvedValue('denied')
    const { result, unmount } = renderHook(useAppState)
    act(() => change('background'))
    act(() => change('active'))
    return { states: result.current, unmount, end, request }
  }

  beforeEach(() => deleteAllKeys())

  test('are listed in order, until the screen goes', () => {
    const { states, unmount, end } = watch('ios')
    expect(states).toEqual(['active', 'background', 'active'])
    unmount()
    expect(end).toHaveBeenCalled()
  })

  test.each([
    ['an iPhone', 'ios', 0, false, 3],
    ['a recent Android phone', 'android', 33, false, 3],
    ['an older Android phone', 'android', 32, false, 0],
    ['a browser', 'web', 0, false, 0],
    ['an iPhone after its first start', 'ios', 0, true, 0],
  ] as const)('%s asks for notifications as it should', (_name, os, apiLevel, started, times) => {
    if (started) setItem(CONST_STORAGE.ISFIRSTTIME, true)
    expect(watch(os, apiLevel).request).toHaveBeenCalledTimes(times)
  })
})

test('the update prompt opens and closes, and leaves other actions alone', () => {
  let state = updateAppReducer(undefined, { type: 'RESET_ALL' })
  expect(state).toEqual({ showModalUpdate: false, appVersion: 0, appUrl: '' })
  const dispatch = (action: { type: string }) => {
    state = updateAppReducer(state, action)
  }
  actionShowModal(true)(dispatch)
  expect(state).toEqual({ showModalUpdate: true, appVersion: undefined, appUrl: undefined })
  actionCloseModal()(dispatch)
  expect(state.showModalUpdate).toBe(false)
})
