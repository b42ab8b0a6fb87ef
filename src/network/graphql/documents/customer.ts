export const customerMutations = {
  updateUser: `mutation updateCustomerInfo($customer: CustomerInput!) {
    updateCustomerInfo(customer: $customer) {
      CUSTOMERID FULLNAME FULLNAME_EN GENDER BIRTHDAY EMAIL AVATAR_IMAGE RESIDENCEPROVINCEID
    }
  }`,
  updateUserV2: `mutation updateCustomerInfoV2($customer: RequestUpdateCustomerInput!) {
    updateCustomerInfoV2(customer: $customer) { isError message }
  }`,
  updateAvatarUser: `mutation updateCustomerInfo($customer: CustomerInput!) {
    updateCustomerInfo(customer: $customer) { CUSTOMERID AVATAR_IMAGE }
  }`,
} as const

export const customerQueries = {
  get_userInfo: `query customerInfo {
    customerInfo {
      CUSTOMERID FULLNAME FULLNAME_EN GENDER BIRTHDAY EMAIL
      SHIPADDRESS {
        SHIPADDRESSID SHIPADDRESS SHIPDISTRICTID SHIPWARDID SHIPPROVINCEID SHIPCOUNTRYID PROVINCENAME
        DISTRICTNAME WARDNAME ISDEFAULT
      }
      AVATAR_IMAGE UIDFACERECOGNITION MOBILE RESIDENCEPROVINCEID
    }
  }`,
  getQuantityUpdateProfile: `query getQuantityUpdateProfile {
    getQuantityUpdateProfile {
      isError message messageDetail
      attributeUpdateProfile { attributeId quantity }
    }
  }`,
} as const
