import { changePhone, isValidatePhone } from './phoneField'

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
  ['0912345678', ''],
  ['', 'Vui lòng nhập số điện thoại!'],
  ['912345678', 'Số điện thoại không đúng. Bạn vui lòng nhập lại.'],
  ['1912345678', 'Số điện thoại không đúng. Bạn vui lòng nhập lại.'],
])('the number %j: %j', (number, wrong) => {
  expect(isValidatePhone(number)).toBe(wrong)
})
