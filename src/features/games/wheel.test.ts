import { adjustSpinTextSize, spinFormatMoney, turnTo } from './wheel'

test.each([
  ['500.0', '500.0'],
  [500, '500'],
  [1000, '1k'],
  [1150, '1.1k'],
  [1250, '1.3k'],
  ['20000.0', '20k'],
  [999_999, '1000k'],
  [1_000_000, '1 Triệu'],
  [1_000_000_000, '1B'],
  ['5%', '5%'],
])('a segment of %s says %s', (amount, text) => {
  expect(spinFormatMoney(amount)).toBe(text)
})

test.each([
  [6, 'x'.repeat(10), 18],
  [6, 'x'.repeat(11), 16],
  [7, 'xxxx', 16],
  [7, 'x'.repeat(11), 13],
])('of %i segments one with the label "%s" has letters of %i', (count, label, size) => {
  expect(adjustSpinTextSize(count, label)).toBe(size)
})

test('the wheel turns more than three times, and stops inside the segment that was drawn', () => {
  for (const count of [1, 2, 6, 8, 40]) {
    for (let index = 0; index < count; index += 1) {
      for (const chance of [0, 0.1, 0.44, 0.95, 0.999]) {
        const angle = turnTo(index, count, 2, chance)
        expect(angle).toBeGreaterThan(1080)
        // What stands at 12 o'clock now was this far from there, clockwise.
        const place = (((360 - (angle % 360)) % 360) + 180 / count) % 360
        expect(Math.floor((place * count) / 360)).toBe(index)
      }
    }
  }
  expect([turnTo(3, 8, 2, 0), turnTo(3, 8, 2, 0.9), turnTo(3, 8, 2, 1)]).toEqual([1305, 1320.75, 1287.5])
})
