/** Calls of the call centre, from the message that announces them until the customer has answered or declined. */
import { RepackKRV } from '@/components/modules/RepackKRV'
import { call } from '@/features/call'
import type { AppThunk } from '@/features/slices'
import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { eventsTracker } from '@/foundation/logging/tracker'
import { toast } from '@/foundation/overlays/toast'
import { serverTime } from '@/foundation/utils/serverTime'
import { mutations } from '@/network/graphql'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { callNotice } from '@/platform/callNotice'
import { settings } from '@/platform/settings'
import { INCOMING, saveDBCall } from '../history'
import { ringingTime, timeSent } from '../rules'
import { goToAudioScreen, type IncomingCall, ring, stopRinging } from '../state/audioCallReducer'
import { talk } from '../talk'

/** In ms. Later than this after the last ring, a call that nobody has taken counts as missed. */
const MISSED_AFTER = 3000

/** Calls that may still ring, by what names them, with whether the customer has answered or declined. */
const announced = new Map<string, { isSettled: boolean }>()

const nameOf = ({ custom_notification = '' }: IncomingCall) => custom_notification

/** The call that was shown last. Unknown at the start: the process before may have shown one. */
let noticed: string | undefined

const isSame = (one: IncomingCall | null, other: IncomingCall) =>
  one !== null && nameOf(one) === nameOf(other)

/** Gives whether the call was still ringing in the app. Another one rings on. */
const silence =
  (data: IncomingCall): AppThunk<boolean> =>
  (dispatch, getState) => {
    if (noticed === undefined || noticed === nameOf(data)) callNotice.hide()
    const isRinging = isSame(getState().audioCallReducer.ringingCall, data)
    if (isRinging) dispatch(stopRinging())
    return isRinging
  }

/** The call that its caller gives up: the one that the message names, else the last one that was shown before. */
function givenUp(message: IncomingCall): IncomingCall {
  if (announced.has(nameOf(message))) return message
  const last = { custom_notification: noticed }
  return timeSent(message) >= timeSent(last) ? last : message
}

const settle =
  (data: IncomingCall): AppThunk =>
  (dispatch) => {
    const known = announced.get(nameOf(data))
    if (known) known.isSettled = true
    dispatch(silence(data))
  }

export const noteIncomingCall = ({ CALLER_FULLNAME }: IncomingCall): void =>
  void saveDBCall(
    {
      userName: String(CALLER_FULLNAME),
      numberPhone: settings.CALLER_NUMBER,
      image: API_CONST.LOGO_APP,
    },
    INCOMING,
  )

function announce(data: IncomingCall, left: number): void {
  const call = { isSettled: false }
  announced.set(nameOf(data), call)
  backgroundTimer.setTimeout(() => {
    announced.delete(nameOf(data))
    if (!call.isSettled) eventsTracker.track('event_miss_call', data)
  }, left + MISSED_AFTER)
  noteIncomingCall(data)
}

/** Takes a message of the call centre: a call begins to ring, or rings no more. Others are none of its business. */
export const handleReceiveIncomingAudioCall =
  (data: IncomingCall): AppThunk =>
  (dispatch, getState) => {
    if (data.TYPE_CALL !== 'AUDIO_CALL') return
    if (data.ACTION === 'TURN_OFF_POPUP') dispatch(silence(givenUp(data)))
    const left = ringingTime(data, serverTime())
    // Some messages come by two ways.
    if (data.TYPE_NOTIFY !== 'INCOMING_CALL' || left === undefined || announced.has(nameOf(data))) return
    announce(data, left)
    // Whoever talks already finds the other call in the history.
    if (talk.isOn || getState().audioCallReducer.isReceivedIncomingAudioCall) return
    const isShown = callNotice.show({
      title: String(data.CALLER_FULLNAME),
      body: 'Cuộc gọi đến',
      image: API_CONST.LOGO_APP,
      answerText: 'Chấp nhận',
      declineText: 'Từ chối',
      endsAfter: left,
      data,
    })
    noticed = nameOf(data)
    if (isShown) return
    dispatch(ring(data))
    if (left === 0) return
    backgroundTimer.setTimeout(() => {
      if (dispatch(silence(data))) toast.show({ type: 'copy', text1: 'Cuộc gọi đã kết thúc' })
    }, left)
  }

/** The call module takes the call, over everything else. */
export const answerIncomingAudioCall =
  (data: IncomingCall): AppThunk =>
  (dispatch) => {
    dispatch(settle(data))
    callNotice.settle(data)
    // Both sides wait for the module: it starts from what the phone knows of it.
    RepackKRV.setIsCacheModule(true)
    dispatch(goToAudioScreen(data))
  }

/** The caller hears it; the customer has nothing to wait for. */
export const declineAudioCall = () =>
  call({ document: mutations.callcenterCancelEvent, uri: API_CONST.API_REQUEST_GRAPHQL_CDP })

export const declineIncomingAudioCall =
  (data: IncomingCall): AppThunk =>
  (dispatch) => {
    dispatch(settle(data))
    callNotice.settle(data)
    void dispatch(declineAudioCall())
  }

callNotice.subscribe({
  onAnswer: (data) => dispatch(answerIncomingAudioCall(data)),
  onDecline: (data) => dispatch(declineIncomingAudioCall(data)),
  onSettledElsewhere: (data) => dispatch(settle(data)),
})
