/** The lucky wheel: the back-end draws the prize, and hears which segment the customer was shown. */

import { ask, type Call, call, isOutcomeOpen, networkTextOr, request } from '@/features/request/call'
import type { AppThunk, RootState } from '@/features/slices'
import { constants } from '@/foundation/constants/app'
import { logEventGA } from '@/foundation/logging/analytics'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { tell } from '@/foundation/overlays/tell'
import { getCustomer } from '@/foundation/storage/records'
import { get_string_current_date_full } from '@/foundation/utils/dates/formats'
import {
  type CustomError,
  STATUS_CODE_NETWORK,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_NETWORK_408,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  setCustomError,
} from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import {
  prize,
  turnDetail,
  turns,
  type UpdateAnswer,
  update,
  type WheelSegmentOption,
  type WheelTurn,
  type WheelTurnDetail,
} from '../state/gameInAppReducer'
import { resultOf } from '../turns'

const FAILED = 'Đã có lỗi xảy ra'
const RELOAD_GAME = 'Vì một vài sự cố, bạn vui lòng bấm tải lại trò chơi để tiếp tục'
const RETRIES = 3

export const LUCKY_WHEEL_GAME_ERROR_TYPE = {
  SUCCESS: { code: 0 },
  INPUT_REQUEST_ERROR: { code: 100, error: 'input_request_error', text: 'Lỗi tham số đầu vào' },
  BUSSINESS_ERROR: { code: 101, error: 'business_error', text: 'Lỗi nghiệp vụ' },
  SYSTEM_ERROR: { code: 102, error: 'system_error', text: 'Lỗi hệ thống' },
  SYSTEM_ALREADY_APPLIED_DATA_ERROR: {
    code: 103,
    error: 'system_aldready_applied_data_error',
    text: 'Hệ thống đã ghi nhận thông tin áp dụng',
  },
  CUSTOMER_DENIED_ERROR: {
    code: 104,
    error: 'customer_denied_error',
    text: 'Khách hàng từ chối tham gia quay',
  },
  SESSION_INSERT_GET_ERROR: {
    code: 105,
    error: 'session_insert_get_error',
    text: 'Lỗi thêm/lấy thông tin vào session',
  },
  DATA_SESSION_UI_AND_SERVICE_NOT_MATCH: {
    code: 106,
    error: 'data_session_ui_and_service_not_match',
    text: 'Dữ liệu session và ui là không khớp',
  },
}
const { SUCCESS, ...REFUSALS } = LUCKY_WHEEL_GAME_ERROR_TYPE
const UNKNOWN = { error: 'app_error', text: FAILED }
/** After these the turns are loaded again. */
const OUTDATED = [
  REFUSALS.SESSION_INSERT_GET_ERROR.error,
  REFUSALS.DATA_SESSION_UI_AND_SERVICE_NOT_MATCH.error,
]

const refusal = (error: string, text: string) => setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, error, text)
const wheel = (state: RootState) => state.gameInAppReducer.luckyWheelGame

/** Lets the remote log follow a turn step by step. */
const logged =
  <Data>(name: string, sent: Call<Data>): Call<Data> =>
  async (dispatch) => {
    const outcome = await dispatch(sent)
    const { data, error } = outcome
    LoggerWSInfo(`${name} ${error ? 'CATCH' : 'RESPONSE'}`, 'response', JSON.stringify(error ?? data))
    return outcome
  }

export const isTurnExpired = ({ cusExprieTime }: WheelTurn) => !(Date.parse(cusExprieTime ?? '') > Date.now())

type TurnsAnswer = { isError?: boolean | null; listSearchRotationResponse?: WheelTurn[] | null }

/** A refusal counts as a failure. As an empty list it would tell customers that they have no turns. */
export const getSearchRandom = () =>
  logged(
    'getSearchRandom',
    call({
      document: queries.getSearchRandom,
      at: 'careResponseData',
      read: ({ isError, listSearchRotationResponse: list }: TurnsAnswer) =>
        isError === false ? (list ?? []).filter((turn) => !isTurnExpired(turn)) : [],
      text: networkTextOr(),
      isBusy: (state) => wheel(state).turnData.fetching,
      keepsData: true,
      events: turns,
    }),
  )

type DetailAnswer = { isError?: boolean | null; discountOptionBORotationResponse?: WheelTurnDetail | null }

/** `isRetry` keeps what is known of the turn while it is asked for again. */
export const getDetailByRandomDiscApplyID =
  (randomDiscApplyID: number, isRetry = false): Call<WheelTurnDetail> =>
  (dispatch, getState) => {
    const { retryTime } = wheel(getState()).detailByRandomDiscApplyIDData.retryData
    const withoutOptions = () => refusal('cusRandomDiscountOptionBOList_not_found', RELOAD_GAME)
    const sent = call({
      document: queries.getDetailByRandomDiscApplyID,
      variables: { randomDiscApplyID },
      at: 'careResponseData',
      refused: ({ isError, message }) => {
        if (!isError) return refusal('response_not_found', RELOAD_GAME)
        if (constants.ISDEV) tellDeveloper(message || 'Lỗi')
        return withoutOptions()
      },
      read: ({ isError, discountOptionBORotationResponse: detail }: DetailAnswer) => {
        if (isError !== false || !detail?.cusRandomDiscountOptionBOList?.length) throw withoutOptions()
        return detail
      },
      isBusy: (state) => wheel(state).detailByRandomDiscApplyIDData.fetching,
      key: randomDiscApplyID,
      keepsData: isRetry,
      events: {
        ...turnDetail,
        succeed: (detail) => [turnDetail.succeed(detail), turnDetail.retry({ retryTime: 0, data: '' })],
        fail: (failure) => [
          turnDetail.fail(failure),
          turnDetail.retry({ retryTime: retryTime + 1, data: randomDiscApplyID }),
        ],
      },
    })
    return dispatch(logged('getDetailByRandomDiscApplyID', sent))
  }

