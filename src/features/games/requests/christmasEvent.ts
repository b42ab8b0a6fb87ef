/** The seasonal event: a card invites to a wheel, the wheel brings a voucher, a short form gets it paid out. */

import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'
import { ask, type Call, call, isOutcomeOpen, networkTextOr } from '@/features/request/call'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { CHRISTMAS_CAMPAIGN_STATUS as STATUS } from '../season'
import {
  type ChristmasCampaignCheck,
  type ChristmasWheelInfo,
  type CustomerWheel,
  check,
  popups,
  progress,
  record,
  type SeasonalTurn,
  setUp,
  spinStatus,
  spins,
  wheelInfo,
} from '../state/christmasEventReducer'

const TRY_AGAIN = 'Vì một vài sự cố, vui lòng thử lại'

const failure = (name: string, reason?: string | null) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, `${name}_error`, reason || TRY_AGAIN)
const refusedBy =
  (name: string) =>
  ({ message }: { message?: string | null }) =>
    failure(name, message)

const firstSpin = (wheel?: CustomerWheel | null) => wheel?.listProductRandomDetails?.[0]

const wheelOf = (cartID: string) => ({
  document: queries.getApplyRandomStatus,
  variables: { cartID },
  at: 'getApplyRandomStatusResponse' as const,
  refused: refusedBy('getApplyRandomStatusResponse'),
})

/** Makes the customer's wheel. Each customer has one. */
export const initDataApplyRandomChristmasEventService = (cartID: string) =>
  call({
    document: mutations.initDataApplyRandom,
    variables: { cartID },
    at: 'initDataApplyRandomResponse',
    read(wheel: CustomerWheel) {
      if (firstSpin(wheel)?.randomDiscApplyID) return wheel
      throw failure('initDataApplyRandom', 'Khởi tạo vòng quay thất bại')
    },
    refused: refusedBy('initDataApplyRandom'),
    key: cartID,
    landed: async () => {
      const wheel: CustomerWheel = await ask(wheelOf(cartID))
      return firstSpin(wheel)?.randomDiscApplyID ? wheel : undefined
    },
    events: setUp,
  })

const WHEEL_INFO = 'getRandomAndDetailDiscountOptionBOList'

/** The segments of the wheel, and the prize that is already drawn. */
export const getChristmasWheelInfoService = (randomDiscApplyID: number) =>
  call({
    document: queries.getRandomAndDetailDiscountOptionBOList,
    variables: { randomDiscApplyID },
    at: 'careResponseData',
    read(answer: {
      message?: string | null
      getRandomAndDetailDiscountOptionBOListResponse?: Partial<ChristmasWheelInfo> | null
    }) {
      const found = answer.getRandomAndDetailDiscountOptionBOListResponse
      if (!found) throw failure(WHEEL_INFO, answer.message)
      const { randomResponse, discountOptionBORotationResponse } = found
      if (!randomResponse) throw failure(WHEEL_INFO, answer.message || 'Lỗi lấy thông tin [randomResponse]')
      if (!discountOptionBORotationResponse)
        throw failure(WHEEL_INFO, 'Lỗi lấy thông tin [discountOptionBORotationResponse]')
      return { randomResponse, discountOptionBORotationResponse }
    },
    refused: refusedBy(WHEEL_INFO),
    events: wheelInfo,
  })

const CHECK = 'getProcessCurrentChallengesByCampaignIdAndCartID'

const checkOf = (campaignId: number, cartID: string) => ({
  document: queries.getProcessCurrentChallengesByCampaignIdAndCartID,
  variables: { campaignId, cartID },
  at: 'getProcessCurrentChallengesAndApplyRandomStatusResponse' as const,
  refused: refusedBy(CHECK),
})

/** Asks how far the customer has come in the event. */
export const getCRMAndERPCheckingService = (campaignId: number, cartID: string) =>
  call({
    ...checkOf(campaignId, cartID),
    read(found: ChristmasCampaignCheck) {
      const { statusId, getApplyRandomStatusResponse: wheel } = found
      if (statusId === 0) throw failure(CHECK, `ERR code status [${statusId}]. Lỗi không xác định`)
      if (statusId === STATUS.EXPIRED) throw failure(CHECK, 'Chương trình đã hết hạn')
      if (statusId === STATUS.HAS_CREATED_NOT_PLAY && !firstSpin(wheel)?.randomDiscApplyID)
        throw failure(CHECK, 'Lỗi thông tin lượt quay')
      return found
    },
    events: check,
  })

