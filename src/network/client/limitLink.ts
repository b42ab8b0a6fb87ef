import { ApolloLink } from '@apollo/client'
import { Observable } from 'rxjs'
import { TIME_OUT_QUERY } from '@/network/errors'
import { currentSession } from '@/network/session'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { HttpFailure } from './failures'

/**
 * The outermost link: one time limit around the whole chain, with its repeated attempts and its waiting for a new
 * token. When the limit is reached the links below are left, which aborts the attempt under way and takes a
 * waiting operation out of the line.
 */
export const limitLink = new ApolloLink((operation, forward) => {
  const { timeout = TIME_OUT_QUERY, session = currentSession() } = operation.getContext()
  operation.setContext({ session })

  return new Observable((observer) => {
    const timer = backgroundTimer.setTimeout(
      () => observer.error(new HttpFailure('Timeout exceeded', 408)),
      timeout,
    )
    const attempts = forward(operation).subscribe(observer)
    return () => {
      backgroundTimer.clearTimeout(timer)
      attempts.unsubscribe()
    }
  })
})
