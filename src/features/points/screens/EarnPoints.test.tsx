import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { permission } from '@/device/permission'
import { service } from '@/foundation/services'
import { changeScreen } from '@/foundation/store/screenReducer'
import { appState } from '@/platform/appState'
import { permissions } from '@/platform/permissions'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { EarnPoints } from './EarnPoints'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
// A press on the camera's picture stands for a QR code in front of it.
jest.mock('@/platform/camera', () => ({
  CodeScanner: ({ onRead }: { onRead: (text: string) => void }) => (
    <button type="button" aria-label="camera" onClick={() => onRead('qr text')} />
  ),
}))

let app: ReturnType<typeof openTestApp>
/** What the service answers, and when. */
let answer: (value: unknown) => Promise<void>

beforeEach(() => {
  jest.restoreAllMocks()
  jest.spyOn(permission, 'checkPerCamera').mockResolvedValue('granted')
  app = openTestApp()
  let give: (reply: { body: unknown }) => void
  const reply = new Promise<{ body: unknown }>((resolve) => {
    give = resolve
  })
  serve(() => reply)
  answer = (value) =>
    act(async () => {
      give({ body: { data: { createAccumulatePoint: value } } })
      await new Promise((resolve) => setTimeout(resolve, 20))
    })
})

async function open(params: object = { initTab: 1 }) {
  const navigation = fakeNavigation()
  const { container } = render(
    <Provider store={service('store') as Store}>
      <EarnPoints navigation={navigation} route={{ params }} />
    </Provider>,
  )
  await act(async () => {})
  return { container, emit: (event: 'focus' | 'blur') => act(async () => navigation.emit(event)) }
}

const camera = () => screen.queryByRole('button', { name: 'camera' })
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })))
const accepted = { isError: false, statusAccumulate: { status: 1, point: 10, pendingTime: 48 } }

test('a code is sent once; the camera comes back when the alert is closed', async () => {
  await open()
  fireEvent.click(camera() as HTMLElement)
  expect(camera()).toBeNull()
  expect(app.showLoader).toHaveBeenCalledWith('Đang xác thực')
  await answer(accepted)
  expect(app.hideLoader).toHaveBeenCalledTimes(1)
  expect(app.alert).toHaveBeenCalledTimes(1)
  const { type, message, onClosePressed } = app.alert.mock.calls[0][0]
  expect([type, message]).toEqual([
    'success',
    'Xác thực đơn hàng thành công. Bạn sẽ được tích điểm sau 48 giờ kể từ khi giao hàng thành công',
  ])
  expect(camera()).toBeNull()
  act(onClosePressed)
  expect(camera()).toBeTruthy()
})

test('an outcome waits for the screen that sent the code, and other ones stay silent', async () => {
  const { emit } = await open()
  fireEvent.click(camera() as HTMLElement)
  await emit('blur')
  const other = await open({})
  await answer(accepted)
  expect(app.hideLoader).toHaveBeenCalledTimes(1)
  expect(app.alert).not.toHaveBeenCalled()

  await other.emit('blur')
  await emit('focus')
  expect(app.alert).toHaveBeenCalledTimes(1)
  // Something else took the place of the alert, and its buttons were never pressed.
  await emit('blur')
  await emit('focus')
  expect(app.alert).toHaveBeenCalledTimes(1)
  expect(camera()).toBeTruthy()
})

test.each(['.', ''])('a code that is not active yet leads to the camera (full stop: "%s")', async (stop) => {
  await open()
  const field = screen.getByLabelText('Mã trên hóa đơn')
  act(() => field.focus())
  expect(camera()).toBeNull()
  fireEvent.change(field, { target: { value: 'ab12cd' } })
  await answer({
    isError: true,
    messageDetail: `Mã xác thực chưa được kích hoạt. Vui lòng quét mã QRcode để xác thực đơn hàng${stop}`,
  })
  const { confirmText, cancelText, onConfirmPressed } = app.alert.mock.calls[0][0]
  expect([confirmText, cancelText]).toEqual(['Quét mã', 'Bỏ qua'])
  act(onConfirmPressed)
  expect(camera()).toBeTruthy()
})

test('a half typed code is still there after a look at the other tab', async () => {
  await open()
  const field = () => screen.getByLabelText<HTMLInputElement>('Mã trên hóa đơn')
  fireEvent.change(field(), { target: { value: 'ab1' } })
  fireEvent.click(screen.getByRole('tab', { name: 'Mã QR' }))
  fireEvent.click(screen.getByRole('tab', { name: 'QUÉT MÃ' }))
  expect(field().value).toBe('ab1')
})

test('a code that never reached the service can be typed again', async () => {
  serve(() => new Error('Network request failed'))
  await open()
  const field = screen.getByLabelText('Mã trên hóa đơn')
  fireEvent.change(field, { target: { value: 'ab12cd' } })
  // As some keyboards report it once more when they close.
  fireEvent.change(field, { target: { value: 'ab12cd' } })
  expect(app.showLoader).toHaveBeenCalledTimes(1)
  await waitFor(() => expect(app.alert).toHaveBeenCalled())
  const { confirmText, onConfirmPressed } = app.alert.mock.calls[0][0]
  expect(confirmText).toBe('Nhập lại')
  act(onConfirmPressed)
  expect(document.activeElement).toBe(field)
})

test('the camera reads again although another alert took the place of the outcome', async () => {
  serve(() => new Error('Network request failed'))
  await open()
  const field = screen.getByLabelText('Mã trên hóa đơn')
  act(() => field.focus())
  fireEvent.change(field, { target: { value: 'ab12cd' } })
  await waitFor(() => expect(app.alert).toHaveBeenCalled())
  await press('Quét QR')
  fireEvent.click(camera() as HTMLElement)
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(2))
})

describe('without the permission for the camera', () => {
  beforeEach(() => {
    jest.mocked(permission.checkPerCamera).mockRejectedValue('blocked')
  })

  test('a guide shows the way; whoever skips it can still type, and is not asked again', async () => {
    await open()
    expect(screen.getByRole('dialog')).toBeTruthy()
    await press('Bỏ qua')
    expect(screen.getByRole('tab', { name: 'Mã QR', selected: true })).toBeTruthy()
    fireEvent.click(screen.getByRole('tab', { name: 'QUÉT MÃ' }))
    expect(screen.getByLabelText('Mã trên hóa đơn')).toBeTruthy()
    expect(screen.getByText(/cần dùng quyền truy cập camera/)).toBeTruthy()
    expect(camera()).toBeNull()
  })

  test('the camera opens when the customer has allowed it in the settings', async () => {
    const listeners: ((state: 'active') => void)[] = []
    jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
      listeners.push(listener)
      return () => {}
    })
    await open()
    await press('Đi đến Cài đặt')
    jest.spyOn(permissions, 'check').mockResolvedValue('granted')
    await act(async () => {
      for (const tell of listeners) tell('active')
    })
    expect(camera()).toBeTruthy()
  })
})

test.each([
  ['Home', '4'],
  ['Account', 0],
])('opened from %s the tour guide stands at %s', async (from, step) => {
  await open({})
  act(() => changeScreen('EarnPoints', from)(app.dispatch))
  expect(app.state().homeReducer.toolTipState.toolTip).toBe(step)
})
