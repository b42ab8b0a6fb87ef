import { readFileSync } from 'node:fs'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { barcodeModules } from './barcode'
import { modulePath, moduleSize } from './modules'
import { qrCodeModules } from './qrCode'

test('a barcode holds ASCII only', () => {
  expect(barcodeModules('STOTP:0901234567:0473')).toMatch(/^11010010000[01]+1100011101011$/)
  expect(barcodeModules('mã')).toBeUndefined()
  expect(barcodeModules('')).toBeUndefined()
})

test('a text that is too long for a QR code gives none', () => {
  expect(qrCodeModules('x'.repeat(4000))).toEqual([])
})

test.each([
  ['digits of a till code', '0473'],
  ['other digits', '7714'],
  ['a text of the back-end', btoa('IDENTITY,0901234567,0123456789abcdef')],
])('a scanner reads %s from a QR code with a logo', async (_case, text) => {
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'))
  prepareZXingModule({ overrides: { wasmBinary: wasmBinary as never } })
  const rows = qrCodeModules(text)
  const [module, margin] = [8, 4]
  const width = (rows.length + 2 * margin) * module
  const data = new Uint8ClampedArray(4 * width * width).fill(255)
  /** The logo and the white around it. */
  const logo = 0.29 * rows.length * module
  for (let pixel = 0; pixel < width * width; pixel += 1) {
    const [x, y] = [pixel % width, Math.floor(pixel / width)]
    const isCovered = Math.max(Math.abs(x - width / 2), Math.abs(y - width / 2)) < logo / 2
    const isDark = rows[Math.floor(y / module) - margin]?.[Math.floor(x / module) - margin] === '1'
    if (isDark && !isCovered) data.fill(0, 4 * pixel, 4 * pixel + 3)
  }
  const [found] = await readBarcodes({ data, width, height: width, colorSpace: 'srgb' })
  expect(found?.text).toBe(text)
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
