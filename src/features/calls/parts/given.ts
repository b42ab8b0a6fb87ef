/** What the screens of calls give the call module, which knows it by these names. */
import { createStackNavigator } from '@react-navigation/stack'
import { useEffect, useState } from 'react'
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context'
import type { AppDispatch } from '@/features/slices'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { asyncStore } from '@/platform/asyncStore'
import { type CallOptions, startCall } from '../gateway/startCall'
import { declineAudioCall } from '../requests/incomingCalls'
import { endAudioCall } from '../state/audioCallReducer'
import { CallButton, CallButtons, CallStage } from './CallStage'
import { SceneMap, TabBar, TabView } from './tabView'

/** What it takes to hold a call, and to draw it. */
export const talking = { startCall, CallStage, CallButtons, CallButton }

export const requestHeaders = { 'X-Title': 'Notify1', 'X-ToApp': 'DRAVELO' }

/** A navigator for the module's own screens. */
export const useCallcenterStack = () => useState(createStackNavigator)[0]

/** The customer's account at the exchange. Name and password are missing until it is known. */
export function useProfileState(domain: string) {
  const known = useAppSelector((state) => state.audioCallReducer.subscriber)
  const basicUsername = useAppSelector((state) => state.userReducer.userInfo.phoneNumber)
  const { name: username, password } = known instanceof Object ? known : {}
  return { userProfile: { subscriber: { username, basicUsername, password, domain } } }
}

/**
 * A call that the customer has answered. If it never comes through, it is declined: else the caller would go on
 * waiting.
 */
function createAnsweredCall(dispatch: AppDispatch) {
  let hasTalked = false
  return {
    startCall: (options: CallOptions) =>
      startCall({
        ...options,
        tell(state, end) {
          hasTalked ||= state === 'talking'
          options.tell(state, end)
        },
      }),
    onEndCall(): void {
      if (!hasTalked) void dispatch(declineAudioCall())
      dispatch(endAudioCall())
    },
  }
}

/** For the two screens that take a call of the call centre. */
export function useCallsFromThere(domain: string, janusUri: string) {
  const dispatch = useAppDispatch()
  const [answeredCall] = useState(() => createAnsweredCall(dispatch))
  const incomingCallData = useAppSelector((state) => state.audioCallReducer.incomingAudioCallData)
  // The module reads the domain from this place.
  useEffect(() => {
    asyncStore.setItem('SIP_IP', JSON.stringify({ settingValue: domain })).catch(() => {})
  }, [domain])
  return {
    ...talking,
    ...answeredCall,
    CallcenterStack: useCallcenterStack(),
    profileState: useProfileState(domain),
    SafeAreaProvider,
    SafeAreaInsetsContext,
    TabView,
    SceneMap,
    TabBar,
    incomingCallData,
    janusUri,
  }
}

export type CallsFromThere = ReturnType<typeof useCallsFromThere>
