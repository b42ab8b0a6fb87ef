import * as text from './text'

test.each([
  ['Đường  Lê Lợi, Q.1', 'Duong Le Loi  Q 1'],
  ['Nguyễn Thị Ỷ Ơn'.normalize('NFD'), 'Nguyen Thi Y On'],
  ['Señor Müller', 'Señor Müller'],
])('accents of %j are removed', (given, expected) => {
  expect(text.removeVietnameseTones(given)).toBe(expected)
})

test('every Vietnamese letter has its plain one', () => {
  const letters = 'àáạảãâầấậẩẫăằắặẳẵèéẹẻẽêềếệểễìíịỉĩòóọỏõôồốộổỗơờớợởỡùúụủũưừứựửữỳýỵỷỹđ'
  const plain =
    'a'.repeat(17) + 'e'.repeat(11) + 'i'.repeat(5) + 'o'.repeat(17) + 'u'.repeat(11) + 'y'.repeat(5)
  expect(text.removeVietnameseTones(letters)).toBe(`${plain}d`)
  expect(text.removeVietnameseTones(letters.toUpperCase())).toBe(`${plain}d`.toUpperCase())
})

test.each([
  ['TP. Hồ Chí Minh', 'tp ho chi minh'],
  ['Bà Rịa – Vũng Tàu', 'ba ria vung tau'],
  ['Đà Nẵng'.normalize('NFD'), 'ĐÀ NẴNG'],
  ["Huyện Cư M'gar", 'cu mgar'],
])('%s is found by %s', (name, typed) => {
  expect(text.searchKey(name)).toContain(text.searchKey(typed))
})

test('letter case', () => {
  expect(text.capitalize('(hà nội) ok')).toBe('(Hà Nội) Ok')
  expect(text.capitalize('TRẦN ANH', true)).toBe('Trần Anh')
  expect(text.capitalizeFirst('ANH')).toBe('Anh')
  expect(text.capitalizeFirst(5)).toBe('')
  expect(text.displayFullNameUpcaseWithString('lê  anh ánh')).toBe('Lê  Anh ánh')
})

test('removing characters', () => {
  expect(text.removeAllSpaceCharacter('a b\tc ')).toBe('ab\tc')
  expect(text.removeAllSpecialCharacter('1.500,00₫ (-5%)')).toBe('150000₫ -5')
  expect(text.removeAllSpecialCharacter(1500)).toBe(false)
})

test('hexadecimal bytes', () => {
  expect(text.utf8ToHex('A\nđ😀')).toBe('41ac491f09f9880')
  expect(text.utf8ToHex('\uD800')).toBe('efbfbd')
})
