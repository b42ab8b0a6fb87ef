export const rewardProgramsMutations = {
  rewardAddTransaction: `mutation rewardAddTransaction($inputRequest: RewardAddTransactionReq) {
    rewardAddTransaction(inputRequest: $inputRequest) { careResponseData { message messageDetail isError } }
  }`,
  createSaleOrderAndAddRewardTransaction: `mutation createSaleOrderAndAddRewardTransaction(
    $createSaleOrderRequest: CRMCreateSaleOrderRequest, $rewardIssueGift: RewardIssueGiftReq
  ) {
    createSaleOrderAndAddRewardTransaction(
      createSaleOrderRequest: $createSaleOrderRequest, rewardIssueGift: $rewardIssueGift
    ) {
      careResponseData {
        message isError messageDetail status
        createSaleOrderAndRewardAddTransactionResponse {
          crmCreateSaleOrderResponse {
            messageCreateSaleOrder messageDetailCreateSaleOrder isErrorCreateSaleOrder message messageDetail
            isError errorCode
            dataCreateSaleOrder { id }
          }
          rewardIssueGiftResponse {
            messageRewardAddTransaction messageDetailRewardAddTransaction isErrorRewardAddTransaction
          }
        }
      }
    }
  }`,
} as const

export const rewardProgramsQueries = {
  getListRewardProgramByCustomer: `query getListRewardProgramByCustomer {
    getListRewardProgramByCustomer {
      careResponseData {
        message messageDetail isError
        listRewardProgramByCustomerRes {
          rewardProgramId appIcon
          limitValues { value { totalValue redeemValue } }
        }
      }
    }
  }`,
  getAttributeByRewardProgram: `query getAttributeByRewardProgram($inputRequest: AttributeRewardProgramReq) {
    getAttributeByRewardProgram(inputRequest: $inputRequest) {
      careResponseData {
        message messageDetail isError
        listAttributeRewardProgramResponse {
          rewardAttributeId rewardProgramId attributeCode attributeId value createdUser createdDate
        }
      }
    }
  }`,
  getRewardProgramLimit: `query getRewardProgramLimit($inputRequest: RewardProgramLimitReq) {
    getRewardProgramLimit(inputRequest: $inputRequest) {
      careResponseData {
        message messageDetail isError
        listRewardProgramLimitResponse {
          rewardProgramId reason reasonCode
          rewardUnits { rewardUnitId key { rewardProgramID } value { totalValue redeemValue } }
        }
      }
    }
  }`,
  getRewardIssueGiftByRewardProgram: `query getRewardIssueGiftByRewardProgram(
    $inputRequest: RewardIssueGiftByRewardProgramReq
  ) {
    getRewardIssueGiftByRewardProgram(inputRequest: $inputRequest) {
      careResponseData {
        message messageDetail isError
        rewardIssueGiftByRewardProgramRes {
          rewardProgramId voucherConcern rewardRecordId
          rewardUnits { unitName quantity totalRedeem totalQuantity }
        }
      }
    }
  }`,
  getRewardEntryByCustomer: `query getRewardEntryByCustomer($inputRequest: ReportRuzIderReq) {
    getRewardEntryByCustomer(inputRequest: $inputRequest) {
      careResponseData {
        message messageDetail isError
        reportRuzIderRes {
          listRewardEntry { nameUser customerPhone receiveDate userInfo }
          pagination { totalSize pageSize pageIndex totalPages }
        }
      }
    }
  }`,
  GetRewardUnitDescription: `query getRewardUnitDescription($inputRequest: RewardUnitDescriptionReq) {
    getRewardUnitDescription(inputRequest: $inputRequest) {
      careResponseData {
        message messageDetail isError
        listRewardUnitDescriptionRes {
          rewardProgramId rewardUnitId
          listAttribute {
            unitGiftImage unitGiftName unitGiftQuantity unitGiftDescription productCode unitType
          }
        }
      }
    }
  }`,
  getStockByAddressAndProduct: `query getStockByAddressAndProduct(
    $inputRequest: CRMGetStockByAddressAndProductRequest
  ) {
    getStockByAddressAndProduct(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        crmGetStockByAddressAndProductResponse {
          provinceID districtID wardID companyID brandCompanyID
          listProductCRMs {
            storeID distance productIDRef productID productName isSetupProduct mainGroupID subGroupID
            brandID price inventoryStatusID quantity productLength productWidth productHeight productWeight
            imei
            listStoreInventories { storeID storeName storeAddress provinceID districtID wardID quantity }
          }
        }
      }
    }
  }`,
  getStoreDeliveryTime: `query getStoreDeliveryTime($inputRequest: CRMStoreDeliveryTimeRequest) {
    getStoreDeliveryTime(inputRequest: $inputRequest) {
      careResponseData {
        message isError
        crmStoreDeliveryTimeResponse {
          listSuggestTime {
            storeID storeName groupDeliveryID deliveryTime
            deliveryTimeValue { deliveryTime deliveryText isWarning deliveryTypeID }
          }
        }
      }
    }
  }`,
} as const
