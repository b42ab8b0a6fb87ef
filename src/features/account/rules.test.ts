import { formatBirthday, readBirthday, toDay, toMilliseconds } from '@/features/customer/birthday'
import { compareArrayProducts, formatOfferTime, toggle } from '@/features/customer/offers'
import { defaultUserState } from '@/features/customer/state/userReducer'
import { checkChange, checkCreation } from './passwords'
import { canEdit, checkProfile, isEdited, valuesOf } from './profileForm'

test.each([
  ['a picked date', 958_521_600_000, '17 / 05 / 2000'],
  ['midnight in Vietnam', Date.UTC(2000, 4, 16, 17), '17 / 05 / 2000'],
  ['a date as text', '1992-06-18T00:00:00', '18 / 06 / 1992'],
  ['milliseconds as text', '958521600000', '17 / 05 / 2000'],
  ['1 January 1970', 0, '01 / 01 / 1970'],
])('the birth date shows the same day in every time zone: %s', (_name, stored, shown) => {
  const time = readBirthday(stored)
  expect(time !== undefined && formatBirthday(time)).toBe(shown)
})

test('a missing birth date stays missing, and a day comes back as it was picked', () => {
  for (const none of [null, undefined, '', -1, -25_200_000]) expect(readBirthday(none)).toBeUndefined()
  const day = { year: 2000, month: 2, day: 29 }
  expect(toDay(toMilliseconds(day))).toEqual(day)
})

const passwords = (oldCode: string, code: string, confirmCode: string) => ({ oldCode, code, confirmCode })

test.each([
  ['', 'abcdefg1', 'abcdefg1', { oldCode: 'Mật khẩu không được để trống!' }],
  ['Zelvano1', 'abcdefgh', 'abcdefgh', { code: 'Mật khẩu không đúng định dạng. Vui lòng nhập lại' }],
  ['Zelvano1', 'Zelvano1', 'Zelvano1', { code: expect.stringContaining('không được trùng') }],
  ['Zelvano1', 'abcdefg1', 'abcdefg2', { confirmCode: 'Mật khẩu không khớp.' }],
  ['Zelvano1', 'abcdefg1', ' abcdefg1', undefined],
])('a change from "%s" to "%s", repeated as "%s"', (old, code, again, found) => {
  expect(checkChange(passwords(old, code, again))).toEqual(found)
})

test('a first password has to be repeated to the letter', () => {
  expect(checkCreation(passwords('', 'abcdefg1', ' abcdefg1'))).toEqual({
    confirmCode: 'Mật khẩu xác nhận không khớp!',
  })
  expect(checkCreation(passwords('', 'abcdefg1', 'abcdefg1'))).toBeUndefined()
})

test('a name consists of letters and blanks, and the e-mail address may be left out', () => {
  const values = valuesOf(defaultUserState)
  for (const fullName of ['Minh 2', ' ']) {
    const problems = checkProfile({ ...values, fullName }, 'Anh')
    expect(problems).toEqual({ fullName: 'Họ và tên Anh vừa nhập chưa hợp lệ' })
  }
  const wrong = checkProfile({ ...values, fullName: 'Minh', email: 'a@B.vn' }, 'Chị')
  expect(wrong).toEqual({ email: 'Email Chị vừa nhập chưa đúng định dạng' })
  // The name may come from a till. A customer who can't change it must still be able to save the rest.
  expect(checkProfile({ ...values, fullName: 'Minh 2' }, 'Anh', false)).toEqual({})
})

test('only what differs from the record can be saved, and some fields can be changed only a few times', () => {
  const record = { ...defaultUserState, gender: -1, fullName: 'Minh' }
  expect(isEdited({}, record)).toBe(false)
  expect(isEdited({ fullName: 'Minh' }, record)).toBe(false)
  // The form already shows "Anh" for an unknown gender. Tapping it makes it known.
  expect(isEdited({ gender: 1 }, record)).toBe(true)
  expect(canEdit('fullName', [{ attributeId: 1, quantity: 1 }])).toBe(true)
  expect(canEdit('fullName', [{ attributeId: 1, quantity: 2 }])).toBe(false)
  expect(canEdit('birthday', [{ attributeId: 7, quantity: 1 }])).toBe(false)
})

const group = (interestedProductID: number, productGroupOthers?: string) => ({
  interestedProductID,
  productGroupOthers,
})

test('new words for "other products" replace the old ones; choices that never loaded count as unchanged', () => {
  const before = [group(1), group(0, 'Trà')]
  const after = [{ productGroupID: 1 }, group(0, 'Cà phê')]
  expect(compareArrayProducts({ before, after })).toEqual({ added: [after[1]], removed: [before[1]] })
  expect(compareArrayProducts({ before, after: null })).toEqual({ added: [], removed: [] })
})

test('a second tap unticks a choice; times are shown without seconds', () => {
  const idOf = (id: number) => id
  expect(toggle(toggle([1, 2], 3, idOf), 3, idOf)).toEqual([1, 2])
  expect(formatOfferTime({ notificationTimeID: 1, timeFrom: '08:00:00', timeTo: '12:00:00' })).toBe(
    '08:00 - 12:00',
  )
})
