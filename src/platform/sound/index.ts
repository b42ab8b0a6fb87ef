import { requireOptionalNativeModule } from 'expo'
import { createAudioPlayer, setAudioModeAsync } from 'expo-audio'
import type { Sound, SoundName } from './types'

/**
 * The native module in `native/calls`. iPhones don't need it: the app's settings allow the sound of a call in the
 * background.
 */
type Talk = { startTalk?(title: string): void; endTalk?(): void }
const talk = requireOptionalNativeModule<Talk>('Calls')

const FILES: Record<SoundName, number> = {
  incoming_call: require('../../../public/sounds/incoming_call.mp3'),
}

export const sound: Sound = {
  loop: (name) => {
    try {
      const player = createAudioPlayer(FILES[name])
      player.loop = true
      player.play()
      return () => {
        player.pause()
        player.remove()
      }
    } catch {
      return () => {}
    }
  },
  hasEarpiece: true,
  beginCall: (title) => talk?.startTalk?.(title),
  routeCall: (to) =>
    setAudioModeAsync({
      allowsRecording: true,
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: 'doNotMix',
      shouldRouteThroughEarpiece: to === 'earpiece',
    }),
  endCall: async () => {
    talk?.endTalk?.()
    await setAudioModeAsync({
      allowsRecording: false,
      shouldPlayInBackground: false,
      interruptionMode: 'mixWithOthers',
      shouldRouteThroughEarpiece: false,
    })
  },
}
