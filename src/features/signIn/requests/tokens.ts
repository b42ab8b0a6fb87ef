/** Gets, refreshes and stores the tokens of the signed-in customer. */
import { biometry } from '@/device/biometry'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { eventsTracker } from '@/foundation/logging/tracker'
import { service } from '@/foundation/services'
import {
  type AccessApp,
  getAccessApp,
  getLocalPackageCodePush,
  setAccessApp,
} from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getDeviceName, getUniqueId } from '@/foundation/utils/device'
import { sleep } from '@/foundation/utils/timers'
import { configureInfoDevice } from '@/krv-sdk/metric/metricLogger'
import { apiBase } from '@/network/apiBase'
import { POST, STATUS_CODE_EXPRIED, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { currentSession, endSession, REFRESH_TAG } from '@/network/session'
import { textOfFailure } from '../failures'
import { runSignInSteps } from '../sessionSteps'
import { loginAction } from '../state/loginReducer'

export { set_token } from './authen'

export type TokenAnswer = Partial<{
  access_token: string
  credential_stage: string
  /** Seconds, as issued. */
  expires_in: number
  refresh_token: string
  /** Binds the account to this phone; "{noop}" stands for none. */
  DeviceToken: string
}>

const NO_DEVICE_TOKEN = '{noop}'
const TOKEN_CALL = { isCustomToken: true, isOauthenToken: true, _timeout: 60_000 }
const GRANT_FAILED = 'Tiến trình xác thực thông tin bị lỗi. Vui lòng thử lại sau ít phút!'
const INCOMPLETE = 'Tiến trình lấy thông tin user không đầy đủ. Vui lòng thử lại!'

const isGiven = (value: unknown) =>
  value !== undefined && value !== null && value !== '' && value !== NO_DEVICE_TOKEN

type PhoneFields = { device_id: string; deviceName: string; patchVersion: string; version: string }

type GrantOptions = {
  /** Fields without which the answer is of no use. */
  needed?: ReadonlyArray<keyof TokenAnswer>
  /** The text when one of them is missing. */
  reason?: string
}

/** Sends a form to the token endpoint and checks the answer. `fill` gets the fields that tell of this phone. */
export async function oauthGrant(
  fill: (phone: PhoneFields) => Record<string, string>,
  { needed = [], reason = INCOMPLETE }: GrantOptions = {},
): Promise<TokenAnswer> {
  const form = fill({
    device_id: (await getUniqueId()) ?? '',
    deviceName: await getDeviceName(),
    patchVersion: getLocalPackageCodePush().label ?? '',
    version: '2.0',
  })
  const url = API_CONST.API_REQUEST_OAUTH_TOKEN
  const answer = (await apiBase<TokenAnswer>(url, POST, form, TOKEN_CALL)) ?? {}
  const missing = needed.find((name) => !isGiven(answer[name]))
  if (missing) {
    const name = missing === 'DeviceToken' ? 'device_token' : missing
    throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, `${name} not found`, reason)
  }
  return answer
}

type SignIn = {
  phoneNumber: string
  /** Proved by a code, so nothing of what was stored before belongs to it. */
  isNew?: boolean
}

/**
 * The only place where tokens are stored. With `signIn` they begin the sign-in of that number, without it they
 * renew the present one. What the answer lacks stays, unless it belongs to another number.
 */
export function saveTokens(answer: TokenAnswer, signIn?: SignIn): void {
  const { access_token, credential_stage, expires_in, refresh_token, DeviceToken } = answer
  const update: AccessApp = {}
  if (signIn) update.key = signIn.phoneNumber
  if (isGiven(access_token)) update.access_token = access_token
  if (isGiven(credential_stage)) update.credential_stage = credential_stage
  if (isGiven(expires_in)) update.expires_in = expires_in
  // A sign-in under way has no refresh token yet, and says so with an empty one.
  if (isGiven(refresh_token) || (signIn && refresh_token === '')) update.refresh_token = refresh_token
  if (isGiven(DeviceToken)) update.deviceToken = DeviceToken

  const { key } = getAccessApp()
  const isOther = signIn !== undefined && (signIn.isNew || (!!key && key !== signIn.phoneNumber))
  const isUnproved = signIn !== undefined && credential_stage === ENUM_CREDENTIAL_STAGE.INIT
  // Answers on their way to the number before would bring its tokens back, beside those of this one. And who has to
  // prove a number again has not done so by an attempt from before.
  if (isOther || isUnproved) endSession()
  const ofOneNumber = ['refresh_token', 'expires_in', 'deviceToken'] as const
  setAccessApp({ update, keyRemove: isOther ? ofOneNumber.filter((name) => !(name in update)) : [] })

  // Read at the next start: whoever closes the app instead of typing the code must not be let in by the token.
  if (signIn) storage.setItem(CONST_STORAGE.IS_NEED_LOGINCODE, isUnproved)
}

