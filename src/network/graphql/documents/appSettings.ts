export const appSettingsMutations = {
  updateSettingApp: `mutation updateUserAppSetting(
    $deviceVersion: String!, $deviceID: String!, $deviceName: String!, $appVersion: String!,
    $language: String!
  ) {
    updateUserAppSetting(
      deviceVersion: $deviceVersion, deviceID: $deviceID, deviceName: $deviceName, appVersion: $appVersion,
      language: $language
    ) {
      isError message
    }
  }`,
  subscribeNotifyToken: `mutation subscribeNotifyToken($inputSubscriber: SubscriberNotifyInput!) {
    subscribeNotifyToken(inputSubscriber: $inputSubscriber) { error toastMessage subToken }
  }`,
  unSubscribeNotifyToken: `mutation unSubscribeNotifyToken($inputSubscriber: SubscriberNotifyInput!) {
    unSubscribeNotifyToken(inputSubscriber: $inputSubscriber) { error toastMessage }
  }`,
  settingNotifi: `mutation updateStateSettingNotify($device: String!, $allowNotify: Boolean!) {
    updateStateSettingNotify(device: $device, allowNotify: $allowNotify) { isError message }
  }`,
  modifyAutoAcceptPoint: `mutation putConfigData($inputRequest: ConfigOptionData!) {
    putConfigData(inputRequest: $inputRequest) {
      isError message
      byCustomer { isAllowConfig messenger configOption { isAccepPoint } }
    }
  }`,
} as const

export const appSettingsQueries = {
  getIsAutoAcceptPoint: `query getConfigData {
    getConfigData {
      isError message
      byCustomer { isAllowConfig messenger configOption { isAccepPoint } }
    }
  }`,
  getSettingWSApp: `query getSettingWS { getSettingWS }`,
  getSettingNotifi: `query getStateSettingNotify($device: String!) {
    getStateSettingNotify(device: $device) { isError message dataStateSetting { settingKey settingValue } }
  }`,
  getVersionApp: `query getVersionAppVudiver($keyName: String!) {
    getVersionAppVudiver(keyName: $keyName) {
      isError message
      appVersion { keyName appName versionApp status appScope creatTime isForceVersion }
    }
  }`,
  initCached: `query getDataTrinoAndCaching { getDataTrinoAndCaching }`,
} as const
