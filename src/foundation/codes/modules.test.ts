import { barcodeModules } from './barcode'
import { modulePath, moduleSize } from './modules'
import { qrCodeModules } from './qrCode'

test('a barcode holds ASCII only', () => {
  expect(barcodeModules('STOTP:0901234567:0473')).toMatch(/^11010010000[01]+1100011101011$/)
  expect(barcodeModules('mã')).toBeUndefined()
  expect(barcodeModules('')).toBeUndefined()
})

test('a text that is too long for a QR code gives none', () => {
  expect(qrCodeModules('0473')).toHaveLength(21)
  expect(qrCodeModules('x'.repeat(4000))).toEqual([])
})

test('neighbouring modules are one shape', () => {
  expect(modulePath(['0110', '1001'])).toBe('M1 0h2v1h-2zM0 1h1v1h-1zM3 1h1v1h-1z')
})

// In each row: the room in points, how many modules share it, the screen's pixels for each point, and the pixels that
// each module gets.
test.each([
  ['fits exactly', 296, 222, 3, 4],
  ['a little smaller, but sharp', 326, 222, 3, 4],
  ['too small when sharp', 296, 222, 2, 592 / 222],
  ['smaller, since all would be soft edges', 326, 222, 1, 1],
  ['no room for whole pixels', 100, 222, 1, 100 / 222],
])('%s', (_case, room, count, pixelRatio, pixels) => {
  expect(moduleSize(room, count, pixelRatio) * pixelRatio).toBeCloseTo(pixels)
})
