import { constants } from '@/foundation/constants/app'
import { AUTH_ERROR_CODE } from '@/foundation/constants/enum'

/** How every failed call to the back-end ends. A plain record, so that it can be kept in the store. */
export type CustomError = {
  /** One of the codes below, or an HTTP status. */
  code: number
  /** A short title, or the server's key of the failure. */
  error: string
  /** The text for the customer, or the server's description that `errorTexts` turns into one. */
  errorReason: string
}

export const STATUS_CODE_UNKNOW = -1
export const STATUS_CODE_SUCCESS_200 = 200
export const STATUS_CODE_SUCCESS_300 = 300
export const STATUS_CODE_EXPRIED = 401
export const STATUS_CODE_MOBLIE_NETWORK = 408
export const STATUS_CODE_SEVER_ERROR = 500
export const STATUS_CODE_INVAILD_TOKEN = 1000
export const STATUS_CODE_TIMEOUT = 1001
/** The server answered, and the answer reports a failure. */
export const STATUS_CODE_SUCCESS_WITH_ERROR = 1002
export const STATUS_CODE_SUCCESS_WITH_ABORT = 1003
export const STATUS_CODE_FAILED_NETWORK = 1004
export const STATUS_CODE_FAILED_UPLOAD = 1009
/** The device is offline. */
export const STATUS_CODE_NETWORK = 1400
export const STATUS_CODE_INVALID_TOKEN = 1401
export const STATUS_CODE_NETWORK_404 = 1404
/** The device is online, but the back-end is slow or out of reach. */
export const STATUS_CODE_NETWORK_408 = 1408

export const STATUS_CODE = {
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_MOBLIE_NETWORK,
  STATUS_CODE_NETWORK,
  STATUS_CODE_SEVER_ERROR,
} as const

const { DEVICE_FAILURE, ACCOUNT_DELETED } = AUTH_ERROR_CODE

/** Whether the server refuses this phone for good: the account is bound to another phone, or was deleted. */
export const hasLeftPhone = (reason: string): boolean =>
  reason.includes(DEVICE_FAILURE) || reason.includes(ACCOUNT_DELETED)

const isLive = constants.ISLIVE
export const TIME_OUT_QUERY = isLive ? 5000 : 10000
export const TIME_OUT_MUTATION = isLive ? 10000 : 15000
export const TIME_OUT = isLive ? 10000 : 15000
export const TIME_OUT_FETCH = isLive ? 10000 : 15000

export const CONTENT_TYPE = 'content-type'
export const CONTENT_TYPE_FORM = 'application/x-www-form-urlencoded'
export const CONTENT_TYPE_JSON = 'application/json'
export const ACCEPT = 'Accept'
export const AUTHORIZATION = 'Authorization'
export const DEVICE_TOKEN = 'DeviceToken'
export const LANGUAGE = 'language'
export const X_AJAX_CALL = 'X-Ajax-Call'
export const VERSION = 'version'
export const OS = 'os'
export const PATCH_VERSION = 'patchVersion'
export const DEVICE_ID = 'deviceID'
export const DEVICE_NAME = 'deviceName'
export const DEVICE_TYPE = 'deviceType'

export const HEADER = { CONTENT_TYPE, CONTENT_TYPE_FORM, CONTENT_TYPE_JSON } as const

export const GET = 'GET'
export const POST = 'POST'
export const PUT = 'PUT'
export const DELETE = 'DELETE'
export const METHOD = { GET, POST, PUT, DELETE } as const

export function setCustomError(code?: number | null, error = '', errorReason = ''): CustomError {
  return { code: code ?? STATUS_CODE_UNKNOW, error, errorReason }
}

/** For query strings and form bodies. A blank becomes %20, which both understand. */
export function getQueryString(values: Readonly<Record<string, string | number | boolean>>): string {
  return Object.entries(values)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&')
}

/** Feature modules make headers with the engine's own `Headers`, too. */
export type HeaderList = Record<string, string> | Headers

export function recordOfHeaders(list: HeaderList): Record<string, string> {
  if (!(list instanceof Headers)) return list
  const record: Record<string, string> = {}
  list.forEach((value, name) => {
    record[name] = value
  })
  return record
}

/** Adds headers to `list`. One that is there already, also in other letter case, is replaced. */
export function appendHeader<List extends HeaderList>(headers: HeaderList, list: List): List {
  for (const [name, value] of Object.entries(recordOfHeaders(headers))) {
    if (list instanceof Headers) {
      list.set(name, value)
      continue
    }
    const known = Object.keys(list).find((other) => other.toLowerCase() === name.toLowerCase())
    Object.assign(list, { [known ?? name]: value })
  }
  return list
}
