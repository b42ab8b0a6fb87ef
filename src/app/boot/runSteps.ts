import { LoggerWSError } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'

export type Step = {
  name: string
  run(): unknown
  /** The later steps don't wait for it. */
  goesAlong?: boolean
}

/** Runs the steps in their order. One that fails is logged, and the rest still run. */
export async function runSteps(steps: readonly Step[]): Promise<void> {
  for (const { name, run, goesAlong } of steps) {
    const work = (async () => run())().catch((error: unknown) =>
      LoggerWSError('START_UP', name, reasonOf(error)),
    )
    if (!goesAlong) await work
  }
}
