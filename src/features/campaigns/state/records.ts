/** What the back-end says of the challenge campaigns. */
type Texts<Field extends string> = Record<Field, string>
type Numbers<Field extends string> = Record<Field, number>

export type RedeemBenefit = Texts<'benefitName' | 'benefitLogo'> &
  Numbers<'quantity' | 'remainingAmount' | 'totalQuantity'> & { benefitCode?: string }
export type RedeemChallengeCost = Texts<'challengeTitle' | 'challengeUnit'> &
  Numbers<'challengeDetailId' | 'exchangeValue'>

export type CampaignRedeem = Texts<'redeemName' | 'redeemCode' | 'redeemLogo'> &
  Numbers<'totalQuantity' | 'remainingAmount' | 'redeemAmount' | 'totalCustomer'> & {
    /** Only in the detail. */
    redeemId?: number
    redeemImage?: string
    redeemBenefitList: RedeemBenefit[]
    redeemChallengeResList: RedeemChallengeCost[]
  }

export type CampaignChallengeDetail = Texts<'extraTitle' | 'challengeUnit'> &
  Numbers<'challengeCurrent' | 'challengeDetailId'> & { challengeValue?: number }
export type CampaignTier = Texts<'tierName' | 'extraTitle' | 'tierSubName' | 'tierImage' | 'tierLogo'> &
  Numbers<'value' | 'level'> & { isHighest: boolean; tierDescription?: string }
export type CampaignTierCurrent = Numbers<
  'currentTierLevel' | 'valueNeeded' | 'percentOnNextTier' | 'challengeDetailId'
>

export type CampaignParticipant = Texts<
  'campaignName' | 'status' | 'userStatus' | 'campaignLogo' | 'partner'
> &
  Texts<'campaignBanner' | 'uiDisplay' | 'topRankBanner'> &
  Numbers<'campaignId' | 'endDate' | 'linkedCampaignID'> & {
    showRedeemQuantityLeft: boolean
    redeemList: CampaignRedeem[]
    challengeDetailList: CampaignChallengeDetail[]
    tierList: CampaignTier[]
    tierCurrent: CampaignTierCurrent
  }

export type CampaignDetailInfo = Texts<'campaignName' | 'status' | 'userStatus'> & {
  endDate: number
  campaignAttributeList: (Texts<'attributeName' | 'valueType' | 'value' | 'attributeCode'> &
    Record<'isShow' | 'isConfig', boolean>)[]
}

export type CampaignReceivedGift = {
  redeemCode: string
  redeemDate: number
  receivedGift: (Texts<'benefitCode' | 'expiredDate' | 'benefitType'> & {
    isShowDetailButton: boolean
    checkProductAvailable: string[]
  })[]
}

export type CampaignChallengeProgress = {
  uiDisplay: string
  challengeList: { challengeCode: string; challengeDetailList: CampaignChallengeDetail[] }[]
  tierList: CampaignTier[]
  tierCurrent: CampaignTierCurrent
}

export type CampaignUserRanking = Texts<'campaignName' | 'status' | 'topRankBanner'> &
  Numbers<'rankNumber' | 'earnedValue' | 'updateDate'> & {
    giftReceivedList: Texts<'benefitName' | 'benefitLogo' | 'expiredDate'>[]
  }

export type RankedUser = Texts<'customerID' | 'mobile' | 'userInfo'> &
  Numbers<'earnedValue' | 'updateDate' | 'rankNumber'>
export type CampaignTopRankingPage = Numbers<
  'totalSize' | 'pageSize' | 'pageIndex' | 'totalPages' | 'topRankNumber'
> & { status: string; lstResponse?: RankedUser[] | null }

export type CampaignStore = Texts<'searchAddress' | 'searchName' | 'id' | 'imageBrand'> & {
  distance: number
  location: Numbers<'lat' | 'lon'>
  inventorySagaResponse: { quantity: number; itemName: string }[] | null
}

export type CampaignStores = {
  /** Unset until there is an answer. */
  isError?: boolean
  messageDetail?: string
  listDistanceStoreRes?: CampaignStore[]
}
