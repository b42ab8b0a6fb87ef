import type { UnknownAction } from '@reduxjs/toolkit'
import { names } from '@/foundation/constants/names'
import { cleanScheduleState } from './cleanSchedule'

export const bannerCMS = { isfetching: false, bannerList: [] as unknown[], error: false }
export const topBanner = { isfetching: false, bannerLink: [] as unknown[], error: false }
export const listEarnPoint = {
  fetching: false,
  isSuccess: false,
  isError: false,
  data: {} as unknown,
  length: 0 as number | undefined,
}
/** The number 0 until the tour guide starts, then the text of its step. */
export const toolTipState = { toolTip: 0 as number | string }
export const createCleanProductParamsForReview = {} as Record<string, unknown>

export const homeState = {
  bannerCMS,
  topBanner,
  listEarnPoint,
  toolTipState,
  cleanScheduleState,
  createCleanProductParamsForReview,
}

export const homeAction = names('NEXT_TOUR_GUIDE')

/** `toolTip` is a value of `TOOLTIP_STATE`. */
export const nextTourGuide = (toolTip: string) => ({ type: homeAction.NEXT_TOUR_GUIDE, toolTip })

export function homeReducer(state = homeState, action: UnknownAction): typeof homeState {
  if (action.type !== homeAction.NEXT_TOUR_GUIDE) return state
  const { toolTip } = action as ReturnType<typeof nextTourGuide>
  return { ...state, toolTipState: { toolTip } }
}
