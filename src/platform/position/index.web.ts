import type { Position } from './types'

const LONGEST_WAIT = 8_000
/** In ms. A position that the browser has found a moment ago will do. */
const OLDEST = 60_000

export const position: Position = {
  read: () =>
    new Promise((resolve) => {
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve([coords.longitude, coords.latitude]),
        () => resolve(undefined),
        { timeout: LONGEST_WAIT, maximumAge: OLDEST },
      )
    }),
}
