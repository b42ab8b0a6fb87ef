export const callCenterMutations = {
  callcenterCancelEvent: `mutation callcenterCancelEvent { callcenterCancelEvent { error toastMessage } }`,
} as const

export const callCenterQueries = {
  getSubscriberCallcenter: `query getSubscriberCallcenter($device: String) {
    getSubscriberCallcenter(inputRequest: {device: $device}) {
      isError message
      subscriberCallcenter { name password }
    }
  }`,
  getPhoneHotLineCallCenter: `query getPhoneHotLineCallCenter {
    getPhoneHotLineCallCenter {
      careResponseData {
        isError message
        listPhoneNumberChat { phone name defaultNumber thumbnail }
        listPhoneNumberFeedBackComplaint { phone name defaultNumber thumbnail }
        listPhoneNumberCleanSchedule { phone name defaultNumber thumbnail }
        listPhoneNumberTrackOrder { phone name defaultNumber thumbnail }
        listPhoneNumberGuarantee { phone name defaultNumber thumbnail }
        listPhoneNumberGift { phone name defaultNumber thumbnail }
      }
    }
  }`,
} as const
