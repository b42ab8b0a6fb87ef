import type { Store } from '@reduxjs/toolkit'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { permission } from '@/device/permission'
import { get_oauth_tokenV2 } from '@/features/signIn/requests/signIn'
import { service } from '@/foundation/services'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { useNotificationSwitch } from './useNotificationSwitch'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={service('store') as unknown as Store}>{children}</Provider>
)

test('the server learns what the phone allows; a second visit shows it before the server answers', async () => {
  const app = openTestApp()
  const backend = startLocalBackend()
  await app.dispatch(get_oauth_tokenV2('0901234567', 'Zelvano1'))
  const permissionOf = jest.spyOn(permission, 'checkStatusNotifi').mockResolvedValue('granted')
  /** Each value that the server was told, in order. */
  const told = () =>
    backend.exchanges
      .filter(({ body }) => body.includes('updateStateSettingNotify'))
      .map(({ body }) => JSON.parse(body).variables.allowNotify)

  const visit = renderHook(useNotificationSwitch, { wrapper })
  await waitFor(() => expect(visit.result.current).toMatchObject({ isOn: true, isBusy: false }))
  expect(told()).toEqual([])

  // In the phone's settings the customer forbids them, and allows them again.
  for (const [status, isOn] of [
    ['denied', false],
    ['granted', true],
  ] as const) {
    permissionOf.mockResolvedValue(status)
    await act(() => visit.result.current.look())
    await waitFor(() => expect(visit.result.current).toMatchObject({ isOn, isBusy: false }))
    await waitFor(() => expect(told().at(-1)).toBe(isOn))
  }
  expect(told()).toEqual([false, true])
  visit.unmount()

  permissionOf.mockResolvedValue('denied')
  const letGo = backend.hold('getStateSettingNotify')
  const next = renderHook(useNotificationSwitch, { wrapper })
  await waitFor(() => expect(next.result.current).toMatchObject({ isOn: false, isBusy: true }))
  letGo()
  await waitFor(() => expect(told()).toEqual([false, true, false]))
}, 30_000)
