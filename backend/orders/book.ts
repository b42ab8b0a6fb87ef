import { type Brand, CLEAN, FRESH } from '../brands'
import { memory } from '../memory'
import { notify } from '../notifications/inbox'
import { book, earnByPurchase } from '../points/account'
import { type Booking, bought, type Order, seedBookings, seedOrders } from '../seed/orders'
import type { Customer, World } from '../world'
import { pointsFor, totalOf } from './totals'

export const ordersOf = memory((customer: Customer): Order[] => seedOrders(customer))
export const bookingsOf = memory((customer: Customer): Booking[] => seedBookings(customer))

/** In orders two chains have other numbers than everywhere else. */
export const HOME_SERVICE = 12
const GROCERY = 3
export const brandIdOf = ({ brand }: Order): number => (brand === FRESH ? GROCERY : brand.partnerID)

export const isOnItsWay = ({ state }: Order): boolean => state === 'placed' || state === 'shipped'

function tell(world: World, customer: Customer, id: string, logo: string, brandId: number, what: string) {
  const data = { typeNotifyVudiver: 'SO', saleorderId: id, brandId, thumnailBranch: logo }
  notify(world, customer, what, `Đơn hàng ${id}: ${what.toLowerCase()}.`, data)
}

/** The customer's next order goes one step on: it leaves the shop, then arrives. Gives its number. */
export function moveOrderOn(world: World, customer: Customer): string | undefined {
  const coming = ordersOf(customer).filter(isOnItsWay)
  const order = coming.find(({ state }) => state === 'shipped') ?? coming[0]
  if (!order) return undefined
  const { id, brand } = order
  const brandId = brandIdOf(order)
  if (order.state === 'placed') {
    order.state = 'shipped'
    tell(world, customer, id, brand.logo, brandId, 'Đang giao hàng')
  } else {
    Object.assign(order, { state: 'delivered', deliveredAt: world.now() })
    tell(world, customer, id, brand.logo, brandId, 'Giao hàng thành công')
    earnByPurchase(world, customer, pointsFor(totalOf(order)), brand, id)
  }
  return id
}

/** What the customer has bought in a shop. The points that it earns lead to it. */
export function addPurchase(world: World, customer: Customer, id: string, brand: Brand, price: number): void {
  const time = world.now()
  ordersOf(customer).push({
    id,
    brand,
    createdAt: time,
    deliveredAt: time,
    state: 'delivered',
    lines: [bought(price)],
  })
}

/** The technician has done the customer's next visit. */
export function finishVisit(world: World, customer: Customer): string | undefined {
  const visit = bookingsOf(customer).find(({ group }) => group === 2)
  if (!visit) return undefined
  visit.group = 4
  tell(world, customer, String(visit.id), CLEAN.logo, HOME_SERVICE, 'Hoàn thành dịch vụ')
  return String(visit.id)
}

/** Points that a booking spends, below 0, or gives back. */
export function moveBookedPoints(world: World, customer: Customer, id: number, points: number): void {
  const [code, label] =
    points < 0
      ? ['APPLYING_FOR_PURCHASING', 'Dùng điểm đặt lịch vệ sinh']
      : ['EARNING_BY_RETURNING', 'Hoàn điểm lịch vệ sinh đã huỷ']
  // The entry names no order where the app would look for one: bookings lie elsewhere.
  book(world, customer, { code, label, points, brand: CLEAN, order: points < 0 ? '' : String(id) })
}

/** Makes the history as long as that of the best customers. */
export function addOldOrders(customer: Customer, count: number): void {
  const orders = ordersOf(customer)
  const past = orders.filter(({ state }) => state === 'delivered')
  if (past.length === 0) return
  const oldest = Math.min(...past.map(({ createdAt }) => createdAt))
  for (let index = 0; index < count; index++) {
    const time = oldest - (index + 1) * 86_400_000
    const model = past[index % past.length]
    orders.push({ ...model, id: `SO${2_300_000 - index}`, createdAt: time, deliveredAt: time })
  }
}
