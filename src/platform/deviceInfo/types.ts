/** Facts about the device that do not change while the app runs. */
export type DeviceInfo = {
  os: 'android' | 'ios' | 'web'
  /** Stays the same for this installation. */
  uniqueId: string
  model: string
  /** "Handset", "Tablet", "Tv" or "unknown". */
  deviceType: string
  appVersion: string
  buildNumber: string
  applicationId: string
  applicationName: string
  systemName: string
  systemVersion: string
  /** Android's API level; 0 elsewhere. */
  apiLevel: number
  hasNotch: boolean
  isPad: boolean
  isTV: boolean
  /** The name that the customer gave the phone: free text. */
  getDeviceName(): Promise<string>
  /** Best match of the given language tags with the phone's languages. */
  findBestLanguage(tags: readonly string[]): { languageTag: string; isRTL: boolean } | undefined
  /** The first language of the phone, like "vi-VN". */
  locale: string
}
