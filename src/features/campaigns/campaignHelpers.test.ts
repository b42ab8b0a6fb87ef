import {
  extractBeforeAndAfterMapString,
  filterReceivedRedeemMembership,
  formatPhoneNumberSecret,
  formatTimestamp,
  getUniqueProductsInventoryForMap,
  getVipLevel,
  ignoreCampaignNormal,
  isReachHighestVIP,
} from './campaignHelpers'
import type { CampaignReceivedGift, CampaignRedeem, CampaignTier } from './state/records'

const tiers = [100, 300, 600].map((value, place) => ({
  value,
  level: place + 1,
  isHighest: place === 2,
})) as CampaignTier[]

test.each([
  [0, 0],
  [99, 0],
  [100, 1],
  [299, 1],
  [300, 2],
  [600, 3],
  [9000, 3],
])('%d is enough for step %d', (amount, level) => {
  expect(getVipLevel(amount, tiers)).toBe(level)
  expect(isReachHighestVIP(amount, tiers)).toBe(level === 3)
  expect(getVipLevel(amount, [])).toBe(0)
})

test('each received gift finds what it was exchanged for', () => {
  const redeems = ['A', 'B'].map((redeemCode) => ({ redeemCode })) as CampaignRedeem[]
  const received = ['B', 'A', 'B', 'Z'].map((redeemCode, redeemDate) => ({
    redeemCode,
    redeemDate,
  })) as CampaignReceivedGift[]
  const found = filterReceivedRedeemMembership(received, redeems)
  expect(found.map((copy) => [copy.redeemCode, copy.dataReceived.redeemDate])).toEqual([
    ['B', 0],
    ['A', 1],
    ['B', 2],
  ])
  expect(redeems[1]).toEqual({ redeemCode: 'B' })
})

test('each product id is asked for once, as the service has sent it: 2 and "2" count as two', () => {
  const gifts = [[1, 2], null, [2, '2', 3]].map((checkProductAvailable) => ({ checkProductAvailable }))
  expect(getUniqueProductsInventoryForMap(gifts)).toEqual([1, 2, '2', 3])
})

test('campaigns that another list already shows are left out', () => {
  const campaigns = [{ campaignId: 1 }, { campaignId: 2 }]
  expect(ignoreCampaignNormal([{ campaignId: 1 }], campaigns)).toEqual([{ campaignId: 2 }])
  expect(ignoreCampaignNormal([], campaigns)).toBe(campaigns)
})

test('times, hidden phone numbers, and the text before and after a marker', () => {
  const time = new Date(2024, 3, 3, 9, 5).getTime()
  expect([formatTimestamp(time), formatTimestamp(String(time), true), formatTimestamp(undefined)]).toEqual([
    '09:05 03/04/2024',
    '03/04/2024',
    '',
  ])
  expect(['0930000678', '678', undefined].map(formatPhoneNumberSecret)).toEqual(['xxxxxxx678', '678', ''])
  expect(extractBeforeAndAfterMapString('a[MAP]b[MAP]c', '[MAP]')).toEqual({ before: 'a', after: 'b[MAP]c' })
})
