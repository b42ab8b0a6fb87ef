// The keys ending in "Old" serve feature modules that were built against the older answers.

export const signInMutations = {
  getOTP: `mutation sendSMSOTP($typeOTP: String) {
    sendSMSOTP(typeOTP: $typeOTP) {
      isError message expireTime pbxPhoneNumber remaining remainingVoice remainingSmartOTP
    }
  }`,
  getOTPOld: `mutation sendSMSOTP { sendSMSOTP }`,
  sendSMSVoiceOTP: `mutation sendSMSVoiceOTP { sendSMSVoiceOTP { isError message expireTime remaining } }`,
  verifyOTP: `mutation verifyOTP($otpCode: String!, $pbxPhoneNumber: String) {
    verifyOTP(otp: $otpCode, pbxPhoneNumber: $pbxPhoneNumber) { deviceToken deviceStage }
  }`,
  changeNewDevice: `mutation changeNewDevice($phoneNumber: String!, $typeOTP: String!) {
    changeNewDevice(phoneNumber: $phoneNumber, typeOTP: $typeOTP) {
      isError message pbxPhoneNumber expireTime passwordDeviceToken remaining
    }
  }`,
  changeNewDeviceOld: `mutation changeNewDevice($phoneNumber: String!, $typeOTP: String!) {
    changeNewDevice(phoneNumber: $phoneNumber, typeOTP: $typeOTP) { expireTime passwordDeviceToken }
  }`,
  forgotCode: `mutation forgotPassword($phoneNumber: String!, $typeOTP: String!) {
    forgotPassword(phoneNumber: $phoneNumber, typeOTP: $typeOTP) {
      isError message pbxPhoneNumber expireTime passwordToken remaining
    }
  }`,
  forgotCodeOld: `mutation forgotPassword($phoneNumber: String!, $typeOTP: String!) {
    forgotPassword(phoneNumber: $phoneNumber, typeOTP: $typeOTP) { expireTime passwordToken }
  }`,
  verifyForgotCode: `mutation verifyOTPForgotPassword($otpCode: String!, $phoneNumber: String!) {
    verifyOTPForgotPassword(otp: $otpCode, phoneNumber: $phoneNumber) { isError message phoneNumber }
  }`,
  createCode: `mutation createPassword($code: String!) { createPassword(password: $code) }`,
  changeCode: `mutation updatePassword($code: String!, $oldCode: String!) {
    updatePassword(password: $code, oldPassword: $oldCode)
  }`,
  unleaseDevice: `mutation unleaseDevice($notificationSession: String!) {
    unleaseDevice(notificationSession: $notificationSession)
  }`,
  removeCredentialVudiver: `mutation removeCredentialVudiver {
    removeCredentialVudiver { isError message }
  }`,
} as const

export const signInQueries = {
  getDeltaTime: `query getDeltaTimeIdentify($deltaTime: Long) {
    getDeltaTimeIdentify(deltaTime: $deltaTime) { principal deltaTime }
  }`,
} as const
