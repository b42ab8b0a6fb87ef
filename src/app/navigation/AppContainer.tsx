import { NavigationContainer } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useAppSelector } from '@/features/store'
import { logScreenView } from '@/foundation/logging/analytics'
import { changeScreen } from '@/foundation/store/screenReducer'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { backKey } from '@/platform/backKey'
import { links } from '@/platform/links'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'
import { store } from '../store/store'
import { container } from './container'
import { listenForLinks } from './followLinks'
import { LazyScreen } from './LazyScreen'
import { loadMain } from './loadMain'
import { navigationRef } from './navigationService'
import { loadSignIn } from './navigators'
import { RouteStack } from './RouteStack'
import { galleryRoutes } from './routes'
import { SplashNavigator } from './SplashNavigator'

function report(name: string, previous: string): void {
  void logScreenView(name, previous)
  store.dispatch(changeScreen(name, previous))
}

/** Tells analytics and the store which screen the customer sees. */
function useRouteReports() {
  const previous = useRef('')

  function onReady(): void {
    previous.current = navigationRef.getCurrentRoute()?.name ?? ''
  }

  function onStateChange(): void {
    const name = navigationRef.getCurrentRoute()?.name
    // While one navigator takes the place of another there is no route.
    if (!name || name === previous.current) return
    report(name, previous.current)
    previous.current = name
  }

  return { onReady, onStateChange }
}

/** For browsers: only on phones do navigators listen to the back key themselves. */
function useBackKey(): void {
  useEffect(
    () =>
      backKey.subscribe(() => {
        if (navigationRef.isReady() && navigationRef.canGoBack()) {
          navigationRef.goBack()
          return true
        }
        backKey.leavePage()
        return false
      }),
    [],
  )
}

/** Developers reach the page of components at "/gallery", without signing in. */
function useGalleryLink(): boolean {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (!('Gallery' in galleryRoutes)) return
    void links.getInitialUrl().then((url) => setIsOpen(/\/gallery(\?|$)/.test(url ?? '')))
  }, [])
  return isOpen
}

function Navigator() {
  const isGallery = useGalleryLink()
  const isShowSplash = useAppSelector((state) => state.authenReducer.isShowSplash)
  const isSignIn = useAppSelector((state) => state.authenReducer.isSignIn)
  if (isGallery) return <RouteStack routes={galleryRoutes} />
  if (isShowSplash) return <SplashNavigator />
  return (
    <MotionView
      key={String(isSignIn)}
      style={[styles.fill, isMotionReduced() ? undefined : styles.appearing]}
    >
      <LazyScreen load={isSignIn ? loadMain : loadSignIn} />
    </MotionView>
  )
}

export function AppContainer() {
  const reports = useRouteReports()
  useBackKey()
  useEffect(listenForLinks, [])

  return (
    <NavigationContainer
      ref={navigationRef}
      {...container}
      // Screens above the tabs open a tab by its name alone.
      navigationInChildEnabled
      {...reports}
    >
      <Navigator />
    </NavigationContainer>
  )
}

const appearing: MotionStyle = {
  animationName: { '0%': { opacity: 0 }, '100%': { opacity: 1 } },
  animationDuration: '250ms',
}

const styles = { fill: { flex: 1 }, appearing } as const
