import type { Updates } from './types'

/** Loaded later, since the first screen doesn't need it. */
const load = () => import('./pageUpdates')

export const updates: Updates = {
  checkForUpdate: async () => (await load()).checkForUpdate(),
  getUpdateMetadata: async (state) => (await load()).getUpdateMetadata(state),
  sync: async (options) => (await load()).sync(options),
  // A page that doesn't start is mended on the server, for everybody.
  notifyAppReady: () => {},
  allowRestart: () => {},
  restartApp: () => {
    load().then(
      ({ restart }) => restart(),
      () => {},
    )
  },
  leaveOldVersion: async () => {
    const answer = await fetch('/').catch(() => undefined)
    if (!answer?.ok) return
    const newest = await answer.text()
    // Those of the page itself; others were added later. Their names change with their content.
    const scripts = [...document.querySelectorAll<HTMLScriptElement>('script[defer]')]
    if (scripts.some(({ src }) => !newest.includes(new URL(src).pathname))) location.reload()
  },
}
