import type { BackgroundTimer } from './types'

// Browsers slow the timers of hidden pages to one run a second but never stop them.
export const backgroundTimer: BackgroundTimer = {
  setTimeout: (run, ms) => window.setTimeout(run, ms),
  clearTimeout: (id) => window.clearTimeout(id),
  setInterval: (run, ms) => window.setInterval(run, ms),
  clearInterval: (id) => window.clearInterval(id),
}
