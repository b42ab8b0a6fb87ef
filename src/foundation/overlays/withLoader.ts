import { service } from '@/foundation/services'

let running = 0

/**
 * Shows the app's loader for as long as the work runs, however it ends. With several works at once it stays until the
 * last one has ended. `whenGone` runs when the loader has left the screen: only then can a field take the focus.
 */
export async function withLoader<Result>(
  work: Promise<Result>,
  text?: string,
  whenGone?: () => void,
): Promise<Result> {
  running += 1
  service('showLoader')(text)
  try {
    return await work
  } finally {
    running -= 1
    if (running === 0) service('hideLoader')(whenGone)
  }
}
