import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { Text } from 'react-native'
import { BackKeyBinding } from '@/components/containers/useFocusedBackKey'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { WithCustomer } from '@/components/gallery/WithCustomer'
import { signIn } from '@/features/signIn/requests/signIn'
import { getGlobalContextValue, useGlobalContext } from '@/foundation/overlays/globalContext'
import { overlays } from '@/foundation/overlays/store'
import { provideServices, service } from '@/foundation/services'
import { setAccessApp } from '@/foundation/storage/records'
import { GlobalUI } from './GlobalUI'
import { notifyAnswers } from './globalProps'

jest.mock('@/features/signIn/requests/signIn', () => ({
  ...jest.requireActual('@/features/signIn/requests/signIn'),
  signIn: jest.fn(),
}))

const logout_account = jest.fn()
const dispatch = jest.fn()
let isSignedIn = true
let page: ReturnType<typeof render>

beforeEach(() => {
  jest.useFakeTimers()
  isSignedIn = true
  overlays.reset()
  dispatch.mockReset()
  provideServices({
    logout_account,
    store: {
      dispatch,
      getState: () => ({ authenReducer: { isShowSplash: false, isSignIn: isSignedIn } }),
    },
  })
  page = render(<GlobalUI />, { wrapper: WithCustomer })
})
afterEach(() => jest.useRealTimers())

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const call = (work: () => unknown) => act(() => void work())
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const dialogs = () => screen.queryAllByRole('dialog').map((dialog) => dialog.getAttribute('aria-label'))

test('the follow-up of a loader runs once, after the loader has gone; without a loader at once', async () => {
  const done = jest.fn(() => expect(dialogs()).toEqual([]))
  call(() => service('showLoader')('Đang gửi'))
  call(() => service('hideLoader')(done))
  await wait(0)
  expect(dialogs()).toEqual(['Đang gửi'])
  expect(done).not.toHaveBeenCalled()
  await wait(70)
  expect(done).toHaveBeenCalledTimes(1)

  call(() => service('hideLoader')(done))
  await wait(0)
  expect(done).toHaveBeenCalledTimes(2)
  await wait(1000)
  expect(done).toHaveBeenCalledTimes(2)
})

test('a loader keeps its text until it is hidden', async () => {
  call(() => service('showLoader')('Đang gửi'))
  call(() => service('showLoader')())
  await wait(0)
  expect(dialogs()).toEqual(['Đang gửi'])
  call(() => service('hideLoader')())
  await wait(100)
  call(() => service('showLoader')())
  await wait(0)
  expect(dialogs()).toEqual(['Đang tải'])
})

test('the end of one request leaves the loader of the next', async () => {
  call(() => service('showLoader')('Một'))
  await wait(0)
  call(() => service('hideLoader')())
  call(() => service('showLoader')('Hai'))
  await wait(1000)
  expect(dialogs()).toEqual(['Hai'])
})

test('an alert waits for the loader, then takes its place; its answer runs once it has gone', async () => {
  const confirmed = jest.fn()
  call(() => service('showLoader')())
  await wait(0)
  call(() => service('alert')({ show: true, title: 'Lỗi', onConfirmPressed: confirmed }))
  await wait(499)
  expect(dialogs()).toEqual(['Đang tải'])
  await wait(300)
  expect(dialogs()).toEqual(['Lỗi'])

  press('OK')
  await wait(0)
  expect(dialogs()).toEqual([])
  await wait(249)
  expect(confirmed).not.toHaveBeenCalled()
  await wait(1000)
  expect(confirmed).toHaveBeenCalledTimes(1)
})

test('an alert inherits nothing from the one before, and a confirm button without an action does nothing', async () => {
  call(() => service('alert')({ show: true, onlyConfirm: true, title: 'Một' }))
  await wait(300)
  call(() => service('alert')({ show: true }))
  await wait(300)
  press('OK')
  await wait(300)
  expect(dialogs()).toEqual(['Thông báo'])
  press('Bỏ qua')
  await wait(0)
  expect(dialogs()).toEqual([])
})

test('the tabulator key goes round in an alert, and leaves the screen below alone', async () => {
  page.rerender(
    <GlobalUI>
      <input aria-label="below" />
    </GlobalUI>,
  )
  const tab = (shiftKey = false) => {
    fireEvent.keyDown(document.activeElement ?? document.body, { key: 'Tab', shiftKey })
    return document.activeElement?.getAttribute('aria-label')
  }
  screen.getByLabelText('below').focus()
  expect(tab()).toBe('below')

  call(() => service('alert')({ show: true, confirmText: 'Thử lại', cancelText: 'Để sau' }))
  await wait(300)
  expect(tab()).toBe('Đóng')
  expect(tab(true)).toBe('Thử lại')
  expect(tab()).toBe('Đóng')
})

