import { useEffect, useState } from 'react'
import { followFocus, type ScreenNavigation } from '@/components/containers/navigation'
import { WrapperContainerHome } from '@/components/containers/WrapperContainerHome'
import { ElementResult } from '@/components/states/ElementResult'
import { get_userInfo, hasCustomerId } from '@/features/account/requests/customer'
import { getTotalPoint } from '@/features/account/requests/points'
import { navigate } from '@/features/navigation'
import { useNotifications } from '@/features/notifications/useNotifications'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { appState } from '@/platform/appState'

type Props = { navigation: ScreenNavigation & { navigate(name: string, params?: object): void } }

/** The balance, and the customer's record if the sign-in went on without it: the next start would ask for another. */
const load = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const isKnown = hasCustomerId(getState().userReducer.userInfo)
  return Promise.all([dispatch(getTotalPoint()), isKnown || dispatch(get_userInfo())])
}

/** The first tab: the customer, their points and the code for the till. */
export function Home({ navigation }: Props) {
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.userReducer.userInfo)
  const [isFocused, setFocused] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)
  // Above whatever screen is open.
  useNotifications({ open: () => navigate('Notification') })

  useEffect(
    () => followFocus(navigation, { onFocus: () => setFocused(true), onBlur: () => setFocused(false) }),
    [navigation],
  )

  // Points change at the till, while the customer looks at another screen or at none.
  useEffect(() => {
    if (!isFocused) return
    void dispatch(load())
    return appState.subscribe((state) => {
      if (state === 'active') void dispatch(load())
    })
  }, [isFocused, dispatch])

  // Who closed the app instead of giving a name is asked again.
  const isNameless = hasCustomerId(user) && !user.fullName
  useEffect(() => {
    if (!isNameless) return
    // At the start the navigators around the tab are drawn after it, and know no other screen yet.
    const timer = setTimeout(() => navigation.navigate('ReFillUserInfo', { requireInfoFromHome: true }))
    return () => clearTimeout(timer)
  }, [isNameless, navigation])

  function refresh() {
    setRefreshing(true)
    void dispatch(load()).finally(() => setRefreshing(false))
  }

  return (
    <WrapperContainerHome
      user={user}
      onPressProfile={() => navigation.navigate('Profile')}
      enabledRefresh
      refreshing={isRefreshing}
      onRefresh={refresh}
    >
      <ElementResult
        props={{
          nameImage: 'ic_gift_default',
          content: 'Ưu đãi sẽ có tại đây',
          descriptionEmpty: 'Đưa mã tích điểm cho thu ngân mỗi lần mua sắm để nhận điểm.',
          hideButtonRetry: true,
        }}
      />
    </WrapperContainerHome>
  )
}
