import { showAddress } from '../addresses/resolvers'
import { care, done, type PageRequest, pageOf } from '../answers'
import { CLEAN, FRESH } from '../brands'
import { DAY, localTime } from '../dates'
import { type Feature, Refusal } from '../feature'
import { type Entry, pointsOf } from '../points/account'
import { type Booking, cardCodes, type Order } from '../seed/orders'
import type { Customer } from '../world'
import { bookingsOf, brandIdOf, HOME_SERVICE, isOnItsWay, ordersOf } from './book'
import { pointsFor, totalOf } from './totals'

export function contactOf(customer: Customer) {
  const address = customer.addresses.find(({ ISDEFAULT }) => ISDEFAULT) ?? customer.addresses[0]
  const shown = address && showAddress(address)
  return {
    gender: customer.gender,
    customerName: customer.fullName,
    customerPhone: customer.phone,
    deliveryAddress:
      shown && [shown.SHIPADDRESS, shown.WARDNAME, shown.DISTRICTNAME, shown.PROVINCENAME].join(', '),
  }
}

type PointEntry = Pick<Entry, 'label' | 'points' | 'time'>

/** The points of an order: those that wait for the delivery or the customer's word, and those that are booked. */
function pointEntries(order: Order, customer: Customer) {
  const ofOrder = (entry: { order: string }) => entry.order === order.id
  const { pending, history } = pointsOf(customer)
  const earned: PointEntry = {
    label: 'Tích điểm mua hàng',
    points: pointsFor(totalOf(order)),
    time: order.deliveredAt,
  }
  const waiting = pending.filter(ofOrder).map(({ points, time }): PointEntry => ({ ...earned, points, time }))
  const booked: PointEntry[] = history.filter(ofOrder)
  const isUnknown = waiting.length === 0 && !booked.some(({ points }) => points > 0)
  if (isUnknown && isOnItsWay(order)) waiting.push(earned)
  if (isUnknown && order.state === 'delivered') booked.push(earned)
  return { waiting, booked }
}

function showOrder(order: Order, customer: Customer) {
  const { waiting, booked } = pointEntries(order, customer)
  const isDelivered = order.state === 'delivered'
  const earned = [...waiting, ...booked].find(({ points }) => points > 0)
  return {
    ...contactOf(customer),
    brandId: brandIdOf(order),
    brandName: order.brand.name,
    thumnailBranch: order.brand.logo,
    saleorderId: order.id,
    createDate: order.createdAt,
    deliveryTime: order.deliveredAt,
    isDelivery: isDelivered || order.state === 'returned' ? 1 : 0,
    isDeleted: order.state === 'cancelled' ? 1 : 0,
    isFullReturnQuantity: order.state === 'returned' ? 1 : 0,
    isCancel: 0,
    totalAmount: totalOf(order),
    totalSalePrice: totalOf(order),
    promotionDiscount: 0,
    shippingCost: 0,
    totalPoint: earned?.points ?? 0,
    saleOrderState: isDelivered ? Number(waiting.length === 0) : -1,
    payableTypeReceiptName: 'Tiền mặt khi nhận hàng',
    inventoryStatusId: order.state === 'placed' ? 1 : 2,
  }
}

/** The largest banknote. Customers pay with as many of these as they need, and get change. */
const CASH = 500_000

function showDetail(order: Order, customer: Customer) {
  const total = totalOf(order)
  const { waiting, booked } = pointEntries(order, customer)
  const isPaid = order.state === 'delivered' || order.state === 'returned'
  const redeemed = booked.reduce((sum, { points }) => sum - Math.min(points, 0), 0)
  const money = isPaid ? total - redeemed : 0
  const given = Math.ceil(money / CASH) * CASH
  const payment =
    order.brand === FRESH
      ? {
          totalmoneyPLR: money,
          loyaltypointPLR: redeemed,
          totalPaidPLR: isPaid ? total : 0,
          totalRemainPLR: 0,
        }
      : { cashVND: given, refundMoney: given - money, vudiverPoint: isPaid ? redeemed : 0 }
  return {
    ...showOrder(order, customer),
    totalPaid: isPaid ? total : 0,
    totalRemain: isOnItsWay(order) ? total : 0,
    isProcessed: isPaid && waiting.length === 0,
    processTime: waiting.length > 0 ? localTime(order.deliveredAt + 172_800_000) : '',
    statusID: order.state === 'cancelled' ? 10 : 4,
    statusName: order.state === 'cancelled' ? 'Đã huỷ' : 'Hoàn tất',
    originateStoreID: 11,
    storeid: 13,
    cashPaymentInfo: { isError: false, ...payment },
    listSaleOrdersDetail: order.lines.map((line, index) => ({
      ...line,
      saleOrderDetailId: `${order.id}-${index + 1}`,
      saleorderId: order.id,
      brandId: brandIdOf(order),
      salePrice: line.price,
      salePriceERP: line.price,
      retailPrice: line.price,
      totalAmount: line.price * line.quantity,
      point: pointsFor(line.price * line.quantity),
      serialNumber: line.serials ?? [],
      promotions: [],
    })),
  }
}

