import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { followFocus, type ScreenNavigation } from '@/components/containers/navigation'
import { WrapperContainerHome } from '@/components/containers/WrapperContainerHome'
import { ElementResult } from '@/components/states/ElementResult'
import { getTotalPoint } from '@/features/account/points'
import { hasCustomerId } from '@/features/account/profileSave'
import type { AppDispatch, RootState } from '@/features/slices'

type Props = { navigation: ScreenNavigation & { navigate(name: string, params?: object): void } }

/** The first tab: the customer, their points and the code for the till. */
export function Home({ navigation }: Props) {
  const dispatch = useDispatch<AppDispatch>()
  const user = useSelector((state: RootState) => state.userReducer.userInfo)
  const [isRefreshing, setRefreshing] = useState(false)

  // Points change at the till, while the customer looks at another screen or at none.
  useEffect(
    () => followFocus(navigation, { onFocus: () => void dispatch(getTotalPoint()), onBlur: () => {} }),
    [navigation, dispatch],
  )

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
    void dispatch(getTotalPoint()).finally(() => setRefreshing(false))
  }

  return (
    <WrapperContainerHome
      user={user}
      navigation={navigation}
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
