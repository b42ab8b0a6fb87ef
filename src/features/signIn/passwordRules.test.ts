import { checkNewPassword } from './passwordRules'

const MALFORMED = 'Mật khẩu không đúng định dạng, vui lòng nhập lại.'
const EMPTY = 'Mật khẩu không được để trống!'

test.each([
  ['', '', EMPTY, ''],
  ['abcd1234', '', '', EMPTY],
  ['abcdefgh', 'abcdefgh', MALFORMED, ''],
  ['12345678', '12345678', MALFORMED, ''],
  ['abc1234', 'abc1234', MALFORMED, ''],
  ['abcd 1234', 'abcd 1234', MALFORMED, ''],
  ['abcd1234!', 'abcd1234!', MALFORMED, ''],
  ['mậtkhẩu123', 'mậtkhẩu123', MALFORMED, ''],
  ['abcd1234', 'abcd1235', '', 'Mật khẩu không khớp'],
])('%j with %j as confirmation is refused', (code, confirmCode, errCode, errConfirmCode) => {
  expect(checkNewPassword(code, confirmCode)).toEqual({ errCode, errConfirmCode })
})

test.each(['abcd1234', 'A1_@./#&+-'])('%s can be sent', (code) => {
  expect(checkNewPassword(code, code)).toBeUndefined()
})
