/** The app's own sounds, by the names of their files in `public/sounds`. */
export type SoundName = 'incoming_call'

export type Sound = {
  /** Plays it over and over until the function that it gives is called. Where it can't be played, nothing is heard. */
  loop(name: SoundName): () => void
  /** Whether customers can choose between the earpiece and the loudspeaker. */
  hasEarpiece: boolean
  /** Keeps the microphone open while the customer looks at other apps. The title stands in the notice that leads back. */
  beginCall(title: string): void
  /** Where a call is heard. */
  routeCall(to: 'earpiece' | 'loudspeaker'): Promise<void>
  /** Gives the phone's sound back to other apps. */
  endCall(): Promise<void>
}
