import { ApolloLink } from '@apollo/client'
import { Observable } from 'rxjs'
import { currentSession } from '@/network/session'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { HttpFailure } from './failures'

/**
 * In ms. Calls name their own limit. What screens watch may come later: until then they show the last answer, or keep
 * its place free.
 */
const WATCHED_TIME_OUT = 30_000

/**
 * The outermost link: one time limit around the whole chain, with its repeated attempts and its waiting for a new
 * token. When the limit is reached the links below are left, which aborts the attempt under way and takes a
 * waiting operation out of the line.
 */
export const limitLink = new ApolloLink((operation, forward) => {
  const { timeout = WATCHED_TIME_OUT, session = currentSession() } = operation.getContext()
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