test('the back key closes the alert before a panel that has opened below it', async () => {
  const goBack = jest.fn()
  call(() => service('alert')({ show: true }))
  await wait(300)
  page.rerender(
    <GlobalUI>
      <BaseModal isVisible label="Quà" onBackButtonPress={goBack} />
    </GlobalUI>,
  )
  const pressBack = () => fireEvent.keyUp(window, { key: 'Escape' })
  pressBack()
  await wait(100)
  expect(dialogs()).toEqual(['Quà'])
  expect(goBack).not.toHaveBeenCalled()
  pressBack()
  expect(goBack).toHaveBeenCalledTimes(1)
})

test('a screen that opens under the loader does not get the back key before it', async () => {
  const goBack = jest.fn(() => true)
  call(() => service('showLoader')())
  await wait(300)
  page.rerender(
    <GlobalUI>
      <BackKeyBinding onBack={goBack} />
    </GlobalUI>,
  )
  const pressBack = () => fireEvent.keyUp(window, { key: 'Escape' })
  pressBack()
  expect(goBack).not.toHaveBeenCalled()
  call(() => service('hideLoader')())
  await wait(100)
  pressBack()
  expect(goBack).toHaveBeenCalledTimes(1)
})

test('the password popup asks for a password as soon as the customer has one', async () => {
  setAccessApp({ update: { credential_stage: 'OTP_UPDATED', key: '0912345678' } })
  call(() => service('showPopUpExpriedToken')())
  await wait(300)
  expect(screen.queryByPlaceholderText('Nhập mật khẩu')).toBeNull()
  press('Tiếp tục')
  await wait(0)
  expect(dialogs()).toEqual([])
  expect(signIn).not.toHaveBeenCalled()

  setAccessApp({ update: { credential_stage: 'PASSWORD_UPDATED' } })
  call(() => service('showPopUpExpriedToken')())
  await wait(300)
  fireEvent.change(screen.getByPlaceholderText('Nhập mật khẩu'), { target: { value: 'sai' } })
  // A second request finds the sign-in ended too.
  call(() => service('showPopUpExpriedToken')())
  dispatch.mockResolvedValue({ error: { code: 400, errorReason: '' } })
  press('Tiếp tục')
  press('Tiếp tục')
  await wait(300)
  expect(jest.mocked(signIn).mock.calls).toEqual([['0912345678', 'sai']])
  expect(screen.getByText('Mật khẩu chưa chính xác')).toBeTruthy()

  // The next opening starts empty.
  call(() => service('showPopUpExpriedToken')())
  await wait(300)
  press('Tiếp tục')
  await wait(0)
  expect(signIn).toHaveBeenCalledTimes(1)

  // Without a connection the password may well be right.
  call(() => service('showPopUpExpriedToken')())
  await wait(300)
  fireEvent.change(screen.getByPlaceholderText('Nhập mật khẩu'), { target: { value: 'đúng' } })
  dispatch.mockResolvedValue({ error: { code: 1400, errorReason: 'Lỗi kết nối mạng' } })
  press('Tiếp tục')
  await wait(300)
  expect(screen.getByText('Lỗi kết nối mạng')).toBeTruthy()
})

test('only the close button of the password popup calls `onClose`; a signed-out customer sees no popup', async () => {
  const closed = jest.fn()
  call(() => service('showPopUpExpriedToken')(closed))
  await wait(300)
  press('Quên mật khẩu')
  expect(logout_account).toHaveBeenCalledWith(false)
  expect(closed).not.toHaveBeenCalled()
  call(() => service('showPopUpExpriedToken')(closed))
  await wait(300)
  press('Đóng')
  expect(closed).toHaveBeenCalledTimes(1)

  isSignedIn = false
  call(() => service('showPopUpExpriedToken')())
  await wait(300)
  expect(dialogs()).toEqual([])
})

test('who signs out while the typed password is checked hears nothing of it', async () => {
  setAccessApp({ update: { credential_stage: 'PASSWORD_UPDATED' } })
  call(() => service('showPopUpExpriedToken')())
  await wait(300)
  fireEvent.change(screen.getByPlaceholderText('Nhập mật khẩu'), { target: { value: 'sai' } })
  let refuse = () => {}
  dispatch.mockReturnValue(new Promise((resolve) => (refuse = () => resolve({ error: { code: 400 } }))))
  press('Tiếp tục')
  press('Quên mật khẩu')
  isSignedIn = false
  refuse()
  await wait(300)
  expect(dialogs()).toEqual([])
})

test('signing out shows the loader until it has ended, also when it fails', async () => {
  let fail = () => {}
  dispatch.mockReturnValue(new Promise((resolve) => (fail = () => resolve(false))))
  call(() => service('showPopUpWarningLogout')())
  await wait(600)
  press('Đăng xuất')
  await wait(0)
  expect(dialogs()).toEqual(['Đang tải'])
  fail()
  await wait(100)
  expect(dialogs()).toEqual([])
})

