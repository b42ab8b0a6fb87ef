import { type Brand, FRESH, HOME, MOBILE } from '../brands'
import { DAY, whileOpen } from '../dates'
import type { Customer } from '../world'

type Line = {
  productId: string
  productName: string
  image: string
  quantity: number
  price: number
  /** The serial numbers of top-up cards or software keys. `outTransactionID` tells which: 5 for cards, 9 for keys. */
  serials?: string[]
  outTransactionID?: number
}

export type Order = {
  id: string
  brand: Brand
  createdAt: number
  /** When it was, or will be, delivered. */
  deliveredAt: number
  /** The first two are on their way; with the first, the customer can still transfer the money. */
  state: 'placed' | 'shipped' | 'delivered' | 'returned' | 'cancelled'
  lines: Line[]
}

const product = (
  image: string,
  productId: string,
  productName: string,
  price: number,
  quantity = 1,
): Line => ({ productId, productName, image: `/static/art/product/${image}.svg`, price, quantity })

const PHONE = product('phone', '202601', 'Điện thoại Nova 12 128GB', 6_990_000)
const HEADPHONES = product('headphones', '202602', 'Tai nghe chụp tai Sora', 1_290_000)
const FRIDGE = product('fridge', '202603', 'Tủ lạnh Frosta 236 lít', 7_490_000)
const TELEVISION = product('television', '202604', 'Tivi Lumio 43 inch', 6_290_000)
const VEGETABLES = product('vegetables', '202605', 'Rau củ theo tuần', 189_000, 2)
const MILK = product('milk', '202606', 'Sữa tươi không đường 1 lít', 36_000, 4)
const LAPTOP = product('laptop', '202609', 'Máy tính xách tay Vela 14 inch', 15_490_000)
const WASHER = product('washer', '202610', 'Máy giặt Oska 9 kg', 5_890_000)
const CARDS = {
  ...product('card', '202607', 'Thẻ nạp 100.000₫', 100_000, 2),
  serials: ['59000123401', '59000123402'],
  outTransactionID: 5,
}
const KEY = {
  ...product('laptop', '202608', 'Phần mềm văn phòng 1 năm', 890_000),
  serials: ['71000456701'],
  outTransactionID: 9,
}

/** What was paid at a till, which tells no more than the sum. */
export const bought = (price: number): Line => product('bag', '202600', 'Mua sắm tại cửa hàng', price)

/** Code of each card and key that an order holds, by its serial number. */
export const cardCodes: Record<string, string> = {
  59000123401: '4821-7755-0912',
  59000123402: '4821-7755-1138',
  71000456701: 'VP9K-22QM-7R4D-XT61',
}

/** Days ago, chain, number, lines, and how it ended if not with a delivery. */
const HISTORY: [number, Brand, string, Line[], Order['state']?][] = [
  [0.25, MOBILE, 'SO24100018', [HEADPHONES]],
  [1, FRESH, 'PLR2410560', [VEGETABLES]],
  [2, MOBILE, 'SO24100017', [PHONE, CARDS, KEY]],
  [5, FRESH, 'PLR2410552', [VEGETABLES, MILK]],
  [7, FRESH, 'PLRSO24100480', [MILK]],
  [9, HOME, 'SO24100012', [WASHER]],
  [17, FRESH, 'PLR2410498', [VEGETABLES]],
  [22, FRESH, '2410000490', [MILK, VEGETABLES]],
  [28, HOME, 'SO24100011', [FRIDGE]],
  [44, MOBILE, 'SO24100009', [HEADPHONES], 'cancelled'],
  [63, FRESH, 'PLR2410377', [VEGETABLES]],
  [84, MOBILE, 'SO24100006', [PHONE], 'returned'],
  [101, FRESH, 'PLR2410240', [MILK]],
  [118, FRESH, 'PLR2410211', [VEGETABLES]],
  [133, HOME, 'SO24100003', [TELEVISION]],
  [149, MOBILE, 'SO24100002', [LAPTOP]],
  [190, FRESH, 'PLR2410190', [VEGETABLES, MILK]],
  [231, HOME, 'SO24090044', [WASHER], 'cancelled'],
  [262, FRESH, 'PLR2409118', [MILK]],
  [305, MOBILE, 'SO24080031', [HEADPHONES]],
  [350, FRESH, 'PLR2408007', [VEGETABLES]],
  [402, HOME, 'SO24070012', [TELEVISION]],
  [466, MOBILE, 'SO24050009', [PHONE]],
]

