import { CombinedGraphQLErrors } from '@apollo/client'
import { ErrorLink } from '@apollo/client/link/error'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getAccessApp } from '@/foundation/storage/records'
import { hasLeftPhone } from '@/network/errors'
import { showModalLoginOtherDevice } from '@/network/signOutModals'
import { HttpFailure } from './failures'
import { isOfThisSession } from './operations'
import { holdRefreshes, isRefreshUnderWay } from './refreshTokenLink'
import { sendAgain } from './sendAgain'

/** In ms. Many operations fail at once when the account has left this phone; one modal is enough for all of them. */
const MODAL_PAUSE = 5000

function firstMessage(error: unknown): string {
  const errors =
    error instanceof HttpFailure ? error.result?.errors : CombinedGraphQLErrors.is(error) && error.errors
  return Array.isArray(errors) ? String(errors[0]?.message) : ''
}

/**
 * Tells the customer when the account has moved to another device or is deleted. Other failed operations are sent again
 * where that does no harm.
 */
export const deviceFailureLink = new ErrorLink(({ error, operation, forward }) => {
  if (!isOfThisSession(operation)) return

  const message = firstMessage(error)
  const { access_token, deviceToken } = getAccessApp()
  // Only when the operation was sent with this token: what was sent just before this phone was bound is refused in the
  // same way.
  const wasBound = deviceToken && operation.getContext().headers?.DeviceToken === deviceToken
  if (hasLeftPhone(message) && access_token && wasBound && !isRefreshUnderWay()) {
    LoggerWSInfo('FORCE_DEVICE_FAILURE', message)
    holdRefreshes(MODAL_PAUSE)
    showModalLoginOtherDevice()
  }
  return sendAgain(error, operation, forward)
})