function Counting() {
  const [count] = useState(2)
  return <Text>content {count}</Text>
}

const contents = {
  first: { ComponentContent: () => <Text>content 1</Text> },
  second: { ComponentContent: Counting },
}

test('the content modal tells only the code that filled it last when it closes', async () => {
  const ended: string[] = []
  const open = (name: keyof typeof contents) =>
    act(() => {
      const opened = service('openWrapperModal')(contents[name])
      void opened.then(() => ended.push(name))
    })
  open('first')
  open('second')
  await wait(400)
  expect(ended).toEqual([])
  expect(screen.getByText('content 2')).toBeTruthy()
  press('Đóng')
  await wait(400)
  expect(ended).toEqual(['second'])
  expect(dialogs()).toEqual([])
})

test('a security request that replaces another one starts with its own time and no choice', async () => {
  const confirmed = jest.fn()
  const timedOut = jest.fn()
  const request = { visible: true, contentCode: ['21', '48'], expireTime: 5, onTimeOutVerify: timedOut }
  call(() => service('showNotify')(request))
  await wait(300)
  fireEvent.click(screen.getByRole('radio', { name: '21' }))
  await wait(2000)
  call(() => service('showNotify')({ ...request, expireTime: 60, onPressConfirm: confirmed }))
  await wait(600)
  expect(screen.getByText(/60 giây/)).toBeTruthy()
  await wait(5000)
  expect(timedOut).not.toHaveBeenCalled()
  press('Xác nhận')
  expect(confirmed).toHaveBeenCalledWith('')
})

test('only the first answer to a security request counts, also while the popup still slides away', () => {
  const answered = jest.fn()
  const [onPressConfirm, onTimeOutVerify] = [() => answered('yes'), () => answered('too late')]
  call(() => overlays.set({ objPopUpNotify: { visible: true, key: 1 } }))
  const answers = notifyAnswers({ onPressConfirm, onTimeOutVerify })
  call(() => answers.onPressConfirm(''))
  call(() => answers.onPressConfirm(''))
  call(answers.onTimeOutVerify)
  expect(answered.mock.calls).toEqual([['yes']])
})

test('a security request runs out when less than a second is left; without an expiry it waits', async () => {
  const timedOut = jest.fn()
  call(() => service('showNotify')({ visible: true, expireTime: 5, onTimeOutVerify: timedOut }))
  await wait(3900)
  expect(timedOut).not.toHaveBeenCalled()
  await wait(1500)
  expect(timedOut).toHaveBeenCalledTimes(1)
  expect(dialogs()).toEqual([])

  call(() => service('showNotify')({ visible: true, expireTime: 0, onTimeOutVerify: timedOut }))
  await wait(2000)
  expect(timedOut).toHaveBeenCalledTimes(2)
  call(() => service('showNotify')({ visible: true, expireTime: -1, onTimeOutVerify: timedOut }))
  await wait(60_000)
  expect([timedOut.mock.calls.length, dialogs()]).toEqual([2, ['Thông báo']])
})

test('the confirm dialog opens from outside components, also by its older record', async () => {
  act(() => getGlobalContextValue().showModal({ show: true, content: 'Hết phiên' }))
  await wait(300)
  const labels = screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))
  expect(labels).toEqual(['Đóng', 'Quay lại', 'Xác nhận'])
  act(() => getGlobalContextValue().showModal())
  expect(dialogs()).toEqual([])

  const { modalProps, setModalProps, handleModal } = getGlobalContextValue()
  act(() => {
    setModalProps({ ...modalProps, title: 'Quyền', description: 'Cần quyền máy ảnh' })
    handleModal(true)
  })
  await wait(300)
  expect(screen.getByText('Cần quyền máy ảnh')).toBeTruthy()
  press('Đóng')
  expect(dialogs()).toEqual([])
})

test('an alert hides the dialog about the ended session until it is answered', async () => {
  call(() => getGlobalContextValue().showModal({ show: true, title: 'Hết phiên' }))
  await wait(300)
  call(() => service('alert')({ show: true, title: 'Tích điểm lỗi', onConfirmPressed: () => {} }))
  await wait(300)
  expect(dialogs()).toEqual(['Tích điểm lỗi'])
  press('OK')
  await wait(300)
  expect(dialogs()).toEqual(['Hết phiên'])
})

test('a message shows its text and goes by itself', async () => {
  act(() => getGlobalContextValue().showMessage({ type: 'error', text: 'Tối đa 5 hình' }))
  await wait(1400)
  expect(screen.getByRole('status').textContent).toBe('Tối đa 5 hình')
  await wait(600)
  expect(screen.queryByRole('status')).toBeNull()
})

test('outside a component the global context is read once, without failing', () => {
  // React reports the call before it refuses it.
  const report = jest.spyOn(console, 'error').mockImplementation(() => {})
  expect(useGlobalContext().visibleModal).toBe(false)
  report.mockRestore()
})
