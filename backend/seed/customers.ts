import type { Customer } from '../world'

type CustomerFacts = Pick<Customer, 'phone'> & Partial<Customer> & { about: string }

const home = {
  SHIPCOUNTRYID: 2,
  SHIPPROVINCEID: 3,
  SHIPDISTRICTID: 31,
  SHIPWARDID: 311,
  ISDEFAULT: 0,
} as const

/** The demo accounts, one for each way into the app. Any other number signs up as a new customer. */
export const seedCustomers: CustomerFacts[] = [
  {
    about: 'password Zelvano1; 1.234.567 points, three addresses',
    phone: '0901234567',
    fullName: 'Nguyễn Minh Anh',
    gender: 0,
    birthday: '1992-06-18T00:00:00',
    email: 'minhanh.nguyen@thu.example',
    avatar: '/static/art/avatar/MA.svg',
    province: 3,
    password: 'Zelvano1',
    openingPoints: 1_234_567,
    addresses: [
      { ...home, SHIPADDRESSID: '7001', SHIPADDRESS: '128 Nguyễn Trãi', ISDEFAULT: 1 },
      { ...home, SHIPADDRESSID: '7002', SHIPADDRESS: '45/7 Lê Văn Sỹ', SHIPDISTRICTID: 32, SHIPWARDID: 321 },
      {
        ...home,
        SHIPADDRESSID: '7003',
        SHIPADDRESS: '9 Phố Huế',
        SHIPPROVINCEID: 5,
        SHIPDISTRICTID: 51,
        SHIPWARDID: 511,
      },
    ],
  },
  {
    about: 'no password: signs in with a one-time code',
    phone: '0912345678',
    fullName: 'Trần Quốc Bảo',
    gender: 1,
    birthday: '1988-11-02T00:00:00',
    email: 'bao.tran@thu.example',
    province: 5,
    openingPoints: 865_000,
    addresses: [
      {
        ...home,
        SHIPADDRESSID: '7011',
        SHIPADDRESS: '21 Hàng Bài',
        SHIPPROVINCEID: 5,
        SHIPDISTRICTID: 51,
        SHIPWARDID: 512,
        ISDEFAULT: 1,
      },
    ],
  },
  {
    about: 'in use on another phone: offers to change the device',
    phone: '0987654321',
    fullName: 'Lê Thị Hồng Nhung',
    gender: 0,
    birthday: '1979-03-27T00:00:00',
    province: 3,
    openingPoints: 612_300,
    device: { id: 'another-phone', name: 'Điện thoại cũ', token: 'held-by-the-other-phone', isHeld: true },
  },
  { about: 'deleted account', phone: '0909000000', fullName: 'Phạm Văn Cường', gender: 1, isDeleted: true },
]
