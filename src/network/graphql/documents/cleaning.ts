export const cleaningMutations = {
  setCleanSchedule: `mutation createCareOrder($createCare: ERPRequestCreateCare!) {
    createCareOrder(inputRequest: $createCare) {
      isError message messageDetail resultObject
      saleOrderResponse {
        customerName deliveryTime deliveryTypeID deliveryTimeText orderTypeID customerAddress contactName
        contactPhone customerNote taxID provinceID districtID outputStoreID totalQuantity totalAmount gender
        payableTypeName saleOrderTypeName outputStoreName taxID saleOrderID customerPhone
        saleOrderDetailData {
          productId subGroupId mainGroupId quantity productName salePrice totalCost retailPrice modelId
        }
      }
    }
  }`,
  createCareProductV2: `mutation createCareProductV2($inputRequest: TMSCreateCareServiceWebRequest) {
    createCareProductV2(inputRequest: $inputRequest) {
      careResponseData {
        message isError messageDetail
        tmsResponseCreateCareProduct { callBackTime messageCallBackTime saleOrderKey saleOrderOnlineID }
      }
    }
  }`,
} as const

export const cleaningQueries = {
  getListHistoryByCustomer: `query getListHistoryByCustomer($inputRequest: GetListHistoryByCustomerRequest) {
    getListHistoryByCustomer(inputRequest: $inputRequest) {
      careResponseData {
        message isError messageDetail isSyncingData
        getListHistoryByCustomerResponse {
          getHistoryCareServiceByPhone {
            shipmentOrderID erpSaleOrderID shipmentOrderTypeID isCoordinator isCancelDelivery
            coordinatorUser actualReceiverGeoLocation isArrivalReceiverLocation isCompleteDelivery
            expectedDeliveryDate primaryShipItemName totalRows partnerSaleOrderID otherAppVoucherID
            shipmentOrderStatusName shipmentOrderStatusID createdOrderTime processDate
            shipmentOrderStatusGroupID shipmentOrderStatusGroupName thumnail
          }
        }
      }
    }
  }`,
  getHistoryCleanSchedule: `query getCareHistories($inputRequest: ERPPageIndexRequest!) {
    getCareHistories(inputRequest: $inputRequest) {
      isError message
      listCareHistories {
        saleOrderID totalAmount createDate isOutProduct isDelivery brandID brandName thumnailBranch
        isDeleted deliveryUpdateTime deliveryTime totalRow
      }
    }
  }`,
  getHistoryCleanScheduleOld: `query getCareHistories($inputRequest: ERPPageIndexRequest!) {
    getCareHistories(inputRequest: $inputRequest) {
      isError message
      listCareHistories {
        saleOrderID totalAmount createDate isOutProduct isDelivery brandID brandName isDeleted
        deliveryUpdateTime deliveryTime totalRow
      }
    }
  }`,
  get_Info_CareProduct: `query getCareProductFromDate($date: String!) {
    getCareProductFromDate(date: $date) {
      isError message
      listSODetailFromDate {
        productID productName quantity salePriceProduct salePriceProductVAT salePriceVAT saleOrderID
        createDate totalPrice vat vatPercent
      }
    }
  }`,
  getDeliveryTimeTMS: `query getDeliveryTimeTMS($inputRequest: TMSGetDeliveryTimeRequest) {
    getDeliveryTimeTMS(inputRequest: $inputRequest) {
      careResponseData {
        message isError messageDetail isSyncingData
        tmsGetDeliveryTimeResponse {
          storeID storeName deliveryTime deliveryTimeStamp warning
          listDeliveryTimeValue { deliveryDate deliveryTime deliveryText isWarning deliveryTypeID }
        }
      }
    }
  }`,
  getPromotionProductTMS: `query getPromotionProductTMS($inputRequest: PromotionProductRequest) {
    getPromotionProductTMS(inputRequest: $inputRequest) {
      careResponseData {
        message isError messageDetail isSyncingData
        tmsResponseDataPromotions {
          dataSalePricePromotionProductResponses {
            isError productID svCategoryID svCategoryName
            productListGroups { appliedSaleOrderDetailID promotionID applyProductID cus_OldApplyQuantity }
            productName productShotName
            promotionProduct { discountMoney discountMoneyVAT discountMoneyVATSODetail }
            quantity shAmount
          }
          giftVoucherResult {
            isError errorCode messageDetail message
            dataGiftVoucher {
              imei giftVoucherIssueID percentageApplied isApplyVoucher imeiCreatedDate description
              imeiExpireTime phoneNumber giftVoucherTypeID
              applyProductGiftVoucherResult {
                paymentAmount paymentAmountStr giftVoucherTypeID description imeiExpireTime
                giftVoucherIssueID hasMax max percentageApplied pinCode
              }
            }
          }
          erpPromotionGetData {
            promotionID promotionName promotionListGroupID promotionListGroupName isRequired isFixed
            optionData {
              promotionID isPercentDiscount discountValue discountMoney promotionSalePrice isDiscount
              promotionIndex productID productName isSelect
            }
          }
          saleOrderPromotionDiscountsNewResponse {
            giftVoucher paid totalAmount totalPayment totalPromotion salePriceTotal totalPoint pointOfUse
          }
          promotionByProductByWebResponse {
            lstMainProducts {
              appliedQuantity
              giftPromotions {
                subCategoryPromotions {
                  productListGroups {
                    isFixed isRequired promotionID promotionName
                    productLists {
                      discountMoney discountValue isPercentDiscount promotionIndex promotionID discountMoney
                      discountValue promotionPrice
                    }
                  }
                }
              }
              productID productName quantity salePricePromotion salePrice
            }
          }
        }
      }
    }
  }`,
  getDataPromotionProductTMS: `query getDataPromotionProductTMS($inputRequest: DataPromotionProductRequest) {
    getDataPromotionProductTMS(inputRequest: $inputRequest) {
      careResponseData {
        isError message messageDetail
        tmsResponseDataPromotions {
          lstMainProducts {
            productID productName quantity salePricePromotion salePrice
            giftPromotions {
              subCategoryPromotions {
                productListGroups {
                  isFixed isRequired promotionID promotionName
                  productLists {
                    discountMoney discountValue isPercentDiscount productID productName isPercentDiscount
                    salePriceVAT promotionID promotionIndex
                  }
                  promotionID promotionName
                }
              }
            }
          }
        }
      }
    }
  }`,
  getDataSalePriceVudiver: `query getDataSalePriceVudiver($provinceID: Int!) {
    getDataSalePriceVudiver(provinceID: $provinceID) {
      careResponseData {
        message isError
        listSalePriceResponse {
          svCategoryID svCategoryTypeID svCategoryTypeName svCategoryName productID productName salePrice
          vat vatPercent isOnlyAllowOneQuantity shortProductName quantity productImageUrl promotionSalePrice
          index messPromotion isSupplies
          giftPromotionItem {
            promotionID promotionName isFixed
            items {
              promotionID productID productName quantity promotionPrice promotionPriceVAT salePrice
              salePriceVAT discountValue discountMoney promotionIndex isPercentDiscount isSelect
            }
          }
        }
      }
    }
  }`,
  getListVoucherByCustomerByVudiver: `query getListVoucherByCustomerByVudiver {
    getListVoucherByCustomerByVudiver {
      careResponseData {
        isError message
        tmsResponseDataPromotions {
          giftVoucherResult {
            dataObjetcResponseListGiftVoucher {
              imei giftVoucherIssueID imeiExpireTime outPutStoreID companyID description applyBrandIDList
              giftVoucherTypeID giftVoucherTypeName applyProduct percentageApplied paymentAmount
              discountValue isPercentDiscount isApplyVoucher
            }
          }
        }
      }
    }
  }`,
  getPaymentAccount: `query getPaymentAccount($inputRequest: TMSPaymentAccountRequest) {
    getPaymentAccount(inputRequest: $inputRequest) {
      careResponseData {
        isError message
        listTMSPaymentAccount {
          companyID companyName bankaAccount bankID bankName bankBranchName bankShortBranchName
          isPaymentQrCode syntax qrCodeData qrCodeDataRaw logoBank
        }
      }
    }
  }`,
  getPaymentMethods: `query getPaymentMethods {
    getPaymentMethods {
      careResponseData {
        isError message
        listTMSPaymentMethod { paymentMethodsTypeID paymentMethodsTypeName }
      }
    }
  }`,
  getBankAccount: `query getBankAccount($inputRequest: ERPGetPaymentAccountInputByAppRequest) {
    getBankAccount(inputRequest: $inputRequest) {
      careResponseData {
        isError messageDetail
        accountReponses {
          companyID companyName bankaAccount bankID bankName bankBranchName bankShortBranchName
          isPaymentQrCode syntax logoBank qrCodeData qrCodeDataRaw
        }
      }
    }
  }`,
  checkNewCustomerTMS: `query checkNewCustomerTMS {
    checkNewCustomerTMS { careResponseData { isError message status isExistNewCustomerTMS } }
  }`,
  createVoucherNewCustomer: `query createVoucherNewCustomer($isSendSMS: Boolean) {
    createVoucherNewCustomer(isSendSMS: $isSendSMS) {
      careResponseData {
        isError message status
        dataGiftVoucherAppForTMS {
          statusBuyOnApp imei imeiCreatedDate imeiExpireTime amountAppliedMax isPercentageGiftVoucher
          percentageApplied
          applyProductGiftVCResult { pincode }
        }
      }
    }
  }`,
  get_careProducts: `query getCareProductStream {
    getCareProductStream {
      isError message
      listCareProductsStream {
        mainGroups {
          mainGroupName mainGroupID
          mainGroupSaleProducts {
            productID
            groupProductID {
              customerName isFree productID productName inputIMEIID salePrice salePriceVAT productPromoID
              productPromoName outputStoreID outputStoreName isProductExpand vatPercent vat gasPrice
              createDate
            }
          }
        }
      }
    }
  }`,
  get_timeCareProduct: `query getDeliveryTime($deliveryTime: DeliveryTime!) {
    getDeliveryTime(deliveryTime: $deliveryTime) {
      isError messageDetail
      listDeliveryTime {
        storeID storeName deliveryTime
        listSuggestTime { hour isDeclared isWarning deliveryText deliveryValue }
      }
    }
  }`,
} as const
