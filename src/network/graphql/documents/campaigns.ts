const campaignList = `{
  careResponseData {
    message isError
    listCampaignParticipantNewResponse {
      campaignId campaignName status userStatus endDate campaignLogo campaignBanner uiDisplay topRankBanner
      linkedCampaignID partner showRedeemQuantityLeft uiSpecial
      redeemList {
        redeemName redeemCode totalQuantity remainingAmount redeemLogo redeemAmount totalCustomer
        redeemBenefitList { benefitName benefitLogo quantity remainingAmount totalQuantity }
        redeemChallengeResList { challengeDetailId challengeTitle exchangeValue challengeUnit extraTitle }
      }
      challengeDetailList { extraTitle challengeValue challengeCurrent challengeUnit challengeDetailId }
      tierList {
        tierName extraTitle tierSubName tierImage tierLogo isHighest value level tierDescription
      }
      tierCurrent { currentTierLevel valueNeeded percentOnNextTier challengeDetailId }
    }
  }
}`

export const campaignsMutations = {
  createRedeemTransactionManual: `mutation createRedeemTransactionManual(
    $inputRequest: CreateRedeemTransactionManualRequest
  ) {
    createRedeemTransactionManual(inputRequest: $inputRequest) { careResponseData { isError message } }
  }`,
} as const

export const campaignsQueries = {
  getListNewCampaignParticipant: `query getListNewCampaignParticipant {
    getListNewCampaignParticipant ${campaignList}
  }`,
  getListCampaignPromote: `query getListCampaignPromote { getListCampaignPromote ${campaignList} }`,
  getInfoCampaignDetail: `query getInfoCampaignDetail($inputRequest: CampaignDetailNewRequest) {
    getInfoCampaignDetail(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        campaignDetailInfoRes {
          campaignName status endDate userStatus
          campaignAttributeList { attributeName valueType value attributeCode isShow isConfig }
        }
      }
    }
  }`,
  getRedeemForCampaignDetail: `query getRedeemForCampaignDetail($inputRequest: CampaignDetailNewRequest) {
    getRedeemForCampaignDetail(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        listCampaignRedeemDetailResponse {
          redeemId redeemName redeemCode totalQuantity remainingAmount redeemLogo redeemAmount totalCustomer
          redeemImage
          redeemBenefitList { benefitName benefitLogo quantity remainingAmount totalQuantity benefitCode }
          redeemChallengeResList { challengeDetailId challengeTitle exchangeValue challengeUnit }
        }
      }
    }
  }`,
  getReceivedGiftForCampaignDetail: `query getReceivedGiftForCampaignDetail(
    $inputRequest: CampaignDetailNewRequest
  ) {
    getReceivedGiftForCampaignDetail(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        listCampaignReceivedGiftDetailResponse {
          redeemCode redeemDate
          receivedGift { benefitCode expiredDate isShowDetailButton benefitType checkProductAvailable }
        }
      }
    }
  }`,
  getChallengeForCampaignDetail: `query getChallengeForCampaignDetail(
    $inputRequest: CampaignDetailNewRequest
  ) {
    getChallengeForCampaignDetail(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        challengeForCampaignDetailRes {
          uiDisplay
          challengeList {
            challengeCode
            challengeDetailList { extraTitle challengeDetailId challengeCurrent challengeUnit }
          }
          tierList { tierName extraTitle tierSubName tierImage tierLogo isHighest value level }
          tierCurrent { currentTierLevel valueNeeded percentOnNextTier challengeDetailId }
        }
      }
    }
  }`,
  getUserRankingParticipantApp: `query getUserRankingParticipantApp($campaignId: Int) {
    getUserRankingParticipantApp(campaignId: $campaignId) {
      careResponseData {
        isError message
        campaignUserRanking {
          campaignName rankNumber earnedValue updateDate status topRankBanner
          giftReceivedList { benefitName benefitLogo expiredDate }
        }
      }
    }
  }`,
  getTopRankingUserParticipantApp: `query getTopRankingUserParticipantApp(
    $inputRequest: CampaignTopRankingUserRequest
  ) {
    getTopRankingUserParticipantApp(inputRequest: $inputRequest) {
      careResponseData {
        isError message
        campaignTopRankingUserResponse {
          totalSize pageSize pageIndex totalPages status topRankNumber
          lstResponse { customerID mobile userInfo earnedValue updateDate rankNumber }
        }
      }
    }
  }`,
  getListCampaignParticipantApp: `query getListCampaignParticipantApp {
    getListCampaignParticipantApp {
      careResponseData {
        message isError
        listCampaignParticipantAppResponse {
          redeemTime campaignBanner campaignId campaignName partnerLogo status userStatus endDate
          topRankNumber uiDisplay partner
          challengeDetailList { extraTitle challengeValue challengeCurrent challengeUnit }
          redeemBenefitList { benefitName benefitLogo quantity remainingAmount totalQuantity }
        }
      }
    }
  }`,
  getDetailCampaignParticipantApp: `query getDetailCampaignParticipantApp($campaignId: Int) {
    getDetailCampaignParticipantApp(campaignId: $campaignId) {
      careResponseData {
        isError message
        detailCampaignParticipantAppResponse {
          campaignID campaignName endDate status userStatus campaignBanner redeemTime campaignLogo
          campaignBanner uiDisplay descriptionImage
          campaignAttributeList {
            attributeName valueType valueCampaign
            optionalValueCampaign { id name }
            attributeCode
          }
          giftReceivedList { benefitName benefitLogo expiredDate }
          redeemList {
            redeemBenefitList { benefitName benefitLogo quantity remainingAmount totalQuantity }
            challengeDetailList { extraTitle challengeValue challengeCurrent challengeUnit }
          }
        }
      }
    }
  }`,
  getStoreByCampaignHelmet: `query getStoreByCampaignHelmet($inputRequest: GISWebMapDistanceRequest) {
    getStoreByCampaignHelmet(inputRequest: $inputRequest) {
      isError messageDetail
      listDistanceStoreRes {
        searchAddress distance rating ward source sourceUpdate subNoHouse version placeType province road
        createTime searchName district id place noHouse table imageBrand
        location { lat lon }
        objectUnits { roadId wardId districtId provinceId }
        inventorySagaResponse { quantity itemName baseProductId storeName storeId }
      }
    }
  }`,
} as const
