import { randomInt } from 'node:crypto'
import { type Brand, MOBILE } from '../brands'
import { Refusal } from '../feature'
import { memory } from '../memory'
import { addPurchase } from '../orders/book'
import { seedInvoices } from '../seed/points'
import type { Customer, World } from '../world'
import { book } from './account'

/** The code printed on an invoice, for a customer who showed no identifier at the till. */
export type Invoice = {
  code: string
  order: string
  points: number
  brand: Brand
  expiresAt: number
  /** The number given at the till, when there was one. */
  phone: string | null
  isUsed: boolean
  /** Only its QR code counts, not the code below it. */
  mustBeScanned?: boolean
}

const invoicesOf = memory((world: World): Invoice[] => seedInvoices(world.now()))

export function printInvoice(world: World, amount: number, phone: string | null = null): Invoice {
  const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'
  const invoice: Invoice = {
    code: Array.from({ length: 6 }, () => letters[randomInt(letters.length)]).join(''),
    order: `SO${randomInt(10_000_000, 100_000_000)}`,
    points: Math.floor(amount / 100),
    brand: MOBILE,
    expiresAt: world.now() + 24 * 3_600_000,
    phone,
    isUsed: false,
  }
  invoicesOf(world).push(invoice)
  return invoice
}

/** With a status, because only then the app turns the key into its text. */
const refuse = (key: string) => new Refusal(key, 400)

export function earnByInvoice(
  world: World,
  customer: Customer,
  { code, order, isScanned }: { code: string; order: string; isScanned: boolean },
): Invoice {
  const invoice = invoicesOf(world).find((entry) => entry.code === code.trim().toUpperCase())
  if (!invoice) throw refuse('auth.idenfify.code.error.notfound')
  if (invoice.mustBeScanned && !isScanned) throw refuse('error.accumulate.point.by.identifierCode')
  if (invoice.isUsed) throw refuse('vudiver.product.your.order.has.been.accumulate')
  if (invoice.expiresAt <= world.now()) throw refuse('auth.idenfify.code.error.expired')
  if (invoice.phone && invoice.phone !== customer.phone) throw refuse('auth.idenfify.code.error.notmatched')
  if (order && order !== invoice.order)
    throw refuse('vudiver.product.error.create.accumulatePoint.saleorder.not.match')
  invoice.isUsed = true
  const { points, brand } = invoice
  addPurchase(world, customer, invoice.order, brand, points * 100)
  book(world, customer, {
    code: 'EARNING_BY_PURCHASING',
    label: 'Tích điểm hoá đơn',
    points,
    brand,
    order: invoice.order,
  })
  return invoice
}
