import { care } from '../answers'
import { logoOf } from '../brands'
import type { Customer } from '../world'

/** One way in which a promotion can be had: money off, per cent off, or something on top. */
type Option = {
  isPercentDiscount: 0 | 1
  discountValue: number
  productID: string | null
  productName: string | null
}
const off = (discountValue: number, isPercentDiscount: 0 | 1 = 0): Option => ({
  isPercentDiscount,
  discountValue,
  productID: null,
  productName: null,
})
const percentOff = (value: number): Option => off(value, 1)
const gift = (productID: string, productName: string): Option => ({ ...off(0), productID, productName })

type Promotion = {
  promotionName: string
  /** All options apply, not one of them. */
  isFixed: boolean
  options: Option[]
}
const fixed = (promotionName: string, ...options: Option[]) => ({ promotionName, isFixed: true, options })
const choice = (promotionName: string, ...options: Option[]) => ({ promotionName, isFixed: false, options })

export type Service = {
  productID: string
  group: { id: number; name: string }
  name: string
  /** In the south and in Hanoi; null where the service isn't offered. */
  prices: [south: number, hanoi: number | null]
  picture: string
  promotions: Promotion[]
}
const group = (
  id: number,
  name: string,
  picture: string,
  ...services: Omit<Service, 'group' | 'picture'>[]
) => services.map((service): Service => ({ ...service, group: { id, name }, picture }))
const service = (productID: string, name: string, prices: Service['prices'], ...promotions: Promotion[]) => ({
  productID,
  name,
  prices,
  promotions,
})

const FILTER = gift('331', 'Tặng lưới lọc bụi')
const CLEANER = gift('332', 'Tặng nước rửa dàn lạnh')

export const services: Service[] = [
  ...group(
    1,
    'Máy lạnh',
    'aircon',
    service('301', 'Vệ sinh máy lạnh treo tường', [249_000, 229_000], fixed('Mùa nóng', off(50_000))),
    service('304', 'Vệ sinh máy lạnh âm trần', [449_000, 429_000], fixed('Quà tặng', FILTER)),
    service(
      '302',
      'Vệ sinh máy lạnh tủ đứng',
      [399_000, 379_000],
      choice('Ưu đãi tháng này', percentOff(10), off(30_000), CLEANER),
    ),
    // Asked for at the visit; without a price it can't be booked.
    service('303', 'Kiểm tra gas', [0, 0]),
  ),
  ...group(
    2,
    'Máy giặt',
    'washer',
    service('305', 'Vệ sinh máy giặt cửa trên', [249_000, 239_000]),
    service('306', 'Vệ sinh máy giặt cửa trước', [349_000, 339_000], choice('Ưu đãi', percentOff(10))),
  ),
  ...group(
    3,
    'Tủ lạnh',
    'fridge',
    service('307', 'Vệ sinh tủ lạnh dưới 300 lít', [199_000, 189_000]),
    service(
      '308',
      'Vệ sinh tủ lạnh nhiều cửa',
      [399_000, null],
      choice('Giảm giá', off(20_000), percentOff(7)),
      choice('Quà tặng', gift('333', 'Tặng hộp khử mùi'), gift('334', 'Tặng khăn lau')),
    ),
  ),
  ...group(
    4,
    'Máy lọc nước',
    'filter',
    service('309', 'Vệ sinh máy lọc nước', [179_000, 169_000], fixed('Combo', off(15_000), FILTER)),
    service('310', 'Vệ sinh cây nước nóng lạnh', [149_000, 149_000]),
  ),
]

/** For the whole order. */
export const orderPromotions = [
  { id: 901, name: 'Đặt từ 3 thiết bị', devices: 3, from: 0, option: percentOff(5) },
  { id: 902, name: 'Hoá đơn từ 1.000.000₫', devices: 1, from: 1_000_000, option: off(40_000) },
]

export type CleaningVoucher = {
  code: string
  /** Of those that the app lists; the others are known by their code alone. */
  id?: number
  name: string
  description: string
  /** How long it lasts after the account was made. */
  days: number
  isPercentDiscount: 0 | 1
  discountValue: number
  /** The most that a percentage takes off. */
  most?: number
  /** What it needs: an order of this price, or a service of this group. */
  from?: number
  group?: number
  pin?: string
}
const voucher = (code: string, name: string, discountValue: number, more: Partial<CleaningVoucher> = {}) => ({
  code,
  name,
  description: '',
  days: 20,
  isPercentDiscount: 0 as const,
  discountValue,
  ...more,
})

export const cleaningVouchers: CleaningVoucher[] = [
  voucher('VSML50', 'Phiếu giảm giá vệ sinh máy lạnh', 50_000, {
    id: 5001,
    group: 1,
    description: 'Dùng cho dịch vụ vệ sinh máy lạnh.\n\nMỗi lịch hẹn dùng được một phiếu.',
  }),
  voucher('DATLICH30', 'Phiếu mua hàng lần đầu đặt lịch', 30_000, { id: 5002, days: 31 }),
  voucher('SINHNHAT20', 'Ưu đãi sinh nhật Thợ Velmora', 20, {
    id: 5003,
    days: 41,
    isPercentDiscount: 1,
    most: 150_000,
    description: 'Giảm 20%, tối đa 150.000₫.',
  }),
  voucher('HOADON200', 'Phiếu giảm giá cho hoá đơn lớn', 200_000, {
    id: 5004,
    from: 1_500_000,
    description: 'Dùng cho hoá đơn từ 1.500.000₫.',
  }),
  // These have to be typed.
  voucher('MUAHE40', 'Mùa hè', 40_000),
  voucher('MOI100', 'Khách hàng mới', 100_000),
  voucher('HETHAN', 'Mùa xuân', 40_000, { days: -1 }),
  voucher('MAPIN60', 'Phiếu có mã PIN', 60_000, { pin: '246810' }),
  voucher('MAPIN70', 'Phiếu có mã PIN', 70_000, { pin: '135790' }),
]

const account = (bankID: number, bankName: string, bankaAccount: string) => ({
  companyID: 1,
  companyName: 'CÔNG TY ZELVANO',
  bankaAccount,
  bankID,
  bankName: `Ngân hàng ${bankName}`,
  bankBranchName: 'Chi nhánh Bến Thành',
  bankShortBranchName: 'Bến Thành',
  isPaymentQrCode: true,
  syntax: 'ZELVANO THANH TOAN',
  qrCodeDataRaw: `ZELVANO|${bankaAccount.replaceAll(' ', '')}|THANH TOAN`,
  logoBank: logoOf(bankName),
})

export const bankAccounts = [
  account(1, 'Sao Mai', '0071 0099 8877'),
  account(2, 'Hoa Sen', '1902 3344 5566'),
  account(3, 'Biển Đông', '6688 2211 0045'),
]

export const seedCleaning = ({ openingPoints }: Customer) => ({
  checkNewCustomerTMS: care({ status: '0', isExistNewCustomerTMS: openingPoints === 0 }),
  getPaymentMethods: care({
    listTMSPaymentMethod: [
      { paymentMethodsTypeID: 1, paymentMethodsTypeName: 'Chuyển khoản ngân hàng' },
      { paymentMethodsTypeID: 2, paymentMethodsTypeName: 'Tiền mặt' },
    ],
  }),
})
