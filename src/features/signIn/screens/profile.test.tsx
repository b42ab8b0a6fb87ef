import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react'
import type { ComponentType, ReactNode } from 'react'
import { Provider } from 'react-redux'
import { biometry } from '@/device/biometry'
import { loadCustomer, updateUserInfo } from '@/features/customer/requests/customer'
import { start_update_userinfo } from '@/features/customer/state/userActions'
import { overlays } from '@/foundation/overlays/store'
import { service } from '@/foundation/services'
import { getAccessApp, getCustomer, setAccessApp } from '@/foundation/storage/records'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { useFleetingText } from '../parts/useFleetingText'
import { useWayIn } from '../parts/useWayIn'
import { confirmFlowCode, requestFlowCode } from '../requests/flows'
import { get_oauth_tokenV2 } from '../requests/signIn'
import { CreatePassword } from './CreatePassword'
import { LoginWithProfile } from './LoginWithProfile'
import { ReFillUserInfo } from './ReFillUserInfo'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const ANH = '0901234567'

let app: ReturnType<typeof openTestApp>
let backend: ReturnType<typeof startLocalBackend>
const navigate = jest.fn()
const push = jest.fn()

beforeEach(() => {
  navigate.mockReset()
  app = openTestApp()
  backend = startLocalBackend()
})

async function open(Screen: unknown, params?: object) {
  const Shown = Screen as ComponentType<{ navigation: unknown; route: unknown }>
  const navigation = { ...fakeNavigation(), navigate, push }
  render(
    <Provider store={service('store') as Store}>
      <Shown navigation={navigation} route={{ params }} />
    </Provider>,
  )
  await act(async () => {})
  return navigation
}

const fieldOf = (label: string) => screen.getByLabelText(label) as HTMLInputElement
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const grants = () => backend.exchanges.filter(({ url }) => url.endsWith('/oauth/token'))

/** A phone that recognises faces, and the password that it has kept. */
function recogniseFaces(secret: string | null) {
  jest.spyOn(biometry, 'isSensorAvailable').mockResolvedValue({ available: true, biometryType: 'FaceID' })
  jest
    .spyOn(biometry, 'hasSensitiveCode')
    .mockImplementation(async (phone) => secret !== null && phone === ANH)
  return jest.spyOn(biometry, 'getSensitiveCode').mockResolvedValue(secret)
}

