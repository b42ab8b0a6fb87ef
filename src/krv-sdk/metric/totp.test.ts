import { totp } from './totp'

/** The cases that RFC 6238 gives for SHA-512. */
test.each([
  [59, '90693936'],
  [1111111109, '25091201'],
  [1234567890, '93441116'],
  [20000000000, '47863826'],
])('gives the published code at second %s', (seconds, code) => {
  const key = '1234567890'.repeat(7).slice(0, 64)
  expect(totp({ key, time: seconds * 1000, digits: 8 })).toBe(code)
  expect(totp({ key, time: seconds * 1000 })).toBe(code.slice(2))
})

test('keeps a code for its period, with leading zeros', () => {
  const codes = Array.from({ length: 200 }, (_, minute) =>
    totp({ key: 'device', time: minute * 60_000, period: 60, digits: 4 }),
  )
  expect(codes.every((code) => /^\d{4}$/.test(code))).toBe(true)
  expect(codes.some((code) => code.startsWith('0'))).toBe(true)
  expect(totp({ key: 'device', time: 59_999, period: 60, digits: 4 })).toBe(codes[0])
})
