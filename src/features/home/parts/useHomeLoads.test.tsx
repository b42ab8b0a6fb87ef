import type { Store } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { loadCustomer } from '@/features/customer/requests/customer'
import { authen } from '@/features/customer/state/authenReducer'
import { service } from '@/foundation/services'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { useHomeLoads } from './useHomeLoads'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={service('store') as unknown as Store}>{children}</Provider>
)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a customer whose record could not be loaded with the sign-in is soon known all the same', async () => {
  const app = openTestApp()
  app.dispatch(authen.signIn(true))
  let fail = () => {}
  const failure = new Promise<{ status: number; body: string }>((resolve) => {
    fail = () => resolve({ status: 429, body: '' })
  })
  let count = 0
  serve(({ operation }) => {
    if (operation !== 'customerInfo') return { status: 404, body: '' }
    count += 1
    return count === 1 ? failure : { body: { data: { customerInfo: { CUSTOMERID: 7, FULLNAME: 'Lan' } } } }
  })
  // The request of the sign-in still runs while the home tab asks for the record, and fails only then.
  void app.dispatch(loadCustomer())
  renderHook(() => useHomeLoads({ isFocused: true, isRefreshing: false }), { wrapper })
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(count).toBe(1)
  fail()
  await act(() => jest.advanceTimersByTimeAsync(100))
  expect(app.state().userReducer.userInfo.fullName).toBe('Lan')
})
