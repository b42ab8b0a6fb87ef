import { reasonOf } from '@/foundation/logging/reasonOf'
import { stringifyRedacted } from '@/krv-sdk/metric/redact'

/** A line for developers. Secrets are left out. */
export const note = (...facts: unknown[]): void =>
  console.debug(
    '[Janus]:',
    facts.map((fact) => (typeof fact === 'string' ? fact : stringifyRedacted(fact))).join(', '),
  )

export const noteFailure =
  (step: string) =>
  (failure: unknown): undefined =>
    void note(step, reasonOf(failure))