/** Visits of the home service stand among the orders too. */
const showVisit = ({ id, createdAt, visitAt, group, price }: Booking, customer: Customer) => ({
  ...contactOf(customer),
  brandId: HOME_SERVICE,
  brandName: CLEAN.name,
  thumnailBranch: CLEAN.logo,
  saleorderId: String(id),
  createDate: createdAt,
  deliveryTime: visitAt,
  isDelivery: group === 4 ? 1 : 0,
  isDeleted: group === 6 ? 1 : 0,
  isFullReturnQuantity: 0,
  isCancel: 0,
  totalAmount: price,
  totalSalePrice: price,
  totalPoint: 0,
  saleOrderState: -1,
  inventoryStatusId: 1,
})

type OrderPage = PageRequest & { isHistory: number; isStatus?: number; brandID?: number }

function listOrders({ isHistory, isStatus = -1, brandID = -1, ...page }: OrderPage, customer: Customer) {
  const rows = [
    ...ordersOf(customer).map((order) => showOrder(order, customer)),
    ...bookingsOf(customer).map((visit) => showVisit(visit, customer)),
  ]
  const matching = rows
    .filter(({ isDelivery, isDeleted }) => (isHistory === 1) === Boolean(isDelivery || isDeleted))
    .filter(({ isDeleted }) => isStatus < 0 || isStatus === isDeleted)
    .filter(({ brandId }) => brandID < 0 || brandID === brandId)
    .sort((one, other) => other.createDate - one.createDate)
  const chains = new Map(rows.map(({ brandId, brandName }) => [brandId, brandName]))
  return {
    listBrandSO: [[-1, 'Tất cả'] as const, ...chains].map(([brandId, brandName]) => ({ brandId, brandName })),
    listSaleOrders: pageOf(matching, page).map((order) => ({ ...order, totalRow: matching.length })),
  }
}

const findOrder = (customer: Customer, id: unknown) =>
  ordersOf(customer).find((order) => order.id === String(id).trim())

function answerDetail({ inputRequest }: { inputRequest: { saleOrderId: string } }, customer: Customer) {
  const order = findOrder(customer, inputRequest.saleOrderId)
  if (!order) throw new Refusal('vudiver.product.sale.order.not.found')
  return { ...done, saleOrdersDetail: showDetail(order, customer) }
}

const showEntry = ({ label, points, time }: PointEntry) => ({
  reason: label,
  points,
  processTime: time,
  transactionTitle: label,
})

export const orders: Feature = {
  customers: {
    getSaleOrders: ({ inputRequest }: { inputRequest: OrderPage }, { customer }) => ({
      ...done,
      isSyncingData: false,
      ...listOrders(inputRequest, customer),
    }),
    getSaleOrdersDetail: (args: Parameters<typeof answerDetail>[0], { customer }) =>
      answerDetail(args, customer),
    getSaleOrdersPLRDetail: (args: Parameters<typeof answerDetail>[0], { customer }) =>
      answerDetail(args, customer),
    getPointBySO: ({ saleOrderID }: { saleOrderID: string }, { customer }) => {
      const order = findOrder(customer, saleOrderID)
      const { waiting, booked } = order ? pointEntries(order, customer) : { waiting: [], booked: [] }
      const transactions = { pending: waiting.map(showEntry), processed: booked.map(showEntry) }
      return care({ getBySOResponse: { customerID: customer.id, saleOrder: saleOrderID, transactions } })
    },
    getOusTrans: (
      { inputRequest }: { inputRequest: { saleOrderId: string; serialNumber: string } },
      { world, customer },
    ) => {
      const { saleOrderId, serialNumber } = inputRequest
      const isBought = findOrder(customer, saleOrderId)?.lines.some(({ serials }) =>
        serials?.includes(serialNumber),
      )
      const card = {
        serialNumber,
        transactionIMEI: cardCodes[serialNumber],
        expiryDate: localTime(world.now() + 365 * DAY),
      }
      return { ...done, listGetOutTrans: isBought ? [card] : [] }
    },
  },
}
