import type { Store } from '@reduxjs/toolkit'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { permission } from '@/device/permission'
import { get_userInfo } from '@/features/customer/requests/customer'
import { service } from '@/foundation/services'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { ANH, openDemoApp } from '@/testing/localBackend'
import { useFaceRegistration } from './useFaceRegistration'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

test('a first face, a newer one, a photo without one, a lost answer, and a camera that is not allowed', async () => {
  const { app, backend } = await openDemoApp()
  await app.dispatch(get_userInfo())
  const allowed = jest.spyOn(permission, 'checkPerCamera').mockResolvedValue('granted')
  let photos = 0
  /** The camera, which gives its photo to whoever is named in the parameters. */
  const navigate = jest.fn((_screen: string, params?: object) => {
    photos += 1
    ActionStoreEmitter.emit(Object(params).type, { path: `${photos}.jpg`, mime: 'image/jpeg' })
  })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={service('store') as unknown as Store}>{children}</Provider>
  )
  const isFocused = jest.fn(() => true)
  const { result } = renderHook(() => useFaceRegistration({ navigate, isFocused }), { wrapper })

  async function register(): Promise<string> {
    app.alert.mockClear()
    await act(() => result.current())
    await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1))
    return app.alert.mock.calls[0][0].message
  }
  const faces = new Set<string>()
  /** How many faces the server has had so far. The app knows the newest of them. */
  function countFaces(): number {
    const { registerFace } = app.state().userReducer.userInfo
    expect(registerFace).toBe(backend.world.customers.get(ANH)?.faceId)
    return faces.add(registerFace).size
  }
  const renewed = 'Đã cập nhật hình ảnh có gương mặt mới nhất của chị'
  expect(await register()).toBe('Đăng kí gương mặt thành công')
  expect(countFaces()).toBe(1)
  expect(await register()).toBe(renewed)
  expect(countFaces()).toBe(2)

  await backend.scenario('no-face')
  expect(await register()).toBe('Không nhận diện được gương mặt vui lòng chụp lại rõ hơn')
  expect(countFaces()).toBe(2)
  backend.lose('face/register')
  expect(await register()).toBe(renewed)
  expect(countFaces()).toBe(3)

  // The customer has left while the browser asked for the camera.
  isFocused.mockReturnValueOnce(false)
  await result.current()
  expect(navigate).toHaveBeenCalledTimes(4)

  allowed.mockRejectedValue('blocked')
  expect(await register()).toMatch(/^Chị vui lòng cho phép ứng dụng truy cập máy ảnh/)
  expect(navigate).toHaveBeenCalledTimes(4)
})
