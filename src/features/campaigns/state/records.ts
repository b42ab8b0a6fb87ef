/** What the back-end says about the challenge campaigns. Times are in milliseconds unless a field says otherwise. */
import type {
  CampaignDetailAttributesValueType,
  CampaignRankingStatusEnum,
  CampaignStatusEnum,
  CampaignUIDisplayEnum,
  CampaignUserStatusEnum,
  ValueOf,
} from '../constants'

type Texts<Field extends string> = Record<Field, string>
type Numbers<Field extends string> = Record<Field, number>

export type RedeemBenefit = Texts<'benefitName' | 'benefitLogo'> & {
  /** Units of the benefit in one exchange. */
  quantity: number
  remainingAmount: number | null
  totalQuantity: number | null
  benefitCode?: string
}
/** What one exchange costs in one of the campaign's units. */
export type RedeemChallengeCost = Texts<'challengeTitle' | 'challengeUnit'> &
  Numbers<'challengeDetailId' | 'exchangeValue'> & {
    /** Only in the lists of campaigns. */
    extraTitle?: string
  }

/** A bundle of benefits for which the customer exchanges what they have collected. */
export type CampaignRedeem = Texts<'redeemName' | 'redeemCode' | 'redeemLogo'> & {
  totalQuantity: number | null
  /** 0 when the gifts are gone. */
  remainingAmount: number
  /** Exchanges that this customer has made, and how many they may make (see `TotalRedeemEnum`). */
  redeemAmount: number
  totalCustomer: number
  /** Only in the detail. */
  redeemId?: number
  redeemImage?: string
  redeemBenefitList: RedeemBenefit[] | null
  redeemChallengeResList: RedeemChallengeCost[] | null
}

/** How much the customer has collected in one unit. */
export type CampaignChallengeDetail = Texts<'extraTitle' | 'challengeUnit'> &
  Numbers<'challengeCurrent' | 'challengeDetailId'> & { challengeValue?: number }

/** A step of the ladder; lists of them ascend by `level`, which begins with 1. */
export type CampaignTier = Texts<'tierName' | 'extraTitle' | 'tierSubName' | 'tierImage' | 'tierLogo'> &
  Numbers<'value' | 'level'> & {
    isHighest: boolean
    /** Only in the lists of campaigns. */
    tierDescription?: string
  }
/** `challengeDetailId` names the counter that climbs the ladder. The two ids can differ in type: compare texts. */
export type CampaignTierCurrent = Numbers<'currentTierLevel' | 'valueNeeded' | 'percentOnNextTier'> & {
  challengeDetailId: number | string
}

type Stage = {
  status: ValueOf<typeof CampaignStatusEnum>
  userStatus: ValueOf<typeof CampaignUserStatusEnum>
  endDate: number
}

type UIDisplay = ValueOf<typeof CampaignUIDisplayEnum>

export type CampaignParticipant = Stage &
  Texts<'campaignName' | 'campaignLogo' | 'campaignBanner' | 'topRankBanner' | 'partner'> &
  Numbers<'campaignId' | 'linkedCampaignID'> & {
    uiDisplay: UIDisplay
    showRedeemQuantityLeft: boolean
    redeemList: CampaignRedeem[] | null
    challengeDetailList: CampaignChallengeDetail[] | null
    tierList: CampaignTier[] | null
    tierCurrent: CampaignTierCurrent | null
    /** Only feature modules give records with these two. */
    redeemTime?: number
    tierLogoStart?: string
  }

/** A configured property, found by its code (see `CAMPAIGN_ATTRIBUTE`). */
export type CampaignAttribute = Texts<'attributeName' | 'value' | 'attributeCode'> & {
  valueType: ValueOf<typeof CampaignDetailAttributesValueType>
  /** Whether the attribute gets a section of its own. */
  isShow: boolean
  isConfig: boolean
}
export type CampaignDetailInfo = Stage & {
  campaignName: string
  campaignAttributeList: CampaignAttribute[] | null
}

/** An exchange that the customer has made; `redeemCode` leads to the `CampaignRedeem`. */
export type CampaignReceivedGift = {
  redeemCode: string
  redeemDate: number
  receivedGift:
    | (Texts<'benefitCode' | 'benefitType'> & {
        /** A time as text; empty without one. */
        expiredDate: string
        isShowDetailButton: boolean
        /** Products that a store has to stock to hand the gift out. */
        checkProductAvailable: ProductId[] | null
      })[]
    | null
}

export type CampaignChallengeProgress = {
  uiDisplay: UIDisplay
  challengeList: { challengeCode: string; challengeDetailList: CampaignChallengeDetail[] | null }[] | null
  tierList: CampaignTier[] | null
  tierCurrent: CampaignTierCurrent | null
}

/** The customer's own place in a ranking. */
export type CampaignUserRanking = Texts<'campaignName' | 'status' | 'topRankBanner'> &
  Numbers<'rankNumber' | 'earnedValue' | 'updateDate'> & {
    giftReceivedList: (Texts<'benefitName' | 'benefitLogo'> & { expiredDate: number })[] | null
  }

export type CampaignRankingEntry = Texts<'customerID' | 'mobile' | 'userInfo'> &
  Numbers<'earnedValue' | 'updateDate' | 'rankNumber'>
/** The page that was loaded last, with the entries of all pages before it. */
export type CampaignTopRankingPage = Numbers<
  'totalSize' | 'pageSize' | 'pageIndex' | 'totalPages' | 'topRankNumber'
> & { status: ValueOf<typeof CampaignRankingStatusEnum>; lstResponse?: CampaignRankingEntry[] | null }

export type CampaignStore = Texts<'searchAddress' | 'searchName' | 'id' | 'imageBrand'> & {
  /** In kilometres from the place of the search. */
  distance: number
  location: Numbers<'lat' | 'lon'>
  inventorySagaResponse: { quantity: number; itemName: string }[] | null
}

export type CampaignStores = {
  /** Unset until there is an answer. */
  isError?: boolean
  messageDetail?: string
  listDistanceStoreRes?: CampaignStore[] | null
}

/** As the service sends them; they go back to it unchanged. */
export type ProductId = number | string

/** What the store map is opened with. Around the phone the three ids are -1. */
export type CampaignMapParams = {
  isUseDefaultSystemLocation: boolean
  from: 'CampaignScreen'
  productIds: ProductId[]
  addressSelect: { provinceId: number; districtId: number | null; wardId: number | null }
  hasRequestedLocationPermissionSuccess: boolean
}