/** Before a number moves to this phone: nothing that belongs to the customer before may be sent or stored for it. */
export function claimNumber(phoneNumber: string): void {
  endSession()
  setAccessApp({ update: { key: phoneNumber }, keyRemove: ['deviceToken', 'access_token', 'refresh_token'] })
}

/** The device token is sent for no other number than its own. */
export async function getDeviceTokenWithPhone(phoneNumber = ''): Promise<string> {
  const { key, deviceToken } = getAccessApp()
  return key === phoneNumber ? (deviceToken ?? '') : ''
}

export const start_get_token = () => ({ type: loginAction.START_GET_TOKEN })
export const stop_get_token = (isNewAccount = false, isSuccess = true, msgError = '') => ({
  type: loginAction.STOP_GET_TOKEN,
  isSuccess,
  msgError,
  isNewAccount,
})

export const resetLogin = (): AppThunk => (dispatch) => {
  dispatch({ type: loginAction.CLEAR_STATE })
}

export const updateExpireToken =
  (isFetching = false): AppThunk =>
  (dispatch) => {
    dispatch({ type: loginAction.UPDATE_REFRESH_TOKEN, isFetching })
  }

let newestGrant = 0

/**
 * Signs in with a number and a password; an empty password asks how the number may sign in. Gives whether tokens
 * were stored, and nothing while another sign-in runs. The slice holds the text of a failure.
 */
export const get_oauth_tokenV2 =
  (phoneNumber = '', password = '', isKeptForBiometry = false): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    if (getState().loginReducer.isFetching) return undefined
    dispatch(start_get_token())
    newestGrant += 1
    const thisGrant = newestGrant
    // Whoever turns to another number has given up the one before. Its proof could still come, and let them in there.
    if (getAccessApp().key !== phoneNumber) endSession()
    const session = currentSession()
    // The customer may have left for another number in the meantime.
    const isAwaited = () => thisGrant === newestGrant && getState().loginReducer.isFetching
    // Or be signing out: what is stored now would outlive that.
    function checkAwaited(): void {
      if (isAwaited() && session === currentSession()) return
      throw setCustomError(STATUS_CODE_EXPRIED, 'invalid_token')
    }

    try {
      const DeviceToken = await getDeviceTokenWithPhone(phoneNumber)
      LoggerWSInfo('get_oauth_token', 'request', API_CONST.API_REQUEST_OAUTH_TOKEN, phoneNumber)
      const answer = await oauthGrant(
        ({ device_id, deviceName, patchVersion, version }) => ({
          grant_type: 'password',
          username: phoneNumber,
          password,
          device_id,
          deviceName,
          patchVersion,
          version,
          ...(DeviceToken && { DeviceToken }),
        }),
        { needed: ['access_token', 'credential_stage', 'expires_in'] },
      )
      const { credential_stage, expires_in } = answer
      LoggerWSInfo('get_oauth_token_response', 'response', phoneNumber, credential_stage, expires_in)
      checkAwaited()

      if (password && isKeptForBiometry) {
        await biometry.saveSensitiveCode(password, phoneNumber)
        checkAwaited()
      }
      eventsTracker.setUserId(phoneNumber)
      configureInfoDevice({ userId: phoneNumber })
      saveTokens(answer, { phoneNumber })
      dispatch(stop_get_token(!answer.DeviceToken))
    } catch (error) {
      LoggerWSInfo('get_oauth_token_error', 'error', reasonOf(error), phoneNumber)
      if (isAwaited()) dispatch(stop_get_token(false, false, textOfFailure(error, GRANT_FAILED)))
      return false
    }
    await runSignInSteps()
    return true
  }

let refreshing: { session: number; answer: Promise<TokenAnswer> } | undefined

