import { act, fireEvent, render, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { Provider } from 'react-redux'
import { detailHistoryPaymentCollectionService as loadBill } from '@/features/orders/requests/bills'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { provideServices } from '@/foundation/services'
import { serve } from '@/testing/fakeServer'
import { store } from '../store/store'
import { LazyScreen } from './LazyScreen'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

function Bill() {
  const dispatch = useAppDispatch()
  const { data } = useAppSelector(
    (state) => state.detailHistoryPaymentCollectionServiceReducer.detailHistoryPaymentCollectionService,
  )
  useEffect(() => void dispatch(loadBill(3)), [dispatch])
  return data?.serviceInfo?.contractName.toUpperCase()
}

const load = async () => Bill
const open = () =>
  render(
    <Provider store={store}>
      <LazyScreen load={load} screenProps={{ route: { name: 'OrderDetailsFinance' } }} />
    </Provider>,
  )

test('a screen that broke on an answer loads anew, also when it is closed and opened again', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  provideServices({ getCurrentRoute: () => ({ name: 'OrderDetailsFinance' }) })
  const names: unknown[] = [5, 'An', 6, 'Bình']
  serve(() => {
    const serviceInfo = { contractName: names.shift() }
    const answer = { isError: false, detailHistoryPaymentCollectionServiceResponse: { serviceInfo } }
    return { body: { data: { detailHistoryPaymentCollectionService: answer } } }
  })

  const first = open()
  fireEvent.click(await screen.findByRole('button', { name: 'Tải lại trang' }))
  expect(await screen.findByText('AN')).toBeTruthy()
  first.unmount()

  const second = open()
  await screen.findByRole('button', { name: 'Tải lại trang' })
  second.unmount()
  open()
  expect(await screen.findByText('BÌNH')).toBeTruthy()
})

test('a screen whose code fails once the connection is back opens by itself later', async () => {
  jest.useFakeTimers()
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue(() => 'Hoá đơn')
  render(<LazyScreen load={load} />)
  await act(async () => {})
  expect(screen.getByRole('button', { name: 'Tải lại trang' })).toBeTruthy()
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  expect(screen.getByText('Hoá đơn')).toBeTruthy()
  jest.useRealTimers()
})
