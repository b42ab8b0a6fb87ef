/** Tells an offline device from a back-end that is slow or out of reach. Nothing here ever fails. */
import { translate } from '@/foundation/i18n'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { debounce } from '@/foundation/utils/debounce'
import { reachability } from '@/platform/reachability'
import { settings } from '@/platform/settings'
import {
  type CustomError,
  POST,
  STATUS_CODE_NETWORK,
  STATUS_CODE_NETWORK_408,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_SUCCESS_300,
  setCustomError,
} from './errors'
import { send } from './http'

export type NetworkState = {
  isConnected: boolean | null
  isInternetReachable: boolean | null
  type: string | null
}

const HEALTH_TIMEOUT = 3000
const CHECK_CONNECTION = 'Vui lòng kiểm tra lại đường truyền mạng.'
const SLOW_SYSTEM = 'Xin lỗi, thời gian phản hồi từ hệ thống chậm. Vui lòng thử lại sau!'
const NOT_CONNECTED = 'Kết nối mạng bị gián đoạn!\u00a0Vui lòng kiểm tra kết nối mạng của bạn và thử lại sau.'

/** Whether the back-end gateway answers. */
export async function healtyCheck(): Promise<boolean> {
  const check = new AbortController()
  try {
    const url = `${settings.HOST}appping.html`
    const { status } = await send({ url, method: POST, timeout: HEALTH_TIMEOUT, signal: check.signal })
    return status >= STATUS_CODE_SUCCESS_200 && status < STATUS_CODE_SUCCESS_300
  } catch {
    return false
  } finally {
    // A check that hangs would keep a connection busy that other requests need.
    check.abort()
  }
}

/** What the device itself knows, without asking the gateway. */
export async function getNetWorkState(): Promise<NetworkState> {
  try {
    const { isConnected = null, isInternetReachable = null, type = null } = await reachability.fetch()
    return { isConnected, isInternetReachable, type }
  } catch {
    return { isConnected: null, isInternetReachable: null, type: null }
  }
}

export async function getStatusNetworkWithBackBone(): Promise<NetworkState> {
  const netWorkState = await getNetWorkState()
  return { ...netWorkState, isInternetReachable: await healtyCheck() }
}

const neverSent = new WeakSet<object>()

export const offlineError = () =>
  setCustomError(STATUS_CODE_NETWORK, 'Lỗi mạng', translate('fetchAPI.no_connected'))

/** The same failure for a call that was never sent. `wasNeverSent` knows it again. */
export function offlineBeforeSending(): CustomError {
  const failure = offlineError()
  neverSent.add(failure)
  return failure
}

/** Whether the call failed before it was sent, so that the back-end can't know of it. */
export const wasNeverSent = (failure: unknown): boolean => neverSent.has(Object(failure))

export function getMessageFromNetworkState(type: string | null, text = ''): CustomError {
  const texts: Record<string, string> = {
    wifi: translate('fetchAPI.error_time_out_withConnectedWifi'),
    cellular: translate('fetchAPI.error_time_out_withConnectedCellular'),
  }
  return setCustomError(STATUS_CODE_NETWORK_408, 'Network[408]', texts[type ?? ''] ?? text)
}

export async function quickGetStatusNetwork(): Promise<CustomError | undefined> {
  const { isConnected, type } = await getNetWorkState()
  if (isConnected !== false || type === null) return undefined
  return getMessageFromNetworkState(type, CHECK_CONNECTION)
}

/** The full diagnosis: nothing when all is well, else why the customer has to wait. */
export async function getStatusNetwork(): Promise<CustomError | undefined> {
  if (await healtyCheck()) return undefined

  const { isConnected, type } = await getNetWorkState()
  if (isConnected === null || type === null) return undefined
  if (!isConnected) return getMessageFromNetworkState(type, NOT_CONNECTED)
  if (await healtyCheck()) return setCustomError(STATUS_CODE_NETWORK_408, 'Network[408]', SLOW_SYSTEM)
  return getMessageFromNetworkState(type, CHECK_CONNECTION)
}

/** Gives whether the token was refreshed; `lifetime` is in seconds. */
export async function autoRefreshToken(lifetime?: number): Promise<boolean> {
  try {
    if (!lifetime || !service('isTokenExpiringSoon')(lifetime)) return false
    return Boolean(await service('refreshOAuthService')())
  } catch {
    return false
  }
}

/** Checks the stored token once, 5 s after the last call of a burst. */
export const checkTokenValidity = debounce(() => {
  const { access_token, expires_in } = getAccessApp()
  if (access_token) void autoRefreshToken(expires_in)
}, 5000)
