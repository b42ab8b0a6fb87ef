import { configureStore } from '@reduxjs/toolkit'
import { act, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem, setItem } from '@/foundation/storage/items'
import { setAccessApp, setCustomer, USER } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { serve, silence } from '@/testing/fakeServer'
import { HeaderHome } from './HeaderHome'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const { TOKEN_TOTP, FORCE_CODE_TOKEN } = CONST_STORAGE

const SIGNED_IN = { key: '0901234567', access_token: 'token', deviceToken: 'secret of this phone' }

const start = {
  screenReducer: { screen_name: 'Home', prev_screen_name: '' },
  userReducer: { userInfo: { ...USER, fullName: 'Trần Nguyễn Minh Anh', phoneNumber: '0901234567' } },
  earnPointReducer: { isCreatingIdentifier: false, isSuccessCreatingIdentifier: false, data: {} },
}

let sent: ReturnType<typeof serve>

beforeEach(() => {
  jest.useFakeTimers()
  storage.deleteAllKeys()
  setAccessApp({ update: SIGNED_IN })
  void setCustomer({ update: { phoneNumber: '0901234567' } })
  sent = serve(() => silence)
})

afterEach(async () => {
  // The next test would wait for the request of this one.
  await jest.advanceTimersByTimeAsync(120_000)
  jest.useRealTimers()
})

function show(currentPoint = 0) {
  const store = configureStore({
    reducer: (state: typeof start = start, { type, ...change }) =>
      type === 'CHANGE' ? { ...state, ...change } : state,
  })
  const header = (points: number) => (
    <Provider store={store}>
      <HeaderHome avatarUrl="" currentPoint={points} />
    </Provider>
  )
  const { rerender, unmount } = render(header(currentPoint))
  return {
    unmount,
    setPoints: (points: number) => rerender(header(points)),
    change: (earnPointReducer: object) =>
      act(async () => store.dispatch({ type: 'CHANGE', earnPointReducer })),
  }
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const shownCode = () => screen.queryByTestId('till-code')?.textContent

test('the code shows from the first drawing on, is renewed when it expires, and stops with its card', async () => {
  const { unmount } = show()
  const first = shownCode()
  expect(first).toMatch(/^\d{4}$/)
  expect(screen.getByRole('img', { name: 'Mã vạch' })).toBeTruthy()

  await pass(58_900)
  expect(shownCode()).toBe(first)
  await pass(200)
  expect(shownCode()).toBe(JSON.parse(getItem(TOKEN_TOTP) ?? '').data)
  expect(JSON.parse(getItem(TOKEN_TOTP) ?? '').expireTime).toBeGreaterThan(Date.now() + 58_000)

  unmount()
  const last = getItem(TOKEN_TOTP)
  await pass(120_000)
  expect(getItem(TOKEN_TOTP)).toBe(last)
})

test('the code that the back-end issues is shown as soon as it comes', async () => {
  let issue: (identity: object) => void = () => {}
  const answer = new Promise<{ body: unknown }>((resolve) => {
    issue = (createIdentity) => resolve({ body: { data: { createIdentity } } })
  })
  serve(() => answer)
  show()
  await pass(3000)
  issue({ identifier: '4711', datas: 'text', expired: 60_000 })
  await pass(10)
  expect(shownCode()).toBe('4711')
})

test.each([
  ['more life than a code has', 90_000],
  ['run out', -1],
  ['less than a second left', 900],
])('a stored code with %s is replaced at once', (_case, left) => {
  setItem(TOKEN_TOTP, JSON.stringify({ data: 'old', qrcode: '', expireTime: Date.now() + left }))
  show()
  expect(shownCode()).toMatch(/^\d{4}$/)
})

test.each([
  ['a forced stop', () => setItem(FORCE_CODE_TOKEN, '1')],
  ['a phone without a token', () => setAccessApp({ update: { deviceToken: '' } })],
  ['a sign-out under way', () => setAccessApp({ keyRemove: ['access_token'] })],
])('%s: no code is shown, and none is left behind', (_case, prepare) => {
  prepare()
  show()
  expect(screen.getByLabelText('Đang lấy mã')).toBeTruthy()
  expect(getItem(TOKEN_TOTP)).toBeNull()
})

test('the balance counts to its new value', async () => {
  const { setPoints } = show(1000)
  expect(screen.getByText('1.000')).toBeTruthy()
  setPoints(1_234_567)
  await pass(300)
  expect(screen.queryByText('1.234.567')).toBeNull()
  await pass(500)
  expect(screen.getByText('1.234.567')).toBeTruthy()
})

test('each identifier of the store is kept and counted down; after its end one new one is asked for', async () => {
  const { change } = show()
  const held = { ...start.earnPointReducer, isSuccessCreatingIdentifier: true }
  await change({ ...held, data: { identifier: '4711', qrCodeIdentifier: 'text', expired: 60 } })
  expect(getItem(CONST_STORAGE.CODE_GET_OTP_IDENTIFIER)).toBe('4711')
  expect(getItem(CONST_STORAGE.DATA_GET_OTP_IDENTIFIER)).toBe('text')
  expect(getItem(CONST_STORAGE.INTERVALID_GET_OTP_IDENTIFIER)).toMatch(/^\d+$/)

  const before = sent.length
  await change({ ...held, data: { identifier: '4711', qrCodeIdentifier: 'text', expired: -1 } })
  await pass(10)
  expect(sent.slice(before).map(({ operation }) => operation)).toEqual(['createIdentity'])
})
