/** The texts of the screen where a customer chooses a gift, and what it hands to the order form. */
import type { SharedUserInfo } from '@/foundation/services'
import type { RewardProgramLimit, RewardUnitDescription } from './state/rewardProgramReducer'

type Customer = Pick<SharedUserInfo, 'gender' | 'fullName'>

const FORM_OF_ADDRESS: Readonly<Record<number, string>> = { 1: 'Anh', 0: 'Chị' }

/** The programme's invitation with the customer's name filled in. Of several equal places only the first is filled. */
export function invitationOf(text: string | null | undefined, { gender, fullName }: Customer): string {
  if (typeof text !== 'string' || typeof fullName !== 'string') return 'Vui lòng chọn 1 trong 6 món quà'
  const places = {
    '{customer.gender}': FORM_OF_ADDRESS[gender ?? -1] ?? 'Bạn',
    '{customer.customername}': fullName,
    '{customer.firstname}': fullName.trim().split(/\s+/).at(-1) ?? '',
  }
  // `replace` gets a function, because it would take a "$&" in a name for a command.
  return Object.entries(places).reduce((line, [place, word]) => line.replace(place, () => word), text)
}

/** When the limits were asked for one gift, the first row says how many this customer may have and has had. */
export function hasReceived(limits: readonly RewardProgramLimit[] | undefined): boolean {
  const own = limits?.[0]?.rewardUnits?.[0]?.value
  return !!own && own.redeemValue >= own.totalValue
}

/** What the order form needs to know of the chosen gift. */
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