/** What the campaign records: first the spin with its prize, later that the customer has filled in the form. */
export type ChristmasChallengeUpdate = {
  inputRequest: { paging: null; data: object } | null
  campaignId: number
  listAttributes: [{ discountValue: number | string; isFilledUserInfo: boolean }]
}

type RecordAnswer = {
  message?: string | null
  status?: string | null
  messageDetail?: string | null
}
const REFUSED: readonly unknown[] = ['0', '1', '2']
const RECORD = 'updateSaleOrderAndProcessCurrentChallenges'

/** `cartID` names the customer's wheel, where it can be seen whether the update has arrived. */
export const updateSaleOrderAndProcessCurrentChallengesService = (
  update: ChristmasChallengeUpdate,
  cartID: string,
): Call<string> => {
  const [{ isFilledUserInfo }] = update.listAttributes
  const reached: readonly unknown[] = isFilledUserInfo
    ? [STATUS.HAS_COMPLETED_AND_CLAIM]
    : [STATUS.HAS_PLAYED_NOT_INPUT, STATUS.HAS_COMPLETED_AND_CLAIM]
  return call({
    document: mutations.updateSaleOrderAndProcessCurrentChallenges,
    variables: update,
    at: 'careResponseData',
    read({ message, status, messageDetail }: RecordAnswer) {
      if (REFUSED.includes(status)) throw failure(RECORD, messageDetail)
      return message ?? ''
    },
    refused: refusedBy(RECORD),
    key: `${update.campaignId} ${isFilledUserInfo}`,
    landed: async () => {
      const { statusId }: ChristmasCampaignCheck = await ask(checkOf(update.campaignId, cartID))
      return reached.includes(statusId) ? '' : undefined
    },
    events: record,
  })
}

export const SYSTEM_FAILED = 'Hệ thống đang bị lỗi. Bạn vui lòng thử lại sau'

/** What the customer reads when their spin couldn't be recorded. */
export const whyNotRecorded = (failure: CustomError): string =>
  isOutcomeOpen(failure) ? failure.errorReason : networkTextOr(SYSTEM_FAILED)(failure)

/** Keeps the popup from coming again. Customers hear nothing when this fails: they just see the popup once more. */
export const updatePopupAlreadyOpenedChristmas = (popupCustomerId: number) =>
  call({
    document: mutations.updatePopupProgramByCustomerChristmas,
    variables: { inputRequest: { popupCustomerId } },
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionChristmasEvent, resetAllState } from '../state/christmasEventReducer'

export const resetDataChristmasPopup = popups.reset
export const resetDataChristmasWheelInfo = wheelInfo.reset
export const resetDataInitWheel = setUp.reset
export const resetDataCRMERPChecking = check.reset
export const resetDataUpdateRandomResult = record.reset

export const getPopupProgramByCustomerService = () =>
  call({
    document: queries.getPopupProgramByCustomer,
    at: 'careResponseData.listPopupProgramByCustomerResponse?',
    read: (list?: PopupProgram[] | null) => list ?? [],
    refused: refusedBy('getPopupProgramByCustomer'),
    events: popups,
  })

export const getSearchRandomChristmasEventService = () =>
  call({
    document: queries.getSearchRandomChristmasEvent,
    at: 'careResponseData.listSearchRotationResponse?',
    read: (list?: SeasonalTurn[] | null) => list ?? [],
    refused: refusedBy('getSearchRandomChristmasEvent'),
    events: spins,
  })

export const getProcessCampaignService = (campaignId: number) =>
  call({
    document: queries.getProcessCurrentChallengesByCampaignId,
    variables: { campaignId },
    at: 'getProcessCurrentChallengesResponse',
    refused: refusedBy('getProcessCurrentChallengesByCampaignId'),
    events: progress,
  })

export const getApplyRandomStatusService = (cartID: string) =>
  call({ ...wheelOf(cartID), events: spinStatus })
