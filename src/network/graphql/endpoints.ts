import type { mutations, queries } from '.'

/**
 * The documents that the app sends to the customer-data endpoint; the others go to the product endpoint, the
 * client's own. The caller still names the endpoint of each call: a downloaded module may choose another.
 */
export const customerDataDocuments = {
  mutations: [
    'getOTP',
    'sendSMSVoiceOTP',
    'verifyOTP',
    'changeNewDevice',
    'forgotCode',
    'createCode',
    'changeCode',
    'unleaseDevice',
    'authenticatorAppVerify',
    'authenticateVerifyByOpaque',
    'authenticatorPimoraProfile',
    'removeCredentialVudiver',
    'updateUser',
    'updateUserV2',
    'updateAvatarUser',
    'updateAddress',
    'updateDefaultShipAddress',
    'updateDeleteShipAddress',
    'updateSettingApp',
    'subscribeNotifyToken',
    'unSubscribeNotifyToken',
    'callcenterCancelEvent',
    'createIdentifierCode',
  ],
  queries: [
    'getInfoAuthenticatorByID',
    'getProvice',
    'getDistrict',
    'getWard',
    'getNameLocationByID',
    'get_userInfo',
    'getUserAddress',
    'getQuantityUpdateProfile',
    'getSettingWSApp',
    'getDeltaTime',
    'getSubscriberCallcenter',
  ],
} as const satisfies {
  mutations: ReadonlyArray<keyof typeof mutations>
  queries: ReadonlyArray<keyof typeof queries>
}
