/** The wheel turns that belong to a shopping cart. */
const cartTurns = `{
  cartID
  listProductRandomDetails {
    randomDiscApplyID discountValue randomDiscProgramID status result discountType expireTime productCode
    promotionID detailID
  }
}`

export const wheelMutations = {
  initDataApplyRandom: `mutation initDataApplyRandom($cartID: String!) {
    initDataApplyRandom(cartID: $cartID) {
      careResponseData { isError message initDataApplyRandomResponse ${cartTurns} }
    }
  }`,
  updateSaleOrderAndProcessCurrentChallenges: `mutation updateSaleOrderAndProcessCurrentChallenges(
    $inputRequest: UpdateSaleOrderRequest, $campaignId: Int, $listAttributes: [ListAttributes]
  ) {
    updateSaleOrderAndProcessCurrentChallenges(
      inputRequest: $inputRequest, campaignId: $campaignId, listAttributes: $listAttributes
    ) {
      careResponseData { isError message status messageDetail }
    }
  }`,
  updateSaleOrderRotation: `mutation updateSaleOrderRotation($inputRequest: UpdateSaleOrderRequest) {
    updateSaleOrderRotation(inputRequest: $inputRequest) {
      careResponseData { isError message messageDetail }
    }
  }`,
} as const

export const wheelQueries = {
  getSearchRandom: `query getSearchRandom {
    getSearchRandom {
      careResponseData {
        isError message
        listSearchRotationResponse {
          randomDiscApplyID saleOrderID saleOrderDetailID customerID productID promotionID
          randomDiscProgramID status result discountValue discountType isDeleted cusImage productName
          cusExprieTime createdDate isEnableTitle
        }
      }
    }
  }`,
  getDetailByRandomDiscApplyID: `query getDetailByRandomDiscApplyID($randomDiscApplyID: Int!) {
    getDetailByRandomDiscApplyID(randomDiscApplyID: $randomDiscApplyID) {
      careResponseData {
        isError message
        discountOptionBORotationResponse {
          randomDiscApplyID saleOrderID saleOrderDetailID customerID productID promotionID
          randomDiscProgramID status result discountValue discountType createdUser updatedUser isDeleted
          cusExprieTime cusImage cdcVersion sessionID createdUser updatedUser
          cusRandomDiscountOptionBOList {
            discountOptionID randomDiscProgramID discountValue discountType
          }
        }
      }
    }
  }`,
  getRandom: `query getRandom($saleOrderDetailID: String!, $sessionID: String!) {
    getRandom(saleOrderDetailID: $saleOrderDetailID, sessionID: $sessionID) {
      careResponseData {
        isError message
        randomResponse { discountOptionID randomDiscProgramID discountValue discountType isDefault }
      }
    }
  }`,
  getSearchRandomChristmasEvent: `query getSearchRandom {
    getSearchRandom {
      careResponseData {
        isError message
        listSearchRotationResponse {
          randomDiscApplyID saleOrderID saleOrderDetailID customerID productID promotionID
          randomDiscProgramID status result discountValue discountType isDeleted cusImage cusExprieTime
          createdDate
        }
      }
    }
  }`,
  getRandomAndDetailDiscountOptionBOList: `query getRandomAndDetailDiscountOptionBOList(
    $randomDiscApplyID: Int
  ) {
    getRandomAndDetailDiscountOptionBOList(randomDiscApplyID: $randomDiscApplyID) {
      careResponseData {
        isError message
        getRandomAndDetailDiscountOptionBOListResponse {
          randomResponse { discountOptionID randomDiscProgramID discountValue discountType isDefault }
          discountOptionBORotationResponse {
            randomDiscApplyID saleOrderID saleOrderDetailID customerID productID promotionID
            randomDiscProgramID status result discountValue discountType createdUser updatedUser isDeleted
            cdcVersion sessionID
            cusRandomDiscountOptionBOList {
              discountOptionID randomDiscProgramID discountValue discountType
            }
          }
        }
      }
    }
  }`,
  getApplyRandomStatus: `query getApplyRandomStatus($cartID: String) {
    getApplyRandomStatus(cartID: $cartID) {
      careResponseData { isError message getApplyRandomStatusResponse ${cartTurns} }
    }
  }`,
  getProcessCurrentChallengesByCampaignId: `query getProcessCurrentChallengesByCampaignId($campaignId: Int) {
    getProcessCurrentChallengesByCampaignId(campaignId: $campaignId) {
      careResponseData {
        isError message
        getProcessCurrentChallengesResponse {
          campaignId campaignEndDate statusId
          listProcessByChallenges {
            challengeId challengeCode
            listChallengeDetails { challengeDetailId processValue }
          }
        }
      }
    }
  }`,
  getProcessCurrentChallengesByCampaignIdAndCartID: `query getProcessCurrentChallengesByCampaignIdAndCartID(
    $campaignId: Int, $cartID: String
  ) {
    getProcessCurrentChallengesByCampaignIdAndCartID(campaignId: $campaignId, cartID: $cartID) {
      careResponseData {
        isError message
        getProcessCurrentChallengesAndApplyRandomStatusResponse {
          statusId
          getProcessCurrentChallengesResponse {
            campaignId campaignEndDate statusId
            listProcessByChallenges {
              challengeId challengeCode
              listChallengeDetails { challengeDetailId processValue challengeDetailTitle earnedValue }
            }
          }
          getApplyRandomStatusResponse ${cartTurns}
        }
      }
    }
  }`,
} as const
