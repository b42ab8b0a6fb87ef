import { requestSlot } from '../../requestSlot'

const atRest = { ...requestSlot<unknown>(null), message: '' }

export const christmasEventState = {
  getPopupProgramByCustomerData: atRest,
  getSearchRandomChristmasEventData: atRest,
  getRandomAndDetailDiscountOptionBOListChristmasEventData: atRest,
  initDataApplyRandomData: atRest,
  getProcessCampaignData: atRest,
  getApplyRandomStatusData: atRest,
  getCRMAndERPCheckingData: atRest,
  updateSaleOrderAndProcessCurrentChallengesData: atRest,
}

export function christmasEventReducer(state = christmasEventState) {
  return state
}
