import { type BookingSubmission, toOrderRequest, validateInfoSetClean } from './bookingOrder'
import { dataCustomerInput } from './state/cleanSchedule'

const day = { storeID: 7, deliveryTime: '2026-12-22T00:00:00' }
const submission = {
  ...dataCustomerInput,
  dateSelected: day.deliveryTime,
  timeSelected: '2026-12-22T08:00:00',
  customer: { gender: 'Anh', fullName: 'Nguyễn Văn An', phoneNumber: '0912345678' },
  addressFullShip: { shipAddress: '12/4 Lê Lợi', provinceName: 'TP. Hồ Chí Minh', shipProvinceId: 3 },
  services: [],
} satisfies BookingSubmission
const relative = {
  isCheckedMysefl: false,
  ContactName: 'Ánh',
  ContactPhone: '0912345678',
  ContactGender: 0 as const,
}
const company = { ischecked: true, companyName: 'A', companyAddress: 'B', companyTaxNo: '0123456789' }
const nameless = { ...submission.customer, fullName: '' }
const own = { fullName: 'An', gender: 1 as const }

const NAME_REFUSED = 'Tên bạn vừa nhập không hợp lệ '
const PHONE_REFUSED = 'Số điện thoại người thân không đúng định dạng'
test.each<[Partial<BookingSubmission>, string]>([
  [{}, ''],
  [{ timeSelected: '', customer: nameless }, 'Vui lòng chọn thời gian đặt lịch'],
  [{ customer: nameless }, 'Bạn vui lòng nhập đầy đủ thông tin để đặt lịch'],
  [{ customer: nameless, profileNoneInfo: { ...own, fullName: 'An 2' } }, NAME_REFUSED],
  [{ customer: nameless, profileNoneInfo: { ...own, gender: 2 } }, 'Vui lòng chọn giới tính '],
  [{ customer: nameless, profileNoneInfo: own }, ''],
  [{ addressFullShip: { shipAddress: 'Lô #4' } }, 'Địa chỉ chứa kí tự không hợp lệ'],
  [{ addressFullShip: {} }, 'Vui lòng thêm địa chỉ giao hàng'],
  [{ checkedCompanyBill: { ...company, companyName: '' } }, 'Vui lòng nhập tên công ty'],
  [{ checkedCompanyBill: { ...company, companyAddress: '' } }, 'Vui lòng nhập địa chỉ công ty'],
  [{ checkedCompanyBill: { ...company, companyTaxNo: '' } }, 'Vui lòng nhập mã số thuế'],
  [{ checkedCompanyBill: company, infoCustomer: relative }, ''],
  [{ infoCustomer: { ...relative, ContactName: ' ' } }, 'Vui lòng nhập tên người thân'],
  [{ infoCustomer: { ...relative, ContactName: 'An!' } }, NAME_REFUSED],
  [{ infoCustomer: { ...relative, ContactPhone: '' } }, 'Vui lòng nhập số điện thoại người thân'],
  [{ infoCustomer: { ...relative, ContactPhone: '912345678' } }, PHONE_REFUSED],
  [{ infoCustomer: { ...relative, ContactPhone: '0212345678' } }, PHONE_REFUSED],
])('a booking with %j gets the message %j', (change, text) => {
  expect(validateInfoSetClean({ ...submission, ...change })).toBe(text)
})

test.each<[string, Partial<BookingSubmission>, object]>([
  [
    'the customer',
    {},
    {
      fullName: 'Nguyễn Văn An',
      contactName: 'Nguyễn Văn An',
      contactGender: 1,
      contactMobile: '0912345678',
    },
  ],
  [
    'a customer whose profile lacks the name',
    { customer: nameless, profileNoneInfo: { fullName: ' Chi ', gender: 0 } },
    { fullName: 'Chi', contactName: 'Chi', contactGender: 0, gender: 1 },
  ],
  [
    'a relative',
    { infoCustomer: { ...relative, ContactPhone: '0987654321' } },
    { fullName: 'Nguyễn Văn An', contactName: 'Ánh', contactGender: 0, phoneNumber: '0987654321' },
  ],
  ['a company', { checkedCompanyBill: company }, { companyName: 'A', companyTaxNo: '0123456789' }],
  [
    'somebody who wants no invoice any more',
    { checkedCompanyBill: { ...company, ischecked: false } },
    { companyName: null },
  ],
])('the order is that of %s', (_who, change, expected) => {
  const priced = { promotions: [], vouchers: [], times: { tmsGetDeliveryTimeResponse: [day] } }
  const links = ['1.jpg', '2.mp4', '3.jpg']
  const order = toOrderRequest({ ...submission, ...change }, priced, links)
  expect(order).toMatchObject({ ...expected, outPutStoreID: 7 })
  expect(order.listAttachnment.map((file) => [file.attachmentName, file.attachmentTypeID])).toEqual([
    ['2.mp4', 2],
    ['1.jpg', 1],
    ['3.jpg', 1],
  ])
})
