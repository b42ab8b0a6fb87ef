/**
 * Remembers which fields of the store were filled for which screen. When a screen breaks while it draws what a server
 * has answered, these fields get back what they held before, so that the screen can be drawn and load anew.
 */

import type { AppThunk, RootState } from '@/features/slices'
import { isProvided, service } from '@/foundation/services'
// biome-ignore lint/style/noRestrictedImports: answers to an earlier customer are left alone here
import { currentSession } from '@/network/session'

type State = Record<string, Record<string, unknown>>

type Written = {
  slice: string
  field: string
  screen: string
  session: number
  /** What the field held before the first request of the screen wrote to it, such as the order that was opened. */
  before: unknown
  after: unknown
}

/** The last write to each field, by slice and field, as in "homeReducer.bannerCMS". */
const written = new Map<string, Written>()

/** Undefined while the navigators start. */
const screenInSight = () => (isProvided('getCurrentRoute') ? service('getCurrentRoute')()?.name : undefined)

/** Wraps the function that tells the store of a request: notes which fields that changes, and for which screen. */
export function noted<Told extends unknown[]>(getState: () => RootState, tell: (...told: Told) => void) {
  let screen = screenInSight()
  return (...told: Told): void => {
    const old = getState() as unknown as State
    tell(...told)
    const now = getState() as unknown as State
    screen ??= screenInSight()
    if (screen) note(screen, old, now)
  }
}

function note(screen: string, old: State, now: State): void {
  const session = currentSession()
  for (const slice of Object.keys(now).filter((name) => now[name] !== old[name])) {
    for (const [field, after] of Object.entries(now[slice])) {
      const held = old[slice][field]
      if (held === after) continue
      const name = `${slice}.${field}`
      const last = written.get(name)
      const isOwn = last?.screen === screen && last.session === session && last.after === held
      written.set(name, { slice, field, screen, session, after, before: isOwn ? last.before : held })
    }
  }
}

/**
 * Gives the fields back what they held before the screen's requests. A field that something else has changed since then
 * stays as it is.
 */
export const forgetAnswers =
  (screen: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState() as unknown as State
    const slices: State = {}
    for (const [name, { slice, field, before, after, ...note }] of written) {
      if (note.screen !== screen) continue
      written.delete(name)
      if (note.session !== currentSession() || state[slice][field] !== after) continue
      slices[slice] = { ...(slices[slice] ?? state[slice]), [field]: before }
    }
    dispatch({ type: 'FORGET_ANSWERS', slices })
  }
