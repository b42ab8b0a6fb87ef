import type { ApolloLink } from '@apollo/client'
import { from, type Observable, switchMap } from 'rxjs'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { sleep } from '@/foundation/utils/timers'
import { LoggerMobile } from '@/krv-sdk/metric/metricLogger'
import type { CustomError } from '@/network/errors'
import { currentSession, REFRESH_TAG } from '@/network/session'
import { showModalAuthenServiceInvalid } from '@/network/signOutModals'
import { signedOutFailure } from './failures'
import { sendAfterWait } from './operations'
import { WaitingOperations } from './waitingOperations'

/** In ms: how long another page of this browser may take to store the new tokens that it got. */
const STORED_AFTER = 500

const waiting = new WaitingOperations()
let isRefreshing = false

export const isRefreshUnderWay = () => isRefreshing

/** Lets all waiting operations go on. Their headers are built anew, with the token that is stored by then. */
export const resolvePendingRequests = () => waiting.release()

/** At sign-out: nothing of this customer may go out with the token of the next. */
export const endPendingRequests = () => waiting.end(signedOutFailure())

/** For a while no refresh starts: operations that need one wait instead. */
export function holdRefreshes(ms: number): void {
  isRefreshing = true
  setTimeout(endRefresh, ms)
}

function endRefresh(): void {
  resolvePendingRequests()
  isRefreshing = false
}

/**
 * Whether the token service refused the customer, who then has to sign in again. A rate limit, a gateway that can't
 * reach the service and a service that refuses the app itself say nothing of the customer: the next refused call tries
 * again.
 */
function isRefusal(failure: unknown): boolean {
  const { code = 0, error } = (failure ?? {}) as Partial<CustomError>
  if (/invalid_(grant|token)/.test(String(error))) return true
  return [400, 401].includes(code) && error !== 'invalid_client'
}

async function refresh(): Promise<void> {
  const session = currentSession()
  const { access_token: refused } = getAccessApp()
  isRefreshing = true
  try {
    const token = await service('refreshOAuthService')()
    endRefresh()
    if (token) void LoggerMobile(REFRESH_TAG, 'fetchTokenLink-success')
  } catch (error) {
    // A refresh token works once, and another page of this browser may have been first: its new tokens serve here too.
    if (isRefusal(error)) await sleep(STORED_AFTER)
    endRefresh()
    void LoggerMobile(REFRESH_TAG, 'fetchTokenLink-error', reasonOf(error))
    const hasEnded = refused && refused === getAccessApp().access_token && session === currentSession()
    if (hasEnded && isRefusal(error)) showModalAuthenServiceInvalid()
  }
}

/**
 * Sends an operation again once there is a new access token. The first operation starts the refresh; all others
 * wait for it and go out before the first. After a failed refresh they fail as they did before.
 */
export function refreshTokenLink(
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
): Observable<ApolloLink.Result> {
  const ready = isRefreshing ? waiting.wait() : from(refresh())
  return ready.pipe(switchMap(() => sendAfterWait(operation, forward)))
}
