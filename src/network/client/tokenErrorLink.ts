import { ErrorLink } from '@apollo/client/link/error'
import { getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { showModalAuthenServiceInvalid } from '@/network/signOutModals'
import { isInvalidToken } from './failures'
import { isOfThisSession } from './operations'
import { refreshTokenLink } from './refreshTokenLink'
import { sendAgain } from './sendAgain'

/**
 * Renews a refused access token, and sends other failed operations again where that does no harm. After a refused token
 * everything is sent again, mutations too: the server checks the token before it does anything.
 */
export const tokenErrorLink = new ErrorLink(({ error, operation, forward }) => {
  if (!isOfThisSession(operation)) return

  // Records of earlier app versions may hold the newest refresh token under a second name.
  const { refreshToken } = getAccessApp()
  if (refreshToken) setAccessApp({ update: { refresh_token: refreshToken }, keyRemove: ['refreshToken'] })

  const { access_token, refresh_token } = getAccessApp()
  if (isInvalidToken(error) && access_token) {
    const isNewest = operation.getContext().headers?.Authorization === `Bearer ${access_token}`
    if (!isNewest) return forward(operation)
    if (refresh_token) return refreshTokenLink(operation, forward)
    // Without a refresh token nothing can renew this sign-in, and every call would fail. So the customer is asked to
    // sign in again.
    return showModalAuthenServiceInvalid()
  }
  return sendAgain(error, operation, forward)
})
