/** Gets, refreshes and stores the tokens of the signed-in customer. */
import { request, settle } from '@/features/request/call'
import { asThunk } from '@/features/request/events'
import type { AppThunk } from '@/features/slices'
import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { withLoader } from '@/foundation/overlays/withLoader'
import {
  type AccessApp,
  getAccessApp,
  getLocalPackageCodePush,
  setAccessApp,
} from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getDeviceName, getUniqueId } from '@/foundation/utils/device'
import { apiBase } from '@/network/apiBase'
import { POST, STATUS_CODE_EXPRIED, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { endSession, REFRESH_TAG } from '@/network/session'
import { refresh } from '../state/loginReducer'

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

const isGiven = (value: unknown) =>
  value !== undefined && value !== null && value !== '' && value !== NO_DEVICE_TOKEN

type PhoneFields = { device_id: string; deviceName: string; patchVersion: string; version: string }

/**
 * Sends a form to the token endpoint. `fill` gets the fields that tell of this phone; without the `needed` ones the
 * answer is of no use.
 */
export async function oauthGrant(
  fill: (phone: PhoneFields) => Record<string, string>,
  needed: ReadonlyArray<keyof TokenAnswer> = [],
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
    throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, `${name} not found`)
  }
  return answer
}

export type SignIn = {
  phoneNumber: string
  /** A code has just proved the number: nothing that was stored before belongs to this sign-in. */
  isNew?: boolean
}

let ownToken: string | undefined

/** Whether the stored token comes from a sign-in on another page of the browser: all its pages share one storage. */
export const isSignInOfOtherPage = (): boolean => getAccessApp().access_token !== ownToken

/**
 * The only place where tokens are stored. With `signIn` they begin a sign-in with that number, without it they renew
 * the present one. Stored fields that the answer lacks stay, unless they belong to another number.
 */
export function saveTokens(answer: TokenAnswer, signIn?: SignIn): void {
  const { access_token, credential_stage, expires_in, refresh_token, DeviceToken } = answer
  const update: AccessApp = {}
  if (signIn) update.key = signIn.phoneNumber
  if (isGiven(access_token)) {
    update.access_token = access_token
    ownToken = access_token
  }
  if (isGiven(credential_stage)) update.credential_stage = credential_stage
  if (isGiven(expires_in)) update.expires_in = expires_in
  // The server sends an empty one until the number is proved. It replaces that of an earlier sign-in.
  if (isGiven(refresh_token) || (signIn && refresh_token === '')) update.refresh_token = refresh_token
  if (isGiven(DeviceToken)) update.deviceToken = DeviceToken

  const { key } = getAccessApp()
  const isOther = signIn !== undefined && (signIn.isNew || (!!key && key !== signIn.phoneNumber))
  const isUnproved = signIn !== undefined && credential_stage === ENUM_CREDENTIAL_STAGE.INIT
  // An answer that is still on its way would store tokens of the other number, or count as the proof that the server
  // asks for again.
  if (isOther || isUnproved) endSession()
  const ofOneNumber = ['refresh_token', 'expires_in', 'deviceToken'] as const
  setAccessApp({ update, keyRemove: isOther ? ofOneNumber.filter((name) => !(name in update)) : [] })

  // For the next start: the token must not sign in a customer who closed the app instead of typing the code.
  if (signIn) storage.setItem(CONST_STORAGE.IS_NEED_LOGINCODE, isUnproved)
}

/** For a number that moves to this phone: takes away what belongs to the number before it. */
export function claimNumber(phoneNumber: string): void {
  endSession()
  setAccessApp({ update: { key: phoneNumber }, keyRemove: ['deviceToken', 'access_token', 'refresh_token'] })
}

/** The device token when it belongs to this number, else an empty text. */
export async function getDeviceTokenWithPhone(phoneNumber = ''): Promise<string> {
  const { key, deviceToken } = getAccessApp()
  return key === phoneNumber ? (deviceToken ?? '') : ''
}

const keep =
  (answer: TokenAnswer): AppThunk =>
  () => {
    // Otherwise the customer has meanwhile signed out on another page of the browser.
    if (getAccessApp().access_token) saveTokens(answer)
  }

