import { helper } from './helper'

test.each([
  ['+84 912 345 678', '0912345678'],
  ['84912345678', '0912345678'],
  ['|84912345678', '0912345678'],
  ['0912 345 678', '0912345678'],
  ['0912.345.678', '09120345.678'],
])('the number %s is written %s', (text, number) => expect(helper.checkPhoneNumber(text)).toBe(number))

test.each([
  ['0912345678', true],
  ['84912345678', false],
  ['call 0312345678 now', true],
  ['0212345678', false],
  ['09123456789', false],
])('%s holds a phone number: %s', (text, expected) => expect(helper.isPhoneNumber(text)).toBe(expected))

test('texts and lists are empty only when they are texts and lists', () => {
  expect(['', 5, null].map(helper.IsEmptyString)).toEqual([true, false, false])
  expect(['a', '', 5].map(helper.IsNonEmptyString)).toEqual([true, false, false])
  expect([[1], [], 'a'].map(helper.IsNonEmptyArray)).toEqual([true, false, false])
  expect([{}, [], { a: 1 }].map(helper.IsEmptyObject)).toEqual([true, true, false])
})

test('a picture keeps its own host', () => {
  expect(helper.getPathImage('http://a.test/b.png', 'https://host.test/')).toBe('http://a.test/b.png')
  expect(helper.getPathImage('b.png', 'https://host.test/')).toBe('https://host.test/b.png')
  expect(helper.getPathImage('', 'https://host.test/')).toBe('')
})
