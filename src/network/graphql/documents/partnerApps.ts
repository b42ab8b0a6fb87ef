export const partnerAppsMutations = {
  createVerified: `mutation createVerifiedApp(
    $appID: String!, $imei: String!, $description: String!, $branhID: Int = 12
  ) {
    createVerifiedApp(appID: $appID, imei: $imei, description: $description, branhID: $branhID) {
      isError messageDetail
    }
  }`,
  removeVerified: `mutation removeVerifiedAppByID($id: String!) {
    removeVerifiedAppByID(id: $id) { isError messageDetail isRemoved }
  }`,
  authenticatorAppVerify: `mutation authenticatorAppVerify($id: String!, $imei: String!) {
    authenticatorAppVerify(id: $id, imei: $imei) { urlSchema }
  }`,
  authenticateVerifyByOpaque: `mutation authenticateVerifyByOpaque(
    $code: String!, $notifyID: String!, $isVerified: Boolean!
  ) {
    authenticateVerifyByOpaque(isVerified: $isVerified, code: $code, notifyID: $notifyID) { callbackUrl }
  }`,
  authenticatorPimoraProfile: `mutation authenticatorPimoraProfile(
    $inputAuthenticatorPimora: LoginAuthenPimoraRequest
  ) {
    authenticatorPimoraProfile(inputAuthenticatorPimora: $inputAuthenticatorPimora) {
      error message
      loginAuthenPimoraResponse {
        DeviceToken access_token appId credential_stage expires_in refresh_token scope token_type
      }
    }
  }`,
  actionLinkItemESGByCustomer: `mutation acctionLinkItemESGByCustomer($itemCode: String!) {
    acctionLinkItemESGByCustomer(itemCode: $itemCode) {
      isError message messageDetail
      linkEsgByCustomerResponse { itemLinkID itemCode itemName customerID linkStatus linkStatusName }
    }
  }`,
} as const

export const partnerAppsQueries = {
  getInfoAuthenticatorByID: `query getInfoAuthenticatorByID(
    $id: String!, $appID: String!, $isMobile: Boolean!, $partneID: String!, $crmOrderID: String!
  ) {
    authenticatorGetInfoByID(
      id: $id, appID: $appID, isMobile: $isMobile, crmOrderID: $crmOrderID, partneID: $partneID
    ) {
      id verified username callbackUrl deltaTime urlSchema opts partnerId opaque callbackUrlFail expireTime
      imei
      data { callbackurl partnerid source callbackurlfail crmorderid extradescription }
    }
  }`,
  getVerified: `query getVerifiedAppByDeviceID($deviceID: String!) {
    getVerifiedAppByDeviceID(deviceID: $deviceID) {
      isError messageDetail
      listVerifiedApp {
        id expireTime branchId thumnailBranch brandDescription partnerAppName createTime isExpireTime
      }
    }
  }`,
  getAllSuggestVerified: `query getSuggestionApp($imei: String!) {
    getSuggestionApp(imei: $imei) {
      isError messageDetail
      listSuggestionApp { id branchId thumnailBranch partnerAppName }
    }
  }`,
  getListItemESGByCustomer: `query getListItemESGByCustomer {
    getListItemESGByCustomer {
      isError messageDetail
      lstItemEsgByCustomer {
        itemLinkId itemId itemCode itemName linkStatus linkStatusName partnerId thumnail createdUser
        itemTypeId itemStatus itemStatusName itemCreatedDate linkedDate
      }
    }
  }`,
} as const
