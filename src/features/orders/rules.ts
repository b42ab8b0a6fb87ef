/** How an order is read, whether a list, a notification or another feature hands it over. */
import { PARTNERID } from '@/foundation/constants/enum'
import { convert_time_format } from '@/foundation/utils/date'
import type { Flag, SaleOrderDetail } from './state/records'

/**
 * The numbers of two of the group's chains, as orders have them in `brandId`. Other records have other numbers, in
 * `partnerID`: see `PARTNERID`.
 */
const BRAND = { GROCERY: 3, HOME_SERVICE: 12 } as const

export const isSet = (flag: Flag | undefined): boolean => flag === 'true' || Number(flag) === 1

type Chain = Pick<SaleOrderDetail, 'brandId' | 'partnerID'>

export const isHomeService = ({ brandId }: Chain): boolean => Number(brandId) === BRAND.HOME_SERVICE

export const isGrocery = ({ brandId, partnerID }: Chain): boolean =>
  Number(brandId) === BRAND.GROCERY || Number(partnerID) === PARTNERID.PLR

/** Orders of the shops' own system; the customer service's have a plain number. */
export const isShopOrder = (id: unknown): boolean => String(id).includes('SO')

/** When something was or will be done, in digits. */
export const moment = (time?: string | number | null): string =>
  time ? convert_time_format(time, 'HH:mm - DD/MM/YYYY') : ''

/** The month under which an order stands, with its year when that isn't the current one. */
export function monthOf(
  { createDate, deliveryTime }: Pick<SaleOrderDetail, 'createDate' | 'deliveryTime'>,
  now = new Date(),
): string {
  const time = createDate ?? deliveryTime
  if (!time) return ''
  const [month, year] = convert_time_format(time, 'MM/YYYY').split('/')
  return year === String(now.getFullYear()) ? month : `${month}/${year}`
}
