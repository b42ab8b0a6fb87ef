import type { Store } from '@reduxjs/toolkit'
import { act, render } from '@testing-library/react'
import { Provider } from 'react-redux'
import { stop_get_totalPoint, stop_update_userinfo } from '@/features/customer/state/userActions'
import { service } from '@/foundation/services'
import { serve, silence } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { ModalInitUser } from './ModalInitUser'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

test('who has been loaded before is not kept waiting for a newer record', () => {
  jest.useFakeTimers()
  const app = openTestApp()
  serve(() => silence)
  app.dispatch(stop_update_userinfo())
  app.dispatch(stop_get_totalPoint())
  const dismiss = jest.fn()
  render(
    <Provider store={service('store') as Store}>
      <ModalInitUser isVisible onPressDimiss={dismiss} />
    </Provider>,
  )
  expect(app.state().userReducer.isUpdating).toBe(true)
  act(() => jest.advanceTimersByTime(1250))
  expect(dismiss).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