/** A refresh token works once: a second request for new tokens gets the answer to the first. */
const renewTokens = (send: () => Promise<TokenAnswer | undefined>) =>
  request({
    slot: 'token renewal',
    isBusy: () => true,
    send: async () => (await send()) ?? {},
    // The server's own text: the client of the back-end finds out from it whether the sign-in has ended.
    text: ({ errorReason }) => errorReason,
    events: {
      succeed: ({ access_token, expires_in, refresh_token }) =>
        access_token ? keep({ access_token, expires_in, refresh_token }) : [],
    },
  })

/** For the client of the back-end, after a refused token. Rejects with the failure of the request. */
export async function refreshOAuthService(): Promise<string | undefined> {
  const url = API_CONST.API_REQUEST_OAUTH_TOKEN
  const options = { ...TOKEN_CALL, isRefreshToken: true }
  const data = await settle(dispatch(renewTokens(() => apiBase<TokenAnswer>(url, POST, {}, options))))
  // The customer has signed out meanwhile.
  if (!data) throw setCustomError(STATUS_CODE_EXPRIED, 'invalid_token')
  LoggerWSInfo(REFRESH_TAG, 'refreshOAuthService-response')
  return data.access_token || undefined
}

/** Refreshes, and marks that in the store. Gives undefined when such a refresh is running already. */
export const refreshToken = (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
  if (getState().loginReducer.isRefreshingToken) return undefined
  dispatch(refresh.start())
  const { refresh_token = '' } = getAccessApp()
  const { data = {} } = await dispatch(
    renewTokens(() =>
      oauthGrant(({ device_id, deviceName, version, patchVersion }) => ({
        grant_type: 'refresh_token',
        device_id,
        deviceName,
        version,
        patchVersion,
        refresh_token,
      })),
    ),
  )
  const isRefreshed = isGiven(data.access_token) && isGiven(data.expires_in)
  if (isRefreshed) saveTokens({ credential_stage: data.credential_stage })
  dispatch(refresh.stop(!isRefreshed))
  return isRefreshed
}

/** Gets a refresh token for a customer who signed in by a code alone. The next load of the customer tries again. */
export async function getRefreshTokenSlient(): Promise<void> {
  const { key = '', deviceToken = '' } = getAccessApp()
  const { data } = await dispatch(
    request({
      send: () =>
        oauthGrant(({ device_id, deviceName, patchVersion, version }) => ({
          grant_type: 'password',
          username: key,
          password: '',
          device_id,
          deviceName,
          patchVersion,
          version,
          DeviceToken: deviceToken,
        })),
      events: { succeed: ({ refresh_token }) => (refresh_token ? keep({ refresh_token }) : []) },
    }),
  )
  if (data?.refresh_token) LoggerWSInfo(REFRESH_TAG, 'getRefreshTokenSlient')
}

const DAY = 86_400

export const daysLeftUntilExpirationToken = (lifetime: number) => Math.trunc(lifetime / DAY)

/** `lifetime` is the number of seconds for which the token was issued, not what is left of it. */
export const isTokenExpiringSoon = (lifetime: number) => lifetime < 7 * DAY

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const updateExpireToken = asThunk(refresh.update)

/**
 * For callers that can't go on without new tokens: a loader covers the screen meanwhile. A failure changes nothing: the
 * next call that is refused tries again.
 */
export async function refreshOAuthServiceWithLoading(): Promise<void> {
  await withLoader(refreshOAuthService()).catch(() => {})
}

/** Whether the number signs in without a password. Stores nothing. */
export const isEmptyPassword =
  (phoneNumber: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const DeviceToken = await getDeviceTokenWithPhone(phoneNumber)
    const { data } = await dispatch(
      request({
        send: () =>
          oauthGrant(({ device_id, deviceName, patchVersion }) => ({
            grant_type: 'password',
            username: phoneNumber,
            password: '',
            device_id,
            deviceName,
            patchVersion,
            ...(DeviceToken && { DeviceToken }),
          })),
      }),
    )
    return isGiven(data?.access_token)
  }
