/** The codes of the campaign service, and the sizes of the cards that show a campaign. */
import { names } from '@/foundation/constants/names'

export type ValueOf<Table> = Table[keyof Table]

export const CampaignStatusEnum = {
  Off: 'OFF',
  On: 'ON',
  ExpiredSoon: 'EXPIRE_SOON',
  /** Every gift is handed out. */
  OutBenefit: 'OUTBENEFIT',
} as const

/** How a campaign shows the customer's progress. */
export const CampaignUIDisplayEnum = {
  Bar: 'BAR',
  /** A stamp card. */
  Tem: 'CHECKBOX',
  None: 'NONE',
  Amount: 'AMOUNT',
  /** A ladder of membership steps. */
  Tier: 'TIER',
} as const

export const CampaignUserStatusEnum = { Done: 'DONE', Process: 'PROCESS' } as const
export const CampaignRankingStatusEnum = { Processing: 'PROCESSING', Final: 'FINAL' } as const
export const CampaignDetailAttributesValueType = { String: 'STRING', optional: 'OPTIONAL' } as const

/** `totalCustomer` of an exchange that one customer may make again and again, while there are gifts. */
export const TotalRedeemEnum = { Unlimited: -1 } as const

/** Where the store map searches: around the phone, or in an area that the customer chose. */
export const MapLocationEnum = { DefaultLocation: 1, UserSelect: 2 } as const

const frame = (height: number) => ({ width: 343, height, ratio: 343 / height })
export const CampaignFrameSize = {
  Small: frame(148),
  Medium: frame(180),
  Big: frame(231),
  Xl: frame(280),
  SmallAva: frame(169),
}

/** The attributes of a campaign that the app looks up by their code. A flag counts only as the text "true". */
export const CAMPAIGN_ATTRIBUTE = names(
  'CAMPAIGN_KIND',
  'UI_DISPLAY',
  'SHOW_BUTTON_GETGIFT',
  'SHOW_REDEEM_QUANTITYCUSTOMER_LEFT',
  'SHOW_REDEEM_QUANTITY_LEFT',
  'TIERLOGO_START',
  'BUY_PRODUCT_LINK',
  'TOP_RANK_MAIN_BANNER',
  'TOP_RANK_BANNER',
  'CAMPAIGN_LOGO_VER2',
  'CONTENT_GIFT_RECEIVE',
  'MAP_BRANDNAME',
  'TIER_BENEFIT_DESCRIPTION_IMAGE',
)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const CampaignDetailTab = names('Detail', 'Ranking')
export const PickAddressEnum = { Province: 'ProvinceId', District: 'DistrictId', Ward: 'WardId' } as const
export const CardFrameEnum = names('Small', 'Medium', 'Big', 'Xl')
