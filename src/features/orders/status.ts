/** Where an order stands, from the flags that the back-end gives it. All cards and screens read it from here. */
import { ENUM_STATUS_BOOK_CLEAN, ENUM_STATUS_ORDER, PARTNERID } from '@/foundation/constants/enum'
import { STATUS_BOOKING, STATUS_ORDER } from '@/foundation/constants/tables'
import { isHomeService, isSet } from './rules'
import type { Flag, SaleOrderDetail } from './state/records'

export type OrderStatusBadge = { title: string; icon: string; colorText: string; backgroundColor: string }

type Name = 'DELIVERING' | 'DELIVERIED' | 'RETURNED' | 'CANCELLED'
type Flags = { [Name in 'isFullReturnQuantity' | 'isCancel' | 'isDeleted' | 'isDelivery']?: Flag }

/**
 * The keys are the values of `isFullReturnQuantity`, `isCancel`, `isDeleted` and `isDelivery`. Other combinations say
 * nothing.
 */
const BY_FLAGS: Record<string, Name | undefined> = {
  '0,0,0,0': 'DELIVERING',
  '0,0,1,0': 'CANCELLED',
  '0,0,0,1': 'DELIVERIED',
  '1,0,0,1': 'RETURNED',
}

const isGiven = (value: unknown) => value !== undefined && value !== null

/** Some services leave out the first two flags. */
function nameOf({ isFullReturnQuantity, isCancel, isDeleted, isDelivery }: Flags): Name | undefined {
  if (isGiven(isFullReturnQuantity) && isGiven(isCancel)) {
    const flags = [isFullReturnQuantity, isCancel, isDeleted, isDelivery]
    return flags.every((flag) => typeof flag === 'number') ? BY_FLAGS[flags.join()] : undefined
  }
  if (isSet(isDeleted)) return 'CANCELLED'
  return isSet(isDelivery) ? 'DELIVERIED' : 'DELIVERING'
}

function badgeOf(name: Name | undefined, isVisit: boolean): OrderStatusBadge | undefined {
  if (!name) return undefined
  if (!isVisit) return STATUS_ORDER[ENUM_STATUS_ORDER[name] - 1]
  // A visit can't be returned.
  return name === 'RETURNED' ? undefined : STATUS_BOOKING[ENUM_STATUS_BOOK_CLEAN[name] - 1]
}

/** The group in which the home service lists its cancelled visits. */
const CANCELLED_GROUP = 6
/** How groceries mark a cancelled order. */
const CANCELLED_STATUS = 10

export const isCancelledVisit = ({
  shipmentOrderStatusGroupID: group,
}: Pick<SaleOrderDetail, 'shipmentOrderStatusGroupID'>) => Number(group) === CANCELLED_GROUP

/** What a cancellation changes of a visit. */
export const CANCELLED_VISIT = {
  shipmentOrderStatusGroupID: CANCELLED_GROUP,
  shipmentOrderStatusGroupName: STATUS_BOOKING[ENUM_STATUS_BOOK_CLEAN.CANCELLED - 1].title,
}

/** A visit of the home service, in the words of that service. */
export function statusOfVisit(
  visit: Pick<SaleOrderDetail, 'shipmentOrderStatusGroupID' | 'shipmentOrderStatusGroupName'>,
): OrderStatusBadge | undefined {
  if (!visit.shipmentOrderStatusGroupName) return undefined
  const { CANCELLED, DELIVERING } = ENUM_STATUS_BOOK_CLEAN
  const look = STATUS_BOOKING[(isCancelledVisit(visit) ? CANCELLED : DELIVERING) - 1]
  return { ...look, icon: 'ic_delivery_truck', title: visit.shipmentOrderStatusGroupName }
}

/** The status that lists show. */
export const statusOfItem = (order: Flags & Pick<SaleOrderDetail, 'brandId'>) =>
  badgeOf(nameOf(order), isHomeService(order))

const hasCancelledStatus = ({ statusID }: Pick<SaleOrderDetail, 'statusID'>) =>
  Number(statusID) === CANCELLED_STATUS

/** Whether nothing of the order is to be paid any more. */
export const isCancelledOrder = (order: Pick<SaleOrderDetail, 'isDeleted' | 'statusID'>): boolean =>
  isSet(order.isDeleted) || hasCancelledStatus(order)

/**
 * The status at the head of an order's details. Groceries send a status id with the details. It wins over the flags,
 * which may be older: they come from the list or notification that the order was opened from.
 */
export function statusOfOrder(order: SaleOrderDetail): OrderStatusBadge | undefined {
  const { isDeleted, isDelivery, statusName, partnerID } = order
  if (hasCancelledStatus(order) && statusName) {
    return badgeOf('CANCELLED', Number(partnerID) === PARTNERID.TMS)
  }
  return isGiven(isDeleted) || isGiven(isDelivery) ? badgeOf(nameOf(order), false) : undefined
}
