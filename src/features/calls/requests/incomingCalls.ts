/** Calls of the call centre, from the message that announces them until the customer has answered or declined. */
import { RepackKRV } from '@/components/modules/RepackKRV'
import { ask, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { eventsTracker } from '@/foundation/logging/tracker'
import { toast } from '@/foundation/overlays/toast'
import { serverTime } from '@/foundation/utils/serverTime'
import { sleep } from '@/foundation/utils/timers'
import { mutations } from '@/network/graphql'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { callNotice } from '@/platform/callNotice'
import { settings } from '@/platform/settings'
import { INCOMING, saveDBCall } from '../history'
import { ringingTime, timeSent } from '../rules'
import { goToAudioScreen, type IncomingCall, ring, stopRinging } from '../state/audioCallReducer'
import { talk } from '../talk'

/** In ms. So long after it has stopped ringing, a call that was neither answered nor declined counts as missed. */
const MISSED_AFTER = 3000

/** The calls that may still ring, by `nameOf`. A settled one was answered or declined. */
const announced = new Map<string, { isSettled: boolean }>()

/** Calls have no id. This field says when they were sent, among other things, and so tells them apart. */
const nameOf = ({ custom_notification = '' }: IncomingCall) => custom_notification

/** The call that has rung last. Undefined after a start of the app, although a notice from before may still ring. */
let noticed: string | undefined

const isSame = (one: IncomingCall | null, other: IncomingCall) =>
  one !== null && nameOf(one) === nameOf(other)

/** Stops the ringing of this call, but of no other one. Gives whether it was ringing inside the app. */
const silence =
  (data: IncomingCall): AppThunk<boolean> =>
  (dispatch, getState) => {
    if (noticed === undefined || noticed === nameOf(data)) callNotice.hide()
    const isRinging = isSame(getState().audioCallReducer.ringingCall, data)
    if (isRinging) dispatch(stopRinging())
    return isRinging
  }

/** Which call a caller has hung up: the one that the message names, or else the one that has rung last before it. */
function givenUp(message: IncomingCall): IncomingCall {
  if (announced.has(nameOf(message))) return message
  const last = { custom_notification: noticed }
  return timeSent(message) >= timeSent(last) ? last : message
}

/** The customer has answered or declined: the call rings no more, and doesn't count as missed. */
const settle =
  (data: IncomingCall): AppThunk =>
  (dispatch) => {
    const known = announced.get(nameOf(data))
    if (known) known.isSettled = true
    dispatch(silence(data))
  }

/** The call that has come last, also when the phone itself shows it, or when it doesn't ring. */
let newest: string | undefined

export function noteIncomingCall(data: IncomingCall): void {
  newest = nameOf(data)
  void saveDBCall(
    {
      userName: String(data.CALLER_FULLNAME),
      numberPhone: settings.CALLER_NUMBER,
      image: API_CONST.LOGO_APP,
    },
    INCOMING,
  )
}

function announce(data: IncomingCall, left: number): void {
  const call = { isSettled: false }
  announced.set(nameOf(data), call)
  backgroundTimer.setTimeout(() => {
    announced.delete(nameOf(data))
    if (!call.isSettled) eventsTracker.track('event_miss_call', data)
  }, left + MISSED_AFTER)
  noteIncomingCall(data)
}

/** Handles the call centre's messages that a call begins or stops to ring. Ignores all others. */
export const handleReceiveIncomingAudioCall =
  (data: IncomingCall): AppThunk =>
  (dispatch, getState) => {
    if (data.TYPE_CALL !== 'AUDIO_CALL') return
    if (data.ACTION === 'TURN_OFF_POPUP') dispatch(silence(givenUp(data)))
    const left = ringingTime(data, serverTime())
    // The same message may come by push and by the socket.
    if (data.TYPE_NOTIFY !== 'INCOMING_CALL' || left === undefined || announced.has(nameOf(data))) return
    announce(data, left)
    // A customer who is in a call already finds the second one in the history.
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
    // A call that arrives in its last moment rings until the customer or the call centre ends it.
    if (left === 0) return
    backgroundTimer.setTimeout(() => {
      if (dispatch(silence(data))) toast.show({ type: 'copy', text1: 'Cuộc gọi đã kết thúc' })
    }, left)
  }

/** Opens the call module, which takes the call, over everything else. */
export const answerIncomingAudioCall =
  (data: IncomingCall): AppThunk =>
  (dispatch) => {
    dispatch(settle(data))
    callNotice.settle(data)
    // Both sides are waiting. So the module starts as the phone knows it, without asking for a newer release.
    RepackKRV.setIsCacheModule(true)
    dispatch(goToAudioScreen(data))
  }

/** In ms. All pauses up to this one take half a minute together, which is how long a call rings. */
const LONGEST_PAUSE = 16_000

/**
 * Tells the caller that the customer doesn't take the call. When that doesn't get through it is sent again after a pause:
 * otherwise the caller would ring on.
 */
export const declineAudioCall = () =>
  request({
    // The message doesn't say which call it means. It must not end another one that has come since.
    key: () => newest,
    async send(checkAwaited) {
      for (let pause = 1000; ; pause *= 2) {
        try {
          return await ask({
            document: mutations.callcenterCancelEvent,
            uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
          })
        } catch (failure) {
          if (pause > LONGEST_PAUSE) throw failure
        }
        await sleep(pause)
        checkAwaited()
      }
    },
  })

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
