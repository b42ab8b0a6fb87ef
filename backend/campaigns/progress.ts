import { DAY } from '../dates'
import { addVoucher } from '../gifts/wallet'
import { memory } from '../memory'
import { type Campaign, EXCHANGE, RACE, type Redeem, seedCampaigns, seedRunners } from '../seed/campaigns'
import type { Customer, World } from '../world'

type Exchange = { redeem: Redeem; time: number }
/** A campaign as one customer takes part in it. */
export type Participation = Campaign & { exchanges: Exchange[] }

/** How many gifts are left for all customers together, by the id of the exchange that brings them. */
const stockOf = memory((_: World) => new Map<number, number>())
export const leftOf = (world: World, { redeemId, left }: Redeem): number =>
  stockOf(world).get(redeemId) ?? left

/** A new customer has collected nothing yet, and sees no campaigns that were over before. */
const startCampaigns = (): Participation[] =>
  seedCampaigns()
    .filter(({ status }) => status === 'ON' || status === 'EXPIRE_SOON')
    .map((campaign) => ({
      ...campaign,
      counters: campaign.counters.map((counter) => ({ ...counter, amount: 0 })),
      exchanges: [],
    }))

export const campaignsOf = memory((customer: Customer): Participation[] =>
  customer.openingPoints === 0
    ? startCampaigns()
    : seedCampaigns().map((campaign) => ({
        ...campaign,
        exchanges: campaign.given.map((place, index) => ({
          redeem: campaign.redeems[place],
          time: customer.since - (campaign.given.length - index) * DAY,
        })),
      })),
)

export const madeOf = ({ exchanges }: Participation, redeem: Redeem): number =>
  exchanges.filter((exchange) => exchange.redeem === redeem).length

export const levelOf = ({ tiers, counters }: Participation): number =>
  tiers.filter(({ value }) => value <= counters[0].amount).length

export const isByHand = ({ attributes }: Participation): boolean => attributes.SHOW_BUTTON_GETGIFT === 'true'

/** Why the customer can't have the gift, if so. */
function hindrance(world: World, campaign: Participation, redeem: Redeem): string | undefined {
  if (campaign.status === 'OFF') return 'Chương trình đã kết thúc.'
  if (leftOf(world, redeem) <= 0) return 'Phần quà này đã hết.'
  if (redeem.limit !== -1 && madeOf(campaign, redeem) >= redeem.limit)
    return 'Bạn đã đổi phần quà này đủ số lần cho phép.'
  const missing = campaign.counters.find(({ amount }, place) => amount < (redeem.costs[place] ?? 0))
  return missing && `Bạn chưa tích đủ ${missing.unit} để đổi phần quà này.`
}

/** Gives the gift for what the customer has collected; answers why not, if it can't. */
export function exchange(
  world: World,
  customer: Customer,
  campaign: Participation,
  redeem: Redeem,
): string | undefined {
  const reason = hindrance(world, campaign, redeem)
  if (reason) return reason
  for (const [place, counter] of campaign.counters.entries()) counter.amount -= redeem.costs[place] ?? 0
  stockOf(world).set(redeem.redeemId, leftOf(world, redeem) - 1)
  campaign.exchanges.push({ redeem, time: world.now() })
  addVoucher(world, customer, {
    title: redeem.redeemName,
    subTitle: `Quà từ “${campaign.campaignName}”`,
    partnerID: campaign.brand.partnerID,
  })
  return undefined
}

/** The customer buys something that all their campaigns count. Gifts without an exchange button come by themselves. */
export function collect(world: World, customer: Customer): void {
  for (const campaign of campaignsOf(customer)) {
    if (campaign.race?.isOver) continue
    for (const counter of campaign.counters) counter.amount += counter.step
    if (isByHand(campaign)) continue
    for (const redeem of campaign.redeems) {
      const isReached = redeem.level !== undefined && redeem.level <= levelOf(campaign)
      if (redeem.costs.length > 0 || isReached) exchange(world, customer, campaign, redeem)
    }
  }
}

/** Sets how many gifts of each kind are left in the campaign where customers exchange by hand. */
export function leaveGifts(world: World, left: number) {
  for (const campaign of seedCampaigns()) {
    if (campaign.campaignId !== EXCHANGE) continue
    for (const { redeemId } of campaign.redeems) stockOf(world).set(redeemId, left)
  }
  return { left }
}

export function endRace(customer: Customer): void {
  const { race } = campaignsOf(customer).find(({ campaignId }) => campaignId === RACE) ?? {}
  if (race) race.isOver = true
}

/** Everybody in the race, the customer among them. */
export function rankingOf(customer: Customer, { race, counters }: Participation) {
  if (!race) return []
  const own = {
    customerID: customer.id,
    mobile: 'xxxxxxx000',
    userInfo: customer.fullName,
    earnedValue: counters[0].amount,
    updateDate: customer.since,
  }
  return [own, ...seedRunners(race.runners - 1, customer.since)]
    .sort((one, other) => other.earnedValue - one.earnedValue)
    .map((entry, index) => ({ ...entry, rankNumber: index + 1 }))
}
