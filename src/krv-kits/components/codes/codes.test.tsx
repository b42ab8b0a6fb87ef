import { render, screen } from '@testing-library/react'
import { BarCodeView, type BarCodeViewProps } from './BarCodeView'
import { QRCodeView } from './QRCodeView'

const width = () => Number.parseFloat(screen.getByRole('img').style.width)
const bars = () => screen.getByRole('img').childElementCount

test.each<[BarCodeViewProps, string]>([
  [{}, 'Barcode value must be a non-empty string'],
  [{ value: 'A', format: 'X' }, 'Invalid barcode format.'],
  [{ value: 'A', format: 'toString' }, 'Invalid barcode format.'],
  [{ value: 'điểm' }, 'Invalid barcode for selected format.'],
])('a barcode with %j fails with "%s", and the last good one stays', (props, message) => {
  const onError = jest.fn()
  const { rerender } = render(<BarCodeView value="ZLV" />)
  const before = [bars(), width()]
  rerender(<BarCodeView {...props} width={7} onError={onError} />)
  expect(onError.mock.calls).toEqual([[new Error(message)]])
  expect([bars(), width()]).toEqual(before)
  expect(bars()).toBeGreaterThan(10)
})

test('a barcode is squeezed to the widest that it may be, never stretched', () => {
  // Start, three characters, check sum and stop.
  const modules = 11 * 5 + 13
  const { rerender } = render(<BarCodeView value="ZLV" />)
  expect(width()).toBe(2 * modules)
  rerender(<BarCodeView value="ZLV" maxWidth={100} />)
  expect(width()).toBeCloseTo(100)
  rerender(<BarCodeView value="ZLV" maxWidth={1000} />)
  expect(width()).toBe(2 * modules)
})

test('a QR code that can’t be drawn leaves the last good one', () => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  const { rerender } = render(<QRCodeView value="ZLV" />)
  const before = screen.getByRole('img').innerHTML
  rerender(<QRCodeView value={'x'.repeat(4000)} />)
  expect(screen.getByRole('img').innerHTML).toBe(before)
  expect(console.log).toHaveBeenCalledWith('Error generating QR code:', expect.anything())
})
