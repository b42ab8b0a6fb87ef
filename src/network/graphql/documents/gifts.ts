const attributes = `{
  giftAttributeID attributeName dataType dataLength format isDefinitionActive giftAttributeCode defaultValue
  validationRegex data isActive isGenerateQRCode isGenerateBarcode
}`

const giftDetail = `{
  cdcVersion groupID groupCode groupName isActive
  attributeList ${attributes}
}`

const popupGift = `{
  giftWalletID customerID giftTypeID title status expiredDate partnerID isActive createdDate updatedDate
  confirmState lastActivityID partnerGiftCode
  giftDetail ${giftDetail}
}`

/** A gift of the older gift list, which groups gifts by their state. */
const groupedGift = `{
  giftID customerID title status partnerGiftCode expiredDate maxValue partnerID thumnailBranch isActive
  createdDate startDate endDate
  giftDetail ${giftDetail}
}`

/** A gift of the wallet that can still change its state. */
const undecidedGift = `{
  giftWalletID title descriptionImage mainTitle subTitle status confirmState expiredDate createdDate
  confirmExpiredDuration partnerID thumnail expireType usedDate rejectedDate
}`

/** A gift of the wallet that is over: used, expired or rejected. */
const closedGift = `{
  giftWalletID title descriptionImage mainTitle subTitle status confirmState expiredDate createdDate
  partnerID confirmExpiredDuration thumnail expireType usedDate rejectedDate
}`

export const giftsMutations = {
  configGiftService: `mutation configGiftService($inputRequest: ConfirmGiftRequest) {
    configGiftService(inputRequest: $inputRequest) {
      isError message messageDetail
      configGiftResponse {
        giftWalletID customerID giftTypeID title status expiredDate partnerID isActive createdDate
        updatedDate
        giftDetail ${giftDetail}
      }
    }
  }`,
  doAcceptPopupGift: `mutation doAcceptPopupGift($inputRequest: ERPAcceptPopupGiftRequest) {
    doAcceptPopupGift(inputRequest: $inputRequest) {
      careResponseData { isError message configGiftResponse ${popupGift} }
    }
  }`,
  doBatchAcceptPopupGift: `mutation doBatchAcceptPopupGift($inputRequest: [ERPAcceptPopupGiftRequest]) {
    doBatchAcceptPopupGift(inputRequest: $inputRequest) {
      careResponseData { isError message listConfigGiftResponse ${popupGift} }
    }
  }`,
} as const

export const giftsQueries = {
  getGiftWalletListByCustomerId: `query getGiftWalletListByCustomerId(
    $inputRequest: GetGiftWalletListByCustomerIdRequest
  ) {
    getGiftWalletListByCustomerId(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        getGiftWalletListByCustomerIdResponse {
          totalSize pageSize pageIndex
          mapSessionGiftRes {
            giftCancelled ${undecidedGift}
            giftExpiring ${undecidedGift}
            giftConfirming ${undecidedGift}
            giftAccept {
              giftWalletID title descriptionImage mainTitle subTitle status confirmState expiredDate
              createdDate partnerID thumnail confirmExpiredDuration expireType usedDate rejectedDate
            }
            giftExpired ${closedGift}
            giftRejected ${closedGift}
            giftUsed ${closedGift}
          }
        }
      }
    }
  }`,
  getGiftWalletDetailById: `query getGiftWalletDetailById($giftID: String!) {
    getGiftWalletDetailById(giftID: $giftID) {
      careResponseData {
        message isError messageDetail
        giftWalletDetailByIdReponse {
          partnerId
          groupList {
            groupCode groupName
            attributeList { attributeCode attributeName dataType data }
          }
        }
      }
    }
  }`,
  getBarCodeGiftWalletById: `query getBarCodeGiftWalletById($giftID: String!) {
    getBarCodeGiftWalletById(giftID: $giftID) {
      careResponseData {
        message isError
        giftBarCodeGiftWalletByIdResponse { groupID groupCode isActive attributeList ${attributes} }
      }
    }
  }`,
  getStatusGiftByGiftId: `query getStatusGiftByGiftId($giftID: String!) {
    getStatusGiftByGiftId(giftID: $giftID) {
      careResponseData {
        message isError messageDetail
        statusGiftByGiftIdReponse {
          status expiredDate confirmState partnerId partnerGiftCode thumnail title confirmExpiredDuration
          createdDate
        }
      }
    }
  }`,
  getGiftPrivateLinkById: `query getGiftPrivateLinkById($giftID: String!) {
    getGiftPrivateLinkById(giftID: $giftID) {
      careResponseData { message isError giftPrivateLinkByIdResponse { privateLink } }
    }
  }`,
  getMyGiftCustomer: `query getMyGiftByCustomer($inputRequest: ERPPointHistoryRequest!) {
    getMyGiftByCustomer(inputRequest: $inputRequest) {
      isError messageDetail
      myGiftsByCustomer {
        totalRow
        mapGiftSession {
          giftExpiring ${groupedGift}
          giftConfirming ${groupedGift}
          giftAccept ${groupedGift}
          giftExpired ${groupedGift}
          giftReject ${groupedGift}
          giftUse ${groupedGift}
        }
        listMyGifts {
          giftID customerID title status partnerGiftCode expiredDate maxValue partnerID thumnailBranch
          isActive createdDate startDate endDate confirmState
          giftDetail ${giftDetail}
        }
      }
    }
  }`,
  getDetailMyGiftCustomer: `query getMyGiftDetailByCustomer($giftID: String!) {
    getMyGiftDetailByCustomer(giftID: $giftID) {
      isError message messageDetail
      listMyGiftsDetail {
        groupID groupName groupCode isActive
        attributeList {
          createdDate updatedDate giftAttributeID data dataType giftAttributeCode isGenerateQRCode
          isGenerateBarcode
        }
      }
      erpMyGiftInfo {
        giftID customerID title status expiredDate maxValue partnerID thumnailBranch isActive createdDate
        startDate endDate partnerGiftCode confirmState
        giftDetail {
          cdcVersion groupID groupCode groupName isActive
          attributeList {
            giftAttributeCode giftAttributeID data dataType isActive isGenerateQRCode isGenerateBarcode
          }
        }
      }
    }
  }`,
  getCountGiftNumberByType: `query getCountGiftNumberByType($inputRequest: RequestCountGiftNumberByType) {
    getCountGiftNumberByType(inputRequest: $inputRequest) { careResponseData { message countingData } }
  }`,
  getGiftWalletShowPopup: `query getGiftWalletShowPopup {
    getGiftWalletShowPopup {
      careResponseData {
        isError
        listConfigGiftResponse {
          giftWalletID customerID giftTypeID giftKey title status expiredDate partnerID isActive createdDate
          updatedDate confirmState lastActivityID partnerGiftCode
          giftDetail ${giftDetail}
        }
      }
    }
  }`,
} as const
