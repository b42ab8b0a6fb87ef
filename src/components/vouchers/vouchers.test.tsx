import { act, fireEvent, render, screen } from '@testing-library/react'
import { CalendarCountDown } from '@/components/forModules/vouchers/CalendarCountDown'
import { HalfDashedLine } from '@/components/forModules/vouchers/HalfDashedLine'
import { SpecialOffer } from '@/components/forModules/vouchers/SpecialOffer'
import { Ticket } from './Ticket'

const NOW = new Date(2026, 11, 21, 9).getTime()
const item = { title: 'Giảm 50.000₫', createdDate: NOW, expiredDate: new Date(2026, 11, 31) }
const shown = () => document.body.textContent

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
})
afterEach(() => jest.useRealTimers())

test('an offer can be taken for three days and two hours', () => {
  const take = jest.fn()
  render(<SpecialOffer item={item} isConfirm={{ data: '-1' }} timeCountDown={74 * 3600} onPress={take} />)
  expect(shown()).toContain('74:00:00')
  fireEvent.click(screen.getByText('Nhận ưu đãi'))
  expect(take).toHaveBeenCalledTimes(1)
})

test('time that the app spent in the background counts too', () => {
  render(<CalendarCountDown initialValue={NOW + 60_000} title="Nhận quà" />)
  act(() => jest.advanceTimersByTime(1000))
  expect(shown()).toBe('00:00:59Nhận quà')
  jest.setSystemTime(NOW + 61_000)
  act(() => jest.advanceTimersByTime(1000))
  expect(shown()).toBe('Hết hạn nhận quà')
})

test.each([
  ['the last second', NOW + 1000, '00:00:01'],
  ['a time that is over', NOW - 1, 'HẾT HẠN NHẬN QUÀ'],
  ['no time at all', Number.NaN, 'HẾT HẠN NHẬN QUÀ'],
])('the page of an offer shows %s', (_case, end, text) => {
  render(<CalendarCountDown initialValue={end} isDetail />)
  expect(shown()).toContain(text)
})

test('an offer that was taken shows its last day; one that was skipped shows neither that nor a countdown', () => {
  const { rerender } = render(<SpecialOffer item={item} isConfirm={{ data: '1' }} timeCountDown={60} />)
  expect(shown()).toBe('Giảm 50.000₫Hết hạn: 31/12/2026')
  rerender(<SpecialOffer item={item} isConfirm={{ data: '0' }} timeCountDown={60} />)
  expect(shown()).toBe('Giảm 50.000₫')
})

test('a voucher of an unknown kind has no flag, and one without a valid date no date', () => {
  const { rerender } = render(<Ticket item={item} voucherType="PMH" />)
  expect(screen.queryByTestId('voucher-kind')).toBeTruthy()
  rerender(<Ticket item={{ ...item, expiredDate: 'soon' }} voucherType="toString" />)
  expect(screen.queryByTestId('voucher-kind')).toBeNull()
  expect(shown()).toBe('Giảm 50.000₫Hết hạn: ')
})

test('a perforation has one notch for every six points', () => {
  const { container } = render(<HalfDashedLine height={90} />)
  expect(container.firstElementChild?.childElementCount).toBe(15)
})
