import { NavigationContext } from '@react-navigation/native'
import { useEffect } from 'react'
import type { HostObjects } from '@/components/modules/WrapperRepackContainer'
import { WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import type { ScreenProps } from '@/features/navigation'
import { setIsSignInWhenAcceptCall } from '@/features/signIn/requests/authen'
import { useAppDispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { service } from '@/foundation/services'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { settings } from '@/platform/settings'
import { type CallsFromThere, useCallsFromThere } from '../parts/given'
import { loadSubscriber } from '../requests/audioCall'
import { callModule, FAILED } from '../rules'

/** What the call module is given for a call that the customer has answered. */
export type OutboundCallProps = HostObjects & CallsFromThere

/** The same check as at the start of the app, so that answering a call is no way around the sign-in. */
function isSignedIn(): boolean {
  const code = storage.getItem(CONST_STORAGE.IS_NEED_LOGINCODE)
  const isCodePending = code !== null && code !== 'false'
  return Boolean(getAccessApp().access_token && getCustomer().customerId) && !isCodePending
}

/** The one screen over the app while an answered call lasts. */
export function CallCenterScreen({ navigation }: ScreenProps<'CallCenterScreen'>) {
  const dispatch = useAppDispatch()
  const given = useCallsFromThere(settings.CALL_DOMAIN_OUTBOUND, settings.CALL_GATEWAY_OUTBOUND)
  const { onEndCall: leave } = given

  useEffect(() => {
    dispatch(setIsSignInWhenAcceptCall(isSignedIn()))
    void dispatch(loadSubscriber()).then((isKnown) => {
      if (isKnown) return
      service('showFlashMessage')('bottom', { type: 'danger', message: FAILED })
      leave()
    })
  }, [dispatch, leave])

  // There is no screen to go back to. So going back ends the call, also when the module can't be loaded.
  const ownNavigation = { ...navigation, goBack: leave }
  return (
    <NavigationContext value={ownNavigation as never}>
      <WrapperRepackContainer
        infoModule={callModule}
        name="Nhận cuộc gọi"
        screenName="OutboundCall"
        navigation={ownNavigation}
        {...given}
      />
    </NavigationContext>
  )
}
