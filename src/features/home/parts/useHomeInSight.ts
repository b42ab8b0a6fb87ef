import { useEffect, useState } from 'react'
import { useAppSelector } from '@/features/store'
import { appState } from '@/platform/appState'

/** Whether the customer looks at the home tab: no other screen covers it, and the app is not in the background. */
export function useHomeInSight(): boolean {
  const isShown = useAppSelector((state) => state.screenReducer.screen_name === 'Home')
  const [isActive, setIsActive] = useState(() => appState.current() === 'active')
  useEffect(() => appState.subscribe((state) => setIsActive(state === 'active')), [])
  return isShown && isActive
}
