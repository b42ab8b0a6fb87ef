/** The seasonal event: the card that invites to it, the customer's wheel, and how far the customer has come. */

import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'
import { asRequest, carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import { requestSlot } from '@/features/request/requestSlot'
import type { CustomError } from '@/network/errors'
import type { WheelSegmentOption, WheelSpinResult, WheelTurn, WheelTurnDetail } from './gameInAppReducer'

/** The state of the customer's spin. The id is missing while there is no wheel. */
export type ProductRandomDetail = {
  randomDiscApplyID?: string | number | null
  discountValue?: string | number | null
}
export type CustomerWheel = { cartID: string; listProductRandomDetails?: ProductRandomDetail[] | null }

export type SeasonalTurn = Omit<WheelTurn, 'productName' | 'isEnableTitle'>

export type ChristmasWheelInfo = {
  /** The prize, which the back-end draws before the wheel turns. */
  randomResponse: WheelSpinResult
  discountOptionBORotationResponse: Omit<WheelTurnDetail, 'cusRandomDiscountOptionBOList'> & {
    cusRandomDiscountOptionBOList?: WheelSegmentOption[] | null
  }
}

export type ChallengeProgress = {
  campaignId: number
  listProcessByChallenges?:
    | {
        challengeCode: string
        listChallengeDetails?: { challengeDetailTitle?: string | null }[] | null
      }[]
    | null
}

export type ChristmasCampaignCheck = {
  /** A value of `CHRISTMAS_CAMPAIGN_STATUS`. */
  statusId?: number | null
  getProcessCurrentChallengesResponse?: ChallengeProgress | null
  getApplyRandomStatusResponse?: CustomerWheel | null
}

const slotOf = <Data>() => ({ ...requestSlot<Data | null>(null), message: '' })

const christmasEventState = {
  getPopupProgramByCustomerData: slotOf<PopupProgram[]>(),
  getSearchRandomChristmasEventData: slotOf<SeasonalTurn[]>(),
  getRandomAndDetailDiscountOptionBOListChristmasEventData: slotOf<ChristmasWheelInfo>(),
  initDataApplyRandomData: slotOf<CustomerWheel>(),
  getProcessCampaignData: slotOf<ChallengeProgress>(),
  getApplyRandomStatusData: slotOf<CustomerWheel>(),
  getCRMAndERPCheckingData: slotOf<ChristmasCampaignCheck>(),
  updateSaleOrderAndProcessCurrentChallengesData: slotOf<string>(),
}

const phasesOf = <
  const Name extends string,
  const Reset extends string,
  Args extends unknown[],
  Result extends object,
>(
  name: Name,
  reset: Reset,
  result: (...args: Args) => Result,
) => ({
  start: event(`CHRISTMAS_START_${name}`),
  succeed: event(`CHRISTMAS_SUCCESS_${name}`, result),
  fail: event(`CHRISTMAS_ERROR_${name}`, (error: CustomError) => ({ error })),
  reset: event(reset),
})

const listing = <Item>(data: Item[] = []) => ({ data })

export const popups = phasesOf(
  'GET_POPUP_PROGRAM_BY_CUSTOMER',
  'CHRISTMAS_RESET_GET_POPUP_PROGRAM_BY_CUSTOMER',
  listing<PopupProgram>,
)
export const spins = phasesOf('GET_SEARCH_RANDOM', 'RESET_CHRISTMAS_GET_SEARCH_RANDOM', listing<SeasonalTurn>)
export const wheelInfo = phasesOf(
  'GET_WHEEL_INFO',
  'RESET_CHRISTMAS_GET_WHEEL_INFO',
  carrying<ChristmasWheelInfo>,
)
export const setUp = phasesOf('INIT_WHEEL', 'RESET_CHRISTMAS_INIT_WHEEL', carrying<CustomerWheel>)
export const progress = phasesOf(
  'GET_PROCESS_CAMPAIGN',
  'RESET_CHRISTMAS_GET_PROCESS_CAMPAIGN',
  carrying<ChallengeProgress>,
)
export const spinStatus = phasesOf(
  'GET_WHEEl_ERP_INFO',
  'CHRISTMAS_RESET_WHEEl_ERP_INFO',
  carrying<CustomerWheel>,
)
export const check = phasesOf(
  'GET_WHEEl_CRM_ERP',
  'CHRISTMAS_RESET_WHEEl_CRM_ERP',
  carrying<ChristmasCampaignCheck>,
)
export const record = phasesOf(
  'UPDATE_RANDOM_RESULT',
  'CHRISTMAS_DATA_RESET_UPDATE_RANDOM_RESULT',
  carrying<string>,
)
export const resetAllState = event('CHRISTMAS_RESET_ALL')

const { CHRISTMAS_DATA_RESET_UPDATE_RANDOM_RESULT, ...types } = typesOf(
  popups,
  spins,
  wheelInfo,
  setUp,
  progress,
  spinStatus,
  check,
  record,
)
export const actionChristmasEvent = {
  ...types,
  CHRISTMAS_RESET_DATA_UPDATE_RANDOM_RESULT: CHRISTMAS_DATA_RESET_UPDATE_RANDOM_RESULT,
  CHRISTMAS_RESET_ALL: resetAllState.type,
} as const

type Failed = { error: CustomError }
const steps = {
  ...asRequest,
  /** The server's own key of a failure stays beside the text for the customer. */
  fail: (slot: ReturnType<typeof slotOf<unknown>>, { error }: Failed) => {
    asRequest.fail(slot, { error })
    slot.message = error.error
  },
}

export const christmasEventReducer = sliceReducer(christmasEventState, (on, slot) => {
  slot((state) => state.getPopupProgramByCustomerData).follows(popups, steps)
  slot((state) => state.getSearchRandomChristmasEventData).follows(spins, steps)
  slot((state) => state.getRandomAndDetailDiscountOptionBOListChristmasEventData).follows(wheelInfo, steps)
  slot((state) => state.initDataApplyRandomData).follows(setUp, steps)
  slot((state) => state.getProcessCampaignData).follows(progress, steps)
  slot((state) => state.getApplyRandomStatusData).follows(spinStatus, steps)
  slot((state) => state.getCRMAndERPCheckingData).follows(check, steps)
  slot((state) => state.updateSaleOrderAndProcessCurrentChallengesData).follows(record, steps)
  on(resetAllState, (state) => change(state, christmasEventState))
})
