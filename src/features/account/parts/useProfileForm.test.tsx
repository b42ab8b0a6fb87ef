import type { Store } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { service } from '@/foundation/services'
import { endSession } from '@/network/session'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { useProfileForm } from './useProfileForm'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={service('store') as unknown as Store}>{children}</Provider>
)

test.each([
  ['a customer hears that the record could not be loaded', false, 1],
  ['whoever was signed out meanwhile hears nothing of it', true, 0],
])('nothing is saved over an old record, and %s', async (_name, isSignedOut, alerts) => {
  const app = openTestApp()
  const sent = serve(({ operation }) => {
    if (isSignedOut && operation === 'customerInfo') endSession()
    return { status: 404, body: '' }
  })
  const form = renderHook(useProfileForm, { wrapper })
  act(() => form.result.current.edit({ fullName: 'Trần Bảo Long' }))
  await act(async () => expect(await form.result.current.save()).toBe(false))
  expect(sent.some(({ operation }) => operation === 'customerInfo')).toBe(true)
  expect(sent.some(({ body }) => body.includes('Trần Bảo Long'))).toBe(false)
  expect(app.alert).toHaveBeenCalledTimes(alerts)
})
