/** The two answers to the bubble that explains the utilities, the second stop of the tour through the home tab. */

import type { AppThunk } from '@/features/slices'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { TOOLTIP_STATE } from '@/foundation/constants/tables'
import { storage } from '@/foundation/storage/storage'
import { nextTourGuide } from './state/tour'

const moveTo =
  (step: string): AppThunk<void> =>
  (dispatch) => {
    dispatch(nextTourGuide(step))
    storage.setItem(CONST_STORAGE.SET_TOUR_GUIDE, step)
  }

export const addTourGuide = () => moveTo(TOOLTIP_STATE.STEP3)

export const cancelTourGuide = (): AppThunk<void> => (dispatch, getState) => {
  if (getState().homeReducer.toolTipState.toolTip === TOOLTIP_STATE.STEP2) {
    dispatch(moveTo(TOOLTIP_STATE.STEP1))
  }
}
