import { NOBODY, nameProblem, phoneProblem, timeOnOffer, toGiftOrderRequest } from './order'

test.each([
  ['Trần Thị Lan', '0912 345 678', '', ''],
  ['', '', 'Họ và tên không được bỏ trống', 'Số điện thoại không được bỏ trống'],
  ['  ', '091', 'Họ và tên không được bỏ trống', 'Số điện thoại Chị vừa nhập chưa đúng định dạng'],
  ['Lan 2', '0912345678', 'Họ và tên Chị vừa nhập chưa hợp lệ', ''],
])('a receiver "%s" with the number "%s"', (name, phone, aboutName, aboutPhone) => {
  expect([nameProblem(name, 'Chị'), phoneProblem(phone, 'Chị')]).toEqual([aboutName, aboutPhone])
})

const day = (date: string, ...hours: string[]) => ({
  storeID: 9,
  groupDeliveryID: 4,
  deliveryTime: `2026-12-${date}T00:00:00`,
  deliveryTimeValue: hours.map((hour) => ({
    deliveryTime: `2026-12-${date}T${hour}:00`,
    deliveryText: hour,
  })),
})
test.each([
  ['none', undefined, '2026-12-23T14:00:00'],
  ['one on offer', day('24', '14:00'), '2026-12-24T14:00:00'],
  ['one that has passed', day('22', '14:00'), '2026-12-23T14:00:00'],
])('the time after a choice of %s', (_name, chosen, expected) => {
  const dates = [day('22'), day('23', '14:00'), day('24', '08:00', '14:00')]
  const before = chosen && { selectedDate: chosen, selectedTime: chosen.deliveryTimeValue[0] }
  expect(timeOnOffer(dates, before).selectedTime?.deliveryTime).toBe(expected)
})

const order = {
  gift: { rewardProgramId: 903, rewardUnitId: 1, attributes: { productCode: '202602' } },
  customer: { fullName: 'Nguyễn Thảo Vy', gender: 0, phoneNumber: '0912345678' },
  note: '',
  time: {
    selectedDate: { storeID: 9, groupDeliveryID: 4, deliveryTime: '2026-12-22T00:00:00' },
    selectedTime: { deliveryTime: '2026-12-22T08:00:00', deliveryText: '08:00 - 12:00' },
  },
  address: { shipAddress: '1 Lê Lợi', shipProvinceId: 3, shipDistrictId: 31, shipWardId: 311 },
}
const store = {
  storeID: 12,
  storeName: 'Pellora Đa Kao',
  storeAddress: '18 Đinh Tiên Hoàng',
  provinceID: 3,
  districtID: 31,
  wardID: 312,
  quantity: 1,
}

test('a gift goes to the door, or waits at the store', () => {
  const home = toGiftOrderRequest({ ...order, receiver: { ...NOBODY, name: 'Lan', phone: '0987654321' } })
  expect(home.createSaleOrderRequest).toMatchObject({
    deliveryWardId: 311,
    deliveryAddress: '1 Lê Lợi',
    atStoreId: 0,
    contactName: 'Lan',
    contactGender: 1,
    listProductRequests: [{ outputStoreId: 9, deliveryTime: '2026-12-22T08:00:00', groupDeliveryId: 4 }],
  })
  const pickUp = toGiftOrderRequest({ ...order, store })
  expect(pickUp.createSaleOrderRequest).toMatchObject({
    deliveryWardId: 312,
    deliveryAddress: '18 Đinh Tiên Hoàng',
    atStoreId: 12,
    contactName: null,
    listProductRequests: [{ outputStoreId: 12 }],
  })
  expect(pickUp.rewardIssueGift.rewardProgramId).toBe(903)
  expect(pickUp.rewardIssueGift.rewardIssueGiftAttributes.rewardProgramId).toBe('903')
})
