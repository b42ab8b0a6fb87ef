import { type ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { type Observable, switchMap, timer } from 'rxjs'
import { HttpFailure, isInvalidToken } from './failures'
import { isPlainRead, isRepeatableMutation, sendAfterWait } from './operations'
import { FIRST_PAUSE } from './pause'

/**
 * Whether the service itself has not answered. Statuses above 500 come from the gateway, in place of a silent service.
 */
const isUnanswered = (error: unknown) =>
  error instanceof HttpFailure ? error.statusCode > 500 : !CombinedGraphQLErrors.is(error)

/**
 * Sends a failed read again, and a mutation that got no answer when doing it twice changes nothing more. Never when the
 * server has asked for fewer requests.
 */
export function sendAgain(
  error: unknown,
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
): Observable<ApolloLink.Result> | undefined {
  const isLimited = error instanceof HttpFailure && error.statusCode === 429
  const { query } = operation
  const mayRepeat = isPlainRead(query) || (isRepeatableMutation(query) && isUnanswered(error))
  if (isLimited || !mayRepeat) return undefined
  // At once, without a pause: another operation may have renewed the token by now, and this one would then carry the
  // new one.
  if (isInvalidToken(error)) return forward(operation)

  const { pause = FIRST_PAUSE } = operation.getContext()
  operation.setContext({ pause: pause * 2 })
  return timer(pause).pipe(switchMap(() => sendAfterWait(operation, forward)))
}
