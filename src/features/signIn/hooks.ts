/** What other features do when a customer comes and goes. */
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { sleep } from '@/foundation/utils/timers'

type Step = () => unknown

/** Without network the push service may never answer, and the customer waits. */
const TIME_LIMIT = 5000

/** A step that fails or hangs stops nothing. */
export async function atBest(name: string, run: Step): Promise<void> {
  try {
    await Promise.race([run(), sleep(TIME_LIMIT)])
  } catch (error) {
    LoggerWSInfo('VUDIVER_STEP_ERROR', name, reasonOf(error))
  }
}

function createSteps() {
  const steps = new Map<string, Step>()
  return {
    add(name: string, run: Step): void {
      steps.set(name, run)
    },
    async run(): Promise<void> {
      await Promise.all([...steps].map(([name, run]) => atBest(name, run)))
    },
  }
}

const afterGrant = createSteps()
const atSignOut = createSteps()

/** Runs whenever a number has signed in with the token endpoint: the place to register for push messages. */
export const onGrant = afterGrant.add
export const runAfterGrant = afterGrant.run

/**
 * Runs at every sign-out, when the tokens and stored items are gone: closes the sockets, empties the chat database.
 * A name registered twice keeps the newer step.
 */
export const onSignOut = atSignOut.add
export const runAtSignOut = atSignOut.run
