import { NavigationContext } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import type { HostObjects } from '@/components/modules/WrapperRepackContainer'
import { WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import type { ScreenProps } from '@/features/navigation'
import { setIsSignInWhenAcceptCall } from '@/features/signIn/requests/authen'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { service } from '@/foundation/services'
import { storage } from '@/foundation/storage/storage'
import { settings } from '@/platform/settings'
import { startCall } from '../gateway/startCall'
import { loadSubscriber } from '../requests/audioCall'
import { callModule } from '../rules'
import { endAudioCall, type IncomingCall } from '../state/audioCallReducer'

/** What the call module is given for a call that the customer has answered. */
export type OutboundCallProps = HostObjects & {
  startCall: typeof startCall
  /** The address of the gateway. */
  janusUri: string
  /** Name and password are missing until they are loaded, and when the customer has no account there. */
  profileState: { userProfile: { subscriber: { username?: string; password?: string; domain: string } } }
  incomingCallData: IncomingCall | null
  onEndCall: () => void
}

const FAILED = 'Đã có lỗi xảy ra, vui lòng thử lại sau.'

/** The one screen of the app while an answered call lasts. */
export function CallCenterScreen({ navigation }: ScreenProps<'CallCenterScreen'>) {
  const dispatch = useAppDispatch()
  const { subscriber, incomingAudioCallData } = useAppSelector((state) => state.audioCallReducer)
  const { name, password } = typeof subscriber === 'object' ? { ...subscriber } : {}

  const leave = useCallback(() => dispatch(endAudioCall()), [dispatch])

  useEffect(() => {
    // Decides where the customer is after the call.
    const isCodePending = storage.getItem(CONST_STORAGE.IS_NEED_LOGINCODE) === 'true'
    dispatch(setIsSignInWhenAcceptCall(!isCodePending))
    void dispatch(loadSubscriber()).then((isKnown) => {
      if (isKnown) return
      service('showFlashMessage')('bottom', { type: 'danger', message: FAILED })
      leave()
    })
  }, [dispatch, leave])

  // Nothing lies below this screen. Whoever goes back, also from a module that doesn't load, ends the call.
  const leading = { ...navigation, goBack: leave }
  const given = {
    startCall,
    janusUri: settings.CALL_GATEWAY,
    profileState: {
      userProfile: { subscriber: { username: name, password, domain: settings.CALL_DOMAIN } },
    },
    incomingCallData: incomingAudioCallData,
    onEndCall: leave,
  } satisfies Omit<OutboundCallProps, keyof HostObjects>
  return (
    <NavigationContext value={leading as never}>
      <WrapperRepackContainer infoModule={callModule} name="Nhận cuộc gọi" navigation={leading} {...given} />
    </NavigationContext>
  )
}
