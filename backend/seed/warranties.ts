import { care } from '../answers'
import { HOME, MOBILE } from '../brands'
import { DAY, localTime } from '../dates'
import type { Customer } from '../world'

export type Repair = {
  jobCardId: string
  /** 0 while it lasts, 1 when the device is back. */
  jobCardStatusID: 0 | 1
  jobCardStatus: string
  createdDate: number
  description: string
  /** Photos and films that the customer sent along. */
  images: string[]
}

export type Product = {
  productId: string
  productName: string
  brand: typeof HOME
  boughtAt: number
  endsAt: number
  iMei: string
  /** The newest first. */
  repairs: Repair[]
}

/** What customers have sent; only they may see it. */
const MEDIA = '/api/media-service/api/media/file'

/** Name, chain, bought how many days ago, years of warranty. The first six are from the orders. */
const PRODUCTS: [string, typeof HOME, number, number][] = [
  ['Điện thoại Nova 12 128GB', MOBILE, 2, 1],
  ['Tai nghe chụp tai Sora', MOBILE, 0.25, 1],
  ['Máy giặt Oska 9 kg', HOME, 9, 2],
  ['Tủ lạnh Frosta 236 lít', HOME, 28, 2],
  ['Tivi Lumio 43 inch', HOME, 133, 2],
  ['Máy tính xách tay Vela 14 inch', MOBILE, 149, 2],
  ['Máy lạnh Aro 1 HP', HOME, 600, 2],
  ['Điện thoại Nova 10 64GB', MOBILE, 700, 1],
  ['Nồi cơm điện Bếp Vàng', HOME, 760, 1],
  ['Loa tháp Sora Home', HOME, 820, 1],
  ['Quạt đứng Gió Nhẹ', HOME, 900, 1],
  ['Tủ lạnh Frosta 180 lít', HOME, 1400, 2],
]

/** Seven products in their time and five out of it; one is being repaired, one was. */
export function seedProducts({ since, openingPoints }: Customer): Product[] {
  const repair = (daysAgo: number, jobCardStatusID: 0 | 1, description: string, ...images: string[]) => ({
    jobCardId: `JC55${String(daysAgo).padStart(2, '0')}`,
    jobCardStatusID,
    jobCardStatus: jobCardStatusID ? 'Hoàn tất' : 'Đã tiếp nhận',
    createdDate: since - daysAgo * DAY,
    description,
    images,
  })
  const repairs: Record<number, Repair[]> = {
    2: [repair(3, 0, 'Máy rung mạnh khi vắt', '/static/art/product/washer.svg', `${MEDIA}/washer.mp4`)],
    7: [repair(20, 1, 'Không nhận sạc')],
  }
  return (openingPoints === 0 ? [] : PRODUCTS).map(([productName, brand, daysAgo, years], index) => ({
    productId: `2026${String(index + 1).padStart(2, '0')}`,
    productName,
    brand,
    boughtAt: since - daysAgo * DAY,
    endsAt: since + (years * 365 - daysAgo) * DAY,
    iMei: index === 8 ? 'null' : `3590123456789${String(index + 10)}`,
    repairs: repairs[index] ?? [],
  }))
}

export const seedReminders = ({ since, phone, fullName, openingPoints }: Customer) => {
  const reminder = (stt: number, productName: string, filter: string, salePrice: number, inDays: number) => ({
    productID: `30${stt}`,
    productName,
    filterProductID: `31${stt}`,
    filterProductName: filter,
    filterProductShortName: filter,
    customerName: fullName,
    customerPhone: phone,
    salePrice,
    beginDate: localTime(since - 180 * DAY),
    remindDate: localTime(since + inDays * DAY),
    monthly: 6,
    imageLocation: '/static/art/product/filter.svg',
    stt,
  })
  const reminders = [
    reminder(1, 'Máy lọc nước Suối', 'Lõi lọc số 1', 190_000, 5),
    reminder(2, 'Máy lọc nước Thác', 'Màng lọc chính', 320_000, 19),
  ]
  return care({ listRemindCustomerRes: openingPoints === 0 ? [] : reminders })
}
