import { provideServices, type SharedUserInfo } from '@/foundation/services'
import { displayFullAddress, getAddressDefault, getInfoUser, validateFullName } from './customer'

function signIn(userInfo?: SharedUserInfo) {
  provideServices({ store: { getState: () => ({ userReducer: { userInfo } }), dispatch: () => {} } })
}

test('before the store is there and without a customer only the form of address is known', () => {
  provideServices({ store: undefined })
  expect(getInfoUser()).toEqual({ gender: 'Anh/Chị' })
  signIn(undefined)
  expect(getAddressDefault()).toEqual({ gender: 'Anh/Chị', addressFullShip: {} })
})

test('a customer without a name and an address', () => {
  signIn({ customerId: '', gender: 0, fullName: '', phoneNumber: '0912345678', address: [] })
  expect(getInfoUser()).toEqual({
    gender: 'Chị',
    fullName: '',
    phoneNumber: '0912345678',
    address: 'Không có thông tin',
    shortName: '',
    genderNumber: 0,
  })
})

test('the given name comes last, and so does the newest address', () => {
  const address = [
    { shipAddress: '1 Lê Lợi' },
    { shipAddress: '2 Lê Lai', isDefault: 1 },
    { shipAddress: '3 Lê Lý' },
  ]
  signIn({ gender: 1, fullName: 'Trần Văn An', address })
  expect(getInfoUser()).toMatchObject({ gender: 'Anh', shortName: 'An', address: '3 Lê Lý' })
  expect(getAddressDefault().addressFullShip).toEqual(address[1])
  signIn({ fullName: 'An', address: address.slice(0, 1) })
  expect(getAddressDefault()).toMatchObject({
    gender: 'Anh/Chị',
    shortName: 'An',
    addressFullShip: address[0],
  })
})

test.each([
  [
    { shipAddress: '1 Lê Lợi', wardName: 'P. 1', districtName: 'Q. 1', provinceName: 'HCM' },
    '1 Lê Lợi, P. 1, Q. 1, HCM',
  ],
  [{ shipAddress: '1 Lê Lợi', provinceName: 'HCM' }, '1 Lê Lợi, HCM'],
  [{ shipAddress: '1 Lê Lợi' }, '1 Lê Lợi, '],
  [{ provinceName: 'HCM' }, ''],
  [undefined, ''],
])('%j is one line', (address, line) => {
  expect(displayFullAddress(address)).toBe(line)
})

test('full names are letters and single blanks between words', () => {
  expect(['Nguyễn Thị Ánh', '', 'An ', 'An 2'].map(validateFullName)).toEqual([true, true, false, false])
})