const ON_THEIR_WAY = [HEADPHONES, TELEVISION, PHONE, FRIDGE, LAPTOP, WASHER]

/** Eleven orders on their way, and the history of more than a year. */
export function seedOrders({ since, openingPoints }: Customer): Order[] {
  if (openingPoints === 0) return []
  const order = (id: string, brand: Brand, daysAgo: number, state: Order['state'], lines: Line[]): Order => ({
    id,
    brand,
    createdAt: whileOpen(since - (Math.max(daysAgo, 0) + 1) * DAY),
    // Orders that come today keep their exact time: the shop's opening hours could move it into the future.
    deliveredAt: Math.abs(daysAgo) < 1 ? since - daysAgo * DAY : whileOpen(since - daysAgo * DAY),
    state,
    lines,
  })
  const coming = Array.from({ length: 11 }, (_, index) =>
    order(
      `SO241000${41 - index}`,
      index % 2 ? HOME : MOBILE,
      -1 - index / 2,
      index === 1 ? 'shipped' : 'placed',
      [ON_THEIR_WAY[index % ON_THEIR_WAY.length]],
    ),
  )
  const past = HISTORY.map(([daysAgo, brand, id, lines, state = 'delivered']) =>
    order(id, brand, daysAgo, state, lines),
  )
  return [...coming, ...past]
}

/** A visit of the home service. */
export type Booking = {
  id: number
  createdAt: number
  visitAt: number
  /** Groups of the home service: 2 on the way, 4 done, 6 cancelled. */
  group: 2 | 4 | 6
  service: string
  /** What the customer has to pay. */
  price: number
  note?: string
  /** Of bookings that were made in the app. */
  lines?: { productID: string; name: string; quantity: number; price: number }[]
  voucher?: { code: string; amount: number }
  /** Points that were spent. */
  points?: number
  contact?: { contactName: string; contactGender: number; contactPhone: string; deliveryAddress: string }
  /** Addresses of photos and films. */
  attachments?: string[]
}

/** The states of a visit, under the numbers that the home service has for them. */
export const bookingGroups = { 2: 'Đang đến', 4: 'Hoàn thành', 6: 'Huỷ dịch vụ' } as const

const SERVICES: [string, number][] = [
  ['Vệ sinh máy lạnh treo tường', 199_000],
  ['Vệ sinh máy giặt cửa trước', 349_000],
  ['Vệ sinh máy lạnh âm trần', 449_000],
  ['Vệ sinh máy giặt cửa trên', 249_000],
]

/** The newest is still to come, the third was cancelled. */
export const seedBookings = ({ since, openingPoints }: Customer): Booking[] =>
  Array.from({ length: openingPoints === 0 ? 0 : 13 }, (_, index) => {
    const [service, price] = SERVICES[index % SERVICES.length]
    return {
      id: 810_013 - index,
      createdAt: whileOpen(since - (index * 45 + 1) * DAY),
      visitAt: whileOpen(since - (index * 45 - 1) * DAY),
      group: index === 0 ? 2 : index === 2 ? 6 : 4,
      service,
      price,
      note: index === 0 ? 'Gọi trước khi đến 30 phút' : undefined,
    }
  })

export const cancelReasons = [
  { idNote: 1, isInput: false, note: 'Tôi muốn đổi thời gian' },
  { idNote: 2, isInput: false, note: 'Tôi không còn nhu cầu' },
  { idNote: 3, isInput: true, note: 'Lý do khác' },
]
