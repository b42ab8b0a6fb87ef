/** What is left of a reward programme, and until when. */
import { convert_time_format } from '@/foundation/utils/date'
import type { RewardProgramLimit } from './state/rewardProgramReducer'

/** From this size on a stock counts as large: it is low when fewer than 10 gifts are left, others below 5. */
const LARGE = 20

/** Undefined while nothing is known of the programme's own stock, which is shown as used up. */
export function stockOf(limits: readonly RewardProgramLimit[] | undefined) {
  const units = limits?.[0]?.rewardUnits
  const all = units?.find(({ key }) => key?.rewardProgramID)?.value
  if (!all) return undefined
  const left = all.totalValue - all.redeemValue
  return { total: all.totalValue, left, isLow: left < (all.totalValue >= LARGE ? 10 : 5) }
}

const quotaOf = (limits: readonly RewardProgramLimit[] | undefined) =>
  limits?.[0]?.rewardUnits?.find(({ key }) => !key?.rewardProgramID)?.value

/**
 * How many vouchers of the programme the customer has had. Without an answer it is `NaN`, which is neither more nor
 * less than any number.
 */
export const takenBy = (limits: readonly RewardProgramLimit[] | undefined): number =>
  quotaOf(limits)?.redeemValue ?? Number.NaN

/** How many vouchers of the programme the customer has had, in words. */
export function quotaNote(limits: readonly RewardProgramLimit[] | undefined): string | undefined {
  const own = quotaOf(limits)
  if (!own) return undefined
  const { totalValue, redeemValue } = own
  return redeemValue >= totalValue
    ? `*Lưu ý: Bạn đã nhận tối đa ${redeemValue} quà.`
    : `*Lưu ý: Bạn đã nhận quà ${redeemValue}/${totalValue} lần.`
}

/** The back-end puts the programme's stock and the customer's quota first. */
export function canClaim(limits: readonly RewardProgramLimit[] | undefined): boolean {
  const units = limits?.[0]?.rewardUnits?.slice(0, 2) ?? []
  return units.length === 2 && units.every(({ value }) => value.redeemValue < value.totalValue)
}

const WEEKDAYS = ['Chủ nhật', 'Thứ hai', 'Thứ ba', 'Thứ tư', 'Thứ năm', 'Thứ sáu', 'Thứ bảy']

/** `endDate` is a count of milliseconds, as text. The time is left out when the last day counts to its last minute. */
export function deadlineOf(endDate: string | undefined): string | undefined {
  const time = Number.parseInt(endDate ?? '', 10)
  if (Number.isNaN(time)) return undefined
  const day = convert_time_format(time, 'DD/MM/YYYY')
  const clock = convert_time_format(time, 'HH:mm')
  return clock === '23:59' ? day : `${clock} - ${WEEKDAYS[new Date(time).getDay()]}, ${day}`
}
