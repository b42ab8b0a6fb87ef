export const notificationsMutations = {
  deleteNotifi: `mutation deleteNotify($notifyID: [Int]!) {
    deleteNotify(notifyID: $notifyID) { isError message listNotifyID }
  }`,
  deleteAllNotifi: `mutation deleteAllNotify($typeNotifyVudiver: [String]) {
    deleteAllNotify(typeNotifyVudiver: $typeNotifyVudiver) { isError message listNotifyID }
  }`,
  markReadNotifi: `mutation updateStatusNotify($notifyID: [Int]!) {
    updateStatusNotify(notifyID: $notifyID) { isError message }
  }`,
} as const

export const notificationsQueries = {
  getListNotifyByCustomer: `query getListNotifyByCustomer(
    $pageNumber: Int!, $pageSize: Int!, $lastID: Int!, $typeNotifyVudiver: [String]
  ) {
    getListNotifyByCustomer(
      pageNumber: $pageNumber, pageSize: $pageSize, lastID: $lastID, typeNotifyVudiver: $typeNotifyVudiver
    ) {
      isError message
      dataNotifyByCustomer {
        recordsTotal recordsFiltered
        listDataNotify {
          id title content createTime isSeen
          dataExtraJson {
            typePayment collectionCode productID airtimeTransactionTypeID entryKey typeNotifyVudiver
            chequeCode points thumnailBranch isHistory ticketID createDate brandId brandName saleOrderState
            saleorderId brandName deepLink headerName totalPoint isDelivery productId outputVoucherDetailId
            jobCardId giftID surveyID programID productID site linkProduct campaignID productBrandId billID
            templateID tempID maOTP buttonLabel copyText intension isShowPopup popupTitle popupButton
            internalPhoneNumber appVersion
            functionDetail {
              functionType deepLink buttonName sortOrder functionName rewardProgramId campaignID promotionID
              productCode
            }
          }
        }
      }
    }
  }`,
  getAllNotifiOld: `query getListNotifyByCustomer($pageNumber: Int!, $pageSize: Int!, $lastID: Int!) {
    getListNotifyByCustomer(pageNumber: $pageNumber, pageSize: $pageSize, lastID: $lastID) {
      isError message
      dataNotifyByCustomer {
        recordsTotal recordsFiltered
        listDataNotify {
          id title content createTime isSeen
          dataExtraJson {
            typeNotifyVudiver chequeCode points thumnailBranch isHistory ticketID createDate brandId
            brandName saleOrderState saleorderId brandName deepLink totalPoint isDelivery productId
            outputVoucherDetailId jobCardId
          }
        }
      }
    }
  }`,
  countNotifi: `query countNotify($isSee: Boolean!) {
    countNotify(isSee: $isSee) { isError message totalAllNotify isSeeNotify }
  }`,
} as const
