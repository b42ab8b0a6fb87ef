/** What the push said about a call. */
export type CallData = Readonly<Record<string, string>>

export type CallScreenEvent = 'didDisplayIncomingCall' | 'answerCall' | 'endCall'

/** The phone's own screen for incoming calls. Phones without it never call a listener. */
export type CallScreen = {
  isAvailable: boolean
  subscribe(event: CallScreenEvent, listener: (callId: string, data: CallData) => void): () => void
  /** By this token the call centre reaches the phone. It comes at each start, and whenever it changes. */
  onToken(listener: (token: string) => void): () => void
  /** Without an id, the call that is on the screen. */
  endCall(callId?: string): void
  /** Keeps the phone from ending an answered call as unanswered. */
  removeEndCallTimer(): void
}