const tellDeveloper = (message: string) => tell({ title: 'LỖI', message, confirmText: 'ĐÓNG' })

export const getRandom = (saleOrderDetailID: string, sessionID: string) =>
  logged(
    'getRandom',
    call({
      document: queries.getRandom,
      variables: { saleOrderDetailID, sessionID },
      at: 'randomResponse',
      refused: () => setCustomError(undefined, '', FAILED),
      isBusy: (state) => wheel(state).winnerData.fetching,
      key: sessionID,
      // The server draws once for a session, so a prize that is dropped here isn't lost.
      newestWins: true,
      events: prize,
    }),
  )

export const resetDataWhenUpdateFail = (): AppThunk => (dispatch) => {
  dispatch(turnDetail.reset())
  dispatch(prize.reset())
}

/** For a customer who gives up: gives the result if it stands on the order after all. */
export const lookForResult = (turnId: number) => request({ send: () => findResult(turnId) })

const NETWORK_CODES = [STATUS_CODE_NETWORK, STATUS_CODE_NETWORK_404, STATUS_CODE_NETWORK_408]
/** Whether it can help to send the result again. It can't when the order has refused it. */
export const isWorthRetry = (failure: CustomError) =>
  isOutcomeOpen(failure) || NETWORK_CODES.includes(failure.code) || failure.error.includes('Timeout exceeded')

/** Looks at the list of open turns. When this one has gone from it, its result stands on the order. */
async function findResult(turnId?: number): Promise<UpdateAnswer | undefined> {
  const owed = await ask({
    document: queries.getSearchRandom,
    at: 'careResponseData.listSearchRotationResponse?',
    read: (list?: Pick<WheelTurn, 'randomDiscApplyID'>[] | null) => list ?? [],
    landed: true,
  })
  const isOwed = owed.some(({ randomDiscApplyID }) => randomDiscApplyID === turnId)
  return isOwed ? undefined : { isError: false, messageDetail: SUCCESS.code }
}

/** Sends a single time which segment was won. `retries` says how many tries came before. */
const sendResult =
  (option: WheelSegmentOption, retries: number): Call<UpdateAnswer> =>
  (dispatch, getState) => {
    const detail = wheel(getState()).detailByRandomDiscApplyIDData.data
    const order = {
      saleOrderID: detail?.saleOrderID?.trim(),
      saleOrderDetailID: detail?.saleOrderDetailID?.trim(),
      productID: detail?.productID?.trim(),
    }
    const inputRequest = resultOf({ ...detail, ...order }, option)
    LoggerWSInfo('updateSaleOrderRotation RESPONSE', 'request', JSON.stringify(inputRequest))
    return dispatch(
      call({
        document: mutations.updateSaleOrderRotation,
        variables: { inputRequest },
        read: (found?: { careResponseData?: UpdateAnswer | null } | null) => {
          const answer = found?.careResponseData
          if (!answer) throw setCustomError()
          const result = Number.parseInt(String(answer.messageDetail), 10)
          // The attempt before may have arrived, though its answer did not.
          if (retries > 0 && result === REFUSALS.SYSTEM_ALREADY_APPLIED_DATA_ERROR.code) return answer
          if (answer.isError) throw refusal('is_error_response', FAILED)
          if (result === SUCCESS.code) return answer
          const { error, text } = Object.values(REFUSALS).find(({ code }) => code === result) ?? UNKNOWN
          throw refusal(error, text)
        },
        keepsData: retries > 0,
        key: detail?.randomDiscApplyID,
        landed: () => findResult(detail?.randomDiscApplyID),
        events: {
          ...update,
          succeed: (answer) => {
            const userId = String(getCustomer().customerId)
            void logEventGA('game_luckyWheel', { userId, time: get_string_current_date_full() })
            return [update.succeed(answer), update.retry({ retryTime: 0, data: null })]
          },
          fail: (failure) => {
            if (!isWorthRetry(failure))
              return [update.fail(failure), ...(OUTDATED.includes(failure.error) ? [getSearchRandom()] : [])]
            const next = update.retry({ retryTime: retries + 1, data: option })
            return retries < RETRIES ? next : [next, update.fail({ ...failure, code: -1 })]
          },
        },
      }),
    )
  }

/** Sends which segment was won, and tries again while that can help, up to four times in all. */
export const updateSaleOrderRotation =
  (option: WheelSegmentOption, isRetry = false): Call<UpdateAnswer> =>
  async (dispatch, getState) => {
    const { fetching, retryData } = wheel(getState()).updateSaleOrderRotationData
    if (fetching && !isRetry) return {}
    for (let retries = isRetry ? retryData.retryTime : 0; ; retries += 1) {
      const outcome = await dispatch(logged('updateSaleOrderRotation', sendResult(option, retries)))
      if (!outcome.error || !isWorthRetry(outcome.error) || retries >= RETRIES) return outcome
    }
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export {
  setCustomError as setGetDetailByRandomDiscApplyIDError,
  setCustomError as setUpdateSaleOrderRotationError,
} from '@/network/errors'
export { actionLuckyWheel } from '../state/gameInAppReducer'
