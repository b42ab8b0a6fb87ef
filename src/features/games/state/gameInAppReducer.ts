/** The lucky wheel: the turns that a customer is owed, the one being spun, its prize, and whether that was kept. */
import {
  asDescribed,
  carrying,
  change,
  describedErrorOf,
  event,
  phases,
  sliceReducer,
  typesOf,
} from '@/features/request/events'
import { describedSlot } from '@/features/request/requestSlot'

type Texts<Field extends string> = Record<Field, string>
type Numbers<Field extends string> = Record<Field, number>

type Turn = Numbers<'randomDiscApplyID' | 'promotionID' | 'status'> &
  Texts<'saleOrderID' | 'saleOrderDetailID' | 'customerID' | 'productID' | 'randomDiscProgramID'> &
  Record<'result' | 'discountValue' | 'discountType' | 'cusImage' | 'cusExprieTime', string | null> & {
    isDeleted: boolean
  }
export type WheelTurn = Turn & Texts<'productName' | 'createdDate'> & { isEnableTitle: boolean }
export type WheelSegmentOption = Texts<
  'discountOptionID' | 'randomDiscProgramID' | 'discountValue' | 'discountType'
>
export type WheelTurnDetail = Turn &
  Texts<'createdUser' | 'updatedUser' | 'sessionID'> & {
    cdcVersion: number
    cusRandomDiscountOptionBOList: WheelSegmentOption[]
  }
export type WheelSpinResult = Texts<'discountOptionID' | 'randomDiscProgramID'> &
  Numbers<'discountValue' | 'discountType'> & { isDefault: boolean }
export type UpdateAnswer = {
  isError?: boolean | null
  message?: string | null
  messageDetail?: number | string | null
}

type Retry<Data> = { retryTime: number; data: Data }

const slotOf = <Data>() => describedSlot<Data | null>(null)

const gameInAppState = {
  luckyWheelGame: {
    turnData: slotOf<WheelTurn[]>(),
    /** `retryData` counts the failures since the last success, and names the turn that failed last. */
    detailByRandomDiscApplyIDData: {
      ...slotOf<WheelTurnDetail>(),
      retryData: { retryTime: 0, data: '' } as Retry<number | ''>,
    },
    winnerData: slotOf<WheelSpinResult>(),
    updateSaleOrderRotationData: {
      ...slotOf<UpdateAnswer>(),
      ERPErrorCode: -1,
      retryData: { retryTime: 0, data: null } as Retry<WheelSegmentOption | null>,
    },
  },
}

export const turns = phases('GET_SEARCH_RANDOM', carrying<WheelTurn[]>, describedErrorOf)
export const turnDetail = {
  ...phases('GET_DETAIL_BY_RANDOM_DISC_APPLY_ID', carrying<WheelTurnDetail>, describedErrorOf),
  retry: event('GET_DETAIL_BY_RANDOM_DISC_APPLY_ID', (retryData: Retry<number | ''>) => ({ retryData })),
}
export const prize = phases('GET_RANDOM', carrying<WheelSpinResult>, describedErrorOf)
export const update = {
  ...phases('UPDATE_SALE_ORDER_ROTATION', carrying<UpdateAnswer>, describedErrorOf),
  retry: event('RETRY_UPDATE_SALE_ORDER_ROTATION', (retryData: Retry<WheelSegmentOption | null>) => ({
    retryData,
  })),
}

const { GET_DETAIL_BY_RANDOM_DISC_APPLY_ID, ...types } = typesOf(turns, turnDetail, prize, update)
export const actionLuckyWheel = {
  ...types,
  UPDATE_RETRY_GET_DETAIL_BY_RANDOM_DISC_APPLY_ID: GET_DETAIL_BY_RANDOM_DISC_APPLY_ID,
  UPDATE_RETRY_GET_RANDOM: 'UPDATE_RETRY_GET_RANDOM',
  RESET_ALL_GAME_DATA: 'RESET_ALL_GAME_DATA',
} as const

export const gameInAppReducer = sliceReducer(gameInAppState, (on, slot) => {
  slot((state) => state.luckyWheelGame.turnData).follows(turns, asDescribed)
  slot((state) => state.luckyWheelGame.detailByRandomDiscApplyIDData).follows(turnDetail, asDescribed)
  slot((state) => state.luckyWheelGame.winnerData).follows(prize, asDescribed)
  slot((state) => state.luckyWheelGame.updateSaleOrderRotationData).follows(update, {
    ...asDescribed,
    start: (it) => {
      asDescribed.start(it)
      it.ERPErrorCode = -1
    },
  })
  on(turnDetail.retry, ({ luckyWheelGame }, { retryData }) =>
    change(luckyWheelGame.detailByRandomDiscApplyIDData, { retryData }),
  )
  on(update.retry, ({ luckyWheelGame }, { retryData }) =>
    change(luckyWheelGame.updateSaleOrderRotationData, { retryData }),
  )
})
