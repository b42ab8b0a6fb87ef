import type { Store } from '@reduxjs/toolkit'
import { act, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { openTestApp } from '@/features/testApp'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { service } from '@/foundation/services'
import { getItem, setItem } from '@/foundation/storage/items'
import { setAccessApp, setCustomer } from '@/foundation/storage/records'
import { IdentifierComponent } from './IdentifierComponent'

beforeEach(() => {
  openTestApp()
  jest.useFakeTimers()
  setAccessApp({ update: { key: '0901234567', deviceToken: 'secret of this phone' } })
  void setCustomer({ update: { phoneNumber: '0901234567' } })
})

afterEach(() => {
  jest.useRealTimers()
})

const keep = (data: string, left: number) =>
  setItem(CONST_STORAGE.TOKEN_TOTP, JSON.stringify({ data, qrcode: '', expireTime: Date.now() + left }))
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const isShown = (text: string) => screen.queryByText(text) !== null
const view = (isRefreshing = false) => (
  <Provider store={service('store') as Store}>
    <IdentifierComponent isRefreshing={isRefreshing} />
  </Provider>
)

test('shows a new code with 59 seconds, counts by the clock, and waits for the next code', async () => {
  keep('0473', 60_000)
  const { unmount } = render(view())
  expect(screen.queryByRole('img', { name: 'Mã QR' })).toBeNull()
  await pass(250)
  expect(screen.getByRole('img', { name: 'Mã QR' })).toBeTruthy()
  expect([isShown('0 4 7 3'), isShown('59')]).toEqual([true, true])

  // A slowed timer must not make the code look fresher than it is.
  jest.setSystemTime(Date.now() + 30_000)
  await pass(750)
  expect(isShown('29')).toBe(true)

  await pass(29_000)
  expect(isShown('0 4 7 3')).toBe(false)
  // It only reads.
  expect(getItem(CONST_STORAGE.TOKEN_TOTP)).toContain('0473')
  keep('1234', 59_500)
  await pass(500)
  expect(isShown('1 2 3 4')).toBe(true)
  unmount()
  expect(jest.getTimerCount()).toBe(0)
})

test('a pull takes the code that has come meanwhile', async () => {
  keep('0473', 30_000)
  const { rerender } = render(view())
  keep('1234', 59_000)
  await pass(1000)
  expect(isShown('0 4 7 3')).toBe(true)
  rerender(view(true))
  await pass(250)
  expect(isShown('1 2 3 4')).toBe(true)
})
