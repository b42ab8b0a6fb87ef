import type { ApolloLink } from '@apollo/client'
import { type Observable, switchMap, timer } from 'rxjs'
import { HttpFailure, isInvalidToken } from './failures'
import { isPlainRead, sendAfterWait } from './operations'

/** In ms, before the first repetition. Each further one waits twice as long as the one before. */
const FIRST_PAUSE = 250

/** Gives a failed read another chance, but not when the server has asked for fewer requests. */
export function repeatRead(
  error: unknown,
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
): Observable<ApolloLink.Result> | undefined {
  const isLimited = error instanceof HttpFailure && error.statusCode === 429
  if (isLimited || !isPlainRead(operation.query)) return undefined
  // Another operation may have got a new token by now, and this one would carry it.
  if (isInvalidToken(error)) return forward(operation)

  const { pause = FIRST_PAUSE } = operation.getContext()
  operation.setContext({ pause: pause * 2 })
  return timer(pause).pipe(switchMap(() => sendAfterWait(operation, forward)))
}
