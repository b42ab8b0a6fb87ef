/**
 * Sound between two phones, under the names that browsers give its parts. What carries a call is loaded when one begins:
 * import this port only from code that is loaded by `import()`.
 */
export type WebRtc = Pick<
  typeof globalThis,
  'RTCPeerConnection' | 'RTCSessionDescription' | 'RTCIceCandidate' | 'MediaStream'
> & {
  /** Asks for the permission where it is missing. Rejects when the customer refuses, or without a microphone. */
  openMicrophone(): Promise<MediaStream>
  closeMicrophone(stream: MediaStream): void
  /** Lets the customer hear the other side, until the function that it gives is called. */
  play(stream: MediaStream): () => void
  /** Calls it when the customer closes or reloads the page, which takes the call with it. Gives the function that ends this. */
  onPageEnd(listener: () => void): () => void
}
