import { SEX } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deviceInfo } from '@/platform/deviceInfo'
import { type Change, createRecord } from './createRecord'

/** The sign-in. Signing out drops the tokens, so every field may be absent. */
export type AccessApp = {
  /** Phone number of the customer who signed in. */
  key?: string
  access_token?: string
  refresh_token?: string
  /** What some answers call `refresh_token`. It is stored under that name. */
  refreshToken?: string
  /** Seconds that the access token had to live when it was issued. */
  expires_in?: number
  /** A value of `ENUM_CREDENTIAL_STAGE`. */
  credential_stage?: string
  /** Binds the device to the account. */
  deviceToken?: string
  isExpiredUser?: boolean
}

export const initAccess: AccessApp = {
  access_token: '',
  credential_stage: '',
  refresh_token: '',
  deviceToken: '',
  expires_in: -1,
  isExpiredUser: false,
}

/** What the back-end says about this platform's app version, and how the app gets its notifications. */
export type AppSettings = {
  appName: string
  appScope: string
  keyName: string
  status: string
  versionApp: string
  /** "SUB_FB" with push permission, "SUB_SOCK" without: notifications then come over the socket. */
  subscriberType: string
  voipToken: string
  fcmToken: string
  creatTime: number | string
  isForceVersion: boolean
}

export const initSettingApp: AppSettings = {
  appName: '',
  appScope: '',
  keyName: '',
  status: '',
  versionApp: '',
  subscriberType: '',
  voipToken: '',
  fcmToken: '',
  creatTime: -1,
  isForceVersion: false,
}

/** The package that updated the app over the air. */
export type UpdatePackage = {
  appVersion: string
  description: string
  label: string
  packageHash: string
  failedInstall: boolean
  isMandatory: boolean
  isPending: boolean
  isMandatoryCodepush: boolean
  /** No package was stored yet. */
  isFirstTime: boolean
  packageSize: number
  /** Milliseconds. */
  lastUpdated: number
  syncStatus: number
}

export const PACKAGES: UpdatePackage = {
  appVersion: '',
  description: '',
  label: '',
  packageHash: '',
  failedInstall: false,
  isMandatory: false,
  isPending: false,
  isMandatoryCodepush: false,
  isFirstTime: false,
  packageSize: -1,
  lastUpdated: 0,
  syncStatus: -1,
}

export type DeviceApp = {
  appId: string
  /** Phone number of the customer, or "GUEST". */
  userId: string
  deviceId: string
  environment: string
  deviceName: string
  deviceVersion: string
  deviceVersionPatch: string
  deviceLanguage: string
  idfa: string
  adid: string
  platform: string
  osVersion: string
}

const initDevice: DeviceApp = {
  appId: '',
  userId: '',
  deviceId: '',
  environment: '',
  deviceName: '',
  deviceVersion: '',
  deviceVersionPatch: '',
  deviceLanguage: '',
  idfa: '',
  adid: '',
  platform: deviceInfo.os.toUpperCase(),
  osVersion: deviceInfo.systemVersion,
}

export type Customer = {
  customerId: string | number
  fullName: string
  email: string
  phoneNumber: string
  avatar: string
  registerFace: string
  /** The `credential_stage` of the sign-in. */
  status: string
  /** Null after a save without a date. */
  birthday: number | string | null
  /** A value of `SEX`. */
  gender: number
  address: unknown[]
  point: Record<string, unknown>
  currentProvince?: unknown
}

export const USER: Customer = {
  customerId: '',
  fullName: '',
  email: '',
  phoneNumber: '',
  avatar: '',
  registerFace: '',
  status: '',
  birthday: 0,
  gender: SEX.OTHER,
  address: [],
  point: {},
}

const CUSTOMER_TEXTS = ['fullName', 'email', 'phoneNumber', 'avatar', 'registerFace'] as const

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * Some keyboards send a letter and its accent as two characters. Names are compared and shown with both in one. Tills
 * leave blanks behind a name, where greetings look for the given name.
 */
const toText = (value: unknown) =>
  isRecord(value)
    ? ''
    : String(value ?? '')
        .normalize('NFC')
        .trim()

/**
 * Gives the fields of a customer record the types that screens rely on. A number as the name, or a null among the
 * addresses, would break every start of the app. Fields that the record lacks stay absent.
 */
export function toCustomerTypes<Fields extends { [Field in keyof Customer]?: unknown }>(fields: Fields) {
  const record: { [Field in keyof Customer]?: unknown } = { ...fields }
  const { phoneNumber, gender, address, point } = record
  for (const name of CUSTOMER_TEXTS) if (name in record) record[name] = toText(record[name])
  // A phone number that was sent as a number has lost its leading 0, and the till would refuse the customer's code.
  if (typeof phoneNumber === 'number') record.phoneNumber = String(phoneNumber).padStart(10, '0')
  if ('gender' in record) {
    const value = Number.parseInt(String(gender), 10)
    record.gender = Number.isNaN(value) ? SEX.OTHER : value
  }
  if ('address' in record) record.address = Array.isArray(address) ? address.filter(isRecord) : []
  if ('point' in record && !isRecord(point)) record.point = {}
  return record as Fields & Partial<Customer>
}

const access = createRecord(CONST_STORAGE.ACCESS_APP, initAccess, { wins: 'removal' })
const appSettings = createRecord(CONST_STORAGE.APP_SETTINGS, initSettingApp, { wins: 'removal' })
const device = createRecord(CONST_STORAGE.INFO_DEVICE, initDevice, { wins: 'removal' })
const updatePackage = createRecord(CONST_STORAGE.CP_PACKAGES, PACKAGES, {
  wins: 'update',
  untilStored: { isFirstTime: true },
})
const customer = createRecord(CONST_STORAGE.USER_INFO, USER, {
  wins: 'update',
  complete: (stored) => ({ ...toCustomerTypes(stored), status: access.get().credential_stage ?? '' }),
})

export const getAccessApp = access.get

/**
 * Some answers name the refresh token `refreshToken`. Kept under that name it would outlive the sign-in that it
 * belongs to, and a later refresh would bring back the customer before. So it is stored as `refresh_token`, and
 * an old copy goes whenever that one is written or dropped.
 */
export function setAccessApp({ update = {}, keyRemove = [] }: Change<AccessApp>): void {
  const { refreshToken, ...fields } = update
  if (refreshToken && !fields.refresh_token) fields.refresh_token = refreshToken
  const isRefreshTokenChanged = 'refresh_token' in fields || keyRemove.includes('refresh_token')
  access.set({
    update: fields,
    keyRemove: isRefreshTokenChanged ? [...keyRemove, 'refreshToken'] : keyRemove,
  })
}

export const getAppSettings = appSettings.get
export const setAppSettings = appSettings.set

export const getDeviceApp = device.get
export const setDeviceApp = device.set

export const getLocalPackageCodePush = updatePackage.get

/** The change is stored when the call returns; the promise is for callers that wait. */
export async function setLocalPackageCodePush(change: Change<UpdatePackage>): Promise<void> {
  updatePackage.set(change)
}

export const getCustomer = customer.get

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Like `setLocalPackageCodePush`: the change is stored when the call returns. */
export async function setCustomer(change: Change<Customer>): Promise<void> {
  customer.set(change)
}
