import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import type { ScreenProps } from '@/features/navigation'
import { service } from '@/foundation/services'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { serve } from '@/testing/fakeServer'
import { openDemoApp } from '@/testing/localBackend'
import { LuckyWheelGame } from './LuckyWheelGame'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
afterEach(() => jest.useRealTimers())

const option = { discountOptionID: '1', randomDiscProgramID: 'VQ01', discountType: '1', discountValue: '15' }
const turn = { randomDiscApplyID: 1, saleOrderID: 'SO1', productName: 'Quạt', cusExprieTime: '2099-01-01' }
const spin = { saleOrderDetailID: 'D1', sessionID: 'S1', cusRandomDiscountOptionBOList: [option] }

test('a prize that the order refuses is not shown as won, although the turn is gone', async () => {
  await openDemoApp()
  jest.useFakeTimers()
  const answers: Record<string, object> = {
    getSearchRandom: { isError: false, listSearchRotationResponse: [turn] },
    getDetailByRandomDiscApplyID: { isError: false, discountOptionBORotationResponse: spin },
    getRandom: { isError: false, randomResponse: option },
    updateSaleOrderRotation: { isError: false, messageDetail: 104 },
  }
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData: answers[operation] } } } }))
  const props = { navigation: fakeNavigation() } as unknown as ScreenProps<'LuckyWheelGame'>
  render(
    <Provider store={service('store') as unknown as Store}>
      <LuckyWheelGame {...props} />
    </Provider>,
  )
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  await wait(1000)
  fireEvent.click(screen.getByText('Quạt'))
  await wait(1000)
  answers.getSearchRandom = { isError: false, listSearchRotationResponse: [] }
  fireEvent.click(screen.getByText('QUAY'))
  await wait(4500)
  expect(screen.getByText('Khách hàng từ chối tham gia quay')).toBeTruthy()
  await wait(5000)
  expect(screen.queryByText(/^Chúc mừng/)).toBeNull()
  expect(screen.getByText('Bạn không có lượt quay!')).toBeTruthy()
})