/** A refresh token works once, so whoever needs new tokens meanwhile gets those that are on their way. */
function refreshOnce(send: () => Promise<TokenAnswer | undefined>): Promise<TokenAnswer> {
  const session = currentSession()
  if (refreshing?.session === session) return refreshing.answer

  async function refresh(): Promise<TokenAnswer> {
    try {
      const answer = (await send()) ?? {}
      if (session !== currentSession()) throw setCustomError(STATUS_CODE_EXPRIED, 'invalid_token')
      const { access_token, expires_in, refresh_token } = answer
      if (access_token) saveTokens({ access_token, expires_in, refresh_token })
      return answer
    } finally {
      if (refreshing?.session === session) refreshing = undefined
    }
  }
  refreshing = { session, answer: refresh() }
  return refreshing.answer
}

/** For the client of the back-end, after a refused token. Rejects with the failure of the call. */
export async function refreshOAuthService(): Promise<string | undefined> {
  const url = API_CONST.API_REQUEST_OAUTH_TOKEN
  const answer = await refreshOnce(() =>
    apiBase<TokenAnswer>(url, POST, {}, { ...TOKEN_CALL, isRefreshToken: true }),
  )
  LoggerWSInfo(REFRESH_TAG, 'refreshOAuthService-response')
  return answer.access_token || undefined
}

/** Customers stand at the till, and their code needs no token: a silent service must not keep them from it. */
const PATIENCE = 3000

export async function refreshOAuthServiceWithLoading(): Promise<void> {
  service('showLoader')()
  try {
    await Promise.race([refreshOAuthService(), sleep(PATIENCE)])
  } catch {
    // The stored token may still serve; the next refused call tells.
  } finally {
    service('hideLoader')()
  }
}

/** Refreshes under the flag of the slice; a second call while it runs gives nothing. */
export const refreshToken = (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
  if (getState().loginReducer.isRefreshingToken) return undefined
  dispatch({ type: loginAction.START_REFRESH_TOKEN })
  const { refresh_token = '' } = getAccessApp()
  const isRefreshed = await refreshOnce(() =>
    oauthGrant(({ device_id, deviceName, version, patchVersion }) => ({
      grant_type: 'refresh_token',
      device_id,
      deviceName,
      version,
      patchVersion,
      refresh_token,
    })),
  ).then(
    ({ access_token, expires_in, credential_stage }) => {
      if (!isGiven(access_token) || !isGiven(expires_in)) return false
      saveTokens({ credential_stage })
      return true
    },
    () => false,
  )
  dispatch({ type: loginAction.STOP_REFRESH_TOKEN, error: !isRefreshed })
  return isRefreshed
}

/** Gets a refresh token for a customer who signed in by a code alone. */
export async function getRefreshTokenSlient(): Promise<void> {
  const session = currentSession()
  const { key = '', deviceToken = '' } = getAccessApp()
  try {
    const { refresh_token } = await oauthGrant(({ device_id, deviceName, patchVersion, version }) => ({
      grant_type: 'password',
      username: key,
      password: '',
      device_id,
      deviceName,
      patchVersion,
      version,
      DeviceToken: deviceToken,
    }))
    if (!refresh_token || session !== currentSession()) return
    saveTokens({ refresh_token })
    LoggerWSInfo(REFRESH_TAG, 'getRefreshTokenSlient')
  } catch {
    // The next load of the customer asks again.
  }
}

/** Whether the number signs in without a password. Stores nothing. */
export const isEmptyPassword =
  (phoneNumber: string): AppThunk<Promise<boolean>> =>
  async () => {
    try {
      const DeviceToken = await getDeviceTokenWithPhone(phoneNumber)
      const { access_token } = await oauthGrant(({ device_id, deviceName, patchVersion }) => ({
        grant_type: 'password',
        username: phoneNumber,
        password: '',
        device_id,
        deviceName,
        patchVersion,
        ...(DeviceToken && { DeviceToken }),
      }))
      return isGiven(access_token)
    } catch {
      return false
    }
  }

const DAY = 86_400

export const daysLeftUntilExpirationToken = (lifetime: number) => Math.trunc(lifetime / DAY)

/** Compares the lifetime as it was issued. */
export const isTokenExpiringSoon = (lifetime: number) => lifetime < 7 * DAY
