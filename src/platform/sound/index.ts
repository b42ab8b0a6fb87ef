import { createAudioPlayer, setAudioModeAsync } from 'expo-audio'
import type { Sound, SoundName } from './types'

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
  routeCall: (to) =>
    setAudioModeAsync({
      allowsRecording: true,
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: 'doNotMix',
      shouldRouteThroughEarpiece: to === 'earpiece',
    }),
  endCall: () =>
    setAudioModeAsync({
      allowsRecording: false,
      shouldPlayInBackground: false,
      interruptionMode: 'mixWithOthers',
      shouldRouteThroughEarpiece: false,
    }),
}
