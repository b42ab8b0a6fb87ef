import { caretAfter, changePhone, isValidatePhone } from './phoneField'

test.each([
  ['', '091234567', '091234567'],
  ['091234567', '0912345678', '0912 345 678'],
  ['0912 345 678', '0912 345 67', '091234567'],
  ['0912 345 678', '0912 345 6789', '0912 345 678'],
  ['', '0912-345-678', '0912 345 678'],
  ['09', '09a', '09'],
])('the field shows %j, then %j is entered: %j', (current, entered, shown) => {
  expect(changePhone(current, entered)).toBe(shown)
})

test.each([
  ['a digit is deleted in the middle', '0912 345 678', '0912 34 678', '091234', '678'],
  ['the tenth digit is typed in the middle', '091234678', '0912345678', '0912 345', ' 678'],
  ['the tenth digit is typed at the end', '091234588', '0912345888', '0912 345 888', ''],
  ['only a space is deleted', '0912 345 678', '0912 345678', '0912 345', ' 678'],
  ['a number is pasted over another with the same end', '912345678', '0930005008', '0930 005 008', ''],
  ['one digit too many is entered', '0912 345 678', '0912 345 6789', '0912 345 678', ''],
])('the caret stays where %s', (_change, current, entered, before, behind) => {
  const shown = changePhone(current, entered)
  expect(shown).toBe(before + behind)
  expect(caretAfter(current, entered, shown)).toBe(before.length)
})

test.each([
  ['0912345678', ''],
  ['', 'Vui lòng nhập số điện thoại!'],
  ['912345678', 'Số điện thoại không đúng. Bạn vui lòng nhập lại.'],
  ['1912345678', 'Số điện thoại không đúng. Bạn vui lòng nhập lại.'],
])('the number %j: %j', (number, wrong) => {
  expect(isValidatePhone(number)).toBe(wrong)
})
