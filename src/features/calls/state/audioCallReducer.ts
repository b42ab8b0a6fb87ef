import { change, event, sliceReducer } from '@/features/request/events'

/** A free number of the call centre: digits only. */
export type Hotline = { phone: string; name: string; thumbnail?: string | null }
/** The customer's account at the telephone exchange. */
export type Subscriber = { name: string; password: string }

/** What announces a call of the call centre: who calls, how long it rings, and more for the module that takes it. */
export type IncomingCall = Readonly<Record<string, string | undefined>>

export const audioCallState = {
  /** A phone number in a text can be called inside the app when it is in this list. */
  hotlineList: [] as Hotline[],
  suggestionHotlineList: [] as Hotline[],
  /** "loading" until the first answer; null when the customer has no account at the call centre. */
  subscriber: 'loading' as 'loading' | Subscriber | null,
  /** Rings until it is answered, declined or over. */
  ringingCall: null as IncomingCall | null,
  isReceivedIncomingAudioCall: false,
  incomingAudioCallData: null as IncomingCall | null,
}

export const setHotlineList = event(
  'SET_HOTLINE_LIST',
  (hotlineList?: Hotline[], suggestionHotlineList?: Hotline[]) => ({ hotlineList, suggestionHotlineList }),
)
export const setSubscriber = event('SET_SUBSCRIBER', (subscriber: Subscriber | null) => ({ subscriber }))
export const ring = event('RING_AUDIO_CALL', (data: IncomingCall) => ({ data }))
export const stopRinging = event('STOP_RINGING_AUDIO_CALL')
export const goToAudioScreen = event('GO_TO_AUDIO_CALL', (data: IncomingCall) => ({ data }))
export const endAudioCall = event('END_AUDIO_CALL')

export const audioCallReducer = sliceReducer(audioCallState, (on) => {
  on(setHotlineList, (state, { hotlineList = [], suggestionHotlineList = [] }) =>
    change(state, { hotlineList, suggestionHotlineList }),
  )
  on(setSubscriber, (state, { subscriber }) => change(state, { subscriber }))
  on(ring, (state, { data }) => change(state, { ringingCall: data }))
  on(stopRinging, (state) => change(state, { ringingCall: null }))
  on(goToAudioScreen, (state, { data }) =>
    change(state, { ringingCall: null, isReceivedIncomingAudioCall: true, incomingAudioCallData: data }),
  )
  on(endAudioCall, (state) =>
    change(state, { isReceivedIncomingAudioCall: false, incomingAudioCallData: null }),
  )
})
