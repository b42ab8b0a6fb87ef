/** Steps of other features that run at each sign-out. */
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { sleep } from '@/foundation/utils/timers'

type Step = () => unknown

/** In ms. Without network the push service may never answer, and the customer waits. */
const TIME_LIMIT = 5000

/** Runs a step that may fail or hang: the sign-in or sign-out goes on without it. */
export async function runStep(name: string, run: Step): Promise<void> {
  try {
    await Promise.race([run(), sleep(TIME_LIMIT)])
  } catch (error) {
    LoggerWSInfo('VUDIVER_STEP_ERROR', name, reasonOf(error))
  }
}

const atSignOut = new Map<string, Step>()

/**
 * Registers a step that runs at every sign-out, once the tokens and stored items are gone, such as closing a socket. A
 * name registered twice keeps the newer step.
 */
export const onSignOut = (name: string, run: Step): void => void atSignOut.set(name, run)

export async function runSignOutSteps(): Promise<void> {
  await Promise.all([...atSignOut].map(([name, run]) => runStep(name, run)))
}
