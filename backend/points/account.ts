import { randomUUID } from 'node:crypto'
import { type Brand, GROUP } from '../brands'
import { DAY } from '../dates'
import { memory } from '../memory'
import { inboxOf, notify } from '../notifications/inbox'
import { seedPoints } from '../seed/points'
import type { Customer, World } from '../world'

export type Entry = {
  /** What happened, as the history knows it. */
  code: string
  label: string
  points: number
  brand: Brand
  /** The order or document behind it. */
  order: string
  time: number
}

/** Points of a purchase that wait for the customer's word. */
export type Pending = { hash: string; points: number; brand: Brand; order: string; time: number }

export type Voucher = {
  id: string
  code: string
  points: number
  /** 1 in force, 2 used, 3 expired, 4 cancelled. */
  state: 1 | 2 | 3 | 4
  createdAt: number
  expiresAt: number
  endedAt: number | null
}

export type PointAccount = {
  balance: number
  expiring: { points: number; date: number }
  history: Entry[]
  pending: Pending[]
  vouchers: Voucher[]
  acceptsAutomatically: boolean
}

export const pointsOf = memory((customer: Customer): PointAccount => seedPoints(customer))

export const pendingSum = ({ pending }: PointAccount): number =>
  pending.reduce((sum, { points }) => sum + points, 0)

/** Raises (or lowers) the balance and writes down why; the newest entry comes first. */
export function book(world: World, customer: Customer, entry: Omit<Entry, 'time'>): void {
  const account = pointsOf(customer)
  account.balance += entry.points
  account.history.unshift({ ...entry, time: world.now() })
  world.events.emit('event', { kind: 'points', phone: customer.phone, points: account.balance })
}

const format = (points: number) => points.toLocaleString('vi-VN')

/** A purchase at the till: its points count at once, or wait when the customer wants to be asked. */
export function earnByPurchase(
  world: World,
  customer: Customer,
  points: number,
  brand: Brand,
  order: string,
): void {
  const account = pointsOf(customer)
  if (account.acceptsAutomatically) {
    book(world, customer, {
      code: 'EARNING_BY_PURCHASING',
      label: 'Tích điểm mua hàng',
      points,
      brand,
      order,
    })
    notify(world, customer, 'Tích điểm thành công', `Bạn nhận ${format(points)} điểm từ ${brand.name}.`, {
      typeNotifyVudiver: 'POINT',
      thumnailBranch: brand.logo,
    })
    return
  }
  const pending: Pending = { hash: randomUUID(), points, brand, order, time: world.now() }
  account.pending.unshift(pending)
  notify(
    world,
    customer,
    'Điểm cần xác nhận',
    `Bạn có ${format(points)} điểm từ ${brand.name} cần xác nhận.`,
    {
      typeNotifyVudiver: 'POINT',
      thumnailBranch: brand.logo,
      entryKey: entryKeyOf(customer, pending),
      points,
      saleOrderState: 0,
      saleorderId: order,
    },
  )
}

export const entryKeyOf = (customer: Customer, { hash, brand }: Pending): string =>
  `${customer.id}_${hash}_1_${brand.partnerID}`

/** Accepts or rejects a waiting entry; false when nothing waits under this key. */
export function settlePending(
  world: World,
  customer: Customer,
  entryKey: string,
  isAccepted: boolean,
): boolean {
  const account = pointsOf(customer)
  const entry = account.pending.find((pending) => entryKeyOf(customer, pending) === entryKey)
  if (!entry) return false
  account.pending.splice(account.pending.indexOf(entry), 1)
  // The notification that offered them asks no more, wherever the customer has answered.
  for (const { dataExtraJson: data } of inboxOf(customer))
    if (data.entryKey === entryKey) data.saleOrderState = 1
  const { points, brand, order } = entry
  if (isAccepted)
    book(world, customer, {
      code: 'EARNING_BY_PURCHASING',
      label: 'Tích điểm mua hàng',
      points,
      brand,
      order,
    })
  return true
}

export function createVoucher(world: World, customer: Customer, points: number): Voucher | undefined {
  const account = pointsOf(customer)
  if (!Number.isInteger(points) || points <= 0 || points > account.balance) return undefined
  const id = String(9001 + account.vouchers.length)
  const voucher: Voucher = {
    id,
    code: `PD${id}${Math.floor(1000 + Math.random() * 9000)}`,
    points,
    state: 1,
    createdAt: world.now(),
    expiresAt: world.now() + 30 * DAY,
    endedAt: null,
  }
  account.vouchers.unshift(voucher)
  book(world, customer, {
    code: 'APPLYING_FOR_PURCHASING',
    label: 'Đổi phiếu điểm',
    points: -points,
    brand: GROUP,
    order: '',
  })
  return voucher
}

export function cancelVoucher(world: World, customer: Customer, id: string): boolean {
  const voucher = pointsOf(customer).vouchers.find((voucher) => voucher.id === id && voucher.state === 1)
  if (!voucher) return false
  voucher.state = 4
  voucher.endedAt = world.now()
  book(world, customer, {
    code: 'EARNING_BY_RETURNING',
    label: 'Hoàn điểm từ phiếu điểm',
    points: voucher.points,
    brand: GROUP,
    order: '',
  })
  return true
}
