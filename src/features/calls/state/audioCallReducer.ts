export type Hotline = { phone: string; name: string; thumbnail: string }
export type Subscriber = { name: string; password: string }

export const audioCallState = {
  hotlineList: [] as Hotline[],
  suggestionHotlineList: [] as Hotline[],
  /** "loading" until the first answer; null when the customer has no account at the call centre. */
  subscriber: 'loading' as 'loading' | Subscriber | null,
  isReceivedIncomingAudioCall: false,
  incomingAudioCallData: null as Record<string, unknown> | null,
}

export function audioCallReducer(state = audioCallState) {
  return state
}