describe('the sign-in with a stored profile', () => {
  const WITH_BIOMETRY = 'Đăng nhập với sinh trắc học'

  test('sends the kept password once the customer has shown the face, and nothing otherwise', async () => {
    const prompt = recogniseFaces(' Zelvano1 ')
    await open(LoginWithProfile, { phoneNumber: ANH, isPasswordRequired: true })
    expect(prompt).not.toHaveBeenCalled()
    prompt.mockRejectedValueOnce(new Error('cancelled'))
    press(WITH_BIOMETRY)
    press(WITH_BIOMETRY)
    await act(async () => {})
    expect(prompt).toHaveBeenCalledTimes(1)
    expect(grants()).toEqual([])

    press(WITH_BIOMETRY)
    await waitFor(() => expect(app.state().authenReducer.isSignIn).toBe(true))
    expect(new URLSearchParams(grants()[0].body).get('password')).toBe('Zelvano1')
  })

  test('signs in once, and loads the record whatever is still being loaded', async () => {
    app.dispatch(start_update_userinfo())
    await open(LoginWithProfile, { phoneNumber: ANH, isPasswordRequired: true })
    fireEvent.change(fieldOf('Mật khẩu'), { target: { value: 'Zelvano1' } })
    press('Tiếp tục')
    await waitFor(() => expect(getCustomer().fullName).toBe('Nguyễn Minh Anh'))
    // The app is about to open.
    fireEvent.keyDown(fieldOf('Mật khẩu'), { key: 'Enter' })
    await waitFor(() => expect(app.state().authenReducer.isSignIn).toBe(true))
    expect(grants()).toHaveLength(1)
  })

  test('neither offers nor sends the kept password of another number', async () => {
    recogniseFaces('Zelvano1')
    await open(LoginWithProfile, { phoneNumber: '0930000000', isPasswordRequired: true })
    expect(screen.queryByRole('button', { name: WITH_BIOMETRY })).toBeNull()
    expect(screen.getByRole('checkbox', { name: /^Bật xác thực/ })).toBeTruthy()
  })

  test('offers to replace a password that was wrong, and not one that was never typed', async () => {
    await open(LoginWithProfile, { phoneNumber: ANH, isPasswordRequired: true })
    press('Tiếp tục')
    expect(screen.getByText('Vui lòng nhập mật khẩu')).toBeTruthy()
    expect(grants()).toEqual([])
    expect(screen.queryByRole('link', { name: 'Quên mật khẩu?' })).toBeNull()

    fireEvent.change(fieldOf('Mật khẩu'), { target: { value: 'Zelvano2' } })
    press('Tiếp tục')
    await screen.findByText('Mật khẩu không đúng, vui lòng nhập lại')
    fireEvent.click(screen.getByRole('link', { name: 'Quên mật khẩu?' }))
    expect(push).toHaveBeenCalledWith('FirstLogin', { type: 'forgot', phone: ANH })
  })

  test('offers to replace a kept password that was refused, as soon as the customer begins to type', async () => {
    recogniseFaces('Zelvano2')
    await open(LoginWithProfile, { phoneNumber: ANH, isPasswordRequired: true })
    press(WITH_BIOMETRY)
    await screen.findByText('Mật khẩu không đúng, vui lòng nhập lại')
    expect(screen.queryByRole('link', { name: 'Quên mật khẩu?' })).toBeNull()
    fireEvent.change(fieldOf('Mật khẩu'), { target: { value: 'Z' } })
    expect(screen.getByRole('link', { name: 'Quên mật khẩu?' })).toBeTruthy()
  })

  test('asks for no password that was given up for a code meanwhile', async () => {
    const { emit } = await open(LoginWithProfile, { phoneNumber: ANH, isPasswordRequired: true })
    expect(fieldOf('Mật khẩu')).toBeTruthy()
    act(() => emit('blur'))
    setAccessApp({ update: { credential_stage: 'PASSWORD_FORGOT' } })
    await act(async () => emit('focus'))
    expect(screen.queryByLabelText('Mật khẩu')).toBeNull()
    expect(screen.getByRole('button', { name: 'Đăng nhập' })).toBeTruthy()
  })

  test('asks for a password as soon as the account has one', async () => {
    app.dispatch(updateUserInfo({ phoneNumber: ANH, gender: 0 }))
    setAccessApp({ update: { credential_stage: 'OTP_UPDATED' } })
    await open(LoginWithProfile)
    expect(screen.getByText('Xin chào Chị!')).toBeTruthy()
    press('Đăng nhập')
    await waitFor(() => expect(fieldOf('Mật khẩu')).toBeTruthy())
    expect(getAccessApp().credential_stage).toBe('PASSWORD_UPDATED')
  })

  test.each([
    ['0933000111', { phoneNumber: '0933000111' }, false],
    ['0987654321', { phoneNumber: '0987654321', type: 'force' }, true],
  ])('%s has to be proved by a code first', async (phoneNumber, params, isAsked) => {
    await open(LoginWithProfile, { phoneNumber })
    press('Đăng nhập')
    if (isAsked) {
      await waitFor(() => expect(app.alert).toHaveBeenCalled())
      expect(navigate).not.toHaveBeenCalled()
      app.alert.mock.lastCall[0].onConfirmPressed()
    }
    await waitFor(() => expect(navigate).toHaveBeenCalledWith('OTP', params))
    expect(app.state().authenReducer.isSignIn).toBe(false)
  })
})

test('each error text has its whole time, whatever was shown before', () => {
  jest.useFakeTimers()
  const { result } = renderHook(useFleetingText)
  act(() => result.current.show('Vui lòng nhập mật khẩu'))
  act(() => void jest.advanceTimersByTime(900))
  act(() => result.current.show('Mật khẩu không đúng', 5000))
  act(() => void jest.advanceTimersByTime(4900))
  expect(result.current.text).toBe('Mật khẩu không đúng')
  act(() => void jest.advanceTimersByTime(100))
  expect(result.current.text).toBe('')
  jest.useRealTimers()
})

