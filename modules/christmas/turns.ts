import type { ModuleProps } from '@/features/modules/moduleProps'

type Objects = ModuleProps<'GameModule'>

/** An amount off, or percent off when the type is 1. */
export type Prize = {
  discountOptionID: string
  randomDiscProgramID: string
  discountValue: string | number
  discountType: string | number
}

export type Turn = {
  randomDiscApplyID: number
  productName: string
  saleOrderID: string
  saleOrderDetailID: string
  productID: string
  promotionID: number
  status: number
  isDeleted: boolean
  cdcVersion: number
  sessionID: string
  /** Until when the wheel can be turned. */
  cusExprieTime: string | null
  cusRandomDiscountOptionBOList: Prize[]
}

type Care<Result> = Record<string, { careResponseData: { isError?: boolean; message?: string } & Result }>

async function ask<Result>(
  { graphqlBase }: Objects,
  ...[kind, document, variables]: Parameters<Objects['graphqlBase']>
): Promise<Result> {
  const [answer] = Object.values(await graphqlBase<Care<Result>>(kind, document, variables))
  const { isError, message } = answer.careResponseData
  if (isError) throw { errorReason: message }
  return answer.careResponseData
}

/** The first turn that the customer still has. */
export async function findTurn(objects: Objects): Promise<Turn | null> {
  const { queries } = objects
  const open = await ask<{ listSearchRotationResponse?: Turn[] | null }>(
    objects,
    'query',
    queries.getSearchRandom,
  )
  const next = open.listSearchRotationResponse?.find(
    ({ cusExprieTime }) => Date.parse(cusExprieTime ?? '') > Date.now(),
  )
  if (!next) return null
  const { randomDiscApplyID, productName } = next
  const { discountOptionBORotationResponse: turn } = await ask<{ discountOptionBORotationResponse: Turn }>(
    objects,
    'query',
    queries.getDetailByRandomDiscApplyID,
    { randomDiscApplyID },
  )
  return { ...turn, productName }
}

/** The service draws; the prize of a turn stays the same. */
export async function drawPrize(objects: Objects, { saleOrderDetailID, sessionID }: Turn): Promise<Prize> {
  const { randomResponse } = await ask<{ randomResponse: Prize }>(
    objects,
    'query',
    objects.queries.getRandom,
    { saleOrderDetailID, sessionID },
  )
  return randomResponse
}

/** The order has the prize now, or had it from a try whose answer got lost. */
const KEPT = [0, 103]

/** Writes the prize to the order. May be done again when no answer came. */
export async function keepPrize(objects: Objects, turn: Turn, prize: Prize): Promise<void> {
  const { cusRandomDiscountOptionBOList: _options, productName: _name, cusExprieTime: _end, ...order } = turn
  const data = {
    ...order,
    randomDiscProgramID: prize.randomDiscProgramID,
    result: prize.discountOptionID,
    discountValue: Number(prize.discountValue),
    discountType: Number(prize.discountType),
  }
  const { messageDetail } = await ask<{ messageDetail: string | number | null }>(
    objects,
    'mutation',
    objects.mutations.updateSaleOrderRotation,
    { inputRequest: { paging: null, data } },
  )
  // An empty answer isn't 0.
  if (!KEPT.includes(Number.parseInt(String(messageDetail), 10))) throw { errorReason: '' }
}

/** "50.000₫" or "10%". */
export const showPrize = ({ discountType, discountValue }: Prize): string =>
  Number(discountType) === 1 ? `${discountValue}%` : `${Number(discountValue).toLocaleString('vi-VN')}₫`
