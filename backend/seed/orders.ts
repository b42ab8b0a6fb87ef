import { type Brand, FRESH, HOME, MOBILE } from '../brands'
import { DAY } from '../dates'
import type { Customer } from '../world'

type Line = {
  productId: string
  productName: string
  image: string
  quantity: number
  price: number
  serials?: string[]
}

export type Order = {
  id: string
  brand: Brand
  /** The chain's id in order lists, which number the chains in a way of their own. */
  brandId: number
  createdAt: number
  deliveredAt: number
  state: 'delivering' | 'delivered' | 'returned' | 'cancelled'
  lines: Line[]
  paid: number
  /** -1 none, 0 wait for confirmation, 1 booked. */
  pointState: -1 | 0 | 1
}

const product = (
  image: string,
  productId: string,
  productName: string,
  price: number,
  quantity = 1,
): Line => ({
  productId,
  productName,
  image: `/static/art/product/${image}.svg`,
  price,
  quantity,
})

const PHONE = product('phone', '202601', 'Điện thoại Nova 12 128GB', 6_990_000)
const HEADPHONES = product('headphones', '202602', 'Tai nghe chụp tai Sora', 1_290_000)
const FRIDGE = product('fridge', '202603', 'Tủ lạnh Frosta 236 lít', 7_490_000)
const TELEVISION = product('television', '202604', 'Tivi Lumio 43 inch', 6_290_000)
const VEGETABLES = product('vegetables', '202605', 'Rau củ theo tuần', 189_000, 2)
const MILK = product('milk', '202606', 'Sữa tươi không đường 1 lít', 36_000, 4)
const CARDS = {
  ...product('card', '202607', 'Thẻ nạp 100.000₫', 100_000, 2),
  serials: ['59000123401', '59000123402'],
}

/** One order for each state, from three chains. */
export function seedOrders({ since, openingPoints }: Customer): Order[] {
  if (openingPoints === 0) return []
  const order = (
    id: string,
    brand: Brand,
    daysAgo: number,
    state: Order['state'],
    pointState: Order['pointState'],
    ...lines: Line[]
  ): Order => ({
    id,
    brand,
    brandId: brand === FRESH ? 3 : brand.partnerID,
    createdAt: since - (daysAgo + 2) * DAY,
    deliveredAt: since - daysAgo * DAY,
    state,
    pointState,
    lines,
    paid: state === 'delivering' ? 0 : lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0),
  })
  return [
    order('SO24100018', MOBILE, -1, 'delivering', -1, HEADPHONES),
    order('SO24100022', HOME, -2, 'delivering', -1, TELEVISION),
    order('SO24100017', MOBILE, 1, 'delivered', 0, PHONE, CARDS),
    order('PLR2410552', FRESH, 5, 'delivered', 1, VEGETABLES, MILK),
    order('SO24100011', HOME, 28, 'delivered', 1, FRIDGE),
    order('SO24100009', MOBILE, 44, 'cancelled', -1, HEADPHONES),
    order('SO24100006', MOBILE, 84, 'returned', -1, PHONE),
  ]
}

/** Code of each card that an order holds, by its serial number. */
export const cardCodes: Record<string, string> = {
  59000123401: '4821 7755 0912',
  59000123402: '4821 7755 1138',
}

export type Booking = {
  id: number
  createdAt: number
  visitAt: number
  /** Groups of the home service: 2 on the way, 4 done, 6 cancelled. */
  group: 2 | 4 | 6
  service: string
  price: number
}

export const bookingGroups = { 2: 'Đang đến', 4: 'Hoàn thành', 6: 'Huỷ dịch vụ' } as const

export const seedBookings = ({ since, openingPoints }: Customer): Booking[] =>
  openingPoints === 0
    ? []
    : [
        {
          id: 810_002,
          createdAt: since - DAY,
          visitAt: since + DAY,
          group: 2,
          service: 'Vệ sinh máy lạnh treo tường',
          price: 199_000,
        },
        {
          id: 810_001,
          createdAt: since - 62 * DAY,
          visitAt: since - 60 * DAY,
          group: 4,
          service: 'Vệ sinh máy giặt cửa trước',
          price: 349_000,
        },
      ]

export const cancelReasons = [
  { idNote: 1, isInput: false, note: 'Tôi muốn đổi thời gian' },
  { idNote: 2, isInput: false, note: 'Tôi không còn nhu cầu' },
  { idNote: 3, isInput: true, note: 'Lý do khác' },
]
