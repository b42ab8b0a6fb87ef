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
const detail = { saleOrderDetailID: 'D1', sessionID: 'S1', cusRandomDiscountOptionBOList: [option] }

type Answers = Record<string, object | undefined>

/** Plays the only turn. `result` is what the order says of its prize, 0 that it has it; `later` answers from then on. */
async function spin(result: number, later: Answers): Promise<(ms: number) => Promise<void>> {
  await openDemoApp()
  jest.useFakeTimers()
  const answers: Answers = {
    getSearchRandom: { isError: false, listSearchRotationResponse: [turn] },
    getDetailByRandomDiscApplyID: { isError: false, discountOptionBORotationResponse: detail },
    getRandom: { isError: false, randomResponse: option },
    updateSaleOrderRotation: { isError: false, messageDetail: result },
  }
  serve(({ operation }) => {
    const careResponseData = answers[operation]
    return careResponseData
      ? { body: { data: { [operation]: { careResponseData } } } }
      : { status: 404, body: {} }
  })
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
  Object.assign(answers, later)
  fireEvent.click(screen.getByText('QUAY'))
  await wait(4500)
  return wait
}

test('a prize that the order refuses is not shown as won, although the turn is gone', async () => {
  const wait = await spin(104, { getSearchRandom: { isError: false, listSearchRotationResponse: [] } })
  expect(screen.getByText('Khách hàng từ chối tham gia quay')).toBeTruthy()
  await wait(5000)
  expect(screen.queryByText(/^Chúc mừng/)).toBeNull()
  expect(screen.getByText('Bạn không có lượt quay!')).toBeTruthy()
})

test('a turn whose prize was won is gone, also when the list cannot be loaded anew', async () => {
  await spin(0, { getSearchRandom: undefined })
  fireEvent.click(screen.getByText('ĐÓNG'))
  expect(screen.queryByText('Quạt')).toBeNull()
})
