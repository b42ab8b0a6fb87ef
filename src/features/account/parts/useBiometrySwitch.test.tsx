import type { Store } from '@reduxjs/toolkit'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { biometry } from '@/device/biometry'
import { get_userInfo } from '@/features/customer/requests/customer'
import { service } from '@/foundation/services'
import { serve } from '@/testing/fakeServer'
import { openDemoApp } from '@/testing/localBackend'
import { useBiometrySwitch } from './useBiometrySwitch'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

test('only a correct password is kept on the phone, and showing the switch needs no face or finger', async () => {
  const { app } = await openDemoApp()
  await app.dispatch(get_userInfo())
  jest.spyOn(biometry, 'isSensorAvailable').mockResolvedValue({ available: true, biometryType: 'FaceID' })
  const kept: string[] = []
  jest.spyOn(biometry, 'hasSensitiveCode').mockImplementation(async () => kept.length > 0)
  jest.spyOn(biometry, 'saveSensitiveCode').mockImplementation(async (code) => void kept.push(code))
  jest.spyOn(biometry, 'deleteSensitiveCode').mockImplementation(async () => void kept.pop())
  const prompted = jest.spyOn(biometry, 'getSensitiveCode')

  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={service('store') as unknown as Store}>{children}</Provider>
  )
  const { result } = renderHook(useBiometrySwitch, { wrapper })
  await act(() => result.current.look())
  expect(result.current).toMatchObject({ isAvailable: true, isFace: true, isOn: false, isBusy: false })

  async function confirm(password: string): Promise<void> {
    act(() => result.current.toggle())
    const { passwordRef, onConfirmPressed } = app.alert.mock.calls.at(-1)[0]
    passwordRef.current = password
    await act(async () => onConfirmPressed())
    await waitFor(() => expect(result.current.isBusy).toBe(false))
  }
  await confirm('Zelvano9')
  expect(app.alert.mock.calls.at(-1)[0].message).toBe('Mật khẩu Chị vừa nhập chưa chính xác')
  expect(kept).toEqual([])

  await confirm('Zelvano1')
  expect(kept).toEqual(['Zelvano1'])
  expect(result.current.isOn).toBe(true)
  await act(async () => result.current.toggle())
  expect(kept).toEqual([])
  expect(result.current.isOn).toBe(false)

  serve(() => ({ status: 500, body: {} }))
  await confirm('Zelvano1')
  expect(app.alert.mock.calls.at(-1)[0].message).not.toMatch(/^Mật khẩu/)
  expect(kept).toEqual([])
  expect(prompted).not.toHaveBeenCalled()
})
