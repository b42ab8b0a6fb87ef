/** Signs in with a phone number and a password. */
import { biometry } from '@/device/biometry'
import {
  getDeviceTokenWithPhone,
  oauthGrant,
  saveTokens,
  type TokenAnswer,
} from '@/features/customer/requests/tokens'
import { clearState, grant } from '@/features/customer/state/loginReducer'
import { abandon, type Call, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { eventsTracker } from '@/foundation/logging/tracker'
import { getAccessApp } from '@/foundation/storage/records'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import { configureInfoDevice } from '@/krv-sdk/metric/metricLogger'
import { type CustomError, STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { endSession } from '@/network/session'
import { keyText } from './keyText'

const GRANT_FAILED = 'Tiến trình xác thực thông tin bị lỗi. Vui lòng thử lại sau ít phút!'

export const start_get_token = grant.start
export const stop_get_token = grant.stop

/** Gives up a sign-in that is still under way, and forgets how the last one ended. */
export const resetLogin = (): AppThunk => (dispatch) => {
  abandon(grant.start.type)
  dispatch(clearState())
}

const accept =
  (phoneNumber: string, answer: TokenAnswer): AppThunk =>
  (dispatch) => {
    eventsTracker.setUserId(phoneNumber)
    configureInfoDevice({ userId: phoneNumber })
    saveTokens(answer, { phoneNumber })
    dispatch(stop_get_token(!answer.DeviceToken))
  }

/** An account without a password takes an empty one. Others refuse it, and the failure tells what they need. */
export const signIn =
  (phoneNumber: string, password = '', isKeptForBiometry = false): Call<TokenAnswer> =>
  (dispatch) => {
    // A code that is still being confirmed for another number must not sign that one in.
    if (getAccessApp().key !== phoneNumber) endSession()
    return dispatch(
      request({
        newestWins: true,
        async send(checkAwaited) {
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
            ['access_token', 'credential_stage', 'expires_in'],
          )
          const { credential_stage, expires_in } = answer
          LoggerWSInfo('get_oauth_token_response', 'response', phoneNumber, credential_stage, expires_in)
          checkAwaited()
          if (password && isKeptForBiometry) {
            await biometry.saveSensitiveCode(password, phoneNumber).catch(() => {
              throw setCustomError(STATUS_CODE_UNKNOW, 'The phone keeps no password')
            })
          }
          return answer
        },
        text: keyText(GRANT_FAILED),
        events: {
          start: start_get_token,
          succeed: (answer) => accept(phoneNumber, answer),
          fail({ errorReason }) {
            LoggerWSInfo('get_oauth_token_error', 'error', errorReason, phoneNumber)
            return stop_get_token(false, false, errorReason)
          },
        },
      }),
    )
  }

const TOO_MANY_TRIES = 429

/**
 * Whether the server has refused the password itself. Other failures say nothing about it: after too many tries, for
 * example, the right one is refused for a while, too.
 */
export const isWrongPassword = (error: CustomError) =>
  error.code >= 400 && error.code < 500 && error.code !== TOO_MANY_TRIES && !checkErrorNetwork(error)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Signs in, and gives only whether the password was right. */
export const get_oauth_tokenV2 =
  (phoneNumber = '', password = '', isKeptForBiometry = false): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { data } = await dispatch(signIn(phoneNumber, password, isKeptForBiometry))
    return data !== undefined
  }
