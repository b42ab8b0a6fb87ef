import { requestSlot } from '../../requestSlot'

const atRest = requestSlot<unknown>(undefined)

export const rewardProgramState = {
  getAttributeByRewardProgram: { ...atRest, message: '' },
  getRewardProgramLimit: atRest,
  getRewardIssueGiftByRewardProgram: atRest,
  getReportRuzIder: { ...requestSlot([] as unknown[]), pagination: undefined as unknown },
  getListRewardProgramByCustomer: atRest,
  GetRewardUnitDescription: atRest,
  dataPopupGift: atRest,
}

export function rewardProgramReducer(state = rewardProgramState) {
  return state
}
