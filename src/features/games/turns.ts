/** The turns that a customer is owed, and the wheel of each. */
import { formatDisplayPoint } from '@/foundation/utils/number'
import type {
  WheelSegmentOption,
  WheelSpinResult,
  WheelTurn,
  WheelTurnDetail,
} from './state/gameInAppReducer'
import type { WheelReward } from './wheel'

const PERCENT = '1'
const AMOUNT = '0'

function nameOf({ discountType, discountValue }: WheelSegmentOption): string {
  if (discountType === PERCENT) return `-${discountValue}%`
  return discountType === AMOUNT ? formatDisplayPoint(Number(discountValue)) : ''
}

export const rewardOf = (option: WheelSegmentOption): WheelReward => ({
  id: option.discountOptionID,
  value: option.discountOptionID,
  name: nameOf(option),
  discountValue: option.discountValue,
})

type Spin = Partial<Omit<WheelTurnDetail, 'cusRandomDiscountOptionBOList'>>

/** The result of a spin, in the form in which an order or a campaign stores it. */
export const resultOf = (spin: Spin, prize: WheelSegmentOption | WheelSpinResult) => ({
  paging: null,
  data: {
    randomDiscApplyID: spin.randomDiscApplyID,
    saleOrderID: spin.saleOrderID,
    saleOrderDetailID: spin.saleOrderDetailID,
    productID: spin.productID,
    promotionID: spin.promotionID,
    randomDiscProgramID: prize.randomDiscProgramID,
    status: spin.status,
    result: prize.discountOptionID,
    discountValue: Number(prize.discountValue),
    discountType: Number(prize.discountType),
    isDeleted: spin.isDeleted,
    cdcVersion: spin.cdcVersion,
    sessionID: spin.sessionID,
  },
})

/** "ABSOxxxxx6789" */
export function convertSaleOrderIdDisplay(orderId?: string | null): string {
  const id = (orderId ?? '').trim()
  const mark = id.indexOf('SO')
  const shownFrom = id.length - 4
  const hiddenFrom = mark < 0 ? 1 : mark + 2
  return [...id].map((letter, index) => (index < hiddenFrom || index >= shownFrom ? letter : 'x')).join('')
}

/** Groups the turns by the order that has brought them. */
export const groupTurns = (turns: readonly WheelTurn[]): WheelTurn[][] =>
  [...new Set(turns.map(({ saleOrderID }) => saleOrderID))].map((id) =>
    turns.filter(({ saleOrderID }) => saleOrderID === id),
  )
