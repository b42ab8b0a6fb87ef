/** What campaign screens work out of the service's records. */
import { convert_time_format } from '@/foundation/utils/dates/formats'
import { DAY } from '@/foundation/utils/dates/instant'
import { removeVietnameseTones } from '@/foundation/utils/text'
import type {
  CampaignAttribute,
  CampaignChallengeDetail,
  CampaignReceivedGift,
  CampaignRedeem,
  CampaignTier,
  ProductId,
} from './state/records'

type List<Item> = readonly Item[] | null | undefined

/** A time of the service: milliseconds as a number or as text. */
export function formatTimestamp(time: number | string | null | undefined, isDateOnly = false): string {
  if (time === null || time === undefined || time === '') return ''
  return convert_time_format(Number(time), isDateOnly ? 'DD/MM/YYYY' : 'HH:mm DD/MM/YYYY')
}

/** All but the last three characters are hidden. */
export const formatPhoneNumberSecret = (phone?: string | null): string =>
  (phone ?? '').replace(/.(?=.{3})/g, 'x')

export const findCampaignWithAttributeKey = <Attribute extends Pick<CampaignAttribute, 'attributeCode'>>(
  list: List<Attribute>,
  code: string,
): Attribute | undefined => list?.find(({ attributeCode }) => attributeCode === code)

export const ignoreCampaignAttributesDisplay = (
  list: List<CampaignAttribute>,
  codes: readonly string[],
): CampaignAttribute[] => (list ?? []).filter(({ attributeCode }) => !codes.includes(attributeCode))

export function extractBeforeAndAfterMapString(text: string | null | undefined, marker: string) {
  const [before, ...after] = (text ?? '').split(marker)
  return { before, after: after.join(marker) }
}

/** The step that an amount has reached; 0 before the first one. */
export function getVipLevel(amount: number, tiers: List<CampaignTier>): number {
  const next = tiers?.find(({ value }) => Number(value) > amount)
  if (next) return next.level - 1
  const last = tiers?.at(-1)
  return last && amount >= Number(last.value) ? last.level : 0
}

export const getHighestVIPObj = (tiers: List<CampaignTier>): CampaignTier | undefined =>
  tiers?.find(({ isHighest }) => isHighest === true)

export function isReachHighestVIP(amount: number, tiers: List<CampaignTier>): boolean {
  const highest = getHighestVIPObj(tiers)
  return !!highest && amount >= Number(highest.value)
}

export type ReceivedRedeem = CampaignRedeem & { dataReceived: CampaignReceivedGift }

/** For each gift that the customer has received: a copy of the exchange that it came from, with the gift in it. */
export const filterReceivedRedeemMembership = (
  received: List<CampaignReceivedGift>,
  redeems: List<CampaignRedeem>,
): ReceivedRedeem[] =>
  (received ?? []).flatMap((dataReceived) => {
    const redeem = redeems?.find(({ redeemCode }) => redeemCode === dataReceived.redeemCode)
    return redeem ? [{ ...redeem, dataReceived }] : []
  })

/** The products that a store has to stock to hand these gifts out, each once. */
export const getUniqueProductsInventoryForMap = (
  gifts: List<{ checkProductAvailable?: List<ProductId> }>,
): ProductId[] => [...new Set((gifts ?? []).flatMap((gift) => gift.checkProductAvailable ?? []))]

/** Leaves out the campaigns that stand in another list already. */
export function ignoreCampaignNormal<Campaign extends { campaignId: number }>(
  shown: List<{ campaignId: number }>,
  campaigns: List<Campaign>,
): List<Campaign> {
  if (!shown?.length) return campaigns
  const ids = new Set(shown.map(({ campaignId }) => campaignId))
  return campaigns?.filter(({ campaignId }) => !ids.has(campaignId))
}

export const allChallengeCurrentAreZero = (
  counters: List<Pick<CampaignChallengeDetail, 'challengeCurrent'>>,
): boolean => (counters ?? []).every(({ challengeCurrent }) => challengeCurrent === 0)

export const allRedeemAmountAreZero = (redeems: List<Pick<CampaignRedeem, 'redeemAmount'>>): boolean =>
  (redeems ?? []).every(({ redeemAmount }) => redeemAmount === 0)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const findCampaignWithAttributeKeyChristmas = findCampaignWithAttributeKey

/** Days from the moment until now, with their fraction; below zero for what is still to come. */
export const calculateDatesWillExpired = (time: number | string): number =>
  (Date.now() - Number.parseInt(String(time), 10)) / DAY

/** In points, by the number of characters. */
export function calculateMinWidthRightArea(value?: number | string | null): number {
  const { length } = String(value ?? '')
  if (length === 0 || length > 5) return 70
  return length < 3 ? 44 : 60
}

export const formatStringViewMore = (text?: string | null, limit = 100): string =>
  text && text.length > limit ? `${text.slice(0, limit - 3)}... ` : (text ?? '')

export const formatSearchText = (text?: string | null): string =>
  removeVietnameseTones(text ?? '').toUpperCase()

export const filterReceivedRedeem = (
  received: List<CampaignReceivedGift>,
  redeems: List<CampaignRedeem>,
): CampaignRedeem[] | undefined =>
  received?.length
    ? redeems?.filter(({ redeemCode }) => received.some((gift) => gift.redeemCode === redeemCode))
    : []

/** `cardPlan` chooses the frame of a card. */
export const getCardFrameImage = (): void => {}
export const getCardFrameSize = () => ({ width: 1, height: 1 })
