import type { Store } from '@reduxjs/toolkit'
import { act, render, screen } from '@testing-library/react'
import { Profiler } from 'react'
import { Provider } from 'react-redux'
import { action_update_userinfo, update_totalPoint } from '@/features/customer/state/userActions'
import { SEX } from '@/foundation/constants/enum'
import { service } from '@/foundation/services'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { openTestApp } from '@/testing/testApp'
import { AccountDeletion } from './AccountDeletion'

test('an open screen addresses its customer anew when the record arrives, and rests when only points change', () => {
  const app = openTestApp()
  const onDraw = jest.fn()
  const props = { navigation: fakeNavigation() } as unknown as Parameters<typeof AccountDeletion>[0]
  render(
    <Provider store={service('store') as Store}>
      <Profiler id="screen" onRender={onDraw}>
        <AccountDeletion {...props} />
      </Profiler>
    </Provider>,
  )
  screen.getByText(/xác nhận Chị muốn xóa/)

  act(() => void app.dispatch(action_update_userinfo({ gender: SEX.MALE, address: [{ shipAddress: '1' }] })))
  screen.getByText(/xác nhận Anh muốn xóa/)

  onDraw.mockClear()
  act(() => void app.dispatch(update_totalPoint({ totalPoint: 5 })))
  // An equal record that was loaded once more.
  act(() => void app.dispatch(action_update_userinfo({ address: [{ shipAddress: '1' }] })))
  expect(onDraw).not.toHaveBeenCalled()
})
