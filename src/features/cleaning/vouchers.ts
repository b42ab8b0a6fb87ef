/** What a voucher's ticket says. */
import type { GiftVoucher } from './state/records'

export const DISCOUNT_TYPE = { BY_PRICE: 0, BY_PERCENTAGE: 1 } as const

/** "30K", "1.5M"; nothing for amounts below a thousand. */
export function formatValueToMoneyDisplay(value: number): string {
  const { length } = String(value)
  if (length <= 3) return ''
  const [unit, sign] = length > 6 ? [1_000_000, 'M'] : [1000, 'K']
  return `${value % unit === 0 ? value / unit : (value / unit).toFixed(1)}${sign}`
}

export function discountLabel({ discountValue, isPercentDiscount }: Omit<GiftVoucher, 'giftVoucherIssueID'>) {
  switch (Number(isPercentDiscount)) {
    case DISCOUNT_TYPE.BY_PERCENTAGE:
      return `${discountValue}%`
    case DISCOUNT_TYPE.BY_PRICE:
      return typeof discountValue === 'number' ? formatValueToMoneyDisplay(discountValue) : ''
    default:
      return ''
  }
}
