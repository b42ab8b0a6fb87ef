import { type ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { type Observable, switchMap, timer } from 'rxjs'
import { HttpFailure, isInvalidToken } from './failures'
import { isPlainRead, isRepeatableMutation, sendAfterWait } from './operations'

/** In ms, before the first repetition. Each further one waits twice as long as the one before. */
const FIRST_PAUSE = 250

/** Gateways answer for a service that says nothing. */
const isUnanswered = (error: unknown) =>
  error instanceof HttpFailure ? error.statusCode > 500 : !CombinedGraphQLErrors.is(error)

/**
 * Gives a read that failed another chance, and a mutation that was not answered when it does nothing twice. But not when
 * the server has asked for fewer requests.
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
  // Another operation may have got a new token by now, and this one would carry it.
  if (isInvalidToken(error)) return forward(operation)

  const { pause = FIRST_PAUSE } = operation.getContext()
  operation.setContext({ pause: pause * 2 })
  return timer(pause).pipe(switchMap(() => sendAfterWait(operation, forward)))
}
