import { call } from '@/features/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { mutations, queries } from '@/network/graphql'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { ringingTime } from '../rules'
import {
  goToAudioScreen,
  type IncomingCall,
  ring,
  type Subscriber,
  setSubscriber,
  stopRinging,
} from '../state/audioCallReducer'

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

const getSubscriber = () =>
  call({
    document: queries.getSubscriberCallcenter,
    variables: { device: constants.APPNAME_CALLCENTER },
    uri,
    at: 'subscriberCallcenter?',
    events: { succeed: (found?: Subscriber | null) => setSubscriber(found ?? null) },
  })

/** Loads the customer's account at the call centre, and gives whether one is known. */
export const loadSubscriber = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(getSubscriber())
  return getState().audioCallReducer.subscriber instanceof Object
}

/** Takes a message of the call centre: a call begins to ring, or rings no more. Others are none of its business. */
export const receiveIncomingCall =
  (data: IncomingCall): AppThunk =>
  (dispatch, getState) => {
    if (data.TYPE_CALL !== 'AUDIO_CALL') return
    if (data.ACTION === 'TURN_OFF_POPUP') dispatch(stopRinging())
    const left = ringingTime(data, Date.now())
    const isFree = !getState().audioCallReducer.isReceivedIncomingAudioCall
    if (data.TYPE_NOTIFY !== 'INCOMING_CALL' || left === undefined || !isFree) return
    dispatch(ring(data))
    const isStillRinging = () => getState().audioCallReducer.ringingCall === data
    backgroundTimer.setTimeout(() => isStillRinging() && dispatch(stopRinging()), left)
  }

/** The call module takes the call, alone on the screen. */
export const answerIncomingCall = goToAudioScreen

export const declineIncomingCall = (): AppThunk => (dispatch) => {
  dispatch(stopRinging())
  // The caller hears it; the customer has nothing to wait for.
  void dispatch(call({ document: mutations.callcenterCancelEvent, uri }))
}
