/** What the choice of a gift says, and what it hands to the order. */
import type { SharedUserInfo } from '@/foundation/services'
import type { RewardProgramLimit, RewardUnitDescription } from './state/rewardProgramReducer'

type Customer = Pick<SharedUserInfo, 'gender' | 'fullName'>

const ADDRESS: Readonly<Record<number, string>> = { 1: 'Anh', 0: 'Chị' }

/** The programme's invitation, with the customer's name where it has a place for it: each place counts once. */
export function invitationOf(text: string | null | undefined, { gender, fullName }: Customer): string {
  if (typeof text !== 'string' || typeof fullName !== 'string') return 'Vui lòng chọn 1 trong 6 món quà'
  const places = {
    '{customer.gender}': ADDRESS[gender ?? -1] ?? 'Bạn',
    '{customer.customername}': fullName,
    '{customer.firstname}': fullName.trim().split(/\s+/).at(-1) ?? '',
  }
  // A function, because a "$" in a name would mean something in a text.
  return Object.entries(places).reduce((line, [place, word]) => line.replace(place, () => word), text)
}

/** Asked about one gift, the back-end puts what this customer may have and has had first. */
export function hasReceived(limits: readonly RewardProgramLimit[] | undefined): boolean {
  const own = limits?.[0]?.rewardUnits?.[0]?.value
  return !!own && own.redeemValue >= own.totalValue
}

/** What the order form needs to know. */
export function orderOf(unit: RewardUnitDescription, rewardProgramId: number) {
  const { productCode, unitType } = unit.listAttribute ?? {}
  return {
    ...unit,
    rewardProgramId,
    actions: [{ rewardUnitId: unit.rewardUnitId }],
    attributes: {
      rewardProgramId: String(rewardProgramId),
      productCode: productCode ?? null,
      unitType: unitType ?? null,
    },
  }
}
