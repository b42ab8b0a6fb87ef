/** The states of the seasonal event, and its texts. */
import { constants } from '@/foundation/constants/app'
import { getInfoUser } from '@/foundation/utils/customer'
import type { ChristmasCampaignCheck } from './state/christmasEventReducer'

/** How far the customer has come. 0 and other numbers mean that the services don't know. */
export const CHRISTMAS_CAMPAIGN_STATUS = {
  UNKNOWN: -1,
  /** The spin is kept, the form isn't filled in yet. */
  HAS_PLAYED_NOT_INPUT: 1,
  HAS_COMPLETED_AND_CLAIM: 2,
  /** There is no wheel yet. */
  NOT_JOINED: 3,
  HAS_CREATED_NOT_PLAY: 4,
  /** The wheel has turned, but the campaign doesn't know of it. */
  HAS_PLAY_NOT_SYNC: 5,
  EXPIRED: 6,
} as const

export const SUFFIX_GEN_WHEEL = '_noel'

/** The name of the customer's wheel. There is none while no customer is known. */
export const wheelKeyOf = ({ customerId }: { customerId?: string | number }): string | undefined =>
  customerId ? `${customerId}${SUFFIX_GEN_WHEEL}` : undefined

const MILLION = 1_000_000

/** "20K" or "1.5 Triệu"; empty for 0 or less. A text that isn't a number stays as it is. */
export function formatVoucherValue(value?: number | string | null): string {
  const amount = Number(value ?? 0)
  if (!Number.isFinite(amount)) return typeof value === 'string' ? value : ''
  if (amount >= MILLION) return `${amount / MILLION} Triệu`
  return amount > 0 ? `${amount / 1000}K` : ''
}

/** What the customer has won, as the campaign has recorded it. */
export const wonVoucher = (check?: ChristmasCampaignCheck | null): string | undefined =>
  check?.getProcessCurrentChallengesResponse?.listProcessByChallenges?.find(
    ({ challengeCode }) => challengeCode === 'PLAYED_GAME',
  )?.listChallengeDetails?.[0]?.challengeDetailTitle ?? undefined

const ENTITIES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (letter) => ENTITIES[letter])

/** Puts the customer's form of address and given name into a card. */
export function formatHMTLContenWithUserProfile(html?: string | null): string {
  const { gender, shortName = '' } = getInfoUser()
  const name = escapeHtml(shortName.charAt(0).toUpperCase() + shortName.slice(1))
  return (html ?? '').replaceAll('{gioitinh}', () => gender).replaceAll('{tenkhach}', () => name)
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** The gap below each text of a seasonal popup. Phones with little room have a smaller one, above all with a voucher. */
export function adjustSpacing(hasVoucher: boolean): number {
  const { width, height } = constants
  if (width < 380 && height < 820) return hasVoucher ? -12 : 0
  if (width <= 390 && height <= 844) return hasVoucher ? -8 : 4
  if (width <= 393 && height <= 852) return hasVoucher ? -8 : 0
  return hasVoucher ? 14 : 16
}
