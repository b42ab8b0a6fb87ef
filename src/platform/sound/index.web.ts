import type { Sound } from './types'

export const sound: Sound = {
  loop: (name) => {
    const player = new Audio(`/sounds/${name}.mp3`)
    player.loop = true
    // Browsers play nothing on a page that the customer hasn't touched yet.
    player.play()?.catch(() => {})
    return () => {
      player.pause()
      player.removeAttribute('src')
    }
  },
  hasEarpiece: false,
  beginCall: () => {},
  routeCall: async () => {},
  endCall: async () => {},
}
