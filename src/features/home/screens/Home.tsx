import { useCallback, useEffect, useRef, useState } from 'react'
import { type ScrollView, View } from 'react-native'
import { followFocus } from '@/components/containers/navigation'
import { WrapperContainerHome } from '@/components/containers/WrapperContainerHome'
import { get_userInfo, hasCustomerId } from '@/features/customer/requests/customer'
import { getTotalPoint } from '@/features/customer/requests/points'
import type { ScreenProps } from '@/features/navigation'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { sleep } from '@/foundation/utils/timers'
import { useLoaded } from '@/foundation/utils/useLoaded'
import { useWhenBackOnline } from '@/foundation/utils/useOnline'
import { appState } from '@/platform/appState'
import { ExtendsConvientComponent } from '../parts/ExtendsConvientComponent'
import { FixedBanner } from '../parts/FixedBanner'
import { HomeTopBanner } from '../parts/HomeTopBanner'
import { HorizontalBanner } from '../parts/HorizontalBanner'
import { useExitWarning } from '../parts/useExitWarning'

/**
 * Loads the balance, and the customer's record if it couldn't be loaded when they signed in: without the record the
 * next start of the app asks them to sign in again.
 */
const load = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const isKnown = hasCustomerId(getState().userReducer.userInfo)
  return Promise.all([dispatch(getTotalPoint()), isKnown || dispatch(get_userInfo())])
}

/** In ms. Name, points and the code for the till are on screen before anything else is loaded. */
const EXTRAS_AFTER = 500
/**
 * In ms. In a browser without a connection these parts can't be loaded. They are tried again, because they also answer
 * notifications and links.
 */
const TRIES_AGAIN_AFTER = 10_000
const importExtras = async () => ({
  ...(await import('../parts/HomeExtras')),
  ...(await import('../parts/HomeCampaigns')),
})
async function loadExtras(wait = EXTRAS_AFTER): ReturnType<typeof importExtras> {
  await sleep(wait)
  return importExtras().catch(() => loadExtras(TRIES_AGAIN_AFTER))
}

/** In ms. How long the page shows that it refreshes. Parts that take longer show themselves that they are loading. */
const REFRESHES_FOR = 2000
/**
 * In ms. At the start the balance loads at once. Later it waits for this time, so that customers who only pass this tab
 * cause no request.
 */
const BALANCE_AFTER = 1000

/** The first tab: the customer, their points and the code for the till. */
export function Home({ navigation }: ScreenProps<'Home'>) {
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.userReducer.userInfo)
  const countAvailableGift = useAppSelector((state) => state.giftReducer.countAvailableGift)
  const isDragging = useAppSelector((state) => state.uiReducer.isDragging)
  const [isFocused, setFocused] = useState(false)
  /**
   * The page moves only when the customer has pulled it down. When it refreshes after a lost connection it stands
   * still: the code for the till may just be before the scanner.
   */
  const [refreshing, setRefreshing] = useState<'pulled' | 'backOnline'>()
  const isRefreshing = refreshing !== undefined
  useWhenBackOnline(() => setRefreshing('backOnline'))
  const { value: extras } = useLoaded(loadExtras)

  const exit = useExitWarning(navigation, isFocused)
  const openProfile = useCallback(() => navigation.navigate('Profile'), [navigation])

  const page = useRef<ScrollView>(null)
  useEffect(() => {
    const onFocus = () => {
      // At once: a moment later the customer may be touching the page, which would move away under the finger.
      page.current?.scrollTo({ y: 0, animated: false })
      setFocused(true)
    }
    return followFocus(navigation, { onFocus, onBlur: () => setFocused(false) })
  }, [navigation])

  // Points change at the till, while the customer looks at another screen or at none.
  const wait = useRef(0)
  useEffect(() => {
    if (!isFocused) return
    const timer = setTimeout(() => {
      wait.current = BALANCE_AFTER
      void dispatch(load())
    }, wait.current)
    const unfollow = appState.subscribe((state) => {
      if (state === 'active') void dispatch(load())
    })
    return () => {
      clearTimeout(timer)
      unfollow()
    }
  }, [isFocused, dispatch])

  // Customers who closed the app instead of giving their name are asked again.
  const isNameless = hasCustomerId(user) && !user.fullName
  useEffect(() => {
    if (!isNameless) return
    // With a timer, because at the start the navigators around this tab are drawn after it, and know no other screen
    // yet.
    const timer = setTimeout(() => navigation.navigate('ReFillUserInfo', { requireInfoFromHome: true }))
    return () => clearTimeout(timer)
  }, [isNameless, navigation])

  useEffect(() => {
    if (!isRefreshing) return
    void dispatch(load())
    const timer = setTimeout(() => setRefreshing(undefined), REFRESHES_FOR)
    return () => clearTimeout(timer)
  }, [isRefreshing, dispatch])

  return (
    <View style={{ flex: 1 }}>
      <WrapperContainerHome
        newRef={page}
        user={user}
        onPressProfile={openProfile}
        isDraggingErrorButton={isDragging}
        enabledRefresh
        refreshing={refreshing === 'pulled'}
        onRefresh={() => setRefreshing('pulled')}
      >
        <ExtendsConvientComponent navigation={navigation} countAvailableGift={countAvailableGift} />
        <FixedBanner />
        <HorizontalBanner />
        <HomeTopBanner refreshingHome={isRefreshing} />
        {extras ? <extras.HomeCampaigns /> : null}
      </WrapperContainerHome>
      {extras ? (
        <extras.HomeExtras
          navigation={navigation}
          isFocused={isFocused}
          isRefreshing={isRefreshing}
          exit={exit}
        />
      ) : null}
    </View>
  )
}
