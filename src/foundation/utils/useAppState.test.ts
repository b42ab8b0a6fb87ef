import { act, renderHook } from '@testing-library/react'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteAllKeys, setItem } from '@/foundation/storage/items'
import { appState } from '@/platform/appState'
import type { AppStateStatus } from '@/platform/appState/types'
import { deviceInfo } from '@/platform/deviceInfo'
import type { DeviceInfo } from '@/platform/deviceInfo/types'
import { permissions } from '@/platform/permissions'
import { useAppState } from './useAppState'

describe('the states of the app', () => {
  function watch(os: DeviceInfo['os'], apiLevel = 0, isFirstRun?: boolean) {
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
    const { result, unmount } = renderHook(() => useAppState(isFirstRun))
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

  test('a customer who refuses in the first run is not asked again', () => {
    setItem(CONST_STORAGE.ISFIRSTTIME, true)
    expect(watch('android', 33, true).request).toHaveBeenCalledTimes(1)
  })
})
