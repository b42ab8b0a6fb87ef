import {
  _isVietnamesePhoneNumber,
  formatNumberPhone,
  formatVNPhoneNumber,
  validateNumberPhone,
} from './phone'

test.each([
  ['0912345678', true],
  ['0712345678', true],
  ['09123456789', false],
  ['091234567', false],
  ['0612345678', false],
  ['0512345678', false],
  ['9912345678', false],
])('%s accepted as a contact number: %s', (number, accepted) => {
  expect(validateNumberPhone(number) && _isVietnamesePhoneNumber(number)).toBe(accepted)
})

test('a number is checked without its blanks', () => {
  expect(validateNumberPhone(' 0912 345 678')).toBe(true)
})

test('a long text that is no number is refused at once', () => {
  const start = performance.now()
  expect(validateNumberPhone(`${'0'.repeat(20_000)}x`)).toBe(false)
  expect(performance.now() - start).toBeLessThan(1000)
})

test('phone numbers are written in groups and in the international form', () => {
  expect(
    ['0912345678', '09123456789', '0912', '(0912) 34', '091234567890', ''].map(formatNumberPhone),
  ).toEqual([...['0912.345.678', '0912.345.6789', '0912', '0912.34', '091234567890', '']])
  expect(formatVNPhoneNumber('0901234567')).toBe('+84901234567')
})
