import { useEffect } from 'react'
import type { RouteName } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { TOOLTIP_STATE } from '@/foundation/constants/tables'
import { storage } from '@/foundation/storage/storage'
import { nextTourGuide } from '../state/tour'

/** For the screens to which the tour through the home tab leads: ends it when the customer comes to them from there. */
export function useEndOfTour(name: RouteName): void {
  const dispatch = useAppDispatch()
  const { screen_name, prev_screen_name } = useAppSelector((state) => state.screenReducer)
  const isReached = screen_name === name && ['Home', 'FirstLogin'].includes(prev_screen_name)
  useEffect(() => {
    if (!isReached) return
    storage.setItem(CONST_STORAGE.SET_TOUR_GUIDE, TOOLTIP_STATE.DONE)
    dispatch(nextTourGuide(TOOLTIP_STATE.DONE))
  }, [isReached, dispatch])
}
