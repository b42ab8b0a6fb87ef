import { act, render, screen } from '@testing-library/react'
import { Profiler } from 'react'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem, setItem } from '@/foundation/storage/items'
import { setAccessApp, setCustomer } from '@/foundation/storage/records'
import { openTestApp } from '@/testing/testApp'
import { IdentifierComponent } from './IdentifierComponent'

beforeEach(() => {
  openTestApp()
  jest.useFakeTimers()
  setAccessApp({ update: { key: '0901234567', access_token: 'token', deviceToken: 'secret of this phone' } })
  void setCustomer({ update: { phoneNumber: '0901234567' } })
})

afterEach(() => {
  jest.useRealTimers()
})

const keep = (data: string, left: number) =>
  setItem(CONST_STORAGE.TOKEN_TOTP, JSON.stringify({ data, qrcode: '', expireTime: Date.now() + left }))
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const isShown = (text: string) => screen.queryByText(text) !== null

test('the code is shown with the seconds that it has left by the clock, and the next one as soon as it is there', async () => {
  keep('0473', 60_000)
  const { unmount } = render(<IdentifierComponent isFocused />)
  expect(isShown('0 4 7 3')).toBe(false)
  await pass(250)
  expect(screen.getByRole('img', { name: 'Mã QR' })).toBeTruthy()
  expect([isShown('0 4 7 3'), isShown('59')]).toEqual([true, true])

  // A slowed timer must not make the code look fresher than it is.
  jest.setSystemTime(Date.now() + 30_000)
  await pass(700)
  expect(isShown('29')).toBe(true)

  await pass(29_000)
  expect(isShown('0 4 7 3')).toBe(false)
  // The component only reads the stored code.
  expect(getItem(CONST_STORAGE.TOKEN_TOTP)).toContain('0473')
  keep('1234', 59_500)
  await pass(250)
  expect(isShown('1 2 3 4')).toBe(true)
  keep('5678', 59_500)
  await pass(250)
  expect(isShown('5 6 7 8')).toBe(true)
  unmount()
  expect(jest.getTimerCount()).toBe(0)
})

test('behind other screens nothing is counted, and the code is right when the customer comes back', async () => {
  keep('0473', 30_000)
  const { rerender } = render(<IdentifierComponent isFocused />)
  rerender(<IdentifierComponent isFocused={false} />)
  expect(jest.getTimerCount()).toBe(0)
  keep('1234', 59_000)
  rerender(<IdentifierComponent isFocused />)
  expect(isShown('1 2 3 4')).toBe(true)
})

test('nothing is drawn more than once a second, and the ring shows the part that is left', async () => {
  keep('0473', 31_500)
  const draw = jest.fn()
  const { container } = render(
    <Profiler id="identifier" onRender={draw}>
      <IdentifierComponent isFocused />
    </Profiler>,
  )
  draw.mockClear()
  await pass(1000)
  expect(isShown('30')).toBe(true)
  expect(draw).toHaveBeenCalledTimes(1)
  const arc = container.querySelector('[stroke-dasharray]')
  const [length, hidden] = ['stroke-dasharray', 'stroke-dashoffset'].map((name) =>
    Number(arc?.getAttribute(name)),
  )
  expect(hidden / length).toBeCloseTo(0.5)
})
