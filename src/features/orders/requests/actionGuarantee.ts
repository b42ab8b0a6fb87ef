/** The warranty module is given all that this file exports, under the names that it knows. */
import type { AppThunk } from '@/features/slices'
import { product, reminders, stores, view } from '../state/guaranteeReducer'

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionGuarantee } from '../state/guaranteeReducer'
export {
  CONST_MAIN_CATE_GUARANTEE,
  CONST_STATE_GUARANTEE,
  CONST_STATUS_TICKET,
  CONST_TYPE_HISTORY_GUARANTEE,
  ENUM_MAIN_TAB,
} from '../warrantyTables'
export { getLocationFromDefaultAddress } from './nearStores'
export { GetDataGuaranteeInit, getDetailGuarantee, getRemindCustomer } from './warranties'
export { sentCommentGuarantee } from './warrantyRequest'

export const {
  open: selectProductGuarantee,
  close: resetProductGuarantee,
  start: getDetailProductGuarantee,
  succeed: successProductGuarantee,
  fail: errorProductGuarantee,
} = product
export const { finished: fromHistoryScreen, tab: updateMainTab } = view
export const { clear: setInitStoreData, end: finishGetLocationFromDefaultAddress } = stores
export const { reset: resetDataGetRemindCustomer } = reminders

/** Takes a row of `CONST_STATE_GUARANTEE` or `CONST_TYPE_HISTORY_GUARANTEE`. */
export const startGetGuarantee = ({ nameReduxStart }: { nameReduxStart: string }, isFinish: number) => ({
  type: nameReduxStart,
  isFinish,
})

export const getListFilter =
  (valueFilter = -1): AppThunk =>
  (dispatch, getState) => {
    dispatch(view.filter(valueFilter, getState().guaranteeReducer.isFinish))
  }