test('a customer who has proved the number is not asked any more whether to leave', () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={service('store') as Store}>{children}</Provider>
  )
  const { result } = renderHook(() => useWayIn(ANH, { navigate }), { wrapper })
  overlays.set({ objCustomAlert: { show: true, message: 'Bỏ qua?' } })
  act(() => void result.current.goOn())
  expect(overlays.get().objCustomAlert.show).toBe(false)
})

async function proveNumber(phone: string): Promise<void> {
  await app.dispatch(get_oauth_tokenV2(phone))
  await app.dispatch(requestFlowCode('login', phone))
  await app.dispatch(confirmFlowCode('login', phone, backend.lastCode()))
}

test('a customer who has given a name is not asked any more whether to leave', async () => {
  await proveNumber('0933000333')
  await open(ReFillUserInfo)
  await waitFor(() => expect(app.state().userReducer.updateSuccess).toBe(true))
  fireEvent.change(fieldOf('Họ và tên'), { target: { value: 'Lê Na' } })
  fireEvent.click(screen.getAllByRole('radio')[1])
  press('Tiếp tục')
  fireEvent.keyUp(document.body, { key: 'Escape' })
  expect(app.alert.mock.lastCall[0].confirmText).toBe('Thoát app')
  overlays.set({ objCustomAlert: app.alert.mock.lastCall[0] })
  await waitFor(() => expect(overlays.get().objCustomAlert.show).toBe(false))
  fireEvent.keyUp(document.body, { key: 'Escape' })
  expect(app.alert).toHaveBeenCalledTimes(1)
  await waitFor(() => expect(app.state().authenReducer.isSignIn).toBe(true))
})

test('a name is saved also when the button is pressed while the record loads', async () => {
  await proveNumber('0933000333')
  await app.dispatch(loadCustomer())
  await open(ReFillUserInfo)
  fireEvent.change(fieldOf('Họ và tên'), { target: { value: 'Lê Na' } })
  fireEvent.click(screen.getAllByRole('radio')[1])
  act(() => void app.dispatch(loadCustomer()))
  press('Tiếp tục')
  await waitFor(() => expect(app.state().authenReducer.isSignIn).toBe(true))
  expect(getCustomer().fullName).toBe('Lê Na')
})

describe('the first password', () => {
  const phone = '0933000222'

  beforeEach(async () => {
    await proveNumber(phone)
    backend.exchanges.length = 0
    await open(CreatePassword)
  })

  test('is created once, however often the button is pressed', async () => {
    fireEvent.change(fieldOf('Mật khẩu'), { target: { value: 'abcd1234' } })
    fireEvent.change(fieldOf('Xác nhận mật khẩu'), { target: { value: 'abcd1234' } })
    press('HOÀN TẤT')
    press('HOÀN TẤT')
    await screen.findByText(/đã tạo mật khẩu thành công, ấn TIẾP TỤC để đăng nhập/)
    expect(backend.exchanges).toHaveLength(1)
    expect(backend.world.customers.get(phone)?.password).toBe('abcd1234')
    // Only the button leads on.
    await new Promise((resolve) => setTimeout(resolve, 600))
    expect(app.state().authenReducer.isSignIn).toBe(false)
    press('TIẾP TỤC')
    // The app is about to open.
    fireEvent.keyDown(fieldOf('Xác nhận mật khẩu'), { key: 'Enter' })
    await waitFor(() => expect(app.state().authenReducer.isSignIn).toBe(true))
    expect(backend.exchanges.filter(({ body }) => body.includes('createPassword'))).toHaveLength(1)
  })

  test('takes no seventeenth character, and says why until the next change', () => {
    const field = fieldOf('Mật khẩu')
    fireEvent.change(field, { target: { value: 'a234567890123456' } })
    fireEvent.change(field, { target: { value: 'a2345678901234567' } })
    expect(field.value).toBe('a234567890123456')
    expect(screen.getByText('Mật khẩu tối đa 16 ký tự')).toBeTruthy()
    fireEvent.change(field, { target: { value: 'a23456789012345' } })
    expect(screen.queryByText('Mật khẩu tối đa 16 ký tự')).toBeNull()
  })
})
