const cashPayment = `{
  isError message cashVND refundMoney moneyCard noCash vudiverPoint moneyCusCredit giftVoucherAmount
  moneyBankTransferQRCode moneyBankTransfer moneyBankTransferOnline
}`

export const ordersMutations = {
  cancelSaleOrder: `mutation cancelSaleOrder($inputRequest: TMSCancelOrderRequest) {
    cancelSaleOrder(inputRequest: $inputRequest) { careResponseData { message isError } }
  }`,
} as const

export const ordersQueries = {
  get_detail_track_order_new: `query getSaleOrdersDetail($inputRequest: SaleOrdersRequest!) {
    getSaleOrdersDetail(inputRequest: $inputRequest) {
      isError messageDetail
      saleOrdersDetail {
        cashPaymentInfo ${cashPayment}
        originateStoreID brandId brandName saleorderId createDate deliveryTime totalSalePrice totalAmount
        totalPaid totalRemain promotionDiscount shippingCost gender customerName customerPhone
        deliveryAddress payableTypeReceiptName note taxId isDelivery isDeleted thumnailBranch isProcessed
        processTime deliveryTypeId
        listSaleOrdersDetail {
          saleOrderDetailId saleorderId productName productId outputTypeId subGroupId mainGroupId brandId
          image quantity salePrice retailPrice point vat vatPercent salePriceERP serialNumber
          outTransactionID
          promotions {
            saleOrderDetailId saleorderId productId productName outputTypeId subGroupId mainGroupId brandId
            quantity applySaleOrderDetailId salePrice retailPrice point
          }
        }
      }
    }
  }`,
  get_detail_plr_new: `query getSaleOrdersPLRDetail($inputRequest: SaleOrdersRequest!) {
    getSaleOrdersPLRDetail(inputRequest: $inputRequest) {
      isError messageDetail
      saleOrdersDetail {
        cashPaymentInfo {
          isError message cashVND refundMoney moneyCard noCash vudiverPoint moneyCusCredit giftVoucherAmount
          moneyBankTransferQRCode moneyBankTransfer moneyBankTransferOnline totalmoneyPLR moneycardPLR
          moneybanktransferPLR totalvoucherdiscountPLR totalgiftvoucheramount loyaltypointPLR roundmoneyPLR
          totalPaidPLR totalRemainPLR
        }
        statusID statusName brandId brandName saleorderId createDate deliveryTime totalSalePrice totalAmount
        totalPaid totalRemain promotionDiscount shippingCost gender customerName customerPhone
        deliveryAddress payableTypeReceiptName note taxId isProcessed processTime thumnailBranch storeid
        deliveryTypeId
        listSaleOrdersDetail {
          saleOrderDetailId saleorderId productId productName applySaleOrderDetailId brandId quantity
          salePrice retailPrice image point vat salePriceERP vatPercent totalAmount payableTypeReceiptName
          promotions {
            saleOrderDetailId saleorderId productId productName outputTypeId subGroupId mainGroupId brandId
            quantity applySaleOrderDetailId salePrice retailPrice point promotions vat vatPercent
            salePriceERP totalPrice
          }
        }
      }
    }
  }`,
  getBranchCompany: `query getCurrentBrandNameSO {
    getCurrentBrandNameSO(isHistory: 0) { isError messageDetail brandNameSO { brandId brandName } }
  }`,
  get_TrackOrder: `query getSaleOrders($inputRequest: ERPPageIndexRequest!) {
    getSaleOrders(inputRequest: $inputRequest) {
      isError messageDetail isSyncingData
      listBrandSO { brandId brandName }
      listSaleOrders {
        brandName brandId thumnailBranch saleorderId deliveryTime createDate isDelivery isCancel totalAmount
        isFullReturnQuantity statusDeliveryID totalSalePrice promotionDiscount shippingCost totalPoint
        isDeleted gender taxId customerName customerPhone deliveryAddress payableTypeReceiptName
        payableTypeId note saleOrderState totalRow inventoryStatusId
      }
    }
  }`,
  getDetailHistoryByCustomerNew: `query getDetailHistoryByCustomerVudiver(
    $inputRequest: GetDetailHistoryByCustomerVudiverRequest
  ) {
    getDetailHistoryByCustomerVudiver(inputRequest: $inputRequest) {
      careResponseData {
        message isError messageDetail isSyncingData
        cashPaymentInfo ${cashPayment}
        getDetailHistoryByCustomerVudiverResponse {
          detailSaleOrderHistory {
            deliverUserFullName brandID brandName crmSaleOrderID createdDate customerNote contactGender
            contactName thumnail contactPhone deliveryAddress
            listAttachmentFile { urlImage attachmentName attachmentID createUser createDate }
            saleOrderKey shipmentOrderStatusGroupID shipmentOrderStatusGroupName channelID deviceID
            listHistoryOrderDetail {
              erpSaleOrderID deliveryTime crmStatusID crmStatusName totalAmount reasonDeletedID
              totalPromotionDiscount totalAmountProduct totalCouponDiscount debt giftVoucher totalPaid
              infoSaleOrderWorkFlowList {
                shipmentOrderTypeID shipmentOrderStepID shipmentOrderStepName shipmentOrderID
                processUserName isProcess processUser processDate iconURL note shipmentOrderStatusName
                workFlowID shipmentOrderStatusID
              }
              listCareProductDetail {
                productID productName productQuantity salePrice retailPrice promotion productShortName
                applyProductNo applyDetailID promotionGiftType
                lstHisOrderPromotion {
                  promotionID promotionListGroupID promotionListGroupName promotionDiscount
                }
              }
            }
            salePriceTotal {
              totalAmount totalPromotionDiscount totalAmountProduct debt giftVoucher totalPaid isSupplies
            }
            lstDeliverUserFullName imgDeliver
            listDeliverUser { imagePath deliverUserID deliverUserName }
            flowLists {
              shipmentOrderTypeID shipmentOrderStepID shipmentOrderStepName shipmentOrderID processUserName
              isProcess processUser processDate iconURL shipmentOrderStatusGroupName shipmentOrderStatusID
              shipmentOrderStatusGroupID note shipmentOrderStatusName workFlowID
            }
            listShipmentOrderMTResponses {
              productID productName usageQuantity freeQuantity salePriceWithVAT
            }
            isShowCancelDelivery
          }
        }
      }
    }
  }`,
  getPointBySO: `query getPointBySO($saleOrderID: String!) {
    getPointBySO(saleOrderID: $saleOrderID) {
      careResponseData {
        isError message
        getBySOResponse {
          customerID saleOrder
          transactions {
            pending {
              activityTypeID hashID voucherConcern reason points status processTime transactionTitle
            }
            processed {
              activityTypeID hashID voucherConcern reason points status processTime transactionTitle
            }
          }
        }
      }
    }
  }`,
  getDataNoteCancel: `query getDataNoteCancel {
    getDataNoteCancel {
      careResponseData { message isError tmsDataNoteCancelResponse { idNote isInput note } }
    }
  }`,
  getCodeCard: `query getOusTrans($inputRequest: ERPSaleOrderDetailIDReq) {
    getOusTrans(inputRequest: $inputRequest) {
      isError
      listGetOutTrans { saleOrderDetailID transactionIMEI expiryDate serialNumber }
    }
  }`,
  getRemindCustomer: `query getRemindCustomer {
    getRemindCustomer {
      careResponseData {
        isError message
        listRemindCustomerRes {
          productID productName productIDRef imei beginDate filterProductID filterProductName
          filterProductShortName filterProductIDRef customerName customerPhone gender salePrice remindDate
          lastSendDate createDate saleOrderID valuesID applyTimes deliveryProvinceID deliveryDistrictID
          deliveryWardID deliveryAddress promotionID vat inputTimeID promotionListGroupID priority
          isApplyForever applyTimeRemain isPercentDiscount discountValues monthly imageLocation stt
        }
      }
    }
  }`,
  getEbillForOrder: `query getEbillForOrder($inputRequest: EbillRequest) {
    getEbillForOrder(inputRequest: $inputRequest) {
      careResponseData { isError listEbillResponse { billID templateID html templateName } }
    }
  }`,
  getBillFromNoti: `query getBillFromNoti($inputRequest: BillFromNotiRequest) {
    getBillFromNoti(inputRequest: $inputRequest) {
      careResponseData {
        isError
        listBillFromNotiResponse { id billID html templateID createTime templateName }
      }
    }
  }`,
  historyPaymentCollectionService: `query historyPaymentCollectionService(
    $inputRequest: PaymentCollectionServiceInput
  ) {
    historyPaymentCollectionService(inputRequest: $inputRequest) {
      isError messageDetail
      historyPaymentCollectionServiceResponse {
        debtInquiryId contractId contractName productId productName airTimeTransactionTypeId amount fee
        voucherDate airtimeStatusId isSuccess isError isProcessError svStatusId saleOrderId
        debtInquiryDetailId debtInquiryPaymentId serviceVoucherId airtimeServiceGroupName customerAddress
        isIncome debt totalPaid moneyBankTransfer bankId isProcess createdDate isCollectedMoney totalRemain
        status airtimeStatusName description keyPayment
      }
    }
  }`,
  detailHistoryPaymentCollectionService: `query detailHistoryPaymentCollectionService(
    $inputRequest: PaymentCollectionServiceInput
  ) {
    detailHistoryPaymentCollectionService(inputRequest: $inputRequest) {
      isError messageDetail
      detailHistoryPaymentCollectionServiceResponse {
        airtimeServiceGroupName airtimeTransactionTypeId airtimeStatusName status statusDescription
        saleOrderId voucherDate createdDate keyPayment
        serviceInfo {
          productId productName contractId contractName customerAddress amount fee expireDate
        }
        paymentInfo { totalAmount paymentType totalRemain totalPaid }
      }
    }
  }`,
  checkBillChangeService: `query checkBillChangeService($inputRequest: BillChangePaymentRequest) {
    checkBillChangeService(inputRequest: $inputRequest) {
      isError messageDetail
      billChangeResponse {
        isBillsChange isBillsDebtPaid totalAmountOld totalAmountNew totalPaid totalRemain catalogID
        serviceGroupID productID airtimeTransactionTypeID saleOrderID
      }
    }
  }`,
} as const
