import { getMillisToSleep, isObject } from './timing'

test.each([
  [5, 5000],
  ['5', 5000],
  [0.0004, 0],
  [new Date(0), 0],
  ['Thu, 01 Jan 1970 00:00:00 GMT', 0],
  ['soon', 0],
])('a delay given as %s is %s ms', (delay, ms) => expect(getMillisToSleep(delay)).toBe(ms))

test('a delay given as a date lasts until then', () => {
  jest.useFakeTimers({ now: 1_700_000_000_000 })
  expect(getMillisToSleep(new Date(1_700_000_007_000).toISOString())).toBe(7000)
  jest.useRealTimers()
})

test('only records made directly are plain', () => {
  expect([{}, Object.create(null), JSON.parse('{"a":1}')].every(isObject)).toBe(true)
  expect([null, undefined, [], new Date(), new Error(), new (class {})(), 'a', () => {}].some(isObject)).toBe(
    false,
  )
})
