import { reasonOf } from '@/foundation/logging/reasonOf'
import { makeid } from '@/foundation/utils/identifiers'
import { stringifyRedacted } from '@/krv-sdk/metric/redact'

export const JanusUtils = {
  /** A line for developers. Secrets are left out. */
  log: (...facts: unknown[]): void =>
    console.debug(
      '[Janus]:',
      facts.map((fact) => (typeof fact === 'string' ? fact : stringifyRedacted(fact))).join(', '),
    ),
  randomString: makeid,
}

export const noteFailure =
  (step: string) =>
  (failure: unknown): undefined =>
    void JanusUtils.log(step, reasonOf(failure))
