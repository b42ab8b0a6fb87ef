import { type Brand, FRESH, GROUP, HOME, MOBILE } from '../brands'
import { DAY, whileOpen } from '../dates'
import { pointsFor, totalOf } from '../orders/totals'
import type { Entry, Pending, PointAccount, Voucher } from '../points/account'
import type { Invoice } from '../points/invoices'
import type { Customer } from '../world'
import { seedOrders } from './orders'

/** Days ago, kind, points, chain, order or document. What purchases have earned is worked out from the orders. */
const HISTORY: [number, keyof typeof LABELS, number, Brand, string][] = [
  [9, 'APPLYING_FOR_PURCHASING', -20_000, HOME, 'SO24100012'],
  [41, 'EARNING_BY_RETURNING', 15_000, MOBILE, 'SO24100009'],
  [44, 'APPLYING_FOR_PURCHASING', -15_000, MOBILE, 'SO24100009'],
  [70, 'APPLYING_FOR_EXPIRED_POINT', -5_200, GROUP, 'HH2410'],
  [101, 'APPLYING_FOR_PURCHASING', -32_000, FRESH, 'PLR2410240'],
  [149, 'APPLYING_FOR_PURCHASING', -40_000, MOBILE, 'SO24100002'],
  [720, 'EARNING_INITIAL_POINT', 50_000, MOBILE, 'TV2401'],
]

const LABELS = {
  EARNING_BY_PURCHASING: 'Tích điểm mua hàng',
  EARNING_BY_RETURNING: 'Hoàn điểm do huỷ đơn hàng',
  EARNING_INITIAL_POINT: 'Điểm tặng thành viên mới',
  APPLYING_FOR_PURCHASING: 'Dùng điểm mua hàng',
  APPLYING_FOR_EXPIRED_POINT: 'Điểm hết hạn',
}

/** Two purchases that wait for the customer's word; a notification offers the first. */
export const seedPending = ({ since }: Customer): Pending[] => [
  { hash: 'waiting-1', points: 18_500, brand: MOBILE, order: 'SO24100018', time: since - DAY / 4 },
  { hash: 'waiting-2', points: 2_150, brand: FRESH, order: 'PLR2410560', time: since - DAY },
]

const seedVouchers = ({ since }: Customer): Voucher[] =>
  ([1, 2, 3, 4] as const).map((state) => ({
    id: String(9000 + state),
    code: `PD900${state}2468`,
    points: 50_000 / state,
    state,
    createdAt: since - state * 12 * DAY,
    expiresAt: since + (state === 3 ? -2 : 20) * DAY,
    endedAt: state === 1 ? null : since - 3 * DAY,
  }))

export function seedPoints(customer: Customer): PointAccount {
  const { since, openingPoints } = customer
  // A new customer begins with nothing.
  const isNew = openingPoints === 0
  const pending = isNew ? [] : seedPending(customer)
  const isWaiting = (id: string) => pending.some(({ order }) => order === id)
  const earned = seedOrders(customer)
    .filter(({ id, state }) => state === 'delivered' && !isWaiting(id))
    .map((order) => ({
      code: 'EARNING_BY_PURCHASING' as const,
      points: pointsFor(totalOf(order)),
      brand: order.brand,
      order: order.id,
      time: order.deliveredAt,
    }))
  const others = HISTORY.map(([days, code, points, brand, order]) => ({
    code,
    points,
    brand,
    order,
    time: whileOpen(since - days * DAY),
  }))
  const history = [...earned, ...others]
    .sort((one, other) => other.time - one.time)
    .map((entry): Entry => ({ ...entry, label: LABELS[entry.code] }))
  return {
    balance: openingPoints,
    expiring: { points: Math.round(openingPoints / 40), date: since + 35 * DAY },
    history: isNew ? [] : history,
    pending,
    vouchers: isNew ? [] : seedVouchers(customer),
    acceptsAutomatically: true,
  }
}

/** Printed invoices to try: good ones, and one for each refusal. */
export const seedInvoices = (now: number): Invoice[] => {
  const good = { points: 15_000, brand: MOBILE, expiresAt: now + 365 * DAY, phone: null, isUsed: false }
  return [
    { ...good, code: 'DIEM01', order: 'SO24100019' },
    { ...good, code: 'DIEM02', order: 'SO24100020', points: 3_400, brand: FRESH },
    { ...good, code: 'DUNG01', order: 'SO24100001', isUsed: true },
    { ...good, code: 'HETHAN', order: 'SO24100000', expiresAt: now - DAY },
    { ...good, code: 'KHAC01', order: 'SO24100021', phone: '0987654321' },
    { ...good, code: 'QUET01', order: 'SO24100023', mustBeScanned: true },
  ]
}
