export const offerPreferencesMutations = {
  insertNotificationTimeCustomer: `mutation insertNotificationTimeCustomer(
    $inputRequest: NotificationTimeCustomerInsert
  ) {
    insertNotificationTimeCustomer(inputRequest: $inputRequest) {
      careResponseData { isError message status }
    }
  }`,
  updateNotificationTimeCustomer: `mutation updateNotificationTimeCustomer(
    $inputRequest: [NotificationTimeCustomerUpdate]
  ) {
    updateNotificationTimeCustomer(inputRequest: $inputRequest) {
      careResponseData { isError message status }
    }
  }`,
  insertProductGroupCustomer: `mutation insertProductGroupCustomer($inputRequest: [CCMProductGroup]) {
    insertProductGroupCustomer(inputRequest: $inputRequest) { careResponseData { isError message status } }
  }`,
  updateProductGroupCustomer: `mutation updateProductGroupCustomer(
    $inputRequest: [UpdateProductGroupCustomer]
  ) {
    updateProductGroupCustomer(inputRequest: $inputRequest) { careResponseData { isError message status } }
  }`,
} as const

export const offerPreferencesQueries = {
  getListProductInterestedProfile: `query getListProductInterestedProfile {
    getListProductInterestedProfile {
      careResponseData {
        isError message
        listProductPimProfileResponse {
          mainGroupName listMainGroup interestedProduct isActivated id createdDate updatedDate
          interestedProductID
        }
      }
    }
  }`,
  getListProductProfileV2: `query getListProductProfileV2 {
    getListProductProfileV2 {
      careResponseData {
        isError message status
        listProductPimProfileResponse {
          id interestedProduct interestedProductID isSelected isActivated listMainGroup mainGroupName
          createdDate updatedDate
          ccmProductGroupCustomerResponse {
            pdGroupOthersCustomerID productGroupCustomerID productGroupID productGroupOthers
          }
        }
      }
    }
  }`,
  getListProductGroupCustomer: `query getListProductGroupCustomer {
    getListProductGroupCustomer {
      careResponseData {
        isError message status
        listCCMProductGroup {
          productGroupID productGroupOthers productGroupCustomerID pdGroupOthersCustomerID
        }
      }
    }
  }`,
  getNotificationTimeV2: `query getNotificationTimeV2 {
    getNotificationTimeV2 {
      careResponseData {
        isError message status
        listNotifycationTimeSelect {
          notificationTimeName timeFrom timeTo notificationTimeID notifiTimeCustomerID typeTime
        }
      }
    }
  }`,
  getNotificationTimeCustomer: `query getNotificationTimeCustomer(
    $inputRequest: NotificationTimeCustomerInsert
  ) {
    getNotificationTimeCustomer(inputRequest: $inputRequest) {
      careResponseData {
        isError message status
        listNotifycationTimeSelect {
          notificationTimeName timeFrom timeTo notificationTimeID notifiTimeCustomerID typeTime categoryID
          brandID
        }
      }
    }
  }`,
  getNotificationTimeSelect: `query getNotificationTimeSelect {
    getNotificationTimeSelect {
      careResponseData {
        isError message status
        listNotifycationTimeSelect { notificationTimeName timeFrom timeTo notificationTimeID }
      }
    }
  }`,
} as const
